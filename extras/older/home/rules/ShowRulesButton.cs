using Stage;

namespace vorn.src.menus;

/// <summary>Leads from whatever shows to the rules.</summary>
public sealed class ShowRulesButton : Component
{
    public void ShowRules() => DialogRenderer.Top?.Goto<RulesDialog>();
}
