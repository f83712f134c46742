using System.Collections;
using ravirorade.menus.commands;
using tricks.match;
using tricks.vesk.networking;
using Vesk.utils.ids;
using zyv.core.commands;

namespace tricks.menus.commands;

/// <summary>Shows how a game has ended. With that the player has done with it, and the game service takes it off the list.</summary>
/// <param name="results">None, or without the last table, if they can't be read.</param>
/// <param name="whenCleared">If the service can't be reached, the game only stays on the list.</param>
public sealed class ViewFinishedGame(GameID gameID, TricksGameResults? results, Action? whenCleared = null) : MenuStep
{
    protected override IEnumerator execute()
    {
        CommandUtil.Execute(new ResignCasualGame(gameID, notifyOnFailure: false).ThenMaybe(whenCleared ?? (static () => { })));
        yield return results is { results: not null, saveData: not null }
            ? new TricksViewGameResultsCommand(results)
            : Say("multiplayer.resultsMissing");
    }
}
