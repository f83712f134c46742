/*
 * Plays one round in real time with mouse input and records the cost of each frame, then plays
 * sixty quick games on the same host and compares memory after the tenth and the last. PlayRound
 * comes first, while the process is still fresh, and leaves its match open for PlayGames to
 * resign. Run does all this only when the command line holds Precompiled.AsItIs; otherwise it
 * hands over to Precompiled.Run.
 */
using System.Diagnostics;
using System.Globalization;
using Stage;
using Stage.Drawing;
using Tests;
using Tricks.Solo;
using Tricks.Table;
using tricks.match;
using tricks.vesk;
using static Benchmarks.Soundness;

namespace Benchmarks.game;

/// <summary>
/// The first round of a process, played with the mouse in real time and painted by the processor at 1280 x 800. Every card is read in
/// its large view before it is played. Then the same host plays whole games, to see whether they leave anything behind.
/// </summary>
public sealed class Match : IBenchmark
{
    private const int Games = 50;
    private const int GamesToWarmUp = 10;
    private const int FramesAtRest = 60;
    private const int FramesToList = 8;

    /// <summary>Pools and tables still grow a little with the rare game that needs more. A single table that stays takes more than this.</summary>
    private const long NoiseInBytes = 500_000;

    public string Name => "match";
    public string Summary => "the longest frame of a first round, the table at rest, and memory over fifty games";

    public void Run()
    {
        if (!Environment.GetCommandLineArgs().Contains(Precompiled.AsItIs))
        {
            // The result becomes the exit code of this process, so a failure there shows here.
            Environment.ExitCode = Precompiled.Run(Name);
            return;
        }

        // Makes the numbers in the plain interpolated strings below print with a decimal point on
        // each machine.
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        using var game = new HeadlessGame(skipsAnimations: false);
        var round = PlayRound(game);
        PlayGames(game);
        Check(game.TakeErrors() is [], "errors were logged");

        var longest = round.OrderByDescending(frame => frame.Whole).ToList();
        foreach (var frame in longest.Take(FramesToList))
            Console.WriteLine(frame);
        // FindAll keeps the falling order, so the middle element is the median. At least one frame
        // must have painted.
        var painted = longest.FindAll(frame => frame.Pixels > 0);
        Console.WriteLine(
            $"{longest[0].Whole:0.0} ms the longest of {round.Count} frames, {painted[painted.Count / 2].Whole:0.0} ms the median of those that paint; "
            + $"the main thread worked for {round.Max(frame => frame.Working):0.0} ms at most");
    }

    /// <returns>The frames from the lifted curtain on.</returns>
    private static List<FrameCost> PlayRound(HeadlessGame game)
    {
        using var window = new PacedWindow(game.Host) { Doing = "curtain" };
        var watch = Stopwatch.StartNew();
        game.Start(Solo(seed: 1));
        // Remembers where the visible frames begin, so that those behind the curtain are left out
        // of the result.
        var behindCurtain = window.Frames.Count;
        Console.WriteLine($"The curtain stayed for {watch.ElapsedMilliseconds} ms, {behindCurtain} frames.");

        // The fixed seeds, here and for the match, keep the choices the same from run to run.
        var (player, random, choices) = (new InputPlayer(game, Means.Clicks), new Random(1), 0);
        // Nothing may dismiss prompts during the round, because RunToChoiceOfRound recognises its
        // end by the summary prompt. Dismissing is switched on again after the summary.
        game.WhileWaiting = static _ => { };
        window.Doing = "deal";
        for (; RunToChoiceOfRound(game) && player.RunToChoice(); choices++)
        {
            // Measured at the second choice, when one card has already been played.
            if (choices == 1)
                Rest(game.Host, window);
            var card = game.Choice!.AvailableSelections[random.Next(game.Choice.AvailableSelections.Count)];
            window.Doing = "large view";
            game.Host.MoveMouse(InputPlayer.ControlOf(card));
            // The pointer over the card brings up its large view. The card is answered only once
            // that view exists and has had 0.3 seconds more.
            game.RunUntil(static () => Scenes.Find<LargeCard>() is not null);
            game.Host.RunSeconds(0.3f);
            window.Doing = "trick";
            player.Answer(card);
            game.Host.MoveMouse(Vector2.One);
        }

        window.Doing = "summary";
        game.Host.RunSeconds(5);
        game.WhileWaiting = static game => game.DismissPrompts();
        Console.WriteLine($"{choices} choices; drawings take {window.BytesKept >> 20} MB as pixels.");
        return window.Frames[behindCurtain..];
    }

    /// <summary>False when the summary has come instead.</summary>
    private static bool RunToChoiceOfRound(HeadlessGame game)
    {
        // Waits for either, since after the last trick no choice would come and the wait would not
        // end by itself.
        game.RunUntil(() => game.Choice is not null || game.Prompts.OfType<EndOfRoundPrompt>().Any());
        return game.Choice is not null;
    }

    private static void Rest(HeadlessHost host, PacedWindow window)
    {
        window.Doing = "rest";
        host.RunSeconds(1);
        host.RunFrames(FramesAtRest);
        // The second before lets movement die down. Taking the last sixty entries relies on each
        // frame run adding one to the list.
        var rest = window.Frames[^FramesAtRest..];
        var pixels = rest.Sum(frame => frame.Pixels);
        Console.WriteLine($"While the table waits: {pixels} pixels painted in {FramesAtRest} frames of {rest.Average(frame => frame.Whole):0.00} ms.");
        Check(pixels == 0, "the waiting table is painted");
    }

    private static void PlayGames(HeadlessGame game)
    {
        // From here on speed matters, not looks, and the match left open by PlayRound has to be
        // given up before a new one starts.
        game.Host.SkipsAnimations = true;
        game.Leave(resign: true);
        using var window = new MemoryWindow(game.Host);
        (long Objects, long Pixels, long Process) warm = default, last = default;
        // Sixty games with seeds 1 to 60. The tenth gives the figures to compare with, the last
        // one the end.
        for (var played = 1; played <= GamesToWarmUp + Games; played++)
        {
            game.Start(Solo(seed: played));
            game.RunToChoice();
            window.Refresh();
            game.Play(random: new Random(played));
            game.ConfirmResults();
            window.Refresh();
            game.Forget();

            // The collection is forced so that only objects still in use count, and it comes after
            // Forget, which would otherwise leave the last game in the sum.
            last = (GC.GetTotalMemory(forceFullCollection: true), window.BytesKept, Environment.WorkingSet);
            if (played == GamesToWarmUp)
                warm = last;
        }
        Console.WriteLine(
            $"Before and after {Games} games: objects {warm.Objects / 1e6:0.00} and {last.Objects / 1e6:0.00} MB, "
            + $"pixels {warm.Pixels >> 20} and {last.Pixels >> 20} MB, the process {warm.Process >> 20} and {last.Process >> 20} MB.");
        // Only the objects decide. Pixels and the size of the process are printed but not judged.
        Check(last.Objects - warm.Objects < NoiseInBytes, "memory grows");
    }

    private static TricksMatchInitData Solo(int seed)
    {
        var setup = Setups.Solo();
        setup.randomSeed = seed;
        return setup;
    }
}
