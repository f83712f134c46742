/*
 * Runs a loading command over one source that is ready and one that is late, and checks its
 * counts, its log lines and its end.
 */
using zyv.core.commands;
using zyv.core.data;

namespace Tests;

public sealed class LoadAsyncDataWithLoggingTests : ClientTest
{
    /// <summary>
    /// In 2.5 seconds an interval of 1 passes twice, at 1 and 2, which gives two lines. An interval
    /// of 0 gives no lines.
    /// </summary>
    [TestCase(1, 2)]
    [TestCase(0, 0)]
    public void It_names_what_is_late_at_its_interval_and_ends_when_that_has_come(float interval, int lines)
    {
        var late = new Source();
        var load = new LoadAsyncDataWithLogging(interval, new Source { Initialized = true }, late);
        CommandUtil.Execute(load);
        Host.RunSeconds(2.5f);
        Assert.That((load.Total, load.Remaining, load.Completed), Is.EqualTo((2, 1, false)));

        late.Initialized = true;
        Host.RunFrames(1);
        Assert.That(load.Completed);
        Assert.That(Logged, Has.Exactly(lines).Items.And.All.EndsWith("Still waiting for Source"));
    }

    private sealed class Source : IAsyncData
    {
        public bool Initialized { get; set; }

        public void Request() { }
    }
}
