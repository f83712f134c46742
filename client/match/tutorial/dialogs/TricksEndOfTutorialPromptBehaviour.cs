using ravirorade.match.commands;
using ravirorade.match.tutorial;
using ravirorade.menus.commands;
using zyv.core.commands;

namespace tricks.match;

/// <summary>The answers to the tutorial's last question. Who is asked it has completed the tutorial.</summary>
public sealed class TricksEndOfTutorialPromptBehaviour : TutorialPromptBehaviour
{
    private Command? leaving;

    public void Event_KeepPlaying() => Prompt.Dismiss();

    // The prompt stays until the table goes, so that the narrator doesn't go on meanwhile.
    public void Event_ExitTutorial() => Leave(new ZOVExitMatch(resign: true));

    public void Event_PlayRealGame() => Leave(new PlayFirstMatch());

    protected override void initialize()
    {
        base.initialize();
        if (MatchOptions.TryFind()?.MatchInitData is { } tutorial)
            TutorialUtil.MarkTutorialComplete(tutorial.scenarioName);
    }

    private void Leave(Command way)
    {
        if (leaving is not { Completed: false })
            CommandUtil.Execute(leaving = way);
    }
}
