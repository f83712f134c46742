/*
 * Runs a loop on a background thread that blocks in the session's Read and puts each message into
 * a concurrent queue, from which GetNextMessage takes them without waiting. The life of that
 * thread is the life of the session: Active is true until the loop has ended. A lost connection is
 * mended inside the loop, while a closed one, a duplicate login or an exception ends it. Writing,
 * closing and the remaining queries go straight to the wrapped session on the caller's thread.
 */
using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;
using System.Net.Sockets;
using Stage;
using Vesk.json.events;
using zyv.core.networking.trellServer.messages.incoming;
using zyv.core.notifications;
using zyv.core.trellServer.authentication;

namespace zyv.core.trellServer;

/// <summary>Reads a session on a thread of its own, so that no frame waits for the server. That thread also mends a lost connection.</summary>
public sealed class AsyncTrellSession : IAsyncTrellSession
{
    private readonly TrellSession session;
    private readonly ConcurrentQueue<NetworkMessageEvent> messageQueue = new();
    private readonly Thread readThread;
    /// <summary>
    /// Written by the reading thread and read by others, hence volatile.
    /// </summary>
    private volatile Exception? readThreadException;

    /// <param name="session">From now on, nobody else may read from it.</param>
    public AsyncTrellSession(TrellSession session)
    {
        // Must be set before the thread starts, because the loop uses it immediately.
        this.session = session;
        readThread = new Thread(readMessages) { Name = "Session", IsBackground = true, Priority = ThreadPriority.AboveNormal };
        readThread.Start();
    }

    public IReadOnlyDictionary<string, string> Options => session.Options;

    public string Version => session.Version;

    /// <summary>
    /// Only the reading thread enqueues, so once this is false the queue can no longer grow.
    /// </summary>
    public bool Active => readThread.IsAlive;

    public AuthenticationResult? Authentication => session.Authentication;

    public bool Reconnecting => session.Reconnecting;

    public int LatencyAverage => session.LatencyAverage;

    public TrellSocketLogConfiguration LogConfiguration => session.LogConfiguration;

    /// <summary>
    /// An exception may be known before any reason was given; Error then stands in for UNKNOWN. A
    /// reason that was given is kept.
    /// </summary>
    public TrellSession.DisconnectReasons DisconnectReason =>
        session.DisconnectReason == TrellSession.DisconnectReasons.UNKNOWN && Exception is not null
            ? TrellSession.DisconnectReasons.Error
            : session.DisconnectReason;

    public SocketError SocketError => session.SocketError;

    public Exception? Exception => session.SocketException ?? readThreadException;

    public TimeSpan GetElapsedSessionTime() => session.GetElapsedSessionTime();

    public TrellTime ServerTimeNow() => session.ServerTimeNow();

    public void Write(object message) => session.Write(message);

    public bool GetNextMessage([NotNullWhen(true)] out NetworkMessageEvent? message) => messageQueue.TryDequeue(out message);

    public bool TryDequeueSilentReconnectEvent([NotNullWhen(true)] out ZYVEvent? reconnectEvent) =>
        session.TryDequeueSilentReconnectEvent(out reconnectEvent);

    public void Close(TrellSession.DisconnectReasons reason) => session.Close(reason);

    private void readMessages()
    {
        ThreadUtil.AddUnhandledExceptionHandling();
        try
        {
            while (readMessage())
            {
            }
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            // Stored before the close, so that whoever sees the session closed by this can already
            // find the cause.
            readThreadException = exception;
            session.Close(TrellSession.DisconnectReasons.Error);
        }
        ThreadUtil.RemoveUnhandledExceptionHandling();
    }

    /// <returns>False once the session has ended.</returns>
    private bool readMessage()
    {
        switch (session.Read())
        {
            case AccountDuplicateLogin:
                session.Close(TrellSession.DisconnectReasons.DuplicateLogin);
                return false;
            case { } message:
                messageQueue.Enqueue(message);
                // The payload follows its notification as a message of its own, so one read yields
                // two entries and listeners can ask for either type.
                if (message is Notification { Payload: { } payload })
                    messageQueue.Enqueue(payload);
                return true;
            // Nothing was read, but the socket is still open, so the connection was lost.
            // AttemptReconnect blocks this thread only; if it gives up and closes the socket, the
            // next read ends in the default case.
            case null when session.Active:
                session.AttemptReconnect();
                return true;
            default:
                // Also reached after a deliberate close. The session keeps its first reason, so
                // after Close(Logout) it stays Logout and ReadNull is ignored.
                session.Close(TrellSession.DisconnectReasons.ReadNull);
                return false;
        }
    }
}
