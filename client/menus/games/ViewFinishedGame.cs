using System.Collections;
using marro.src.account;
using ravirorade.menus.commands;
using tricks.match;
using tricks.vesk.networking;
using Vesk.utils.ids;
using zyv.core.commands;

namespace tricks.menus.commands;

/// <summary>Shows how a game has ended. With that the player has done with it, and the game service takes it off the list.</summary>
/// <param name="results">None, or without the last table, if they can't be read.</param>
/// <param name="whenCleared">If the service can't be reached, the game only stays on the list.</param>
/// <param name="goal">The points that end the game, if they are known. Below them somebody has given up.</param>
public sealed class ViewFinishedGame(GameID gameID, TricksGameResults? results, Action? whenCleared = null, int goal = 0) : MenuStep
{
    protected override IEnumerator execute()
    {
        CommandUtil.Execute(new ResignCasualGame(gameID, notifyOnFailure: false).ThenMaybe(whenCleared ?? (static () => { })));
        if (results is not { results: { } players, saveData: not null })
        {
            yield return Say("multiplayer.resultsMissing");
            yield break;
        }
        if (results.WasCalledOff)
        {
            yield return Show(CalledOffGame.NewMessage(results));
            yield break;
        }

        var resigned = players.All(player => player.finalScore < goal) ? players.First(static player => !player.didWin) : null;
        if (resigned?.accountID == AccountUtils.GetLocalAccountID())
        {
            yield return Say("multiplayer.matchResignedByYou");
            yield break;
        }

        var gains = OnlineTally.CountAfterwards(gameID, players, results.saveData);
        // The last table is one in the midst of the game, which would go on there.
        yield return resigned is null
            ? new TricksViewGameResultsCommand(results) { Gains = gains }
            : Show(ShowGameResigned.NewMessage([resigned.playerName ?? ""], gains));
    }
}
