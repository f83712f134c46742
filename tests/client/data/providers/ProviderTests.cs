/*
 * Covers the two halves of data loading: a MapProvider that is found by type and filled once, and
 * LoadAsyncData, which requests its sources and waits until they are initialized. The small Scores
 * and Source classes let the tests decide when data arrives. Loading is followed by running frames
 * on Host, since progress is made from frame to frame.
 */
using zyv.core.commands;
using zyv.core.data;

namespace Tests;

public sealed class ProviderTests : ClientTest
{
    [Test]
    public void A_map_provider_is_filled_once_and_then_moves_with_its_map()
    {
        Assert.That(DataProvider.Get<Scores>(out _), Is.False);
        Managers.Add<Scores>();
        var scores = DataProvider.Get<Scores>();
        Assert.That(() => scores.All, Throws.InvalidOperationException.With.Message.EndsWith("Scores:Managers not initialized."));

        // The version is read after each step so that the steps count singly: 2 before, 3 after
        // Initialize, 4 after Put, and still 4 when only the flag changes.
        List<ulong> versions = [scores.Version];
        scores.Initialize(null);
        versions.Add(scores.Version);
        scores.Put("Ada", 6);
        versions.Add(scores.Version);
        scores.Initialized = true;
        versions.Add(scores.Version);

        Assert.That(versions, Is.EqualTo(new[] { 2, 3, 4, 4 }));
        Assert.That(scores.All["Ada"], Is.EqualTo(6));
        Assert.That(() => scores.Initialize(null), Throws.InvalidOperationException.With.Message.EndsWith("Scores:Managers already initialized."));
    }

    [Test]
    public void Loading_asks_each_source_once_and_ends_with_the_last()
    {
        var (ready, slow) = (new Source { Initialized = true }, new Source());
        // slow is listed twice but counts once: one of two distinct sources is ready, hence 0.5
        // and not a third.
        var load = new LoadAsyncData(ready, slow, slow);

        CommandUtil.Execute(load);
        // Several frames pass to show that a waiting source is not requested again in each of
        // them.
        Host.RunFrames(3);
        Assert.That((load.GetPercent(), load.Completed), Is.EqualTo((0.5f, false)));

        slow.Initialized = true;
        Host.RunFrames(1);
        Assert.That((load.Completed, ready.Requests, slow.Requests), Is.EqualTo((true, 1, 1)));
    }

    [Test]
    public void Loading_nothing_is_done_at_once()
    {
        var load = new LoadAsyncData();

        // With no sources the share is 1, not a division by zero.
        Assert.That((load.MoveNext(), load.GetPercent()), Is.EqualTo((false, 1f)));
    }

    private sealed class Scores : MapProvider<string, int>
    {
        public void Put(string name, int points) => writableAll[name] = points;
    }

    private sealed class Source : IAsyncData
    {
        public bool Initialized { get; set; }
        public int Requests { get; private set; }

        public void Request() => Requests++;
    }
}
