using ravirorade.match.commands;
using ravirorade.match.tutorial;
using zyv.core.commands;

namespace tricks.match;

/// <summary>The two answers to the tutorial's last question. Who is asked it has completed the tutorial.</summary>
public sealed class TricksEndOfTutorialPromptBehaviour : TutorialPromptBehaviour
{
    public void Event_KeepPlaying() => Prompt.Dismiss();

    /// <summary>The prompt stays until the table goes, so that the narrator doesn't go on meanwhile.</summary>
    public void Event_ExitTutorial() => CommandUtil.Execute(new ZOVExitMatch(resign: true));

    protected override void initialize()
    {
        base.initialize();
        if (MatchOptions.TryFind()?.MatchInitData is { } tutorial)
            TutorialUtil.MarkTutorialComplete(tutorial.scenarioName);
    }
}
