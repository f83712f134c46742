/*
 * Replaces time and the synchronization context for timer tests. Advance moves the clock, which
 * rings the alarms that are due, and then runs the queued continuations on the calling thread
 * until none is left. Dispose puts the former context back.
 */
using System.Collections.Concurrent;

namespace Tests.Timers;

/// <summary>
/// A clock that the test moves, and the main thread on which a client goes on after each wait. Nothing here sleeps.
/// </summary>
public sealed class MainLoop : SynchronizationContext, IDisposable
{
    private readonly ConcurrentQueue<(SendOrPostCallback Work, object? State)> posted = new();
    /// <summary>
    /// Field initializers run before the constructor body, so this still sees the context that the
    /// constructor replaces.
    /// </summary>
    private readonly SynchronizationContext? before = Current;

    public ManualClock Clock { get; } = new();

    public MainLoop() => SetSynchronizationContext(this);
    public void Dispose() => SetSynchronizationContext(before);

    public override void Post(SendOrPostCallback d, object? state) => posted.Enqueue((d, state));

    public void Advance(int seconds) => Advance(TimeSpan.FromSeconds(seconds));

    public void Advance(TimeSpan time)
    {
        Clock.Advance(time);
        // Work that posts more work is served in the same call, as the queue is asked again after
        // each item.
        while (posted.TryDequeue(out var next))
            next.Work(next.State);
    }

    public sealed class ManualClock : TimeProvider
    {
        private readonly List<Alarm> alarms = [];
        private TimeSpan now;

        public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
        {
            // The period is ignored, so an alarm rings once at most.
            var alarm = new Alarm(this, () => callback(state), now + dueTime);
            alarms.Add(alarm);
            return alarm;
        }

        public void Advance(TimeSpan time)
        {
            now += time;
            // The due time is included: an alarm for 60 seconds rings at 60 but not at 59. The
            // copy is needed because ringing changes the list.
            foreach (var due in alarms.Where(alarm => alarm.Due <= now).ToList())
            {
                alarms.Remove(due);
                due.Ring();
            }
        }

        private sealed record Alarm(ManualClock Clock, System.Action Ring, TimeSpan Due) : ITimer
        {
            public bool Change(TimeSpan dueTime, TimeSpan period) => false;
            /// <summary>
            /// Records compare by value, but each alarm has its own closure in Ring, so this
            /// removes no other. After ringing it finds nothing to remove.
            /// </summary>
            public void Dispose() => Clock.alarms.Remove(this);

            public ValueTask DisposeAsync()
            {
                Dispose();
                return ValueTask.CompletedTask;
            }
        }
    }
}
