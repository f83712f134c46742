using System.Collections;
using marro.src.account;
using Networking.lobby;
using Networking.lobby.responses;
using ravirorade.utils;
using Stage;
using Vesk.utils.localization;
using vorn.src.menus;
using vorn.src.preferences;
using zyv.core;
using zyv.core.account;
using zyv.core.commands;
using zyv.core.platform.providers;
using zyv.core.session;
using static zyv.core.trellServer.TrellSession;

namespace ravirorade.menus;

/// <summary>
/// Opens the lobby after each login, since no screen does, and lends it to the screens that need it. The one that shows a game
/// hears what the lobby says. As long as it is enabled, a lobby that is lost leads to no other menu.
/// </summary>
public sealed class OlderLobby : Component, IOnActivated, IOnDeactivated, IEveryFrame
{
    private const float LongestWait = 30;

    private LobbySessionProvider session = null!;
    private ZOVLobbyGameProvider games = null!;
    private Routine? opening;
    private AccountComponent? player;

    private static IGameLobbyView? View => Finder.TryFind<RankedGameSelect>()?.currentLobbyView;

    public void OnActivated()
    {
        (session, games) = (Finder.FindOrThrow<LobbySessionProvider>(), Finder.FindOrThrow<ZOVLobbyGameProvider>());
        games.LeadsHomeWhenLost = false;
        session.AddListener<LobbyJoined>(Tell);
        session.AddListener<LobbyJoinFailed>(Tell);
        session.AddListener<LobbyLeft>(Tell);
        session.AddListener<LobbyGameStarted>(Tell);
        session.AddListener<LobbyGameRemoved>(Tell);
        session.AddListener<SessionProvider.Disconnected>(Close);
    }

    public void OnDeactivated()
    {
        games.OrNone()?.LeadsHomeWhenLost = true;
        if (!session.IsLive())
            return;
        session.RemoveListener<LobbyJoined>(Tell);
        session.RemoveListener<LobbyJoinFailed>(Tell);
        session.RemoveListener<LobbyLeft>(Tell);
        session.RemoveListener<LobbyGameStarted>(Tell);
        session.RemoveListener<LobbyGameRemoved>(Tell);
        session.RemoveListener<SessionProvider.Disconnected>(Close);
    }

    public void EveryFrame()
    {
        // Each login brings another one: a service that answers at once may have let somebody in within the frame of a logout.
        var current = AccountUtils.IsLoggedIn() ? AccountProvider.Find().Account : null;
        if (current is null && (session.Initialized || session.IsConnecting))
        {
            session.Terminate(DisconnectReasons.Logout); // Whoever logs in next has to enter under another name.
        }
        else if (current is not null && current != player)
        {
            opening?.Stop();
            opening = StartRoutine(Open());
        }
        player = current;
    }

    /// <summary>The lobby is open once it has told which games wait there.</summary>
    private IEnumerator Open()
    {
        session.Initialize(Prefs.LobbyURL + ZOVConstants.PlatformClientFirstUpper);
        yield return new While(() => session.IsConnecting).InterruptAfter(LongestWait);

        // A lobby that wasn't open yet tells nobody that the player has logged out. One that is lost ends the account, but not the token.
        if (PlatformProvider.Token is null)
            yield break;
        if (session.Initialized)
        {
            Lend(session.Socket);
            session.Write(new GetLobbyGames());
            yield return new While(() => session.Initialized && !games.Initialized).InterruptAfter(LongestWait);
        }
        if (games.Initialized)
            yield break;

        // Or it might still open while the player reads that it hasn't.
        session.Terminate(DisconnectReasons.Timeout);
        Finder.FindOrThrow<DefaultDialogRenderer>().Push<ErrorDialog>().WithMessage(L.LT("rankedselect.errors.connectfailed"));
    }

    private static void Lend(platform.websocket.ZYVWebSocket? socket)
    {
        Finder.TryFind<RankedGameSelect>()?.socket = socket;
        Finder.TryFind<ConfigureGameDialog>()?.SetSocket(socket);
        Finder.TryFind<OnlineMatchSetupDialog>()?.SetSocket(socket);
    }

    private void Close(SessionProvider.Disconnected end)
    {
        Lend(null);
        if (end.Reason == DisconnectReasons.Logout)
            opening?.Stop();
        // The two lists have an alert of their own.
        else if (opening is { IsDone: true } && DialogRenderer.Top is { Visible: true } and (IGameLobbyView or ConfigureGameDialog or OnlineMatchSetupDialog))
            LeadHome(DialogRenderer.Top);
    }

    private static void LeadHome(DialogRenderer screen)
    {
        var message = screen.Goto<ErrorDialog>();
        message.WithMessage(L.LT("rankedselect.errors.connectfailed"));
        message.ThenContinueTo<DefaultDialogRenderer>();
    }

    private static void Tell(LobbyJoined joined) => View?.HandleLobbyJoined(joined);

    private static void Tell(LobbyJoinFailed refusal) => Finder.TryFind<RankedGameSelect>()?.HandleLobbyJoinFailed(refusal);

    private static void Tell(LobbyLeft left) => View?.HandleLobbyLeft(left);

    private static void Tell(LobbyGameStarted started) => View?.HandleLobbyGameStarted(started);

    private static void Tell(LobbyGameRemoved removed) => View?.HandleLobbyGameRemoved(removed);
}
