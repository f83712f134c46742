using System.Net.Sockets;
using Stage;
using zyv.core.networking;

namespace zyv.core.trellServer;

/// <summary>
/// The client's end of a session with a game server: messages go in and come out, over one encrypted connection at a time.
/// If the server wants it so, a lost connection is replaced and no message is.
/// </summary>
/// <remarks>Any thread may call it, but only one may read. Nobody waits while holding the lock, so closing takes no time.</remarks>
public sealed partial class TrellSocket : ISocket, ITrellSocket
{
    private readonly string? hostname;
    private readonly int port;
    private readonly TimeProvider time = Host.Current.Time;
    private readonly Lock lockObject = new();
    private readonly CancellationTokenSource closing = new();
    private readonly Pulse pulse;
    private SocketOptions socketOptions = new();

    /// <summary>The one that is open or opening. Whatever happens to an earlier one concerns nobody.</summary>
    private volatile TrellConnection? connection;

    /// <summary>Of the connection, and of all that is done to replace it.</summary>
    private Traffic? traffic;
    private volatile State currentState = State.Initial;

    public TrellSocket(string? hostname, int port, TrellSocketLogConfiguration? logConfiguration = null)
    {
        (this.hostname, this.port) = (hostname, port);
        LogConfiguration = logConfiguration ?? new();
        pulse = new Pulse(Ping);
    }

    private enum State
    {
        /// <summary>Without a connection, or with one that isn't of use yet.</summary>
        Initial = 0,
        Connected = 1,

        /// <summary>For good.</summary>
        Closed = 2,
    }

    public bool Active => currentState != State.Closed;

    public int LatencyAverage => pulse.LatencyAverage;

    public SocketError SocketError { get; private set; } = SocketError.NotConnected;

    public Exception? Exception { get; private set; }

    public TrellSocketLogConfiguration LogConfiguration { get; }

    public bool IsConnected() => currentState == State.Connected;

    public void Connect(SocketOptions? options, bool closeOnThrow)
    {
        var attempt = BeginAttempt(options ?? new());
        try
        {
            // Not on this thread, which may be one where awaited work goes on only in frames.
            Task.Run(() => Open(attempt)).GetAwaiter().GetResult();
        }
        catch
        {
            if (closeOnThrow)
                Dispose();
            traffic?.End();
            throw;
        }
    }

    public void Close() => Dispose();

    public void Dispose()
    {
        lock (lockObject)
        {
            if (!Active)
                return;
            ResetConnection();
            currentState = State.Closed;
            reconnecting = false;
            writeQueue.Clear();
        }
        pulse.Dispose();
        closing.CancelAsync();
        readQueue.Close();
        traffic?.End();
    }

    private static InvalidOperationException AlreadyClosed(Exception? cause = null) => new("This TrellSocket has already been closed!", cause);

    private TrellConnection BeginAttempt(SocketOptions options)
    {
        lock (lockObject)
        {
            if (!Active)
                throw AlreadyClosed();
            if (connection is not null)
                throw new InvalidOperationException("Connect already called on socket.");
            socketOptions = options;
            if (!reconnecting)
                traffic = Traffic.Begin();
            return connection = new TrellConnection(hostname, port, options, traffic!);
        }
    }

    private async Task Open(TrellConnection attempt)
    {
        try
        {
            await attempt.Open();
            if (Reconnecting)
                await ResumeSession(attempt);
            StartUsing(attempt);
        }
        catch (Exception exception)
        {
            lock (lockObject)
            {
                if (attempt == connection)
                    ResetConnection();
            }
            // Closed from elsewhere, it may have opened something since.
            attempt.Dispose();
            if (!Active)
                throw AlreadyClosed(exception);
            if (exception is OperationCanceledException)
                throw new SocketException((int)SocketError.TimedOut);
            throw;
        }
    }

    private void StartUsing(TrellConnection opened)
    {
        lock (lockObject)
        {
            if (opened != connection)
                throw new OperationCanceledException();
            opened.LiftTimeLimit();
            currentState = State.Connected;
            SocketError = SocketError.Success;
            writeQueue.TakeBackUnacknowledged();
            pulse.ResetPings();
            Task.Run(() => ReadFrames(opened));
            SendWaiting();
        }
    }

    /// <summary>Under the lock.</summary>
    private void ResetConnection()
    {
        var old = connection;
        (connection, currentState) = (null, State.Initial);
        pulse.Stop();
        old?.Dispose();
    }
}
