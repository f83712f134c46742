using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.prompts;

/// <summary>All news at once. However it ends, nobody asks for its result.</summary>
public sealed class DuzarozuvPrompt : ResolvablePrompt<bool>, IDismissablePrompt, IPanelPrompt
{
    public void Dismiss() => Resolve(false);
}
