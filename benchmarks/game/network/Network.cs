/*
 * Plays matches by seed, spread over eight lanes, and reports the seeds that failed. Run takes the
 * range from Lanes.Seeds and hands PlayLane to Lanes.Share; if that gives null, Run ends without a
 * report. Otherwise it joins the outcomes of the lanes, sums their counters and checks them
 * against the whole range.
 */
using System.Diagnostics;

namespace Benchmarks.game;

/// <summary>
/// Three hundred online matches over a bad network. <c>network 17</c> plays one seed again, <c>network 1 50</c> a range.
/// </summary>
public sealed class Network : IBenchmark
{
    private const int Matches = 300;
    private const int LaneCount = 8;

    public string Name => "network";
    public string Summary => "three hundred online matches over a bad network; \"network SEED\" plays one again";

    public void Run()
    {
        var (first, last) = Lanes.Seeds(Matches);
        var watch = Stopwatch.StartNew();
        if (Lanes.Share(LaneCount, first, last, from => PlayLane(from, last)) is not { } lanes)
            return;

        var matches = lanes.SelectMany(lane => lane).ToList();
        Console.WriteLine($"Connections were cut {matches.Sum(match => match.Cuts):N0} times. Tables went on {matches.Sum(match => match.Reconnects):N0} times, and players came back from the menus {matches.Sum(match => match.Returns):N0} times.");
        Console.WriteLine($"Both tables were compared {matches.Sum(match => match.Comparisons):N0} times, in {watch.Elapsed.TotalMinutes:0.0} minutes.");
        // Starts from the range and takes away the sound seeds, so a seed without an outcome
        // counts as broken too.
        var broken = Enumerable.Range(first, last - first + 1).Except(matches.Where(match => match.IsSound).Select(match => match.Seed)).ToList();
        Soundness.Check(broken is [], $"seeds {string.Join(", ", broken)}");
        Console.WriteLine($"{broken.Count} of {last - first + 1} matches broke a promise");
    }

    private static List<Outcome> PlayLane(int first, int last)
    {
        List<Outcome> matches = [];
        // From 3 a lane plays 3, 11, 19 and so on. The step has to equal the number of lanes, or
        // seeds are skipped or played twice.
        for (var seed = first; seed <= last; seed += LaneCount)
        {
            var folder = Lanes.NewPlayerFolder();
            // Arguments are evaluated from left to right: match.Play has to be handed over before
            // the counters are read.
            using (var match = new StormyMatch(seed, folder.FullName))
                matches.Add(new Outcome(seed, Lanes.IsSound(seed, match.Game, match.Play), match.Cuts, match.Reconnects, match.Returns, match.Comparisons));
            // Only after the match is disposed, since its game was opened on this folder.
            folder.Delete(recursive: true);
        }
        return matches;
    }

    private readonly record struct Outcome(int Seed, bool IsSound, int Cuts, int Reconnects, int Returns, int Comparisons);
}
