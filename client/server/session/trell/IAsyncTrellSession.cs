using System.Diagnostics.CodeAnalysis;
using System.Net.Sockets;
using Vesk.json.events;
using zyv.core.trellServer.authentication;

namespace zyv.core.trellServer;

/// <summary>A session that reads on a thread of its own, and keeps what it has read until the main thread takes it.</summary>
public interface IAsyncTrellSession
{
    /// <summary>What the server has switched on or off.</summary>
    IReadOnlyDictionary<string, string> Options { get; }

    string Version { get; }

    /// <summary>False once it has ended, which is final. Messages may still be waiting then, but no more are added.</summary>
    bool Active { get; }

    AuthenticationResult? Authentication { get; }

    /// <summary>The connection was lost, and is being mended. Meanwhile the session goes on, and what is written waits.</summary>
    bool Reconnecting { get; }

    /// <summary>In milliseconds.</summary>
    int LatencyAverage { get; }

    TrellSocketLogConfiguration LogConfiguration { get; }

    TrellSession.DisconnectReasons DisconnectReason { get; }

    SocketError SocketError { get; }

    /// <summary>The failure that ended it, if one did.</summary>
    Exception? Exception { get; }

    TimeSpan GetElapsedSessionTime();

    TrellTime ServerTimeNow();

    void Write(object message);

    bool GetNextMessage([NotNullWhen(true)] out NetworkMessageEvent? message);

    /// <summary>News of its own attempts to mend a broken connection.</summary>
    bool TryDequeueSilentReconnectEvent([NotNullWhen(true)] out ZYVEvent? reconnectEvent);

    void Close(TrellSession.DisconnectReasons reason);
}
