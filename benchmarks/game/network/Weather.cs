using Services;
using Stage;
using Stage.Drawing;
using Tests;

namespace Benchmarks.game;

/// <summary>
/// About once in a minute and a half it breaks all connections to matches. Half the time the network is back at once, else within a
/// minute; until then it is gone, refuses or hangs.
/// </summary>
internal sealed class Weather(StandIn services, RoughRoad road, Random random)
{
    private const int FramesBetweenStorms = 90 * 30;

    private static readonly string[] Endpoints = ["match", "createplayersession", "playturn", "isplayerstillactiveingame"];

    /// <summary>None while it is calm.</summary>
    private float? calmAgainAt;

    public int Cuts { get; private set; }

    /// <summary>Once in each frame.</summary>
    public void Change(HeadlessHost host)
    {
        if (calmAgainAt is null && (road.HasBroken || random.OnceIn(FramesBetweenStorms)))
            Storm(host);
        else if (Clock.UnscaledTime >= calmAgainAt)
            Calm(host);
    }

    public void Calm(HeadlessHost host)
    {
        calmAgainAt = null;
        services.Mend();
        host.Network.Pretended = Reachability.LocalNetwork;
    }

    private void Storm(HeadlessHost host)
    {
        Cuts++;
        services.Break(Fault.Cut, Endpoints);
        road.Repair();
        var seconds = random.OnceIn(2) ? 0 : 1 + random.Next(60);
        calmAgainAt = Clock.UnscaledTime + seconds;
        if (seconds == 0)
            services.Mend();
        else if (random.OnceIn(3))
            host.Network.Pretended = Reachability.None;
        else if (random.OnceIn(2))
            services.Break(Fault.Refusing, Endpoints);
        else
        {
            services.Slowness = TimeSpan.FromSeconds(seconds);
            services.Break(Fault.Slow, Endpoints);
        }
    }
}
