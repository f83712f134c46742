using Stage;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using MatchType = zyv.core.match.MatchType;

namespace vorn.src.menus;

/// <summary>For a button that begins a game for several players at one device, or goes on with a saved one.</summary>
public class GotoPassAndPlay : Component
{
    [Authored] internal string scenarioKey = "";

    public virtual void OnClick()
    {
        var saves = Finder.FindOrThrow<SaveMetaDataProvider>();
        if (saves.GetMetaDataForScenarioKeyAndMatchType(scenarioKey, nameof(MatchType.PassAndPlay)) is { } save)
            CommandUtil.Execute(new PromptContinueOrRestart(save, GoThere));
        else
            GoThere();
    }

    private static void GoThere() => DialogRenderer.Top?.Goto<PassAndPlayNameDialog>();
}
