using System.Collections;
using ravirorade.menus.prompts;
using zyv.core.commands;

namespace ravirorade.menus.commands;

/// <summary>Shows the challenges, and sees to what follows: the table, or else the menu that the player came from.</summary>
public sealed class RunChallengesFlow : Command
{
    protected override IEnumerator execute()
    {
        var screen = new ChallengesSelectPrompt();
        yield return screen.ShowUntilAnswered();

        if (screen.Result is not null)
            yield return new ExpectTable(otherwise: static () => new RunChallengesFlow());
        else if (screen is { Resolved: true, skipReturnToMenu: false })
            CommandUtil.Execute(new RunLocalPlayFlow());
    }
}
