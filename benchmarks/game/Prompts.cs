/*
 * Opens a dialog over a loaded menu and times how long its first picture takes. OpenTwice sets up
 * a new host, window and scene, then opens and closes the same kind of dialog twice, so the second
 * opening finds what the first has left ready. Run does this once for the cold figure, fifteen
 * times for medians, and once more with MeasureRest while the dialog stands open.
 */
using System.Diagnostics;
using System.Globalization;
using Stage;
using Stage.Drawing;
using Tricks.Gallery;
using zyv.core.commands;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;
using static Benchmarks.Soundness;

namespace Benchmarks.game;

/// <summary>The gallery's large panel opens over its menu, painted by the processor at 1280 x 800, and then rests.</summary>
public sealed class Prompts : IBenchmark
{
    private const int Runs = 15;
    private const int FramesOfMotion = 12;
    private const int FramesAtRest = 200;

    public string Name => "prompts";
    public string Summary => "a menu at rest, and the time from asking for a panel to its first picture";

    public void Run()
    {
        // Must stay the first call, since compiling happens only the first time that code runs in
        // the process.
        var cold = OpenTwice(_ => { }).First;
        List<(Opening First, Opening Again)> runs = [.. Enumerable.Range(0, Runs).Select(_ => OpenTwice(_ => { }))];
        // Its openings are dropped, and only the line that MeasureRest prints counts.
        OpenTwice(MeasureRest);

        Console.WriteLine($"the first of the process, with compiling: {cold}");
        Console.WriteLine($"a template that was shown before: {Median(runs.Select(run => run.Again))}");
        Console.WriteLine($"{Median(runs.Select(run => run.First))}, for a template that is built and drawn for the first time");
    }

    private static (Opening First, Opening Again) OpenTwice(Action<HeadlessHost> whileOpen)
    {
        using var host = new HeadlessHost();
        using var window = new MemoryWindow(host);
        Tricks.Managers.Start();
        Scenes.Register("Prompts", PromptGallery.Build);
        Scenes.Load("Prompts");
        host.RunSeconds(1);
        window.Settle();

        // The left call runs first, which is what makes the pair "first" and "again". Only the
        // second opening runs whileOpen.
        var openings = (OpenAndClose(_ => { }), OpenAndClose(whileOpen));
        Check(host.Logged.All(entry => entry.Type == LogType.Log), $"something was logged: {host.Logged.LastOrDefault()}");
        return openings;

        Opening OpenAndClose(Action<HeadlessHost> meanwhile)
        {
            var panel = new SampleDialog();
            var display = new DisplayGenericPrompt(ModalScopes.Find().Settings, panel);
            // Executing the command and drawing one frame are timed apart and added, so the sum
            // covers request to picture.
            var firstPicture = TimeOf(() => CommandUtil.Execute(display)) + TimeOf(Frame);
            Check(window.PixelsPainted > 0, "the first frame showed nothing of the panel");
            var longestFrame = Enumerable.Range(0, FramesOfMotion).Max(_ => TimeOf(Frame));

            window.Settle();
            meanwhile(host);
            panel.Dismiss();
            // Waits until the command has completed, so that the next opening starts over the bare
            // menu.
            host.RunUntil(() => display.Completed);
            window.Settle();
            return new Opening(firstPicture, longestFrame);
        }

        void Frame()
        {
            host.RunFrames();
            window.Refresh();
        }
    }

    private static void MeasureRest(HeadlessHost host)
    {
        host.RunSeconds(1);
        // Takes away a wish left by the second before, so that the check below sees only those of
        // the measured frames.
        host.TakeWishToDraw();
        var rest = Measurement.Of(FramesAtRest, () => host.RunFrames(FramesAtRest));
        Console.WriteLine($"a frame with a menu and a panel at rest: {rest}");
        Check(rest.Bytes == 0 && !host.TakeWishToDraw(), "the menu at rest allocates or asks for a picture");
    }

    private static double TimeOf(Action work)
    {
        var started = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(started).TotalMilliseconds;
    }

    /// <summary>
    /// Sorts each figure by itself, so the two medians may come from different runs. Index 15 / 2 =
    /// 7 is the eighth of fifteen, so it needs the full number of runs.
    /// </summary>
    private static Opening Median(IEnumerable<Opening> openings) => new(
        openings.Select(opening => opening.FirstPicture).Order().ElementAt(Runs / 2),
        openings.Select(opening => opening.LongestFrame).Order().ElementAt(Runs / 2));

    private readonly record struct Opening(double FirstPicture, double LongestFrame)
    {
        public override string ToString() =>
            string.Create(CultureInfo.InvariantCulture, $"{FirstPicture:0.0} ms to the first picture (the longest later frame {LongestFrame:0.0} ms)");
    }
}
