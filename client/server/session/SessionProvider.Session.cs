/*
 * Holds the hub's current session and carries what it yields to the listeners. Initialize installs
 * it and announces Connected; from then on EveryFrame passes its queued messages to deliver and
 * its reconnect news to dispatch, and after the session has ended it sends Disconnected and
 * empties the slot. Terminate and Logout only ask the session to close, so its end is noticed in
 * EveryFrame and not within those calls. Write goes the other way and throws when no session is
 * active. The state behind all this is asyncSession, which may hold an ended session until a frame
 * drops it.
 */
using System.Net.Sockets;
using analytics;
using localization;
using Stage;
using Vesk.json.events;
using Vesk.utils.ids;
using zyv.core.account;
using zyv.core.trellServer;

namespace zyv.core.session;

// The session, from its installation to its end. A hub with a transport of its own overrides this half.
public partial class SessionProvider
{
    private const string NoSession = "Session not initialized.";

    private IAsyncTrellSession? asyncSession;

    /// <summary>Whether messages can be written.</summary>
    public override bool Initialized
    {
        // Turns false as soon as the session has ended, while Session still returns it until
        // EveryFrame drops it. In that gap Write throws, but a new session may already be
        // installed.
        get => asyncSession is { Active: true };
        set => throw new InvalidOperationException("Use Session setter instead.");
    }

    public virtual IAsyncTrellSession Session => asyncSession ?? throw new InvalidOperationException(NoSession);

    /// <summary>Of whoever logged in to the session.</summary>
    public virtual SerializableAccount Account =>
        Session.Authentication?.Success?.Account ?? throw new InvalidOperationException("Nobody has logged in to the session.");

    public static Dictionary<string, object?> GenerateSimpleMessage(string name) => new() { ["name"] = name, ["value"] = null };

    /// <summary>From now on the hub alone reads from the session.</summary>
    public void Initialize(TrellSession session)
    {
        // Checked before the wrapper is built, since its constructor starts a thread that reads
        // from the session at once. A refusal after that would leave the thread running.
        RefuseSecondSession();
        Initialize(new AsyncTrellSession(session));
    }

    public void Initialize(IAsyncTrellSession session)
    {
        RefuseSecondSession();
        // Set before Connected goes out, so that its listeners can already use Session and write.
        asyncSession = session;
        dispatch(new Connected(), logUnhandled: true);
    }

    public virtual void Write(object message)
    {
        if (!Initialized)
            throw new InvalidOperationException(NoSession);
        Session.Write(message);
    }

    public virtual void WriteFromAccount(object message, AccountID accountID) => Write(message);

    public virtual void WriteSimpleMessage(string name) => Write(GenerateSimpleMessage(name));

    public virtual void Logout()
    {
        AnalyticsSingleton.getManager().logAnalyticsMessage(new BaseAnalyticsMessage("AccountLogout", FactsOfLogout()));
        Terminate(TrellSession.DisconnectReasons.Logout);
    }

    /// <summary><see cref="Disconnected"/> follows when the session has ended.</summary>
    public virtual void Terminate(TrellSession.DisconnectReasons reason) => asyncSession?.Close(reason);

    public virtual void EveryFrame()
    {
        if (asyncSession is not { } session)
            return;

        // Asked first: between the last look into its queue and its end, a session may still add its last words.
        var hasEnded = !session.Active;
        // The flag is read again for each message: if a listener suspends the queue on the first
        // of three, the other two stay queued. Reconnect news isn't held back by it.
        while (!QueueSuspended && session.GetNextMessage(out var message))
            deliver(message, logUnhandled: false);
        while (session.TryDequeueSilentReconnectEvent(out var reconnectEvent))
            dispatch(reconnectEvent, logUnhandled: true);
        // A listener may have installed another session during the loops above, and that one must
        // not be dropped in place of the old.
        if (hasEnded && asyncSession == session)
            Drop(session);
    }

    protected static Disconnected GenerateDisconnect(
        TrellSession.DisconnectReasons reason, SocketError socketError, Exception? exception, int recentLatencySample, double sessionLength) => new()
        {
            Reason = reason,
            SocketError = socketError,
            Exception = exception,
            RecentLatencySamples = [recentLatencySample],
            SessionLength = sessionLength,
        };

    private void RefuseSecondSession()
    {
        if (Initialized)
            throw new InvalidOperationException("Close the prevous connection before opening a new connection!");
    }

    private void Drop(IAsyncTrellSession session)
    {
        var seconds = session.GetElapsedSessionTime().TotalSeconds;
        // Sent while asyncSession still holds the ended session, so listeners can look things up
        // in it. Initialized is false by now, which lets them install the next one from within
        // this call.
        dispatch(GenerateDisconnect(session.DisconnectReason, session.SocketError, session.Exception, session.LatencyAverage, seconds), logUnhandled: true);
        // A listener may have installed the next one already.
        if (asyncSession == session)
            asyncSession = null;
    }

    private void CloseRunningSession()
    {
        // OnDestroyed clears the listeners before it calls this, so they hear no Disconnected for
        // this close.
        if (asyncSession is { Active: true })
            asyncSession.Close(TrellSession.DisconnectReasons.Logout);
    }

    private Dictionary<string, object?> FactsOfLogout()
    {
        var facts = new Dictionary<string, object?>
        {
            ["occured"] = Host.Current.Time.GetLocalNow().DateTime.ToUnixTimeMilliseconds(),
            ["device_id"] = DeviceUniqueIdentifier.ID,
            ["device_type"] = ZYVSystemInfo.deviceType.ToString(),
            ["client_platform"] = ZYVApplication.platform.ToString(),
            ["locale"] = TextLocalization.SystemLocale.ToString(),
        };
        // Logout works without a session too; the facts then lack this entry.
        if (asyncSession is not null)
            facts["session_id"] = asyncSession.Version;
        return facts;
    }

    /// <summary>A session was installed.</summary>
    public class Connected : ZYVEvent;

    /// <summary>The session has ended, for whatever reason.</summary>
    public class Disconnected : ZYVEvent
    {
        public TrellSession.DisconnectReasons Reason { get; init; }

        public SocketError SocketError { get; init; }

        public Exception? Exception { get; init; }

        /// <summary>In milliseconds.</summary>
        public int[] RecentLatencySamples { get; init; } = [];

        /// <summary>In seconds.</summary>
        public double SessionLength { get; init; }
    }
}
