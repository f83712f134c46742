using System.Collections;
using ravirorade.match.behaviours;
using ravirorade.menus.prompts;
using zyv.core;
using zyv.core.commands;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>Shows the challenges, and sees to what follows: the table, or else the menu that the player came from.</summary>
public sealed class RunChallengesFlow : Command
{
    private const float SecondsForTheTable = 30;

    protected override IEnumerator execute()
    {
        // Only the answer is waited for, so that what follows opens while the screen is still there.
        var screen = new ChallengesSelectPrompt();
        var display = new DisplayGenericPrompt(ModalScopes.Find().Menus, screen);
        CommandUtil.Execute(display);
        yield return new Until(() => screen.Resolved || display.Completed);

        if (screen.Result is not null)
            yield return ExpectTable();
        else if (screen is { Resolved: true, skipReturnToMenu: false })
            CommandUtil.Execute(new RunLocalPlayFlow());
    }

    private static IEnumerator ExpectTable()
    {
        var waiting = new Until(static () => Finder.TryFind<ZOVMatchHub>() is not null).InterruptAfter(SecondsForTheTable);
        yield return waiting;
        if (waiting.Status().Succeeded)
            yield break;

        var message = new FlavoredDismissablePrompt("playsolo.match.startfailure", title: null);
        yield return new DisplayGenericPrompt(ModalScopes.Find().Modal, message);
        if (message.Resolved)
            CommandUtil.Execute(new RunChallengesFlow());
    }
}
