using SkiaSharp;
using Tests;

namespace Benchmarks.game;

/// <summary>
/// Plays the real program with the mouse, music on: some tricks, the settings and every page of the rules, more tricks, and after
/// resigning a second game. It times each click until the display changes, and reads the memory while the tricks are played.
/// </summary>
public sealed class Evening : IBenchmark
{
    private const double TwoFrames = 2000 / 30.0;
    private const int CardsInARow = 4;

    /// <summary>Longer than a card takes to open its large view, and than any pause within a trick.</summary>
    private static readonly TimeSpan CalmTable = TimeSpan.FromSeconds(1.5);
    private static readonly TimeSpan CalmControl = TimeSpan.FromSeconds(0.5);
    private static readonly SKPointI Nowhere = new(4, WatchedGame.Height / 2);

    private readonly List<(string What, double Delay)> presses = [];

    /// <summary>The frame that shows these has also built the next screen. A tap on a touchpad gets no earlier answer.</summary>
    private readonly List<(string What, double Delay)> releases = [];
    private readonly List<(string What, double Delay)> cards = [];

    public string Name => "evening";

    public string Summary => "the real window: memory in mid-match, and how soon a click is answered (Linux, after ./play)";

    public void Run()
    {
        if (!WatchedGame.CanBeStarted())
            return;

        var road = Road.Survey();
        using var game = new WatchedGame(soundDriver: "dummy");
        game.AwaitFirstPicture();
        game.AwaitCalm(CalmTable);

        Press(game, road.IntoGame);
        var first = Play(game, road, "first game");
        Press(game, road.ThroughRules);
        var afterRules = Play(game, road, "after settings and rules");
        Press(game, road.OutOfGame);
        game.AwaitCalm(CalmTable);
        Press(game, road.IntoGame);
        var second = Play(game, road, "second game");

        foreach (var (use, megabytes) in game.Memory.Uses())
            Console.WriteLine($"{megabytes,6:0.0} MB {use}");
        var (pressed, released, clicked) = (Report("buttons pressed", presses), Report("buttons released", releases), Report("cards clicked", cards));
        Console.WriteLine(
            $"{Math.Max(first, Math.Max(afterRules, second)):0.0} MB at most in mid-match; "
            + $"a button answers its press after {pressed:0} ms and its release after {released:0} ms, a card its click after {clicked:0} ms");
    }

    private void Press(WatchedGame game, Road.Step[] steps)
    {
        foreach (var (button, spot) in steps)
        {
            game.AwaitCalm(CalmControl);
            game.MoveMouse(spot);
            presses.Add((button, Time(game, "mousedown 1")));
            releases.Add((button, Time(game, "mouseup 1")));
        }
    }

    /// <returns>The most megabytes that it took meanwhile.</returns>
    private double Play(WatchedGame game, Road road, string when)
    {
        AwaitTurn(game);
        game.Memory.ForgetPeak();
        for (var played = 0; played < CardsInARow; played++)
        {
            var saves = game.ReadSaves();
            game.MoveMouse(PlayableCard(game.Display, road.HandRow));
            cards.Add((when, Time(game, "mousedown 1 mouseup 1")));
            Soundness.Check(game.Await(_ => game.ReadSaves() != saves), "a click on a card played none");
            AwaitTurn(game);
        }
        Console.WriteLine($"{when}: {game.Memory.Now:0.0} MB, {game.Memory.Peak:0.0} at most");
        return game.Memory.Peak;
    }

    private static void AwaitTurn(WatchedGame game)
    {
        game.MoveMouse(Nowhere);
        game.AwaitCalm(CalmTable);
    }

    /// <summary>The others are dimmed, so the first white is the rim of one.</summary>
    private static SKPointI PlayableCard(VirtualDisplay display, int row)
    {
        using var picture = display.TakePicture();
        var rim = Enumerable.Range(0, picture.Width).First(x => picture.GetPixel(x, row) is { Red: > 230, Green: > 230, Blue: > 215 });
        return new SKPointI(rim + 20, row);
    }

    /// <summary>The picture comes to rest first, so that nothing earlier is taken for the answer.</summary>
    private static double Time(WatchedGame game, string order)
    {
        game.AwaitCalm(CalmControl);
        return game.TimeAnswerTo(order).TotalMilliseconds;
    }

    /// <returns>The median.</returns>
    private static double Report(string what, List<(string What, double Delay)> clicks)
    {
        var late = clicks.FindAll(static click => click.Delay > TwoFrames).ConvertAll(static click => $", {click.What} {click.Delay:0}");
        var delays = clicks.Select(static click => click.Delay).Order().ToList();
        Console.WriteLine($"{delays.Count} {what}: {delays[0]:0} to {delays[^1]:0} ms; {late.Count} later than two frames{string.Concat(late)}");
        return delays[delays.Count / 2];
    }
}
