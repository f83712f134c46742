using System.Collections;
using Networking.game;
using Networking.service;
using platform.websocket;
using ravirorade.ui;
using Stage;
using Vesk.messages.sequence;
using Vesk.utils.ids;
using vorn.src.matchMaking.messages;
using zyv.core.commands;

namespace zyv.core.match;

/// <summary>
/// A match whose rules run on a server. What is written to it travels there, what comes back reaches the client in its order, and
/// a connection that breaks is taken up again without losing a move. If that fails, the player leaves the table or gets a new one.
/// </summary>
/// <remarks>It sleeps until <see cref="Configure(ZYVGameSession,string,AccountID,ZYVWebSocket,SequenceMessage)"/> gives it a connection.</remarks>
public partial class VeskOnlineMatch : VeskMatch, IDisposable, IOnDeactivated, IOnPauseChanged
{
    private const float minimumNetworkLostTimeout = 5;

    /// <summary>The game has ended. Whatever happens to the connection from now on, the player may look at the results.</summary>
    public bool gameOver;

    private ZYVWebSocket? socket;
    private bool disposed;

    /// <summary>Nothing is played here any more, but the sign that there is no network stays true.</summary>
    private bool isGivenUp;

    private float? lostNetworkStart;
    private ReconnectBehaviour socketErrorLeavePlaymat;

    public VeskOnlineMatch() => enabled = false;

    public string? PlayerSessionID { get; private set; }

    /// <summary>
    /// The match itself leads the player away when <see cref="LeftBecauseOf"/> says why. Its start does so instead until there is a
    /// table, and every way out from its first step on.
    /// </summary>
    public bool LeavesByItself { get; set; } = true;

    /// <summary>Why the player has to go, if that is so.</summary>
    public ReconnectBehaviour LeftBecauseOf => socketErrorLeavePlaymat;

    /// <summary>The host has refused the player: it has forgotten the seat, or somebody else has taken it with the player's own login.</summary>
    protected bool IsSeatRefused { get; private set; }

    /// <summary>The host has refused the player, and was there all the time: so it has hardly forgotten the seat.</summary>
    public bool IsSeatTaken { get; private set; }

    /// <summary>What is written now will get there: the connection is open, and isn't silent either.</summary>
    public bool IsInTouch => !isGivenUp && socket?.ReadyToPing() == true && !reconnecting && !(waitingForPong && Now - lastPingTime > PING_DELAY);

    private static long Now => (long)Host.Current.Time.GetElapsedTime(startingTimestamp: 0).TotalMilliseconds;

    /// <summary>Takes an open connection over, on which the player has joined. From here on it belongs to the match.</summary>
    /// <param name="gameSession">The match on its server.</param>
    /// <param name="playerSessionID">The player's seat there. Whoever knows it can take it.</param>
    /// <param name="accountID">The player at this device.</param>
    /// <param name="socket">What has arrived on it already comes first.</param>
    /// <param name="sgs">A state to begin with, if the server doesn't send one.</param>
    public virtual void Configure(ZYVGameSession gameSession, string playerSessionID, AccountID accountID, ZYVWebSocket socket, SequenceMessage? sgs)
    {
        (GameSession, PlayerSessionID, localAccountID) = (gameSession, playerSessionID, accountID);
        if (sgs is not null)
            session.DispatchOfflineMessage(sgs, sanitize: false);

        // An earlier connection that has only fallen silent could still speak, and would be taken for this one.
        Dispose();
        CountAnew();
        lock (socket.messageQueue)
        {
            configureSocket(socket);
            while (socket.messageQueue.TryDequeue(out var frame))
            {
                if (disposed)
                    Log.Warning("[VeskOnlineMatch] tried to handle a message when we have already been disposed");
                else
                    handleMessage(socket, frame);
            }
        }

        // A connection that was lost on the way here has told nobody.
        if (!disposed && socket.ReadyState == ConnectionState.Closed)
            HandleClose(socket, WebSocketCloseCode.Abnormal);
    }

