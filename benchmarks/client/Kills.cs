/*
 * Kills programs in two series, one that stores preferences and one that plays a game, and judges
 * what each kill left behind. Kills that did damage are printed one by one, then each series gets
 * a line of counts. The exit code is 0 only if neither series shows damage. The alias keeps apart
 * two assemblies that share a namespace.
 */
extern alias killed;

using killed::Tests.Killed;
using Tests.Killed;

namespace Benchmarks.client;

/// <summary>The long form of two tests: it takes minutes.</summary>
public sealed class Kills : IBenchmark
{
    private const int Times = 1000;

    public string Name => "kills";
    public string Summary => "kills a program a thousand times while it stores preferences, then one that plays, and counts the damage";

    public void Run()
    {
        var writers = Kill.Run(Times);
        foreach (var kill in writers.Where(kill => !kill.LeftOldOrNew))
            Console.WriteLine(kill);
        Console.WriteLine($"{writers.Count(kill => kill.LeftOldOrNew)} of {Times} kills left the old or the new preferences; " +
            $"{writers.Count(kill => kill.WasMidWrite)} came in the middle of a write");

        var players = GameKill.Run(Times, lanes: 4);
        foreach (var kill in players.Where(kill => kill.Fault is not null))
            Console.WriteLine($"Seed {kill.Seed}: {kill.Fault}");
        // Several kills can share a seed, and so a game; distinct seeds give the number of games.
        Console.WriteLine($"{players.Count(kill => kill.Fault is null)} of {Times} kills of a game let it go on at the open choice or the one before, with all that was earned; " +
            $"{players.Count(kill => kill.WasMidWrite)} came in the middle of a write, in {players.DistinctBy(kill => kill.Seed).Count()} games");

        // How many kills hit a write doesn't affect the code, it only shows how hard the test was.
        Environment.ExitCode = writers.TrueForAll(kill => kill.LeftOldOrNew) && players.TrueForAll(kill => kill.Fault is null) ? 0 : 1;
    }
}
