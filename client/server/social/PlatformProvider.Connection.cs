using System.Collections;
using Stage;
using vorn.src.preferences;
using zyv.core.platform.websocket;
using zyv.core.platform.websocket.incoming;
using zyv.core.platform.websocket.outgoing;
using Debug = Logging.Debug;
using Invitations = zyv.core.platform.websocket.incoming.Invitations;

namespace zyv.core.platform.providers;

/// <summary>Keeps the connection to the friends service, and the lists in step with what it says.</summary>
public partial class PlatformProvider
{
    private const float LongestReconnectDelay = 60;
    private const int AttemptsBeforeLongestDelay = 6;
    private const float SecondsBetweenPings = 30;

    /// <summary>Before each attempt to reconnect while somebody looks at the lists.</summary>
    private const float DelayWhileWatched = 2;

    /// <summary>Seconds before each attempt to reconnect. As long as the service stays away, they become a minute.</summary>
    [Authored] public float reconnectDelay = 10;

    /// <summary>Whether the social messages are in the log when "NetworkLogging" is on: their names, not what they say.</summary>
    [Authored] public bool loggingEnabled = true;

    private Routine? reconnecting;
    private bool isWanted;
    private bool hasProfile;

    public PlatformFriends Friends { get; } = new();

    public PlatformInvitations Invitations { get; } = new();

    public PlatformBlockedAccounts Blocked { get; } = new();

    /// <summary>How many friends the service allows. 0 before it has told.</summary>
    public int MaxRosterLimit { get; private set; }

    public bool Connected => platformSocket is { Connected: true };

    /// <summary>None before the first <see cref="Connect"/>.</summary>
    internal PlatformWebSocket? platformSocket { get; private set; }

    /// <summary>The lists are those of the service. Otherwise they may be old, or still empty.</summary>
    internal bool IsUpToDate => hasProfile && platformSocket is { State: PlatformWebSocket.SocketState.Authenticated };

    /// <summary>The lists are still empty because the service is about to send them.</summary>
    internal bool AwaitsProfile => !hasProfile && (Connected || platformSocket is { State: PlatformWebSocket.SocketState.Connecting });

    /// <summary>Goes on in the background, and comes back after every cut, until <see cref="Disconnect"/>.</summary>
    /// <param name="platformServer">Where the service is.</param>
    /// <param name="client">What this game is called there.</param>
    public void Connect(string? platformServer, string? client)
    {
        if (platformServer is null || client is null)
            return;
        StopReconnecting();
        if (!Token.IsValid())
        {
            Debug.LogError("You must have a valid token before connecting!");
            return;
        }

        if (platformSocket is not null)
        {
            platformSocket.Dispose();
            ClearUserData();
        }
        platformSocket = new PlatformWebSocket(platformServer, client, loggingEnabled && Prefs.NetworkLogging.Get());
        StartRoutine(platformSocket.Dispatcher.DispatchMessages());
        Listen();
        StartRoutine(KeepAlive(platformSocket));
        isWanted = true;
        platformSocket.Connect(Token);
    }

    public void Disconnect(bool clearToken)
    {
        if (clearToken)
            ClearToken();
        isWanted = false;
        StopReconnecting();
        platformSocket?.Disconnect();
    }

    /// <summary>Somebody looks at the lists, and shouldn't wait long for a connection that is lost.</summary>
    public bool IsWatched { get; set; }

    /// <summary>Nobody's friends are shown to whoever logs in next.</summary>
    public void ClearUserData()
    {
        hasProfile = false;
        Invitations.Clear();
        Friends.Clear();
        Blocked.Clear();
    }

    /// <summary>Until <see cref="Connect"/> is called again: each login has handlers of its own.</summary>
    public void AddHandler<T>(TypedHandler<T> handler) where T : TypedMessage =>
        (platformSocket ?? throw new InvalidOperationException($"There is no connection to listen to. Call {nameof(Connect)} first."))
        .Dispatcher.AddHandler(handler);

    public void RemoveHandler<T>(TypedHandler<T> handler) where T : TypedMessage => platformSocket?.Dispatcher.RemoveHandler(handler);

