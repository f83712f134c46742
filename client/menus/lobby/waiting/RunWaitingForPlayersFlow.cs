/*
 * Opens the prompt for one game, waits until it is resolved, and runs the routine that fits its
 * result. Most paths end by handing over through GoOnWith, either to the match list or to a new
 * run of this same flow. Leave and StartEarly first write to the lobby session and await its
 * reply. The lobby can drop out and the game can vanish during such a wait, so state is looked up
 * anew afterwards.
 */
using System.Collections;
using marro.src.account;
using Networking.lobby;
using Networking.lobby.responses;
using ravirorade.data;
using ravirorade.match.commands;
using ravirorade.menus.prompts;
using Vesk.utils.ids;
using zyv.core.commands;
using zyv.core.session.commands;

namespace ravirorade.menus.commands;

/// <summary>Shows the room of a lobby game, and does what the player or the lobby has closed it for. The match itself starts without it.</summary>
public sealed class RunWaitingForPlayersFlow(GameID gameID) : LobbyStep
{
    private int breaks;

    protected override IEnumerator execute()
    {
        if (!Lobby.Initialized)
            yield break;
        // The starting point for GoBackBecauseOf: a count that has risen by then means a break was
        // mended while the room was open.
        breaks = Games.MendedBreaks;
        if (Find(gameID) is not { } game)
        {
            GoOnWith(new RunOnlineMatchesFlow());
            yield break;
        }

        var room = new WaitingForPlayersPrompt(game);
        yield return room.ShowUntilAnswered();
        yield return room.Result switch
        {
            WaitingForPlayersResult.Cancel => GoBack(room.WasLeft),
            WaitingForPlayersResult.Leave => Leave(reason: null),
            WaitingForPlayersResult.StartEarly => StartEarly(game.GetOne<PendingGameData>()),
            WaitingForPlayersResult.Removed => GoBackBecauseOf("dialogmessages.lobbyended.message"),
            WaitingForPlayersResult.Invalid => Leave("waitingforplayers.invalidePlayerState"),
            _ => new Noop(),
        };
    }

    /// <summary>Unless the match begins just now, or another menu has taken the room's place.</summary>
    private IEnumerator GoBack(bool wasLeft)
    {
        // Dismiss gives Cancel too, so the result alone can't tell whether the list should open.
        if (wasLeft && !CommandRegistry.IsRunning<PlayMatchCommand>())
            GoOnWith(new RunOnlineMatchesFlow());
        yield break;
    }

    private IEnumerator GoBackBecauseOf(string reason)
    {
        // Its host may have left it for the player's own.
        if (LobbySessionProvider.IsMatchStarting)
            yield break;
        GoOnWith(new RunOnlineMatchesFlow());

        // Whoever has asked for the last seat may have got it, and hears so from there.
        if (CommandRegistry.GetRunningCommands().Any(static command => command is JoinExistingGame { HasAsked: true }))
            yield break;
        var missed = new EnterMissedGame(gameID);
        // Without either sign the search isn't run, and the message follows directly.
        if (Games.MendedBreaks > breaks || Lobby.SeatsElsewhere.Contains(gameID))
            yield return missed;
        if (!missed.HasBegun)
            yield return Say(reason);
    }

    private IEnumerator Leave(string? reason)
    {
        if (!Lobby.Initialized)
            yield break;
        var leaving = new WriteToSessionAndAwaitResponse<LobbyLeft>(Lobby, new LeaveLobbyGame { GameID = gameID });
        // A game that is no longer listed needs no request. Response then stays null, and the
        // second lookup below keeps that from counting as a timeout.
        if (Find(gameID) is not null)
            yield return Await(leaving);
        if (!Lobby.Initialized)
            yield break;

        // This replaces the caller's reason as well: a player who has given up waiting gets no
        // message, only the list.
        if (leaving.Response is null && Find(gameID) is not null)
            reason = HasGivenUp ? null : "disconnect.timeout";
        if (reason is not null)
            yield return Say(reason);
        GoOnWith(new RunOnlineMatchesFlow());
    }

    private IEnumerator StartEarly(PendingGameData game)
    {
        if (Lobby.Initialized && game.CreatorID == AccountUtils.GetLocalAccountID())
        {
            // The filter passes over the start of any other game.
            var starting = new WriteToSessionAndAwaitResponse<LobbyGameStarted>(
                Lobby, new StartLobbyGameEarly { GameID = gameID }, started => started.GameSession?.GameID == gameID);
            yield return Await(starting);
            if (starting.Response is not null)
                yield break;
        }
        // Reached without a reply, or if the player isn't the creator. The new run looks the game
        // up again, and shows the list if it is gone.
        GoOnWith(new RunWaitingForPlayersFlow(gameID));
    }
}
