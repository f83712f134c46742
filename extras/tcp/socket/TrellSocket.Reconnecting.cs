using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;
using System.Net.Sockets;
using Stage;
using Vesk.json.events;
using zyv.core.networking;
using zyv.core.trellServer.messages;
using zyv.core.trellServer.raw;

namespace zyv.core.trellServer;

// From the loss of a connection to the next one. It is the reader who mends it: whoever waits for messages has nothing else to do.
public sealed partial class TrellSocket
{
    private static readonly TimeSpan pauseBetweenAttempts = TimeSpan.FromMilliseconds(200);

    private readonly ConcurrentQueue<ZYVEvent> silentReconnectEvents = [];
    private volatile bool reconnecting;
    private long lostAt;

    public bool Reconnecting => reconnecting;

    public bool TryDequeueSilentReconnectEvent([NotNullWhen(true)] out ZYVEvent? reconnectEvent) =>
        silentReconnectEvents.TryDequeue(out reconnectEvent);

    public void AttemptReconnect()
    {
        if (currentState is var state and not State.Initial)
            Log.Error($"AttemptReconnect called in state {state}. Client connected: {IsConnected()}");
        lock (lockObject)
        {
            if (!Active)
                return;
            BeginReconnecting();
            readQueue.Resume();
        }
        Task.Run(Reconnect).GetAwaiter().GetResult();
    }

    /// <summary>What becomes of a connection that has failed, whoever noticed.</summary>
    private void InitReconnectOrClose(TrellConnection failed, Exception fromException)
    {
        // A connection that we ended ourselves has not failed.
        if (failed != connection)
            return;
        if (fromException is not EndOfStreamException)
            ExceptionUtil.LogNetworkException(fromException, networkFailureAsWarning: true);

        lock (lockObject)
        {
            if (failed != connection)
                return;
            SetSocketErrorsFromException(fromException);
            if (reconnectEnabled && Session.Length > 0)
            {
                BeginReconnecting();
                readQueue.Interrupt();
                return;
            }
        }
        Dispose();
    }

    private void SetSocketErrorsFromException(Exception fromException)
    {
        var socketException = ExceptionUtil.GetInnerExceptionOfType<SocketException>(fromException);
        Exception = socketException ?? fromException;
        SocketError = socketException?.SocketErrorCode ?? SocketError.SocketError;
    }

    /// <summary>Under the lock.</summary>
    private void BeginReconnecting()
    {
        if (connection is not null)
            lostAt = time.GetTimestamp();
        ResetConnection();
        reconnecting = true;
        traffic ??= Traffic.Begin();
        traffic.GiveUp();
    }

    private async Task Reconnect()
    {
        var (loss, began, attempts) = (Exception, time.GetTimestamp(), 0);
        silentReconnectEvents.Enqueue(new SilentReconnectStarted { Exception = loss });
        while (currentState == State.Initial && time.GetElapsedTime(lostAt).TotalMilliseconds < reconnectAttemptDuration)
        {
            attempts++;
            try
            {
                var attempt = BeginAttempt(socketOptions);
                await Open(attempt);
                silentReconnectEvents.Enqueue(new SilentReconnectSucceded { Exception = loss, Attempts = attempts, TimeMs = MillisecondsSince(began) });
                StopReconnecting(attempt);
                return;
            }
            catch (Exception exception)
            {
                LogFailedAttempt(exception);
            }
            await traffic!.Rest(pauseBetweenAttempts, time, closing.Token);
        }

        if (!Active)
            return;
        silentReconnectEvents.Enqueue(new SilentReconnectFailed { Exception = loss, Attempts = attempts, TimeMs = MillisecondsSince(began) });
        Log.Warning($"TrellSocket.FinishReconnect - Failed to reconnected after {attempts} tries");
        Dispose();
    }

    /// <summary>Asks the server to go on with our session. Until it does, nothing else is sent.</summary>
    private async Task ResumeSession(TrellConnection opened)
    {
        await opened.Write(new PendingWrite(Outgoing.ReconnectSession(Session), RawFlags.RECONNECT_SESSION).ToFrame());
        while (await opened.Read() is { Flags.GrantedSession: false } earlier)
            handleRawMessage(opened, earlier);
    }

    private void StopReconnecting(TrellConnection opened)
    {
        lock (lockObject)
        {
            // It may be lost again already.
            if (opened == connection)
                (reconnecting, Exception) = (false, null);
        }
    }

    /// <summary>That the network is away is no news.</summary>
    private void LogFailedAttempt(Exception exception)
    {
        var socketException = ExceptionUtil.GetInnerExceptionOfType<SocketException>(exception);
        if (Active && socketException?.SocketErrorCode.IsNetworkConnectionRelated() != true)
            ExceptionUtil.LogNetworkException(socketException ?? exception, networkFailureAsWarning: true);
    }

    private long MillisecondsSince(long timestamp) => (long)time.GetElapsedTime(timestamp).TotalMilliseconds;
}
