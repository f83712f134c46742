using static System.FormattableString;

namespace Benchmarks.rules;

/// <summary>
/// What the rules cost, held against a bare loop in the same run, so that the figure means the same on any machine. Our
/// rounds are those of whole games: each bears its share of the set-up and of the results.
/// </summary>
public sealed class Rounds : IBenchmark
{
    private const int Games = 200;
    private const int BareRounds = 20_000;

    public string Name => "rounds";
    public string Summary => "rounds between random players on one thread, against a bare loop without powers";

    public void Run()
    {
        var loop = new BareRound(seed: 1);
        var points = 0L;
        var bare = Measurement.Of(BareRounds, () =>
        {
            for (var round = 0; round < BareRounds; round++)
                points += loop.Play();
        });
        var hard = Measure(SimulatedGame.Hard);
        var random = Measure(SimulatedGame.Random);

        Console.WriteLine(Invariant($"a round of the bare loop: {bare}, {1e9 / bare.Nanoseconds:0} a second"));
        Console.WriteLine($"a round between two Hard players: {hard}");
        Console.WriteLine($"a round between two random players: {random}");
        Console.WriteLine(Invariant($"{1e9 / random.Nanoseconds:0} rounds a second, {bare.Nanoseconds / random.Nanoseconds:0.000} of the bare loop"));
    }

    private static Measurement Measure(int level) =>
        Measurement.Of(operations: SimulatedGame.PlayMany(Games, level), () => SimulatedGame.PlayMany(Games, level));
}
