/*
 * Runs the built game under dotnet on a virtual display and works it with xdotool, for benchmarks
 * that may look only at pixels, saved games and process counters. Callers ask CanBeStarted first,
 * then construct, wait for a picture, and click or measure. All waiting goes through Await, which
 * polls against a deadline, and all times come from one clock started just before the game.
 * AwaitCalm and TimeAnswerTo both use up the display's record of changes, so they belong on one
 * thread, one after the other.
 */
using System.Diagnostics;
using SkiaSharp;
using Stage;
using Tests;

namespace Benchmarks.game;

/// <summary>One first start of the published game, on a display and a folder of its own. Times count from the start of its process.</summary>
internal sealed class WatchedGame : IDisposable
{
    public const int Width = 1280;
    public const int Height = 800;

    private static readonly string Program = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../game/ThirteenTricks.dll"));

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(20);
    private static readonly TimeSpan BetweenClicks = TimeSpan.FromMilliseconds(20);
    private static readonly TimeSpan BetweenLooks = TimeSpan.FromMilliseconds(20);
    private static readonly TimeSpan Settling = TimeSpan.FromSeconds(10);
    private static readonly TimeSpan Rest = TimeSpan.FromSeconds(20);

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
        // Started before the process, so that launching the runtime is part of each time.
        clock = Stopwatch.StartNew();
        game = Process.Start(program)!;
        // Drains the pipe while the game runs, since a full one would stall it. Dispose takes the
        // text once the stream has closed.
        terminal = game.StandardError.ReadToEndAsync();
    }

    public VirtualDisplay Display => display;

    /// <summary>
    /// A new reader on each use costs nothing, as it holds only the process number. It can read
    /// only while the game runs.
    /// </summary>
    public ResidentMemory Memory => new(game.Id);

    /// <summary>If not, it says what to do.</summary>
    public static bool CanBeStarted()
    {
        if (File.Exists(Program) && VirtualDisplay.IsInstalled && VirtualDisplay.HasProgram("xdotool"))
            return true;
        Console.WriteLine("This measures the game as ./play builds it, with Xvfb and xdotool. Run ./play --help and ./test once.");
        return false;
    }

    /// <summary>
    /// The game counts y upwards from the bottom and the display downwards from the top: with a
    /// height of 800, y = 300 becomes 500. Fractions are cut off.
    /// </summary>
    public static SKPointI OnDisplay(Vector2 point) => new((int)point.X, Height - (int)point.Y);

    public TimeSpan AwaitFirstPicture() =>
        Await(static display => !display.IsBlackInTheMiddle) ? clock.Elapsed : throw new TimeoutException("The game shows no picture.");

    /// <returns>False if it doesn't come true.</returns>
    public bool Await(Func<VirtualDisplay, bool> condition)
    {
        // Each call gets its full 20 s, however long the game has been running.
        var giveUpAt = clock.Elapsed + Patience;
        while (!condition(display))
        {
            if (clock.Elapsed > giveUpAt)
                return false;
            Thread.Sleep(1);
        }
        return true;
    }

    /// <summary>Until the picture has stayed the same for that long.</summary>
    public void AwaitCalm(TimeSpan calm)
    {
        // Calm counts from this call at the earliest, so even a picture that has long been still
        // is watched for the whole span.
        var changedAt = clock.Elapsed;
        // Await's patience bounds this too, so the calm asked for must be shorter than 20 s. With
        // 0.5 s and a last change seen at 3.0 s, it returns at the first look after 3.5 s.
        var isCalm = Await(display =>
        {
            Thread.Sleep(BetweenLooks);
            if (display.HasChanged())
                changedAt = clock.Elapsed;
            return clock.Elapsed - changedAt > calm;
        });
        Soundness.Check(isCalm, "the picture came to no rest");
    }

    /// <summary>
    /// Returns once the order is written, not when the pointer has arrived.
    /// </summary>
    public void MoveMouse(SKPointI spot) => mouse.StandardInput.WriteLine($"mousemove {spot.X} {spot.Y}");

    /// <summary>From that order to the mouse until the picture changes.</summary>
    public TimeSpan TimeAnswerTo(string order)
    {
        // The answer is dropped on purpose: this look uses up any earlier change, which would
        // otherwise pass for the answer to the order.
        display.HasChanged();
        // Read before the order is written, so that its way through xdotool is part of the time.
        var clickedAt = clock.Elapsed;
        mouse.StandardInput.WriteLine(order);
        Soundness.Check(Await(static display => display.HasChanged()), $"{order} changed nothing");
        return clock.Elapsed - clickedAt;
    }

    /// <summary>Changes with each move of a game.</summary>
    public string ReadSaves() => string.Concat(
        Directory.GetFiles(Path.Combine(Folders.In(folder.FullName).Persistent, "savedgames"), "*.json").Select(File.ReadAllText));

    /// <returns>When it was clicked.</returns>
    public TimeSpan Click(SKPointI spot)
    {
        mouse.StandardInput.WriteLine($"mousemove {spot.X} {spot.Y} mousedown 1 mouseup 1");
        return clock.Elapsed;
    }

    public void ClickUntil(SKPointI spot, Func<VirtualDisplay, bool> condition)
    {
        var lastClick = TimeSpan.Zero;
        // Clicks go out at most once in 20 ms, while the condition is looked at in each round. A
        // round may click and then find the condition true, so a last click can still be under way
        // on return.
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
        // Process keeps the values it has read, so without this the working set could be an older
        // one.
        game.Refresh();
        return (game.WorkingSet64 >> 20, (game.TotalProcessorTime - before) / Rest);
    }

    public void Dispose()
    {
        // Both must have ended before the error text is read, which waits for the stream to close,
        // and before the display and the folder they use are removed.
        foreach (var process in (Process[])[game, mouse])
        {
            process.Kill();
            process.WaitForExit();
        }
        Soundness.Check(terminal.Result == "", $"the game wrote to its terminal: {terminal.Result}");
        game.Dispose();
        mouse.Dispose();
        display.Dispose();
        folder.Delete(recursive: true);
    }
}
