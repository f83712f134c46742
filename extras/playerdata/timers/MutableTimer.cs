using Stage;
using Vesk.utils;
using Vesk.utils.ids;
using zyv.core.trellServer;

namespace zyv.core.timers;

/// <summary>
/// A timer that the server runs. It reckons by itself what it shows, so that the server speaks up only when something changes.
/// Its version moves with every frame.
/// </summary>
public sealed class MutableTimer : VersionedModel
{
    private readonly Func<TrellTime> getSessionTime;
    private Dictionary<string, long> events;
    private TimeSpan duration;
    private TrellTime lastModified;
    private double lastSample;
    private TimeSpan current;
    private ulong currentVersion;

    /// <param name="timer">What the server says of it.</param>
    /// <param name="getSessionTime">The server's clock.</param>
    public MutableTimer(SerializableTimer timer, Func<TrellTime> getSessionTime)
    {
        ArgumentNullException.ThrowIfNull(timer);
        ArgumentNullException.ThrowIfNull(getSessionTime);
        this.getSessionTime = getSessionTime;
        ID = timer.ID ?? throw new ArgumentException("The timer has no ID.", nameof(timer));
        events = EventsOf(timer);
        Take(timer);
    }

    public TimerID ID { get; }

    /// <inheritdoc cref="SerializableTimer.ChangeRate"/>
    public long ChangeRate
    {
        get;
        private set
        {
            if (field == value)
                return;
            if (value > 0)
                Log.Warning($"Timer {ID} attempted to set a positive rate ({value}). This is not implemented.");
            field = value;
            markDirty();
        }
    }

    public bool Running => ChangeRate != 0;

    public bool Paused => !Running;

    /// <summary>Below zero once a countdown has passed it. A paused timer shows zero, but goes on from where it stood.</summary>
    public TimeSpan Current
    {
        get
        {
            Refresh();
            return current;
        }
    }

    public override ulong Version
    {
        get
        {
            Refresh();
            return base.Version;
        }
    }

    public Timer AsReadOnly => field ??= new(this);

    /// <summary>What it shows goes on from where it is at that moment.</summary>
    public void SetRate(long rate, TrellTime time)
    {
        duration = ValueAt(time);
        lastModified = time;
        ChangeRate = rate;
        markDirty();
    }

    public void AddDuration(TimeSpan span)
    {
        duration += span;
        markDirty();
    }

    /// <summary>What it shows when that happens, in milliseconds.</summary>
    public long GetEvent(string name) => events[name];

    public bool TryGetEvent(string name, out long remaining) => events.TryGetValue(name, out remaining);

    public void UpdateEvent(string name, long remaining)
    {
        if (events.TryGetValue(name, out var known) && known == remaining)
            return;
        events[name] = remaining;
        markDirty();
    }

    /// <summary>Starts again with what the server says now.</summary>
    public void Reset(SerializableTimer timer)
    {
        if (timer.ID != ID)
            throw new ArgumentException("Timer.ID does not match in Reset()!");
        events = EventsOf(timer);
        Take(timer);
    }

    public override string ToString() =>
        FormattableString.Invariant($"{ID} - {Current.TotalSeconds}/{duration.TotalSeconds} Rate: {ChangeRate}");

    private static Dictionary<string, long> EventsOf(SerializableTimer timer) =>
        (timer.Events ?? []).ToDictionary(static point => point.name, static point => point.remainingTime);

    private void Take(SerializableTimer timer)
    {
        duration = TimeSpan.FromMilliseconds(timer.InitialDuration);
        lastModified = timer.LastModified;
        ChangeRate = timer.ChangeRate;
        markDirty();
    }

    /// <summary>At most once a frame, unless something changes.</summary>
    private void Refresh()
    {
        if (lastSample != Clock.ExactUnscaledTime)
        {
            lastSample = Clock.ExactUnscaledTime;
            markDirty();
        }
        if (currentVersion == base.Version)
            return;

        currentVersion = base.Version;
        current = Running ? ValueAt(getSessionTime()) : TimeSpan.Zero;
    }

    private TimeSpan ValueAt(TrellTime time)
    {
        var passed = (time - lastModified).TotalSeconds * ChangeRate;
        return duration + TimeSpan.FromMilliseconds((long)Math.Round(passed, MidpointRounding.AwayFromZero));
    }
}
