/*
 * Sends a randomly acting wanderer through the program once per seed and reports which places it
 * reached and which seeds failed. Run splits the seeds among three processes through Lanes.Share,
 * PlayLane plays one share, and the outcomes come back to the first process to be merged and
 * checked.
 */
using System.Diagnostics;
using Tests;

namespace Benchmarks.game;

/// <summary>
/// The <see cref="Wanderer"/> goes through the whole program two hundred times. <c>restless 17</c> plays one seed again,
/// <c>restless 1 50</c> a range.
/// </summary>
public sealed class Restless : IBenchmark
{
    private const int Runs = 200;
    /// <summary>
    /// Share starts this many lanes at neighbouring seeds and PlayLane steps by the same number. If
    /// the two differed, seeds would be played twice or left out.
    /// </summary>
    private const int LaneCount = 3;

    /// <summary>If two hundred runs miss one of these, a control that the wanderer's errands name has been renamed.</summary>
    private static readonly string[] Sights =
    [
        "achievements", "prompt FeedbackPrompt", "prompt Frontend Rules", "match Tutorial, finished",
        .. from kind in (string[])["Solo", "PassAndPlay", "Challenge"]
           from how in (string[])["continued", "resigned", "finished"]
           select $"match {kind}, {how}",
    ];

    public string Name => "restless";
    public string Summary => "two hundred runs of the whole program with random input; \"restless SEED\" plays one again";

    public void Run()
    {
        var (first, last) = Lanes.Seeds(Runs);
        var watch = Stopwatch.StartNew();
        // Null means that this process is itself a lane and has already written its report.
        if (Lanes.Share(LaneCount, first, last, from => PlayLane(from, last)) is not { } lanes)
            return;

        var runs = lanes.SelectMany(lane => lane).ToList();
        Console.WriteLine($"{"reached",-46} {"in runs",8} {"times",8}");
        // Each run brings its own count per place. Two runs that came to a place 3 times and once
        // print 2 runs and 4 times.
        foreach (var place in runs.SelectMany(run => run.Arrivals).GroupBy(arrivals => arrivals.Key).OrderBy(place => place.Key, StringComparer.Ordinal))
            Console.WriteLine($"{place.Key,-46} {place.Count(),8} {place.Sum(arrivals => arrivals.Value),8}");

        var missed = Sights.Except(runs.SelectMany(run => run.Arrivals.Keys)).ToList();
        // A shorter range, or one that lost a lane, can't be expected to reach every sight, so
        // only a full set is judged.
        Soundness.Check(runs.Count < Runs || missed is [], $"no run came to {string.Join("; ", missed)}");
        // Subtracts the sound seeds from the whole range, so seeds of a lane that died count as
        // failed too.
        var failed = Enumerable.Range(first, last - first + 1).Except(runs.Where(run => run.IsSound).Select(run => run.Seed)).ToList();
        Soundness.Check(failed is [], $"seeds {string.Join(", ", failed)}");
        Console.WriteLine($"{failed.Count} of {last - first + 1} runs failed, in {runs.Sum(run => run.Frames):N0} frames; {watch.Elapsed.TotalMinutes:0.0} minutes");
    }

    private static List<Outcome> PlayLane(int first, int last)
    {
        List<Outcome> runs = [];
        // From 2 up to 200 this plays 2, 5, 8 and so on to 200.
        for (var seed = first; seed <= last; seed += LaneCount)
        {
            var folder = Lanes.NewPlayerFolder();
            // Arguments are evaluated from left to right, so the wandering is over before its
            // frames and arrivals are read. The block disposes the wanderer before its folder is
            // deleted.
            using (var wanderer = new Wanderer(seed, folder.FullName))
                runs.Add(new Outcome(seed, Lanes.IsSound(seed, wanderer.Game, wanderer.Wander), wanderer.Travels.Frames, wanderer.Travels.Arrivals));
            folder.Delete(recursive: true);
        }
        return runs;
    }

    /// <summary>
    /// Travels as JSON from a lane's process to the one that merges.
    /// </summary>
    private readonly record struct Outcome(int Seed, bool IsSound, int Frames, Dictionary<string, int> Arrivals);
}