    /// <summary>Opens a connection of its own, on which the player then joins.</summary>
    public void connectSocket(string url)
    {
        Dispose();
        CountAnew();
        configureSocket(new ZYVWebSocket(url));
        socket!.Connect();
    }

    public override void EveryFrame()
    {
        WatchNetwork();
        if (isGivenUp)
            return;
        if (startReconnect)
        {
            startReconnect = false;
            if (!reconnecting)
                StartRoutine(Reconnect());
        }
        while (websocketMessageQueue.TryDequeue(out var message))
            session.DispatchOfflineMessage(message, sanitize: false);
        if (!reconnecting)
            KeepAlive();
        TellOfSilence();
        if (socketErrorLeavePlaymat != ReconnectBehaviour.None && LeavesByItself && !gameOver)
            Leave();
    }

    /// <summary>A live match can't wait for the player, who therefore gives it up.</summary>
    public override IEnumerator LeavePlaymatWithoutResigning()
    {
        socket?.Write(IsLive ? new ResignPBMGame(GameSession?.GameID) : new LeaveWithoutResigningSession());
        yield break;
    }

    public override void SaveGame() { }

    public override void DeleteSaveGame() { }

    /// <summary>Closes the connection for a pause. In a minimised window, where frames may go on, there soon is a new one.</summary>
    public void OnPauseChanged(bool paused)
    {
        if (paused)
            socket?.Close();
        else if (!IsInTouch)
            InitializeReconnect();
    }

    public void OnDeactivated() => Dispose();

    public override void OnDestroyed()
    {
        base.OnDestroyed();
        Dispose();
    }

    /// <summary>Gives the connection up. What has been accepted before still reaches the game.</summary>
    public virtual void Dispose()
    {
        disposed = true;
        (waitingForPong, reconnecting, startReconnect) = (false, false, false);
        if (socket is not { } abandoned)
            return;
        socket = null;
        abandoned.OnOpen -= HandleOpen;
        abandoned.OnClose -= HandleClose;
        abandoned.OnMessage -= handleMessage;
        abandoned.Dispose();
    }

    /// <summary>Tells the player that the match can't go on here, and leads to the menus.</summary>
    public virtual Command GetLeaveMatchDueToError() => Finder.FindOrThrow<IOlderMenus>().LeaveDueToError("disconnect.defaultReason");

    protected virtual void leaveMatchDueToError() => CommandUtil.Execute(GetLeaveMatchDueToError());

    protected virtual void reloadMatch() => CommandUtil.Execute(Finder.FindOrThrow<IOlderMenus>().Reload(clientID: ""));

    private void configureSocket(ZYVWebSocket connection)
    {
        (disposed, isGivenUp, socketErrorLeavePlaymat, IsSeatRefused, IsSeatTaken) = (false, false, ReconnectBehaviour.None, false, false);
        enabled = true;
        ForgetPings();
        socket = connection;
        connection.OnOpen += HandleOpen;
        connection.OnClose += HandleClose;
        connection.OnMessage += handleMessage;
    }

    private void WatchNetwork()
    {
        if (gameOver || ZYVApplication.NetworkAvailable)
        {
            if (lostNetworkStart is not null)
                Finder.TryFind<DisconnectWarningDisplay>()?.ToggleDisconnectWarning(false);
            lostNetworkStart = null;
            return;
        }

        if (lostNetworkStart is null)
        {
            lostNetworkStart = Clock.Time;
            Finder.TryFind<DisconnectWarningDisplay>()?.ToggleDisconnectWarning(true);
        }
        if (Clock.HasReached(lostNetworkStart.Value + minimumNetworkLostTimeout, Clock.Time))
            socketErrorLeavePlaymat = ReconnectBehaviour.ReturnToMainMenu;
    }

    private void Leave()
    {
        var isNewTableWorthATry = socketErrorLeavePlaymat == ReconnectBehaviour.ReloadPlaymat && ZYVApplication.NetworkAvailable;
        isGivenUp = true;
        if (isNewTableWorthATry)
            reloadMatch();
        else
            leaveMatchDueToError();
    }
}
