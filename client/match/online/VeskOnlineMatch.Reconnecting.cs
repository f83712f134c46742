using System.Collections;
using Networking.service;
using platform.websocket;
using Stage;
using vorn.src.menus;

namespace zyv.core.match;

// How it notices that the connection is gone, and what it does about it.
public partial class VeskOnlineMatch
{
    /// <summary>So long may one reconnect take.</summary>
    public const int MAX_RECONNECT_MILLISECONDS = 15_000;

    /// <summary>Milliseconds between two pings.</summary>
    public const int PING_DELAY = 2_000;

    /// <summary>An open connection that is silent for so many milliseconds counts as broken.</summary>
    public const int RECONNECT_LATENCY_THRESHOLD = 18_000;

    /// <summary>So often in a row a reconnect may bring no word from the server.</summary>
    private const int MostReconnectsInVain = 3;

    private static readonly PingMsg PING_MESSAGE = new();

    private bool startReconnect;
    private bool reconnecting;
    private long startReconnectTime;
    private int reconnectsWithoutSuccess;

    private long lastPingTime;
    private bool waitingForPong;

    /// <summary>Milliseconds from the last ping to its answer, or until now while that is overdue.</summary>
    public int latencyAverage { get; private set; }

    private bool IsReconnectInTime => Now - startReconnectTime < MAX_RECONNECT_MILLISECONDS;

    /// <summary>Asks for a new connection, which the next frame begins.</summary>
    public void InitializeReconnect()
    {
        if (gameOver || disposed)
            return;
        if (reconnectsWithoutSuccess < MostReconnectsInVain)
        {
            startReconnect = true;
            return;
        }
        Log.Error($"We've reconnected {reconnectsWithoutSuccess} times without getting anything from the server, assuming we're in a bad state...");
        socketErrorLeavePlaymat = ReconnectBehaviour.ReloadPlaymat;
    }

    private IEnumerator Reconnect()
    {
        (reconnecting, startReconnectTime) = (true, Now);
        reconnectsWithoutSuccess++;
        Finder.TryFind<ConnectivityIcon>()?.SetVisible(true);
        socket?.Reconnect();

        while (reconnecting && IsReconnectInTime && socketErrorLeavePlaymat == ReconnectBehaviour.None)
            yield return null;

        Finder.TryFind<ConnectivityIcon>()?.SetVisible(false);
        if (reconnecting && socketErrorLeavePlaymat == ReconnectBehaviour.None)
            socketErrorLeavePlaymat = ReconnectBehaviour.ReturnToMainMenu;
    }

    private void HandleOpen(object? sender, EventArgs nothing)
    {
        if (reconnecting)
        {
            Write(GameSessionDoor.ReJoin(GameSession, PlayerSessionID, createSessionMetaData(), fastReconnect: true));
            foreach (var (counter, message) in GetUnackedMessages())
                WriteUsingCounter(counter, message);
            reconnecting = false;
        }
        else
        {
            Write(GameSessionDoor.Join(GameSession, PlayerSessionID, createSessionMetaData()));
        }
        ForgetPings();
    }

    private void HandleClose(object? sender, WebSocketCloseCode code)
    {
        if (!reconnecting)
        {
            InitializeReconnect();
        }
        else if (IsReconnectInTime && reconnectsWithoutSuccess < MostReconnectsInVain)
        {
            reconnectsWithoutSuccess++;
            socket!.Reconnect();
        }
        else
        {
            socketErrorLeavePlaymat = ReconnectBehaviour.ReloadPlaymat;
            reconnecting = false;
        }
    }

    private void KeepAlive()
    {
        var isOpen = socket?.ReadyToPing() == true;
        if (Now - lastPingTime >= PING_DELAY)
        {
            if (isOpen && !waitingForPong)
            {
                (lastPingTime, waitingForPong) = (Now, true);
                Write(PING_MESSAGE);
            }
            else
            {
                latencyAverage = Math.Max(latencyAverage, (int)(Now - lastPingTime));
            }
        }
        if (isOpen && latencyAverage >= RECONNECT_LATENCY_THRESHOLD)
            InitializeReconnect();
    }

    private void TakePong()
    {
        if (!waitingForPong)
            return;
        waitingForPong = false;
        latencyAverage = (int)(Now - lastPingTime);
    }

    private void ForgetPings() => (lastPingTime, latencyAverage, waitingForPong) = (Now, 0, false);
}
