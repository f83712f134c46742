using System.Collections;
using marro;
using ravirorade.vesk.data;
using Vesk.utils.ids;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.match.commands;

/// <summary>Leaves this table for that of another online game, if the service says that it is under way. Else the player reads why, and stays.</summary>
public sealed class GoToOtherTable(GameID game) : Command
{
    /// <summary>The service has said what is with the game.</summary>
    public Action WhenKnown { get; init; } = static () => { };

    protected override IEnumerator execute()
    {
        if (ZOVExitMatch.IsTooLate)
            yield break;
        var (check, wait) = (new CheckActiveInGame(game), new WaitForAnswer());
        yield return check.WhilePlayerWaits(wait);
        if (wait.IsGivenUp || ZOVExitMatch.IsTooLate)
            yield break;
        if (check.IsUndecided)
        {
            yield return new ShowMessage("network.checkConnection");
            yield break;
        }
        WhenKnown();
        yield return check.ActiveInGame
            ? new ChangeTable(new ZOVPlayTurnCommand(game, 0, ZOVMatchTypes.CasualType))
            : new ShowMessage("multiplayer.matchRemoved");
    }
}
