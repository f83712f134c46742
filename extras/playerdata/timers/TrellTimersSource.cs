/*
 * Mirrors the server's timers by listening to the session's messages. Two dictionaries with the
 * same keys hold each timer, once as the MutableTimer that the handlers change and once as the
 * view that All gives out, so adding and removing must touch both. Apart from creation, a message
 * about an unknown timer has no effect, because Find gives none.
 */
using Stage;
using Vesk.utils;
using Vesk.utils.ids;
using zyv.core.data;
using zyv.core.session;
using zyv.core.timers.messages.incoming;

namespace zyv.core.timers;

/// <summary>Has the timers that the game server runs, as long as the session lasts.</summary>
/// <remarks>It hears only while somebody holds it: hand it to <see cref="Timers.SetSource"/>.</remarks>
public sealed class TrellTimersSource : VersionedModel, ITimerSource
{
    private readonly SessionProvider sessionProvider;
    private readonly Dictionary<TimerID, MutableTimer> timers = [];
    private readonly Dictionary<TimerID, Timer> views = [];
    private readonly ReadOnlyDictionary<TimerID, Timer> all;

    public TrellTimersSource(SessionProvider sessionProvider)
    {
        this.sessionProvider = sessionProvider;
        // Wraps views without copying it, so a caller who keeps the result of All sees timers come
        // and go.
        all = new(views);
        sessionProvider.AddListener<SessionProvider.Disconnected>(onDisconnected);
        sessionProvider.AddListener<CreateTimer>(onCreateTimer);
        sessionProvider.AddListener<ResetTimer>(onResetTimer);
        sessionProvider.AddListener<DeleteTimer>(onDeleteTimer);
        sessionProvider.AddListener<SetRate>(onSetRate);
        sessionProvider.AddListener<AddDuration>(onAddDuration);
        sessionProvider.AddListener<ChangeTimerEvent>(onChangeTimerEvent);
    }

    public bool Initialized => sessionProvider.Initialized;

    public ReadOnlyDictionary<TimerID, Timer> All => Initialized ? all : throw new InvalidOperationException("TimersSource not initialized!");

    /// <summary>
    /// Moves when a timer is added or removed, or when the session changes, on which Initialized
    /// depends. A new rate or duration moves only that timer's own Version.
    /// </summary>
    public override ulong Version => base.Version + sessionProvider.Version;

    /// <summary>There is nothing to ask for: the server tells by itself.</summary>
    public void Request()
    {
    }

    /// <summary>
    /// Mirrors the constructor: a listener added there must be removed here too, or it stays on
    /// after the cleanup.
    /// </summary>
    public void CleanupListeners()
    {
        if (!sessionProvider.IsLive())
            return;
        sessionProvider.RemoveListener<SessionProvider.Disconnected>(onDisconnected);
        sessionProvider.RemoveListener<CreateTimer>(onCreateTimer);
        sessionProvider.RemoveListener<ResetTimer>(onResetTimer);
        sessionProvider.RemoveListener<DeleteTimer>(onDeleteTimer);
        sessionProvider.RemoveListener<SetRate>(onSetRate);
        sessionProvider.RemoveListener<AddDuration>(onAddDuration);
        sessionProvider.RemoveListener<ChangeTimerEvent>(onChangeTimerEvent);
    }

    private void onDisconnected()
    {
        if (timers.Count > 0)
            markDirty();
        timers.Clear();
        views.Clear();
    }

    private void onCreateTimer(CreateTimer message)
    {
        if (!Initialized || message.NewTimer is not { } record)
            return;

        // A known timer is reset in place, so views already handed out stay valid; adding it again
        // would throw on the duplicate key.
        if (Find(record.ID) is { } known)
        {
            Log.Warning($"CreateTimer received for existing timer: {record.ID}");
            known.Reset(record);
            return;
        }
        // The clock is handed over uncalled, as the timer asks it anew at each refresh.
        var timer = new MutableTimer(record, sessionProvider.Session.ServerTimeNow);
        timers.Add(timer.ID, timer);
        views.Add(timer.ID, timer.AsReadOnly);
        markDirty();
    }

    /// <summary>
    /// The "!" holds because Find gives a timer only for an ID that isn't null, which needs a Timer
    /// in the message.
    /// </summary>
    private void onResetTimer(ResetTimer message) => Find(message.Timer?.ID)?.Reset(message.Timer!);

    private void onDeleteTimer(DeleteTimer message)
    {
        if (Find(message.ID) is not { } timer)
            return;
        timers.Remove(timer.ID);
        views.Remove(timer.ID);
        markDirty();
    }

    /// <summary>
    /// Reckons from the message's timestamp, not its arrival. A timer of 60000 ms at rate -1000,
    /// set to 0 after 10 seconds, keeps 50000 ms and later goes on from there.
    /// </summary>
    private void onSetRate(SetRate message) => Find(message.ID)?.SetRate(message.Rate, message.Timestamp);

    private void onAddDuration(AddDuration message) => Find(message.ID)?.AddDuration(TimeSpan.FromMilliseconds(message.AdditionalTime));

    private void onChangeTimerEvent(ChangeTimerEvent message) => Find(message.ID)?.UpdateEvent(message.EventName ?? "", message.Remaining);

    /// <summary>None for a timer that isn't known, or when the session has ended.</summary>
    private MutableTimer? Find(TimerID? id) => Initialized && id is not null ? timers.GetValueOrDefault(id) : null;
}
