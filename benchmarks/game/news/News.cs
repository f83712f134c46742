/*
 * Measures the longest frame while news and pictures arrive, in one of three roles that Run picks
 * by the command line. As the service it only serves the news; without the as-it-is argument it
 * publishes the benchmarks and runs itself again from there; otherwise it measures. For that it
 * opens the game offline, lets it rest, attaches a PacedWindow and calls ReceiveNews and
 * LookAtNews, whose frames the window collects and labels by its Doing. The checks at the end read
 * those frames.
 */
using System.Globalization;
using System.Net;
using System.Net.Sockets;
using marro;
using Stage;
using Stage.Drawing;
using Tests;
using Tricks.Menus;
using vorn.analytics;
using vorn.src.preferences;
using zyv.core;
using zyv.core.duzaRozuv;
using static Benchmarks.Soundness;

namespace Benchmarks.game;

/// <summary>
/// The landing menu rests, in a process that has made no request yet. Then the news come, with eight pictures of 4000 x 2500. An
/// alert opens them, and all of them are looked at. Meanwhile the game reports to a collector that never answers. All of it happens
/// in real time, painted by the processor at 1280 x 800.
/// </summary>
public sealed class News : IBenchmark
{
    /// <summary>
    /// Held against FrameCost.Whole, which covers the step and the painting but not the sleep until
    /// the next frame.
    /// </summary>
    private const double MostMilliseconds = 33;
    private const int Events = 1000;
    private const int EventsPerFrame = 10;
    private const int Pictures = 8;
    private const int FramesToScroll = 60;
    private const int FramesToList = 8;

    public string Name => "news";
    public string Summary => "the longest frame while large pictures arrive and a collector stays silent";

    public void Run()
    {
        // Has to be asked first: the service is started without the as-it-is argument, and would
        // otherwise publish and measure in its turn.
        if (Environment.GetCommandLineArgs().Contains(NewsStand.Argument))
        {
            NewsStand.Serve();
            return;
        }
        if (!Environment.GetCommandLineArgs().Contains(Precompiled.AsItIs))
        {
            Environment.ExitCode = Precompiled.Run(Name);
            return;
        }

        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        using var stand = new NewsStand();
        // Port 0 lets the system choose a free one. Connections are never accepted, so they stay
        // in the queue and get no answer.
        using var collector = new TcpListener(IPAddress.Loopback, port: 0);
        collector.Start();
        using var game = new HeadlessGame(skipsAnimations: false, open: folder => Open(folder, stand));
        game.RunUntil(() => game.IsAtLandingMenu);
        game.Host.RunSeconds(2);

        using var window = new PacedWindow(game.Host);
        game.Host.RunSeconds(1);
        // Drops the second of warming up, in which the window paints for the first time. Numbering
        // begins at 0 again, as it follows the length of the list.
        window.Frames.Clear();
        ReceiveNews(game, window, $"http://{collector.LocalEndpoint}");
        LookAtNews(game, window);
        // A connection still waiting in the queue shows that the game did try to report.
        Check(collector.Pending(), "no event was sent");
        Check(game.TakeErrors() is [], "errors were logged");

        var longest = window.Frames.OrderByDescending(static frame => frame.Whole).ToList();
        foreach (var frame in longest.Take(FramesToList))
            Console.WriteLine(frame);
        Check(longest[0].Whole <= MostMilliseconds, $"a frame took longer than {MostMilliseconds} ms");
        Console.WriteLine($"{longest[0].Whole:0.0} ms the longest of {longest.Count} frames; the main thread worked for {longest.Max(static frame => frame.Working):0.0} ms at most");
    }

    /// <summary>A game that knows the service, but has no network yet.</summary>
    private static HeadlessHost Open(string folder, NewsStand stand)
    {
        var host = new HeadlessHost(folder: folder);
        // Comes before the scene is loaded, so that the game starts up without a network.
        host.Network.Pretended = Reachability.None;
        Prefs.DuzaRozuvURL.SetWithoutSave(stand.Feed);
        Prefs.DuzaRozuvImageURL.SetWithoutSave(stand.Pictures);
        MainScene.Load();
        return host;
    }

    private static void ReceiveNews(HeadlessGame game, PacedWindow window, string collector)
    {
        var (provider, analytics) = (Finder.FindOrThrow<DuzaRozuvProvider>(), Finder.FindOrThrow<AnalyticsManager>());
        game.Host.Network.Pretended = Reachability.LocalNetwork;
        Prefs.AnalyticsURL.SetWithoutSave(collector);
        window.Doing = "arrival";
        provider.Request();
        for (var number = 0; number < Events; number++)
        {
            analytics.logAnalyticsMessage(new ClientAnalyticsMessage("Benchmark", new() { ["number"] = number }));
            // One frame for ten events, at 0, 10 and so on up to 990, makes 100 frames. Events 991
            // to 999 are left for the frames that wait for the provider.
            if (number % EventsPerFrame == 0)
                game.Host.RunFrames(1);
        }
        game.RunUntil(() => provider.Initialized);
    }

    private static void LookAtNews(HeadlessGame game, PacedWindow window)
    {
        window.Doing = "opening";
        // Waits for exactly eight renderers with a sprite, so Pictures must agree with what the
        // sample news show.
        game.RunUntil(static () => Scenes.FindAll<ZoreDeroImageRenderer>().Count(static picture => picture.image!.Sprite is not null) == Pictures);
        game.Host.RunSeconds(1);

        window.Doing = "scrolling";
        for (var frame = 0; frame < FramesToScroll; frame++)
        {
            // Sixty steps of a quarter notch, each with its own frame, make 15 notches in all.
            game.Host.Scroll(Scenes.Find<NewsPages>()!, notches: -0.25f);
            game.Host.RunFrames(1);
        }
        // Whatever the scrolling still sets off is measured too.
        game.Host.RunSeconds(1);
    }
}
