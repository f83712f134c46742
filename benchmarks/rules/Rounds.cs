using static System.FormattableString;

namespace Benchmarks.rules;

/// <summary>
/// What the rules cost, held against a bare loop in the same run, so that the figure means the same on any machine. Our
/// rounds are those of whole games: each bears its share of the set-up and of the results.
/// </summary>
public sealed class Rounds : IBenchmark
{
    private const int Games = 200;

    /// <summary>They take about as long as the games, so that a busy machine disturbs both alike.</summary>
    private const int BareRounds = 30_000;
    private const int Attempts = 4;

    public string Name => "rounds";
    public string Summary => "rounds between random players on one thread, against a bare loop without powers";

    public void Run()
    {
        var attempts = Enumerable.Range(0, Attempts).Select(_ => (Bare: MeasureBareLoop(), Ours: Measure(SimulatedGame.Random))).ToList();
        var bare = attempts.Select(attempt => attempt.Bare).MinBy(round => round.Nanoseconds);
        var random = attempts.Select(attempt => attempt.Ours).MinBy(round => round.Nanoseconds);
        var hard = Measure(SimulatedGame.Hard);

        Console.WriteLine(Invariant($"a round of the bare loop: {bare}, {1e9 / bare.Nanoseconds:0} a second"));
        Console.WriteLine($"a round between two Hard players: {hard}");
        Console.WriteLine($"a round between two random players: {random}");
        Console.WriteLine(Invariant($"{1e9 / random.Nanoseconds:0} rounds a second, {bare.Nanoseconds / random.Nanoseconds:0.000} of the bare loop"));
    }

    private static Measurement MeasureBareLoop()
    {
        var loop = new BareRound(seed: 1);
        var points = 0L;
        return Measurement.Of(BareRounds, () =>
        {
            for (var round = 0; round < BareRounds; round++)
                points += loop.Play();
        });
    }

    private static Measurement Measure(int level) =>
        Measurement.Of(operations: SimulatedGame.PlayMany(Games, level), () => SimulatedGame.PlayMany(Games, level));
}
