/*
 * Run plays each pair of levels in both seatings, and each level against itself, and prints the
 * first seat's share of wins as a table. Wins spreads the seeds over the cores, while one
 * ErrorCount gathers the failures of all games.
 */
using Logging;
using static System.FormattableString;

namespace Benchmarks.rules;

/// <summary>How strong the levels of the computer opponent are.</summary>
public sealed class Opponents : IBenchmark
{
    private const int Games = 2000;
    /// <summary>
    /// The place in this array is the level handed to SimulatedGame.Play, so the order matters:
    /// "Random" is 0 and "Hard" is 3, as its constants say.
    /// </summary>
    private static readonly string[] Levels = ["Random", "Novice", "Normal", "Hard", "OtherHard"];

    public string Name => "opponents";
    public string Summary => "every level of the computer opponent against every other";

    public void Run()
    {
        // Set before the first game, or its errors would go uncounted.
        var errors = new ErrorCount(EngineLog.Current);
        EngineLog.Current = errors;

        Console.WriteLine($"Games won by the level of the row, which sits first, out of {Games} with the seeds 1 to {Games}:");
        Console.WriteLine(string.Concat(Levels.Prepend("").Select(level => $"{level,10}")));
        for (var first = 0; first < Levels.Length; first++)
        {
            var shares = Enumerable.Range(0, Levels.Length).Select(second => Invariant($"{100.0 * Wins(first, second) / Games,8:0.0} %"));
            Console.WriteLine($"{Levels[first],10}{string.Concat(shares)}");
        }

        // Two standard deviations of a fair coin.
        Console.WriteLine(Invariant($"Between equals, chance alone gives 50 ± {100 / Math.Sqrt(Games):0.0} %."));
        Console.WriteLine($"{Levels.Length * Levels.Length * Games} games, {errors.Count} errors");
    }

    private static int Wins(int firstLevel, int secondLevel) =>
        ParallelEnumerable.Range(1, Games).Count(seed => SimulatedGame.Play(firstLevel, secondLevel, seed).IsWonByFirstSeat());
}
