using System.Diagnostics;
using System.Runtime;
using Stage.Drawing;

namespace Benchmarks.game;

/// <summary>
/// Makes a host without a window behave like one with: it paints after each frame, and waits until the next is due. So other threads
/// have as much time for their work as they have while somebody plays.
/// </summary>
internal sealed class PacedWindow : IDisposable
{
    private readonly HeadlessHost host;
    private readonly MemoryWindow window;

    public PacedWindow(HeadlessHost host)
    {
        (this.host, window) = (host, new MemoryWindow(host));
        (host.WorksInBackground, host.AroundEachFrame) = (true, RunPaintAndWait);
    }

    /// <summary>Is noted with each frame.</summary>
    public string Doing { get; set; } = "";

    public List<FrameCost> Frames { get; } = [];

    public long BytesKept => window.BytesKept;

    public void Dispose()
    {
        (host.WorksInBackground, host.AroundEachFrame) = (false, null);
        window.Dispose();
    }

    private void RunPaintAndWait(Action frame)
    {
        var (compiled, collected, worked) = (JitInfo.GetCompilationTime(currentThread: true), GC.GetTotalPauseDuration(), ThreadClock.Now);
        var started = Stopwatch.GetTimestamp();
        frame();
        var stepped = Stopwatch.GetElapsedTime(started);
        window.Refresh();
        var whole = Stopwatch.GetElapsedTime(started);

        Frames.Add(new FrameCost(
            Frames.Count, Doing, whole.TotalMilliseconds, (whole - stepped).TotalMilliseconds, window.PixelsPainted, (ThreadClock.Now - worked).TotalMilliseconds,
            (JitInfo.GetCompilationTime(currentThread: true) - compiled).TotalMilliseconds, (GC.GetTotalPauseDuration() - collected).TotalMilliseconds));
        Thread.Sleep(TimeSpan.FromSeconds(Math.Max(0, host.FrameLength - whole.TotalSeconds)));
    }
}

/// <summary>In milliseconds. All others are parts of the whole, and may overlap.</summary>
/// <param name="Working">For how long the main thread had a core: unlike the whole, a busy machine hardly changes it.</param>
internal readonly record struct FrameCost(int Number, string Doing, double Whole, double Painting, int Pixels, double Working, double Compiling, double Collecting)
{
    public override string ToString() =>
        $"{Whole,6:0.0} ms in frame {Number,4}, {Doing}: main thread {Working:0.0}, painting {Painting:0.0} ({Pixels / 1000}k pixels), "
        + $"compiling {Compiling:0.0}, collecting {Collecting:0.0}";
}