    public void OnDestroyed() => platformSocket?.Dispose();

    private void Listen()
    {
        AddHandler<SocketDisconnected>(HandleDisconnected);
        AddHandler<Profile>(HandleProfile);
        AddHandler<Authenticated>(_ => write(new GetProfile()));
        AddHandler<ServerError>(HandleServerError);
        AddHandler<Roster>(Friends.UpdateRoster);
        AddHandler<RosterEntry>(Friends.AddFriend);
        AddHandler<RosterRemoval>(Friends.RemoveFriend);
        AddHandler<Invitations>(Invitations.UpdateInvitations);
        AddHandler<InvitationEntry>(Invitations.AddInvitation);
        AddHandler<InvitationRemoval>(Invitations.RemoveInvitation);
        AddHandler<RosterEntry>(Invitations.RemoveInvitation);
        AddHandler<BlockedAccounts>(Blocked.UpdateBlocked);
        AddHandler<BlockedAccountEntry>(Blocked.AddBlocked);
        AddHandler<BlockedRemoval>(Blocked.RemoveBlocked);
    }

    private void HandleProfile(Profile profile)
    {
        hasProfile = true;
        Friends.UpdateFriends(profile.Friends);
        Invitations.UpdateInvitations(profile.Invitations);
        Blocked.UpdateBlocked(profile.BlockedUsers);
        MaxRosterLimit = profile.MaxRosterLimit;
    }

    /// <summary>
    /// Said instead of <see cref="Authenticated"/>, it may mean anything, such as a busy database. Whether the login is over, the game service
    /// tells.
    /// </summary>
    private void HandleServerError(ServerError error)
    {
        if (platformSocket!.State == PlatformWebSocket.SocketState.Connected)
            platformSocket.Abandon();
    }

    /// <summary>After a goodbye from the service, it wants us to stay away.</summary>
    private void HandleDisconnected(SocketDisconnected end)
    {
        if (end.Clean)
            StopReconnecting();
        else if (isWanted && reconnecting is not { IsDone: false })
            reconnecting = StartRoutine(Reconnect(platformSocket!));
    }

    private IEnumerator Reconnect(PlatformWebSocket socket)
    {
        while (!ZYVApplication.NetworkAvailable)
            yield return null;

        var delay = reconnectDelay;
        for (var attempts = 0; !socket.Connected;)
        {
            var pauseStart = Clock.UnscaledTime;
            while (!Clock.HasReached(pauseStart + (IsWatched ? Math.Min(DelayWhileWatched, delay) : delay), Clock.UnscaledTime))
                yield return null;
            if (!IsWatched)
                attempts++;
            socket.Connect(Token);
            while (socket.State is PlatformWebSocket.SocketState.Connecting or PlatformWebSocket.SocketState.Connected)
                yield return null;

            if (!socket.Connected && attempts == AttemptsBeforeLongestDelay && delay < LongestReconnectDelay)
            {
                delay = LongestReconnectDelay;
                Debug.LogError("Unable to connect to platform provider after 60 seconds");
            }
        }
    }

    /// <summary>
    /// After the device has slept, a connection may be dead without anybody saying so. But the service answers pings, so silence
    /// up to the next one gives it away.
    /// </summary>
    private static IEnumerator KeepAlive(PlatformWebSocket socket)
    {
        var isAnswered = true;
        socket.Dispatcher.AddHandler<Pong>(_ => isAnswered = true);
        socket.Dispatcher.AddHandler<SocketDisconnected>(_ => isAnswered = true);
        while (true)
        {
            yield return Wait.RealSeconds(SecondsBetweenPings);
            if (socket.State == PlatformWebSocket.SocketState.Disposed)
                yield break;

            if (!isAnswered)
            {
                socket.Abandon();
            }
            else if (socket.Connected)
            {
                isAnswered = false;
                socket.Write(new Ping());
            }
        }
    }

    private void StopReconnecting()
    {
        reconnecting?.Stop();
        reconnecting = null;
    }
}
