using System.Net.Sockets;
using marro;
using Networking.lobby;
using Networking.lobby.chat.responses;
using platform.websocket;
using ravirorade.match.commands;
using Stage;
using Vesk.json;
using Vesk.json.events;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.platform.providers;
using zyv.core.session;
using static zyv.core.trellServer.TrellSession;

namespace ravirorade.menus;

/// <summary>
/// The hub of a client that plays online. Its session is a websocket to the lobby, which opens only when the player wants to see
/// who is there, and which closes on the way back to the landing menu. A connection that breaks is taken up again for a while.
/// </summary>
public sealed class LobbySessionProvider : SessionProvider
{
    private static readonly TimeSpan connectTimeout = TimeSpan.FromSeconds(90);

    /// <summary>As long as a table waits, too.</summary>
    private static readonly TimeSpan reconnectTimeout = TimeSpan.FromMilliseconds(VeskOnlineMatch.MAX_RECONNECT_MILLISECONDS);

    /// <summary>Before each attempt to reconnect. Without a network they fail at once.</summary>
    private static readonly TimeSpan reconnectDelay = TimeSpan.FromSeconds(1);

    /// <summary>The same in a long break, which only lasts as long as a form is left open.</summary>
    private static readonly TimeSpan laterReconnectDelay = TimeSpan.FromSeconds(5);

    private readonly Queue<NetworkMessageEvent> messageQueue = [];
    private ZYVWebSocket? socket;
    private LobbyChatProvider? chat;

    private bool hasSpoken;

    /// <summary>When the connection broke in whose place there is no other yet.</summary>
    private long? brokenSince;

    /// <summary>The player was busy with something else up to then, which the lobby's loss would only disturb.</summary>
    private long unmissedUntil;

    /// <summary>Why the lobby was lost, as long as it isn't clear whether anybody will miss it.</summary>
    private DisconnectReasons? lossToTell;

