/*
 * Keeps two maps in step with the lobby's messages: pendingGameMetadata holds the records as they
 * last came, and writableAll the compositions that views show. The handlers run when the session
 * delivers from its queue, between OnStarted and OnDestroyed. A list replaces all records, while
 * the other messages add, change or remove a single game, with CreateOrUpdate writing both maps at
 * once. The start of a game touches neither map and only launches a command. Once the session has
 * ended, the provider counts as uninitialized until another list arrives.
 */
using marro.src.account;
using Networking.game;
using Networking.lobby;
using Networking.lobby.responses;
using ravirorade.data;
using ravirorade.menus.commands;
using ravirorade.vesk.data;
using Stage;
using Vesk.json;
using Vesk.json.events;
using Vesk.messages;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;
using zyv.core.session;
using zyv.core.trellServer;

namespace ravirorade.menus;

// What the lobby says, and what follows from it.
public partial class ZOVLobbyGameProvider
{
    private LobbySessionProvider lobbySession = null!;
    /// <summary>
    /// Set from the request after a reconnect until the next list, which then counts in
    /// MendedBreaks.
    /// </summary>
    private bool isMissingNews;

    public void OnStarted()
    {
        lobbySession = Finder.FindOrThrow<LobbySessionProvider>();
        lobbySession.AddListener<ZYVEvent>(LogMessage);
        lobbySession.AddListener<LobbyUserRegistered>(AskAgain);
        lobbySession.AddListener<LobbyGameList>(TakeList);
        lobbySession.AddListener<LobbyGameAdded>(Add);
        lobbySession.AddListener<LobbyGameRemoved>(Remove);
        lobbySession.AddListener<LobbyJoined>(Join);
        lobbySession.AddListener<LobbyLeft>(Leave);
        // ForgetRequests takes no message, so one refusal drops all noted requests, whichever game
        // it was about.
        lobbySession.AddListener<LobbyJoinFailed>(lobbySession.SeatsElsewhere.ForgetRequests);
        lobbySession.AddListener<LobbyGameStarted>(Begin);
        lobbySession.AddListener<SessionProvider.Disconnected>(Forget);
    }

    public void OnDestroyed()
    {
        if (!lobbySession.IsLive())
            return;
        lobbySession.RemoveListener<ZYVEvent>(LogMessage);
        lobbySession.RemoveListener<LobbyUserRegistered>(AskAgain);
        lobbySession.RemoveListener<LobbyGameList>(TakeList);
        lobbySession.RemoveListener<LobbyGameAdded>(Add);
        lobbySession.RemoveListener<LobbyGameRemoved>(Remove);
        lobbySession.RemoveListener<LobbyJoined>(Join);
        lobbySession.RemoveListener<LobbyLeft>(Leave);
        lobbySession.RemoveListener<LobbyJoinFailed>(lobbySession.SeatsElsewhere.ForgetRequests);
        lobbySession.RemoveListener<LobbyGameStarted>(Begin);
        lobbySession.RemoveListener<SessionProvider.Disconnected>(Forget);
    }

    private static void LogMessage(ZYVEvent message)
    {
        if (Prefs.NetworkLogging)
            Log.Info($"Lobby: {JSON.ToJSON(message)}");
    }

    /// <summary>After a reconnect, for what has changed meanwhile. The first list is asked for by whoever wants to see it.</summary>
    private void AskAgain()
    {
        // The socket registers on its first opening too, but Initialized turns true only with a
        // list, so nothing is asked then.
        if (!Initialized)
            return;
        isMissingNews = true;
        lobbySession.Write(new GetLobbyGames());
    }

    /// <summary>It may come while a room is open. So a game that is still listed keeps its composition.</summary>
    private void TakeList(LobbyGameList list)
    {
        var games = (list.Games ?? []).FindAll(static game => game?.GameID is not null);
        // If 1, 2 and 3 are held and the list has 2 and 4, then 1 and 3 are gone. The query reads
        // the records lazily, so they may be cleared only after this loop.
        foreach (var gone in pendingGameMetadata.Values.ExceptBy(games.Select(static game => game.GameID), static game => game.GameID))
        {
            CloseRoom(gone);
            writableAll.Remove(gone.GameID!);
        }

        // Filling it anew also gives the records the list's order, by which OtherSeat picks the
        // first game.
        pendingGameMetadata.Clear();
        foreach (var game in games)
            CreateOrUpdate(game);
        Initialized = true;
        if (isMissingNews)
            MendedBreaks++;
        isMissingNews = false;
    }

    /// <summary>Whoever still looks at the game finds nobody there.</summary>
    private void CloseRoom(ZYVPendingGameMetadata gone)
    {
        // The composition must still be in writableAll, so callers remove it only afterwards.
        gone.PlayersInGame = [];
        writableAll[gone.GameID!].GetOne<PendingGameData>().UpdateWith(gone);
    }

