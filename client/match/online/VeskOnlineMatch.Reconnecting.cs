using System.Collections;
using Networking.service;
using platform.websocket;
using Stage;
using vorn.src.menus;

namespace zyv.core.match;

// How the match notices that its connection is gone, and what it does about that.
public partial class VeskOnlineMatch
{
    /// <summary>So long may one reconnect take, with all its tries.</summary>
    public const int MAX_RECONNECT_MILLISECONDS = 15_000;

    /// <summary>Milliseconds between two pings.</summary>
    public const int PING_DELAY = 2_000;

    /// <summary>An open connection that is silent for so many milliseconds counts as broken.</summary>
    public const int RECONNECT_LATENCY_THRESHOLD = 18_000;

    /// <summary>So often in a row a reconnect may bring no word from the server.</summary>
    private const int MostReconnectsInVain = 3;

    /// <summary>Milliseconds before the next try. Without a network each fails at once, and a cable that comes loose is soon back.</summary>
    internal const int PauseBetweenTries = 1_500;

    /// <summary>After so many milliseconds without an answer the player learns that the card just played is still on its way.</summary>
    private const int SilenceToTellOf = 2_000;

    private static readonly PingMsg PING_MESSAGE = new();

    private readonly HostPresence hostPresence = new();

    private bool startReconnect;
    private bool reconnecting;
    private long startReconnectTime;
    private long? nextTry;
    private int reconnectsWithoutSuccess;
    private bool isSilenceTold;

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
        // A server that closes each connection as soon as it opens is as little there as one that refuses it.
        (reconnecting, startReconnectTime, nextTry) = (true, Now, Now + (reconnectsWithoutSuccess == 0 ? 0 : PauseBetweenTries));
        reconnectsWithoutSuccess++;

        while (reconnecting && IsReconnectInTime && socketErrorLeavePlaymat == ReconnectBehaviour.None)
        {
            if (Now >= nextTry)
            {
                nextTry = null;
                socket?.Reconnect();
            }
            yield return null;
        }

        // Where this host refuses the player, another may have the match by now. Silence says nothing of the kind.
        if (reconnecting && socketErrorLeavePlaymat == ReconnectBehaviour.None)
            socketErrorLeavePlaymat = nextTry is null ? ReconnectBehaviour.ReturnToMainMenu : ReconnectBehaviour.ReloadPlaymat;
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
        hostPresence.NoteEnd();
        if (reconnecting)
            nextTry = Now + PauseBetweenTries;
        else
            InitializeReconnect();
    }

    private void KeepAlive()
    {
        var isOpen = socket?.ReadyToPing() == true;
        if (Now - lastPingTime >= PING_DELAY)
        {
            if (isOpen && !waitingForPong)
            {
                (lastPingTime, waitingForPong) = (Now, true);
                hostPresence.NotePing();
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

    private void TellOfSilence()
    {
        var isSilent = !gameOver && socketErrorLeavePlaymat == ReconnectBehaviour.None
            && (reconnecting || (waitingForPong && Now - lastPingTime >= SilenceToTellOf) || (ackMsg.Count > 0 && Now - lastProgress >= SilenceToTellOf));
        if (isSilent == isSilenceTold)
            return;
        isSilenceTold = isSilent;
        Finder.TryFind<ConnectivityIcon>()?.SetVisible(isSilent);
    }

    private void TakePong()
    {
        if (!waitingForPong)
            return;
        waitingForPong = false;
        latencyAverage = (int)(Now - lastPingTime);
    }

    private void ForgetPings()
    {
        (lastPingTime, latencyAverage, waitingForPong) = (Now, 0, false);
        hostPresence.NotePing();
    }
}
