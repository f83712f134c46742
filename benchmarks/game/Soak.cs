using System.Diagnostics;
using Tests;

namespace Benchmarks.game;

/// <summary>
/// The <see cref="RestlessPlayer"/> plays a thousand games. Four <see cref="Lanes"/> share them.
/// <c>soak 417</c> plays one seed again, <c>soak 1 50</c> a range, and with <c>animated</c> at the end nothing is skipped.
/// </summary>
public sealed class Soak : IBenchmark
{
    private const int Games = 1000;
    private const int LaneCount = 4;
    private const int GamesToWarmUp = 100;

    /// <summary>The runtime's pooled buffers double with the longest save so far, by about 1 MB. So much weighs one table that stays.</summary>
    private const long NoiseInBytes = 2_000_000;

    private const string Animated = "animated";

    public string Name => "soak";
    public string Summary => "a thousand whole games with random input, leaving and resuming; \"soak SEED\" plays one again";

    public void Run()
    {
        var (first, last) = Lanes.Seeds(Games);
        var watch = Stopwatch.StartNew();
        if (Lanes.Share(LaneCount, first, last, from => PlayLane(from, last, Lanes.Words.Contains(Animated))) is not { } lanes)
            return;

        var games = last - first + 1;
        var measured = lanes.FindAll(lane => lane.WarmBytes > 0);
        foreach (var lane in measured)
            Console.WriteLine($"A host held {Megabytes(lane.WarmBytes)} after {GamesToWarmUp} games, {Megabytes(lane.LastBytes)} after {lane.Sound}.");
        var grows = measured.Exists(lane => lane.LastBytes - lane.WarmBytes > NoiseInBytes);
        var sound = lanes.Sum(lane => lane.Sound);
        Console.WriteLine(
            $"{sound:N0} of {games:N0} games were sound, with {lanes.Sum(lane => lane.Breaks):N0} breaks and the mirror compared "
            + $"{lanes.Sum(lane => lane.Comparisons):N0} times; memory {(grows ? "GROWS" : measured is [] ? "was not measured" : "stays flat")}; "
            + $"{watch.Elapsed.TotalMinutes:0.0} minutes");
        Environment.ExitCode = sound == games && !grows ? 0 : 1;
    }

    /// <summary>Every fourth seed, on one host for as long as all goes well. In one lane the player also closes the program.</summary>
    private static Tally PlayLane(int first, int last, bool isAnimated)
    {
        var keepsItsHost = !RestlessPlayer.MayCloseTheProgram(first);
        Tally tally = default;
        for (var seed = first; seed <= last; seed += LaneCount)
        {
            var folder = Lanes.NewPlayerFolder();
            using (var game = new HeadlessGame(folder.FullName, skipsAnimations: !isAnimated))
            {
                var player = new RestlessPlayer(game);
                var (played, warmBytes) = (0, 0L);
                for (; seed <= last && Lanes.IsSound(seed, game, () => player.PlayGame(seed)); seed += LaneCount)
                {
                    game.Forget();
                    if (++played == GamesToWarmUp && keepsItsHost)
                        warmBytes = BytesHeld(player, game);
                }
                tally = new Tally(tally.Sound + played, tally.Breaks + player.Breaks, tally.Comparisons + player.Comparisons);
                if (warmBytes > 0 && seed > last)
                    tally = tally with { WarmBytes = warmBytes, LastBytes = BytesHeld(player, game) };
            }
            folder.Delete(recursive: true);
        }
        return tally;
    }

    /// <summary>Each pointer remembers what it pressed last, and with that a table. After one and the same game, those weigh the same.</summary>
    private static long BytesHeld(RestlessPlayer player, HeadlessGame game)
    {
        player.PlayGame(seed: 1);
        game.Forget();
        return GC.GetTotalMemory(forceFullCollection: true);
    }

    private static string Megabytes(long bytes) => $"{bytes / 1e6:0.00} MB";

    /// <param name="WarmBytes">0 unless its last host has played a hundred games.</param>
    private readonly record struct Tally(int Sound, int Breaks, int Comparisons, long WarmBytes = 0, long LastBytes = 0);
}
