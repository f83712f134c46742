using Tests.Killed;

namespace Benchmarks.client;

/// <summary>The long form of a test: it takes minutes.</summary>
public sealed class Kills : IBenchmark
{
    private const int Times = 1000;

    public string Name => "kills";
    public string Summary => "kills a program a thousand times while it stores preferences, and counts the damage";

    public void Run()
    {
        var kills = Kill.Run(Times);
        foreach (var kill in kills.Where(kill => !kill.LeftOldOrNew))
            Console.WriteLine(kill);
        Console.WriteLine($"{kills.Count(kill => kill.LeftOldOrNew)} of {Times} kills left the old or the new state; " +
            $"{kills.Count(kill => kill.WasMidWrite)} came in the middle of a write");
    }
}