    private void Add(LobbyGameAdded added)
    {
        if (added.GameSession is not { GameID: not null } game)
            return;
        LobbyActivity.Report("LobbyGameCreate", game, added.Account?.accountID);
        // Has to come before CreateOrUpdate, which would store a record that already shows the
        // player in the game, and the seat would never be noted.
        NoteSeat(game, added.Account);
        CreateOrUpdate(game);
    }

    private void Remove(LobbyGameRemoved removed)
    {
        // A repeated removal, or one of an unlisted game, ends here.
        if (removed.GameID is null || !pendingGameMetadata.Remove(removed.GameID, out var game))
            return;
        LobbyActivity.Report("LobbyGameClose", game);

        // Whoever has a seat in a full game is on the way to its table. Any other has come to nothing.
        if (writableAll[removed.GameID].GetOne<PendingGameData>() is not { AlreadyInGame: true, IsFull: true } || lobbySession.SeatsElsewhere.Contains(removed.GameID))
            CloseRoom(game);
        writableAll.Remove(removed.GameID);
    }

    private void Join(LobbyJoined joined)
    {
        if (joined.GameSession is not { GameID: not null } game)
            return;
        LobbyActivity.Report("LobbyGameJoin", game, joined.Account?.accountID);
        NoteSeat(game, joined.Account);
        var player = AccountUtils.GetLocalAccountID();
        var isAttended = joined.Account?.accountID == player;
        // Joining never lists a game. An unlisted one can still raise the attended event below, if
        // the player is the one who joined.
        if (pendingGameMetadata.ContainsKey(game.GameID))
        {
            CreateOrUpdate(game);
            OnPlayerJoin.Raise();
            isAttended |= game.IsPlayerInGame(player);
        }
        if (isAttended && OnWaitingForPlayerScreen)
            OnPlayerJoinAttendedMatch.Raise();
    }

    private void Leave(LobbyLeft left)
    {
        // Comes before the check for a listed game, since a seat can be noted for one that isn't.
        if (left.GameID is not null && left.Account?.accountID == AccountUtils.GetLocalAccountID())
            lobbySession.SeatsElsewhere.GiveUp(left.GameID);
        if (left.GameID is null || !pendingGameMetadata.TryGetValue(left.GameID, out var game))
            return;
        LobbyActivity.Report("LobbyGameDrop", game, left.Account?.accountID);

        // Read before the removal, or the player's own leaving would not count as attended.
        var isAttended = game.IsPlayerInGame(AccountUtils.GetLocalAccountID());
        // With a count of 3 and one match, 2 remain. The same message again finds nobody, and the
        // count stays at 2.
        var gone = game.PlayersInGame?.RemoveAll(player => player.accountID == left.Account?.accountID && player.username == left.Account?.username) ?? 0;
        // Nobody sends the new count, and a room that seems full lets nobody in.
        game.CurrentPlayerSessionCount -= gone;
        // Carries the changed record into the composition. After the last player has left, there
        // is no host, and the game keeps its old name.
        CreateOrUpdate(game);
        OnPlayerLeave.Raise();
        if (isAttended && OnWaitingForPlayerScreen)
            OnPlayerLeaveAttendedMatch.Raise();
    }

    /// <summary>A game of the player's, also one that isn't listed any more.</summary>
    private void Begin(LobbyGameStarted started)
    {
        // To another table. This game then waits among the player's own.
        if (LobbySessionProvider.IsMatchStarting || started.GameSession is not { GameID: not null } session)
            return;
        if (lobbySession.SeatsElsewhere.Contains(session.GameID))
        {
            CommandUtil.Execute(new OfferToPlayHere(session.GameID));
            return;
        }

        // A game that was removed before its start has no record left, and is taken for a casual
        // one.
        var matchType = pendingGameMetadata.GetValueOrDefault(session.GameID)?.MatchType ?? ZOVMatchTypes.CasualType;
        // While this command runs, IsMatchStarting is true, so another start message is ignored.
        CommandUtil.Execute(new EnterLobbyGame(session, matchType));
    }

    /// <summary>A message that comes again tells of no new seat.</summary>
    private void NoteSeat(ZYVPendingGameMetadata game, AccountIDUsernameMetadata? taker)
    {
        var player = AccountUtils.GetLocalAccountID();
        // An unlisted game gives null here, which counts as a new seat. Without the check, a
        // repeated message about a seat asked for on this device would find the request used up,
        // and mark the seat as taken elsewhere.
        if (taker?.accountID == player && RecordOf(game.GameID!)?.IsPlayerInGame(player) != true)
            lobbySession.SeatsElsewhere.Take(game.GameID!);
    }

    /// <summary>
    /// Comes at the end of a session, not in a break that may still mend. With both flags down,
    /// AskAgain stays quiet in the next session until a list has come, and that list counts as no
    /// mended break.
    /// </summary>
    private void Forget(SessionProvider.Disconnected end)
    {
        (Initialized, isMissingNews) = (false, false);
        if (LeadsHomeWhenLost && end.Reason != TrellSession.DisconnectReasons.Logout)
            CommandUtil.Execute(new LeaveLostLobby());
    }
}
