using tricks.vesk;
using Vesk;
using Vesk.utils.ids;
using static System.FormattableString;

namespace Benchmarks.rules;

/// <summary>How strong the levels of the computer opponent are, and how fast the strongest thinks.</summary>
public sealed class Opponents : IBenchmark
{
    private const int Games = 2000;
    private const int Hard = 3;
    private static readonly string[] Levels = ["Random", "Novice", "Normal", "Hard", "OtherHard"];

    public string Name => "opponents";
    public string Summary => "Every level of the computer opponent against every other, and the time of a round between two Hard ones";

    public void Run()
    {
        Console.WriteLine($"Games won by the level of the row, which sits first, out of {Games} with the seeds 1 to {Games}:");
        Console.WriteLine(string.Concat(Levels.Prepend("").Select(level => $"{level,10}")));
        for (var first = 0; first < Levels.Length; first++)
        {
            var shares = Enumerable.Range(0, Levels.Length).Select(second => Invariant($"{100.0 * Wins(first, second) / Games,8:0.0} %"));
            Console.WriteLine($"{Levels[first],10}{string.Concat(shares)}");
        }

        var seeds = Enumerable.Range(1, 100).ToArray();
        var rounds = seeds.Sum(seed => Play(Hard, Hard, seed).RoundNumber() - 1);
        var round = Measurement.Of(rounds, () => Array.ForEach(seeds, seed => Play(Hard, Hard, seed)));
        Console.WriteLine($"A round between two Hard players, with its share of the set-up: {round}");
    }

    private static int Wins(int firstLevel, int secondLevel) => ParallelEnumerable.Range(1, Games).Count(seed =>
    {
        var match = Play(firstLevel, secondLevel, seed);
        return match.WinnerOrdering.Compare(match.Players[0], match.Players[1]) >= 0;
    });

    private static TricksMatch Play(int firstLevel, int secondLevel, int seed)
    {
        var setup = new TricksMatchInitData(new GameID()) { randomSeed = seed };
        setup.AddTricksPlayer(new(firstLevel));
        setup.AddTricksPlayer(new(secondLevel));

        var computers = new QueuedRunner();
        var match = new TricksMatch { Runner = computers, KeepsSave = false };
        match.Configure(setup);
        match.Start();
        computers.RunAll();
        return match.IsGameOver() ? match : throw new InvalidOperationException($"The game with the seed {seed} didn't come to its end.");
    }
}
