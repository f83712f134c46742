using System.Collections.ObjectModel;
using System.Diagnostics.CodeAnalysis;
using System.Net.Sockets;
using Stage;
using Vesk.json.events;
using zyv.core.trellServer.authentication;

namespace zyv.core.trellServer;

/// <summary>
/// A session that a server has granted, on the connection over which it did. Whoever logs in reads from it directly; after that,
/// <see cref="AsyncTrellSession"/> is its only reader. Its reasons to end hold for every kind of session, the lobby's too.
/// </summary>
public sealed class TrellSession
{
    private readonly ITrellSocket socket;
    private readonly TimeProvider time = Host.Current.Time;
    private readonly long sessionTime;
    private DisconnectReasons disconnectReason;

    /// <param name="socket">Is the session's from now on, and closed with it.</param>
    /// <param name="sessionInfo">The server's grant.</param>
    /// <param name="validAuthTypes">The ways to log in that the server accepts.</param>
    public TrellSession(ITrellSocket socket, GrantedSession sessionInfo, IList<string> validAuthTypes)
    {
        ArgumentNullException.ThrowIfNull(sessionInfo);
        ArgumentNullException.ThrowIfNull(validAuthTypes);
        ArgumentNullException.ThrowIfNull(socket);

        this.socket = socket;
        sessionTime = time.GetTimestamp();
        ServerTimeAtSessionStart = new TrellTime(sessionInfo.ServerTime);
        Options = new ReadOnlyDictionary<string, string>(sessionInfo.Options ?? []);
        ValidAuthTypes = new ReadOnlyCollection<string>(validAuthTypes);
        Version = sessionInfo.Version ?? "";
    }

    public enum DisconnectReasons
    {
        UNKNOWN = 0,
        Error = 1,
        Logout = 2,

        /// <summary>The account has logged in elsewhere.</summary>
        DuplicateLogin = 3,
        Timeout = 4,
        DataError = 5,

        /// <summary>The connection was closed under the reader.</summary>
        ReadNull = 6,
    }

    /// <summary>How the last login went; none before the first.</summary>
    public AuthenticationResult? Authentication { get; set; }

    public IReadOnlyDictionary<string, string> Options { get; }

    public IReadOnlyList<string> ValidAuthTypes { get; }

    public string Version { get; }

    public TrellTime ServerTimeAtSessionStart { get; }

    /// <summary>The first that was given; later ones are only consequences.</summary>
    public DisconnectReasons DisconnectReason => disconnectReason;

    /// <inheritdoc cref="ITrellSocket.Active"/>
    public bool Active => socket.Active;

    /// <inheritdoc cref="ITrellSocket.Reconnecting"/>
    public bool Reconnecting => socket.Reconnecting;

    /// <inheritdoc cref="ITrellSocket.LatencyAverage"/>
    public int LatencyAverage => socket.LatencyAverage;

    public SocketError SocketError => socket.SocketError;

    /// <inheritdoc cref="ITrellSocket.Exception"/>
    public Exception? SocketException => socket.Exception;

    public TrellSocketLogConfiguration LogConfiguration => socket.LogConfiguration;

    /// <inheritdoc cref="ITrellSocket.Read"/>
    public NetworkMessageEvent? Read() => socket.Read();

    /// <inheritdoc cref="ITrellSocket.Write"/>
    public void Write(object message) => socket.Write(message);

    /// <inheritdoc cref="ITrellSocket.AttemptReconnect"/>
    public void AttemptReconnect() => socket.AttemptReconnect();

    /// <inheritdoc cref="ITrellSocket.TryDequeueSilentReconnectEvent"/>
    public bool TryDequeueSilentReconnectEvent([NotNullWhen(true)] out ZYVEvent? reconnectEvent) =>
        socket.TryDequeueSilentReconnectEvent(out reconnectEvent);

    public void Close(DisconnectReasons reason)
    {
        Interlocked.CompareExchange(ref disconnectReason, reason, DisconnectReasons.UNKNOWN);
        socket.Close();
    }

    public TimeSpan GetElapsedSessionTime() => time.GetElapsedTime(sessionTime);

    /// <summary>An estimate: the grant was a little older than its arrival.</summary>
    public TrellTime ServerTimeNow() => ServerTimeAtSessionStart + GetElapsedSessionTime();
}
