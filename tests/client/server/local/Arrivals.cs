using System.Diagnostics;
using Services.Wires;
using Stage.Drawing;
using zyv.core.networking;

namespace Tests;

/// <summary>Waits for a real network under a clock that only the test moves.</summary>
internal static class Arrivals
{
    // Only so that a broken test ends.
    private static readonly TimeSpan patience = TimeSpan.FromMinutes(3);

    static Arrivals() => Traffic.Tap = Wire.AtClient;

    /// <summary>
    /// From now on the host's clock stands while a request or a frame is under way, so that no time limit runs out before an
    /// answer that is coming. It goes on when everybody waits for the time alone.
    /// </summary>
    public static void WatchNetwork(this HeadlessHost host)
    {
        Wire.ForgetClient();
        var standing = new Stopwatch();
        host.StandsStill = () =>
        {
            if (!Wire.IsAnyBusy(Traffic.UnderWay, Traffic.OpenSockets))
            {
                standing.Reset();
                return false;
            }
            standing.Start();
            if (standing.Elapsed > patience)
                throw new TimeoutException(
                    $"The network has been busy for {patience}. {Traffic.UnderWay} requests have no outcome, and these connections are open: {Wire.Describe()}");
            Thread.Sleep(1);
            return true;
        };
    }

    /// <summary>Lets the network go on while the game stands between two frames.</summary>
    public static void WaitUntil(Func<bool> condition)
    {
        for (var waited = Stopwatch.StartNew(); !condition(); Thread.Sleep(1))
        {
            if (waited.Elapsed > patience)
                throw new TimeoutException("What the test waits for didn't arrive.");
        }
    }
}
