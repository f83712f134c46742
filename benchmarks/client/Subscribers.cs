/*
 * Compares three kinds of frame: with no rows, with rows at rest, and with rows of which a few
 * models change. Each row is a copy of one template with four subscribers, bound to four counters
 * of its own. A changed counter is marked dirty, and its subscriber answers by raising TimesShown,
 * from which the redraws per frame are worked out.
 */
using Stage;
using Stage.Drawing;
using zyv.core;
using zyv.core.data;

namespace Benchmarks;

/// <summary>What polling costs: 500 rows of four subscribers, each with a model of its own, 20 of which change in every frame.</summary>
public sealed class Subscribers : IBenchmark
{
    private const int Rows = 500;
    private const int ChangesPerFrame = 20;
    private const int Frames = 100;

    public string Name => "subscribers";
    public string Summary => "one frame with 2,000 subscribers, 20 of whose models change";

    public void Run()
    {
        using var host = new HeadlessHost();
        // This has to come before MakeRows, whose rows stay in the scene until the end.
        var empty = Measurement.Of(Frames, () => host.RunFrames(Frames));

        var counters = MakeRows();
        var next = 0;
        void ChangeAndRun()
        {
            // 101 and 2,000 have no common factor, so each counter has its turn before one comes
            // twice. From 0 the first frame marks 101, 202 and so on to 1919 and 20, and the next
            // begins at 121.
            for (var i = 0; i < ChangesPerFrame; i++)
                counters[next = (next + 101) % counters.Count].Count();
            host.RunFrames(1);
        }

        var resting = Measurement.Of(Frames, () => host.RunFrames(Frames));
        var changing = Measurement.Of(Frames, () => Repeat(ChangeAndRun));
        // The measurement has raised the counts too, so only the difference over one more pass of
        // 100 frames counts. If each change is shown once, that is 2,000 / 100 = 20.
        var before = counters.Sum(counter => counter.TimesShown);
        Repeat(ChangeAndRun);
        var redrawn = (counters.Sum(counter => counter.TimesShown) - before) / (double)Frames;

        Console.WriteLine($"empty frame {empty}; nothing changes {resting}; redrawn per frame {redrawn}");
        Console.WriteLine(changing);
    }

    private static void Repeat(Action frame)
    {
        for (var i = 0; i < Frames; i++)
            frame();
    }

    // Four classes of subscriber and of model, as in a real row: with one of each, the runtime would skip the virtual calls.
    private static List<Counter> MakeRows()
    {
        var template = new SceneObject("Row") { new Shows<Wins>(), new Shows<Losses>(), new Shows<Tricks>(), new Shows<Points>() }.Add<SubscriptionProvider>();
        var list = new SceneObject("List").EnterScene().transform;
        List<Counter> counters = [];
        for (var i = 0; i < Rows; i++)
        {
            Counter[] row = [new Wins(), new Losses(), new Tricks(), new Points()];
            counters.AddRange(row);
            template.InstantiateWithDataComposition(list, new DataComposition([.. row]));
        }
        return counters;
    }

    private abstract class Counter : VersionedDataComponent
    {
        /// <summary>
        /// Setting this doesn't call markDirty, so counting a redraw doesn't ask for another.
        /// </summary>
        public long TimesShown { get; set; }

        public void Count() => markDirty();
    }

    private sealed class Wins : Counter;

    private sealed class Losses : Counter;

    private sealed class Tricks : Counter;

    private sealed class Points : Counter;

    private sealed class Shows<T> : VersionedSubscriber<T> where T : Counter
    {
        protected override void dirtyUpdate() => Model.TimesShown++;
    }
}
