/*
 * Run measures whole games of two equal opponents, first Hard and then random ones. Measure counts
 * the card decisions in a pass of its own, then times the same seeds on one thread and on all
 * cores, and turns the time per game into rates.
 */
using tricks.vesk;
using Vesk.utils.ids;
using static System.FormattableString;

namespace Benchmarks.rules;

/// <summary>How many whole games a simulation gets through. Matches share nothing that changes, so cores should add up.</summary>
public sealed class Games : IBenchmark
{
    private const int GamesPerThread = 200;

    public string Name => "games";
    public string Summary => "whole games between computer players, on one thread and on all cores";

    public void Run()
    {
        Measure("Hard", SimulatedGame.Hard);
        Measure("random", SimulatedGame.Random);
    }

    private static void Measure(string players, int level)
    {
        // PlayMany plays these same seeds, 1 to 200, so this average fits the timed games.
        var decisions = Enumerable.Range(1, GamesPerThread).Average(seed => SimulatedGame.Play(new CountingMatch(), level, level, seed).Decisions);
        var cores = Environment.ProcessorCount;
        var alone = Measurement.Of(GamesPerThread, () => SimulatedGame.PlayMany(GamesPerThread, level));
        // Each core plays the full 200 games, so 8 cores play 1,600, and perfect scaling would
        // multiply the rate by 8.
        var together = Measurement.Of(cores * GamesPerThread, () => Parallel.For(0, cores, _ => SimulatedGame.PlayMany(GamesPerThread, level)));

        Console.WriteLine(Invariant($"{players} players, {alone.Bytes:0} bytes a game: one thread {Rates(alone)}; {cores} cores {Rates(together)}"));

        string Rates(Measurement game) =>
            Invariant($"{1e9 / game.Nanoseconds:0} games and {1e9 / game.Nanoseconds * decisions:0} card decisions a second");
    }

    /// <summary>Counted apart from the timing: a seed always takes the same number.</summary>
    private sealed class CountingMatch : TricksMatch
    {
        public int Decisions { get; private set; }

        protected override void AnswerAccepted(object answer, AccountID? accountID)
        {
            Decisions++;
            base.AnswerAccepted(answer, accountID);
        }
    }
}
