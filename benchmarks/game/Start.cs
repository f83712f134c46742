/*
 * Starts the built game as a separate process on a virtual display and measures it from there.
 * WithGame owns one such start: it creates display and player folder, waits for a picture, hands
 * the process to a measuring function and cleans up. Run uses it eleven times for the starting
 * time and once more, with AtRest, for memory and processor load.
 */
using System.Diagnostics;
using Tests;

namespace Benchmarks.game;

/// <summary>
/// Watches the game from outside, as a player meets it: from starting the program to the first picture on the screen, and
/// then what the open window costs while nobody touches it.
/// </summary>
public sealed class Start : IBenchmark
{
    /// <summary>
    /// Odd, so that the sorted times have a true middle, at index 5.
    /// </summary>
    private const int Starts = 11;

    private static readonly string Program = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../game/ThirteenTricks.dll"));
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(20);
    private static readonly TimeSpan Settling = TimeSpan.FromSeconds(10);
    private static readonly TimeSpan Rest = TimeSpan.FromSeconds(20);

    public string Name => "start";

    public string Summary => "the real window: time to the first picture, memory and processor at rest (Linux, after ./play)";

    public void Run()
    {
        if (!File.Exists(Program) || !VirtualDisplay.IsInstalled)
        {
            Console.WriteLine("This measures the game as ./play builds it, on a virtual display. Run ./play --help and ./test once.");
            return;
        }

        // ToList keeps the times. Without it, each later use would start the games again. They are
        // printed in sorted order, not in the order of the starts.
        var times = Enumerable.Range(0, Starts).Select(_ => WithGame((_, firstPicture) => firstPicture)).Order().ToList();
        Console.WriteLine($"first picture of {Starts} starts: {string.Join(", ", times.Select(time => $"{time.TotalMilliseconds:0}"))} ms");

        var (megabytes, load) = WithGame((game, _) => AtRest(game));
        Console.WriteLine($"{times[Starts / 2].TotalMilliseconds:0} ms to the first picture, {megabytes} MB and {load:0.00 %} of a core at rest");
    }

    private static T WithGame<T>(Func<Process, TimeSpan, T> measure)
    {
        using var display = new VirtualDisplay(1280, 800);
        var folder = Directory.CreateTempSubdirectory("player");
        var program = new ProcessStartInfo("dotnet", [Program, "--folder", folder.FullName, "--window", "1280x800"]);
        program.Environment["DISPLAY"] = display.Name;

        // Runs before the process exists, so loading the runtime counts as well.
        var clock = Stopwatch.StartNew();
        using var game = Process.Start(program)!;
        try
        {
            // Any colour in the middle of the screen counts as the first picture. The short sleep
            // leaves the processor to the game.
            while (display.IsBlackInTheMiddle)
            {
                if (clock.Elapsed > Patience)
                    throw new TimeoutException("The game shows no picture.");
                Thread.Sleep(1);
            }
            // The elapsed time is read before measure begins, so a long measurement doesn't
            // lengthen it.
            return measure(game, clock.Elapsed);
        }
        finally
        {
            // Also reached after a timeout. The process must have ended before its folder is
            // deleted, or it could still be writing there.
            game.Kill();
            game.WaitForExit();
            folder.Delete(recursive: true);
        }
    }

    private static (long Megabytes, double Load) AtRest(Process game)
    {
        Thread.Sleep(Settling);
        var before = game.TotalProcessorTime;
        Thread.Sleep(Rest);
        // Process caches what it has read about memory, so it must be refreshed to give the
        // present working set.
        game.Refresh();
        // Processor time divided by time passed: 0.4 s in 20 s gives 0.02, printed as 2.00 %.
        // Several busy threads could bring it above one core.
        return (game.WorkingSet64 >> 20, (game.TotalProcessorTime - before) / Rest);
    }
}
