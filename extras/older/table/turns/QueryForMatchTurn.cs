/*
 * Asks the server for the games the player can reconnect to and waits for the answer. It then
 * shows a popup for the first game, other than the current match, in which it is this account's
 * turn.
 */
using System.Collections;
using ravirorade.menus.commands;
using Vesk.utils.ids;
using ravirorade.menus;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.notifications;

namespace marro.matchMaking.commands;

/// <summary>Offers the player another online game that waits for a move, if there is one.</summary>
public sealed class QueryForMatchTurn(AccountID accountID) : Command
{
    protected override IEnumerator execute()
    {
        var match = MatchModel.Find();
        var request = new GetReconnectableGames(ClientVersion.Client);
        yield return request;
        if (request.Games.FirstOrDefault(game => game.myTurn(accountID) && game.gameID != match.GameID) is not { } waiting)
            yield break;

        // A game without a name list gives an empty array, and a player without a username an
        // empty text.
        var names = waiting.names?.Select(static player => player.username ?? "").ToArray() ?? [];
        Finder.FindOrThrow<NotificationPopupDialog>().Show(
            new NotificationPopupData("playonline.yourTurn", "multiplayer.yourTurn", names, waiting.gameID, isActionable: true));
    }
}
