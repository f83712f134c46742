using System.Diagnostics;
using Stage.Drawing;

namespace Tests;

/// <summary>Waits for a real network under a clock that only the test moves.</summary>
internal static class Arrivals
{
    // Only so that a broken test ends.
    private static readonly TimeSpan patience = TimeSpan.FromMinutes(1);

    /// <summary>Runs frames in which none of the host's time passes, so that no time limit runs out while bytes are on their way.</summary>
    public static void RunUntilArrived(this HeadlessHost host, Func<bool> condition)
    {
        var usual = host.FrameLength;
        host.FrameLength = 0;
        WaitUntil(condition, meanwhile: () => host.RunFrames(1));
        host.FrameLength = usual;
    }

    /// <summary>Lets the network go on while the game stands between two frames.</summary>
    public static void WaitUntil(Func<bool> condition, Action? meanwhile = null)
    {
        for (var waited = Stopwatch.StartNew(); !condition(); Thread.Sleep(1))
        {
            if (waited.Elapsed > patience)
                throw new TimeoutException("What the test waits for didn't arrive.");
            meanwhile?.Invoke();
        }
    }
}