    public override bool Initialized
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            markDirty();
        }
    }

    /// <summary>Whether <see cref="DataProvider.Initialized"/> may still come. If neither holds, there is nothing to wait for.</summary>
    public bool IsConnecting => socket is not null && !Initialized;

    /// <summary>The lobby has fallen silent, and its connection is taken up again. What is written meanwhile waits.</summary>
    public bool IsOutOfTouch => hasSpoken && SilentSince is not null;

    internal SeatsElsewhere SeatsElsewhere { get; } = new();

    /// <summary>For screens that write past the hub. The same one outlasts its connections, up to the end of the session.</summary>
    internal ZYVWebSocket? Socket => socket;

    /// <summary>The player is on the way to a table.</summary>
    internal static bool IsMatchStarting => CommandRegistry.IsRunning<ILeadsToTable>();

    private static long Now => Host.Current.Time.GetTimestamp();

    private static bool IsAtTable => Finder.TryFind<SceneChangeModel>()?.IsInMatch() ?? false;

    /// <summary>When the first attempt to connect began, or the connection broke. None once the lobby has said anything.</summary>
    private long? SilentSince
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            markDirty();
        }
    }

    /// <summary>Begins to connect, unless it has begun before.</summary>
    public void Initialize(string url)
    {
        if (socket is not null)
            return;
        socket = new ZYVWebSocket(url);
        socket.OnOpen += Register;
        socket.OnMessage += Take;
        socket.OnClose += HandleClose;
        (SilentSince, lossToTell) = (Now, null);
        socket.Connect();
    }

    public override void Write(object message)
    {
        if (!Initialized)
            throw new InvalidOperationException("Session not initialized.");
        SeatsElsewhere.NoteRequest(message);
        socket!.Write(message);
    }

    /// <summary>Ends the session, also while it is still connecting. Only one that was open is missed by anybody.</summary>
    /// <remarks>
    /// With the session goes the account, but a table needs that, and has a connection of its own. So a match hears nothing of a
    /// lobby that is lost, and while one starts, the news waits.
    /// </remarks>
    public override void Terminate(DisconnectReasons reason)
    {
        var wasOpen = Initialized;
        DisposeSocket();
        lossToTell = wasOpen && reason != DisconnectReasons.Logout ? reason : null;
        if (wasOpen && reason == DisconnectReasons.Logout)
            Tell(reason);
        else
            TellOfLoss();
    }

    public override void EveryFrame()
    {
        TellOfLoss();
        Deliver();
        if (socket is null)
            return;
        if (!ZYVApplication.NetworkAvailable)
            HandleBreak();
        else if (HasPassed(HasPassed(reconnectTimeout, SilentSince) ? laterReconnectDelay : reconnectDelay, brokenSince))
            Reconnect();

        if (IsOutOfTouch && !IsAtTable && (LobbyCover.IsQuestion || LobbyCover.IsSetup))
            unmissedUntil = Now;
        if (SilentSince is { } silentSince && HasPassed(hasSpoken ? reconnectTimeout : connectTimeout, Math.Max(silentSince, unmissedUntil)))
            Terminate(DisconnectReasons.Timeout);
    }

    public override void OnDestroyed()
    {
        base.OnDestroyed();
        DisposeSocket();
    }

    private void TellOfLoss()
    {
        if (lossToTell is not { } reason || IsMatchStarting)
            return;
        lossToTell = null;
        if (!IsAtTable)
            Tell(reason);
    }

    private void Tell(DisconnectReasons reason) => dispatch(
        GenerateDisconnect(reason, SocketError.Interrupted, exception: null, recentLatencySample: 0, sessionLength: 0), logUnhandled: true);

    private static bool HasPassed(TimeSpan time, long? since) => since is { } start && Host.Current.Time.GetElapsedTime(start) > time;

    private void Reconnect()
    {
        brokenSince = null;
        socket!.Reconnect();
    }

    private void Register(object? sender, EventArgs arguments)
    {
        socket!.Write(new RegisterLobbyUser
        {
            Token = PlatformProvider.Token,
            Metadata = new() { ["clientVersion"] = ClientVersion.Version, ["clientPlatform"] = ZYVApplication.platform.ToString() },
        });
        Initialized = true;

        if (!Finder.TryFind(out chat))
            return;
        chat.Init(socket);
        AddListener<LobbyChatMessages>(chat.ChatMessagesAdded);
        AddListener<LobbyChatMessageAdded>(chat.LobbyChatMessageAdded);
    }

    private void Take(object? sender, byte[] frame)
    {
        if (JSON.Deserialize(frame) is not NetworkMessageEvent message)
            return;
        (hasSpoken, SilentSince) = (true, null);
        messageQueue.Enqueue(message);
    }

    private void HandleClose(object? sender, WebSocketCloseCode code)
    {
        if (sender != socket)
            return;

        // A lobby that says goodbye before anything else doesn't want us.
        if (code != WebSocketCloseCode.Abnormal && SilentSince is not null)
            DeliverAndEnd(DisconnectReasons.Error);
        else
            HandleBreak();
    }

    /// <summary>A lobby that has never said anything gets one attempt.</summary>
    private void HandleBreak()
    {
        if (!hasSpoken)
        {
            DeliverAndEnd(DisconnectReasons.Error);
            return;
        }
        if (brokenSince is null && socket is { ReadyState: ConnectionState.Open })
            chat.OrNone()?.DoubtUnheard();
        brokenSince = Now;
        SilentSince ??= brokenSince;
    }

    private void Deliver()
    {
        while (!QueueSuspended && messageQueue.TryDequeue(out var message))
            deliver(message, logUnhandled: false);
    }

    private void DeliverAndEnd(DisconnectReasons reason)
    {
        var ended = socket;
        Deliver();
        // A listener may have ended it already, and begun another.
        if (socket == ended)
            Terminate(reason);
    }

    private void DisposeSocket()
    {
        socket?.Dispose();
        socket = null;
        (hasSpoken, SilentSince, brokenSince) = (false, null, null);
        messageQueue.Clear();
        SeatsElsewhere.ForgetRequests();
        Initialized = false;
        if (chat is null)
            return;
        RemoveListener<LobbyChatMessages>(chat.ChatMessagesAdded);
        RemoveListener<LobbyChatMessageAdded>(chat.LobbyChatMessageAdded);
        chat = null;
    }
}
