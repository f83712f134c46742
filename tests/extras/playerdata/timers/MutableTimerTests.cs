/*
 * Drives a MutableTimer by a clock that the test sets by hand, so that no result hangs on real
 * time. The timer reads the field now through the lambda that Countdown gives it, and ShownAfter
 * moves that field and runs a frame before it reads the timer. Each test begins with a minute that
 * counts from start.
 */
using Vesk.json;
using zyv.core.timers;
using zyv.core.trellServer;

namespace Tests;

public sealed class MutableTimerTests : StageTest
{
    private static readonly TrellTime start = new(1_000_000);
    private TrellTime now = start;

    [Test]
    public void It_counts_on_from_where_it_was_when_its_rate_changes()
    {
        var timer = Countdown();

        Assert.That(ShownAfter(timer, 15), Is.EqualTo(45));
        // 60 - 65 = -5: a running timer goes on below zero and is not held there.
        Assert.That(ShownAfter(timer, 65), Is.EqualTo(-5));

        // The new rate counts from its own timestamp, not from the clock, which already stands at
        // 65 s. So 60 - 15 = 45 s are kept for later, though a paused timer shows zero.
        timer.SetRate(0, start + TimeSpan.FromSeconds(15));
        Assert.That(ShownAfter(timer, 70), Is.Zero);
        Assert.That(timer is { Running: false, Paused: true });

        // The 45 s kept at the pause run on from second 100; the 85 s between cost nothing.
        timer.SetRate(-1000, start + TimeSpan.FromSeconds(100));
        Assert.That(ShownAfter(timer, 100), Is.EqualTo(45));
        Assert.That(timer is { Running: true, Paused: false });

        // 45 + 10 - 1 = 54 one second after the restart.
        timer.AddDuration(TimeSpan.FromSeconds(10));
        Assert.That(ShownAfter(timer, 101), Is.EqualTo(54));
    }

    [Test]
    public void It_shows_whole_milliseconds()
    {
        var timer = Countdown(rate: -1500);
        now = start + TimeSpan.FromMilliseconds(1);

        // One millisecond at rate -1500 takes 1.5 ms off, which leaves 59,998.5; the timer shows
        // 59,998.
        Assert.That(timer.Current, Is.EqualTo(TimeSpan.FromMilliseconds(60_000 - 2)));
    }

    [Test]
    public void Its_version_moves_with_time_and_with_changes()
    {
        var timer = Countdown();
        Host.RunFrames(1);
        var version = timer.Version;
        Assert.That(timer.Version, Is.EqualTo(version));

        // The field now stands still here, so it is the new frame that raises the version, by one.
        Host.RunFrames(1);
        Assert.That(timer.Version, Is.EqualTo(version + 1));

        timer.UpdateEvent("bell", 5000);
        Assert.That(timer.Version, Is.EqualTo(version + 1), "The bell was to ring then anyway.");
        timer.UpdateEvent("bell", 4000);
        Assert.That(timer.Version, Is.EqualTo(version + 2));
        Assert.That(timer.AsReadOnly.GetEvent("bell"), Is.EqualTo(4000));
    }

    [Test]
    public void It_counts_up_but_warns_once()
    {
        var timer = Countdown(rate: 1000);

        Assert.That(ShownAfter(timer, 15), Is.EqualTo(75));
        // Has.One fails on a second such line, so the warning must not come back with later frames
        // or reads.
        Assert.That(Logged, Has.One.Contains("attempted to set a positive rate (1000)"));
    }

    private double ShownAfter(MutableTimer timer, double seconds)
    {
        // Seconds count from start, not from the call before, so the calls in a test share one
        // time line.
        now = start + TimeSpan.FromSeconds(seconds);
        Host.RunFrames(1);
        return timer.Current.TotalSeconds;
    }

    private MutableTimer Countdown(long rate = -1000) => new(Record(rate), () => now);

    /// <summary>A minute, with a bell five seconds before its end.</summary>
    private static SerializableTimer Record(long rate) => JSON.Deserialize<SerializableTimer>($$"""
        {
            "id": "00000000-0000-0000-0000-000000000001", "changeRate": {{rate}}, "initialDuration": 60000, "lastModified": {{start.timestamp}},
            "events": [ { "name": "bell", "remainingTime": 5000 } ]
        }
        """)!;
}
