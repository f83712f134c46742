using tricks.vesk;
using Vesk;
using Vesk.utils.ids;

namespace Benchmarks.rules;

/// <summary>A whole game between two computer players, from its set-up to its results, that nobody watches or saves.</summary>
public static class SimulatedGame
{
    public const int Random = 0;
    public const int Hard = 3;

    public static TricksMatch Play(int firstLevel, int secondLevel, int seed) => Play(new TricksMatch(), firstLevel, secondLevel, seed);

    public static TMatch Play<TMatch>(TMatch match, int firstLevel, int secondLevel, int seed) where TMatch : TricksMatch
    {
        var setup = new TricksMatchInitData(new GameID()) { randomSeed = seed };
        setup.AddTricksPlayer(new(firstLevel));
        setup.AddTricksPlayer(new(secondLevel));

        var computers = new QueuedRunner();
        match.Runner = computers;
        match.KeepsSave = false;
        match.Configure(setup);
        match.Start();
        computers.RunAll();
        return match.IsGameOver() ? match : throw new InvalidOperationException($"The game with the seed {seed} didn't come to its end.");
    }

    /// <summary>Of equals the one who sits first wins.</summary>
    public static bool IsWonByFirstSeat(this TricksMatch match) => match.WinnerOrdering.Compare(match.Players[0], match.Players[1]) >= 0;

    /// <summary>Plays the seeds from 1 on, and says how many rounds they had.</summary>
    public static int PlayMany(int games, int level)
    {
        var rounds = 0;
        for (var seed = 1; seed <= games; seed++)
            rounds += Play(level, level, seed).RoundNumber() - 1;
        return rounds;
    }
}
