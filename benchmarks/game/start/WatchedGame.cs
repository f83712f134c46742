/*
 * Starts the built game under dotnet on a virtual display, sends it clicks through xdotool, and
 * learns its state from pixels and process counters alone. The constructor brings up the mouse
 * program first, then the clock and the game, so the times returned include the start of the
 * runtime. AwaitFirstPicture and ClickUntil both poll through Await, which gives up at a deadline.
 * Dispose ends both processes before it reads what the game wrote as errors.
 */
using System.Diagnostics;
using SkiaSharp;
using Tests;

namespace Benchmarks.game;

/// <summary>One first start of the published game, on a display and a folder of its own. Times count from the start of its process.</summary>
internal sealed class WatchedGame : IDisposable
{
    public const int Width = 1280;
    public const int Height = 800;

    public static readonly string Program = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../game/ThirteenTricks.dll"));

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);
    private static readonly TimeSpan BetweenClicks = TimeSpan.FromMilliseconds(20);
    private static readonly TimeSpan Settling = TimeSpan.FromSeconds(10);
    private static readonly TimeSpan Rest = TimeSpan.FromSeconds(20);

    /// <summary>
    /// Field initialisers run before the constructor's body, so the display's name and the folder's
    /// path exist when the two processes need them.
    /// </summary>
    private readonly VirtualDisplay display = new(Width, Height);
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("player");
    private readonly Process mouse;
    private readonly Stopwatch clock;
    private readonly Process game;
    private readonly Task<string> terminal;

    /// <param name="soundDriver">None for whatever the machine has.</param>
    public WatchedGame(string? soundDriver)
    {
        // It takes its orders line by line, so that no click waits for a program to start.
        mouse = Process.Start(new ProcessStartInfo("xdotool", ["-"]) { RedirectStandardInput = true, Environment = { ["DISPLAY"] = display.Name } })!;

        var program = new ProcessStartInfo("dotnet", [Program, "--folder", folder.FullName, "--window", $"{Width}x{Height}"])
        {
            RedirectStandardError = true,
            Environment = { ["DISPLAY"] = display.Name, ["SDL_AUDIO_DRIVER"] = soundDriver },
        };
        clock = Stopwatch.StartNew();
        game = Process.Start(program)!;
        // Reading starts at once, because a game that fills the pipe's buffer would block on its
        // next write. The task ends only when the stream closes.
        terminal = game.StandardError.ReadToEndAsync();
    }

    public TimeSpan AwaitFirstPicture() =>
        Await(static display => !display.IsBlackInTheMiddle) ? clock.Elapsed : throw new TimeoutException("The game shows no picture.");

    /// <returns>False if it doesn't come true.</returns>
    public bool Await(Func<VirtualDisplay, bool> condition)
    {
        // The deadline counts from this call and not from the game's start. The condition is
        // tested before the deadline, so it is looked at once in any case.
        var giveUpAt = clock.Elapsed + Patience;
        while (!condition(display))
        {
            if (clock.Elapsed > giveUpAt)
                return false;
            Thread.Sleep(1);
        }
        return true;
    }

    /// <returns>When it was clicked.</returns>
    public TimeSpan Click(SKPointI spot)
    {
        mouse.StandardInput.WriteLine($"mousemove {spot.X} {spot.Y} mousedown 1 mouseup 1");
        return clock.Elapsed;
    }

    public void ClickUntil(SKPointI spot, Func<VirtualDisplay, bool> condition)
    {
        // The clock already runs, so zero lets the first look click as soon as the game is more
        // than 20 ms old.
        var lastClick = TimeSpan.Zero;
        var cameTrue = Await(display =>
        {
            if (clock.Elapsed - lastClick > BetweenClicks)
                lastClick = Click(spot);
            return condition(display);
        });
        Soundness.Check(cameTrue, "clicks led nowhere");
    }

    public (long Megabytes, double Load) MeasureAtRest()
    {
        Thread.Sleep(Settling);
        var before = game.TotalProcessorTime;
        Thread.Sleep(Rest);
        game.Refresh();
        // The shift turns bytes into whole megabytes, rounded down. The load is a share of one
        // core: 1 s of processor time within the 20 s of rest gives 0.05.
        return (game.WorkingSet64 >> 20, (game.TotalProcessorTime - before) / Rest);
    }

    public void Dispose()
    {
        foreach (var process in (Process[])[game, mouse])
        {
            process.Kill();
            process.WaitForExit();
        }
        // Result blocks until the error stream ends, so the game must be dead by now.
        Soundness.Check(terminal.Result == "", $"the game wrote to its terminal: {terminal.Result}");
        game.Dispose();
        mouse.Dispose();
        display.Dispose();
        folder.Delete(recursive: true);
    }
}
