using System.Diagnostics.CodeAnalysis;
using System.Net.Sockets;
using Vesk.json.events;

namespace zyv.core.trellServer;

/// <summary>
/// What a <see cref="TrellSession"/> needs of its connection, so that a game without such a server carries none of it along.
/// All of it may be called from any thread, but only one thread may read.
/// </summary>
public interface ITrellSocket
{
    /// <summary>False once it is closed, which is final. While a lost connection can still be mended, it is true.</summary>
    bool Active { get; }

    /// <summary>True from the loss of a connection until the server has resumed the session on a new one.</summary>
    bool Reconnecting { get; }

    /// <summary>In milliseconds.</summary>
    int LatencyAverage { get; }

    SocketError SocketError { get; }

    /// <summary>The failure that ended or interrupted the connection.</summary>
    Exception? Exception { get; }

    TrellSocketLogConfiguration LogConfiguration { get; }

    /// <summary>Waits for the next message.</summary>
    /// <returns>None if the connection was lost or the socket was closed.</returns>
    NetworkMessageEvent? Read();

    /// <summary>Returns at once. After the end it does nothing.</summary>
    void Write(object message);

    /// <summary>Mends a lost connection, or closes the socket when that takes too long. Waits until either has happened.</summary>
    void AttemptReconnect();

    /// <summary>News of the attempts to mend it.</summary>
    bool TryDequeueSilentReconnectEvent([NotNullWhen(true)] out ZYVEvent? reconnectEvent);

    /// <summary>Never waits. Whoever reads gets none.</summary>
    void Close();
}
