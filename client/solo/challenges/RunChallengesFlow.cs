using System.Collections;
using ravirorade.menus.prompts;
using zyv.core.commands;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>Shows the challenges, and sees to what follows: the table, or else the menu that the player came from.</summary>
public sealed class RunChallengesFlow : Command
{
    protected override IEnumerator execute()
    {
        // Only the answer is waited for, so that what follows opens while the screen is still there.
        var screen = new ChallengesSelectPrompt();
        var display = new DisplayGenericPrompt(ModalScopes.Find().Menus, screen);
        CommandUtil.Execute(display);
        yield return new Until(() => screen.Resolved || display.Completed);

        if (screen.Result is not null)
            yield return new ExpectTable(otherwise: static () => new RunChallengesFlow());
        else if (screen is { Resolved: true, skipReturnToMenu: false })
            CommandUtil.Execute(new RunLocalPlayFlow());
    }
}
