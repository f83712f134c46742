/*
 * Turns events of a HostedGame into messages for one player and leaves them with the
 * NotificationService under the game's ID. The public Tell methods build the message, and the
 * private one drops it while another about the same game still waits. Withdraw makes room for the
 * next.
 */
using Networking.game.messages.pbm;
using Vesk.json;
using Vesk.messages;
using Vesk.utils.ids;

namespace Services;

/// <summary>Tells players who are away what happens in their games. As long as they haven't seen one notice about a game, there is no second.</summary>
internal sealed class GameNotices(NotificationService notifications)
{
    public void TellOfGame(Account player, HostedGame game) => Tell(player, game, new PBMMatchFound
    {
        GameID = game.ID,
        playerSlots = [.. game.Players],
        GameOptions = game.Options,
    });

    public void TellOfTurn(Account player, HostedGame game) => Tell(player, game, new PBMTurnReady
    {
        GameID = game.ID,
        playerSlots = [.. game.Players],
        GameOptions = game.Options,
        TurnNumber = game.Match.RawTurnNumber(),
    });

    public void TellOfEnd(Account player, HostedGame game)
    {
        // The result must not be lost behind an older notice, so that one goes first.
        Withdraw(player, game.ID);
        // Only a game that was resigned but not called off is told as PBMGameResigned. Results
        // must be set by now, as HostedGame.End does.
        Tell(player, game, game.Match.ResigningAccountID is null || game.Results!.WasCalledOff ? game.Results! : new PBMGameResigned
        {
            GameID = game.ID,
            playerSlots = [.. game.Players],
            GameOptions = game.Options,
        });
    }

    public void Withdraw(Account player, GameID game) => notifications.Withdraw(player, game);

    private void Tell(Account player, HostedGame game, object message)
    {
        if (!notifications.IsWaiting(player, game.ID))
            notifications.Add(player, StandIn.Game, JSON.ToJSON(message), game.ID);
    }
}
