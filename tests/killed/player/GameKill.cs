using System.Diagnostics;

namespace Tests.Killed;

/// <summary>How a game went on after the program that played it was killed at a random moment.</summary>
/// <param name="Fault">None if it went on at the choice that was open or the one before, had kept all that was earned, and could be played on from there.</param>
/// <param name="WasMidWrite">A new file had been begun and was not in its place yet.</param>
public sealed record GameKill(int Seed, string? Fault, bool WasMidWrite)
{
    // The second lane begins with a game against the computer, as the first does with one for two.
    private const int SeedsBetweenLanes = 1003;

    private const int MostLinesOfLife = 150;
    private static readonly TimeSpan LongestAim = TimeSpan.FromMilliseconds(3);
    private static readonly TimeSpan LongestLife = TimeSpan.FromMinutes(3);

    /// <summary>Kills so many players. Each goes on with what the one before it has left, and so judges that kill.</summary>
    /// <param name="lanes">How many play at a time, each in a folder of its own.</param>
    public static List<GameKill> Run(int times, int lanes)
    {
        var runs = Enumerable.Range(0, lanes).Select(lane => Task.Factory.StartNew(
            () => RunLane(times / lanes + (lane < times % lanes ? 1 : 0), firstSeed: 1 + lane * SeedsBetweenLanes), TaskCreationOptions.LongRunning)).ToList();
        return [.. runs.SelectMany(run => run.Result)];
    }

    private static List<GameKill> RunLane(int times, int firstSeed)
    {
        List<GameKill> kills = [];
        for (var seed = firstSeed; kills.Count < times; seed++)
        {
            var folder = Directory.CreateTempSubdirectory("killed-");
            try
            {
                kills.AddRange(KillsOfOneGame(folder, seed).Take(times - kills.Count));
            }
            finally
            {
                folder.Delete(recursive: true);
            }
        }
        return kills;
    }

    /// <summary>Until the game is over, or something is unsound.</summary>
    private static IEnumerable<GameKill> KillsOfOneGame(DirectoryInfo folder, int seed)
    {
        var life = Live(folder, seed);
        if (life.Failure is { } failure)
            yield return new GameKill(seed, failure, WasMidWrite: false);

        while (life is { Failure: null, WasKilled: true })
        {
            var wasMidWrite = folder.EnumerateFiles("*.new", SearchOption.AllDirectories).Any();
            var next = Live(folder, seed);
            var fault = next.Failure ?? life.WhyNotContinuedBy(next);
            yield return new GameKill(seed, fault, wasMidWrite);
            if (fault is not null || next.Has(Player.Begins))
                yield break;
            life = next;
        }
    }

    /// <summary>A player lives until it has a choice to answer, and then for some more lines. Many of those announce a write.</summary>
    private static Life Live(DirectoryInfo folder, int seed)
    {
        using var player = Process.Start(
            new ProcessStartInfo("dotnet", [typeof(Player).Assembly.Location, folder.FullName, $"{seed}"]) { RedirectStandardOutput = true })!;
        using var watchdog = new Timer(_ => player.Kill(), null, LongestLife, Timeout.InfiniteTimeSpan);

        Life life = new();
        var linesLeft = Random.Shared.Next(1, MostLinesOfLife);
        while (player.StandardOutput.ReadLine() is { } line)
        {
            life.Add(line);
            if (!life.Has(Player.Stored) || --linesLeft != 0)
                continue;

            // No sleep is short enough to end within a write.
            var (watch, aim) = (Stopwatch.StartNew(), LongestAim * Random.Shared.NextDouble());
            while (watch.Elapsed < aim)
                Thread.Yield();
            player.Kill();
        }
        player.WaitForExit();
        life.WasKilled = linesLeft <= 0 && player.ExitCode != 0;
        return life;
    }
}
