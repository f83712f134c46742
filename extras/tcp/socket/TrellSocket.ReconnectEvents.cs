using Vesk.json.events;

namespace zyv.core.trellServer;

// What the owner of a session may tell the player meanwhile.
public sealed partial class TrellSocket
{
    /// <summary>The connection is lost, and the socket tries to replace it.</summary>
    public sealed class SilentReconnectStarted : ZYVEvent
    {
        /// <summary>What ended the connection, here as in the other two.</summary>
        public Exception? Exception { get; init; }
    }

    /// <summary>The server has resumed the session on a new connection.</summary>
    public sealed class SilentReconnectSucceded : ZYVEvent
    {
        public Exception? Exception { get; init; }

        public int Attempts { get; init; }

        public long TimeMs { get; init; }
    }

    /// <summary>It took too long, and the socket is closed.</summary>
    public sealed class SilentReconnectFailed : ZYVEvent
    {
        public Exception? Exception { get; init; }

        public int Attempts { get; init; }

        public long TimeMs { get; init; }
    }
}
