using System.Collections;
using marro;
using ravirorade.match.commands;
using ravirorade.utils;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>Gives up an online game, or clears one that has ended from the player's list: the game service takes both as one.</summary>
/// <param name="notifyOnFailure">The player waits for the answer, and reads if the game stays. Otherwise nothing shows.</param>
public sealed class ResignCasualGame(GameID gameID, bool notifyOnFailure) : FailableCommand
{
    /// <summary>The name by which the servers know the game.</summary>
    public string Client { get; init; } = ZOVConstants.PlatformClient;

    protected override IEnumerator execute()
    {
        var resign = new GameServiceRequest($"resignfromgame?gameID={gameID}&client={Uri.EscapeDataString(Client)}", ignore404: true);
        var wait = new WaitForAnswer();
        yield return notifyOnFailure ? resign.WhilePlayerWaits(wait) : resign;
        resign.LogAs(nameof(ResignCasualGame));
        Outcome = resign.Status();

        // Another request or another device may have been quicker: then the list, as it is by now, lacks the game.
        if (resign.Response.IsNotFound)
        {
            var list = new GetReconnectableGames(Client) { LogsErrors = false };
            wait = new WaitForAnswer();
            yield return notifyOnFailure ? list.WhilePlayerWaits(wait) : list;
            if (list.Status().Succeeded && list.Games.All(game => game.gameID != gameID))
                Outcome = ErrorInfo.NONE;
        }

        // Whoever has stopped waiting may have been heard all the same.
        if (notifyOnFailure && !wait.IsGivenUp && Outcome.Failed)
            yield return new ShowMessage("dialogmessages.resignfromgame.failure");
    }
}
