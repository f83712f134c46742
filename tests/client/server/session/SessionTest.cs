/*
 * Gives session tests a hub and a hand-fed session in place of a real connection. MakeHub builds
 * both anew before each test, and a test joins them itself by passing Session to Hub.Initialize.
 * From then on the test puts messages into Incoming and finds what was sent in Written, while
 * GetNextMessage hands the queued messages out in order. Close turns Active off and keeps the
 * reason for the test to see.
 */
using System.Diagnostics.CodeAnalysis;
using System.Net.Sockets;
using Vesk.json.events;
using Vesk.utils.ids;
using zyv.core.account;
using zyv.core.session;
using zyv.core.trellServer;
using zyv.core.trellServer.authentication;

namespace Tests;

/// <summary>A hub, and a session for it whose every word the test dictates. It is not installed yet.</summary>
public abstract class SessionTest : ClientTest
{
    protected static readonly AccountID Zoe = new("11111111-2222-3333-4444-555555555555");

    protected SessionProvider Hub { get; private set; } = null!;

    protected ScriptedSession Session { get; private set; } = null!;

    [SetUp]
    public void MakeHub()
    {
        Hub = Managers.Add(new SessionProvider());
        Session = new ScriptedSession();
    }

    protected sealed class ScriptedSession : IAsyncTrellSession
    {
        public Queue<NetworkMessageEvent> Incoming { get; } = [];

        public Queue<ZYVEvent> ReconnectEvents { get; } = [];

        /// <summary>
        /// Keeps the very objects that were written, in order, so a test compares messages as they
        /// were handed over and not as serialized text.
        /// </summary>
        public List<object> Written { get; } = [];

        /// <summary>Happens just after the hub has found the queue empty, as it might on a reader's thread.</summary>
        public Action? AfterEmptyQueue { get; set; }

        public IReadOnlyDictionary<string, string> Options { get; } = new Dictionary<string, string>();

        public string Version => "1.4";

        public bool Active { get; private set; } = true;

        public AuthenticationResult Authentication { get; } =
            AuthenticationResult.FromMessage(new AuthenticationSuccessful { Account = new SerializableAccount { AccountID = Zoe, Username = "zoe" } });

        public bool Reconnecting => false;

        public int LatencyAverage => 40;

        public TrellSocketLogConfiguration LogConfiguration { get; } = new();

        public TrellSession.DisconnectReasons DisconnectReason { get; private set; }

        public SocketError SocketError => SocketError.ConnectionReset;

        public Exception? Exception => null;

        public TimeSpan GetElapsedSessionTime() => TimeSpan.FromSeconds(90);

        public TrellTime ServerTimeNow() => new(90_000);

        public void Write(object message) => Written.Add(message);

        public bool GetNextMessage([NotNullWhen(true)] out NetworkMessageEvent? message)
        {
            if (Incoming.TryDequeue(out message))
                return true;
            // Runs after the failed dequeue, so a message that it enqueues is not returned by this
            // call and waits in Incoming for the next. It is cleared afterwards and so fires once
            // for each time it is set.
            AfterEmptyQueue?.Invoke();
            AfterEmptyQueue = null;
            return false;
        }

        public bool TryDequeueSilentReconnectEvent([NotNullWhen(true)] out ZYVEvent? reconnectEvent) => ReconnectEvents.TryDequeue(out reconnectEvent);

        /// <summary>
        /// Sets both properties at once. Nothing turns Active on again, so a closed session stays
        /// closed.
        /// </summary>
        public void Close(TrellSession.DisconnectReasons reason) => (Active, DisconnectReason) = (false, reason);
    }
}
