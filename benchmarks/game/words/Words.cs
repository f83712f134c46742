/*
 * Depending on the arguments in Lanes.Words, Run plays the other player, hands over to
 * Precompiled.Run, or measures. Measure then makes a new FloodedGame for each kind of LongText and
 * pours short texts in before the long ones, so that only the difference counts. Limits on growth
 * are checked for each kind, those on frame time and kept memory once over all kinds. The memory
 * field is shared, so the kinds must run one after another.
 */
using System.Globalization;
using static Benchmarks.Soundness;

namespace Benchmarks.game;

/// <summary>
/// A million characters are pasted into each field and arrive in each chat, and an article of 50,000 opens. All of it happens in real
/// time, painted by the processor at 1280 x 800. Each text comes to a new game, where a first round with short ones doesn't count.
/// </summary>
public sealed class Words : IBenchmark
{
    private const int Short = 300;
    private const int Article = 50_000;
    private const int Flood = 1_000_000;
    private const double MostMilliseconds = 100;
    private const double MostMegabytes = 30;

    /// <summary>For stranger texts: a million characters of emoji arrive as six million.</summary>
    private const double MostMegabytesOfOthers = 40;

    private const double MostMegabytesKept = 5;
    private const int FramesToList = 5;

    private readonly ResidentMemory memory = new(Environment.ProcessId);

    public string Name => "words";
    public string Summary => "the longest frame, and the memory, while a million letters are pasted into each field and chat";

    public void Run()
    {
        // This has to come first: PenFriend starts its process with "words" and "write" alone,
        // which the next condition would send on to Precompiled.Run.
        if (Lanes.Words.Contains(PenFriend.Argument))
        {
            PenFriend.Write();
            return;
        }
        if (!Lanes.Words.Contains(Precompiled.AsItIs))
        {
            Environment.ExitCode = Precompiled.Run(Name);
            return;
        }

        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        // The list keeps the results, which are read several times below; a lazy query would
        // measure everything again each time.
        var floods = LongText.Kinds.Select(Measure).ToList();
        var frames = floods.SelectMany(static flood => flood.Frames).OrderByDescending(static frame => frame.Working).ToList();
        foreach (var frame in frames.Take(FramesToList))
            Console.WriteLine(frame);
        var (growth, kept) = (floods.Max(static flood => flood.Growth), floods.Max(static flood => flood.Kept));
        Console.WriteLine($"a letter typed took {frames.First(static frame => frame.Doing.StartsWith("typing")).Working:0.0} ms at most");
        Check(frames[0].Working <= MostMilliseconds, $"the game stood still for more than {MostMilliseconds} ms");
        Check(kept <= MostMegabytesKept, "the memory isn't given back");
        Console.WriteLine($"{frames[0].Working:0.0} ms of work in the longest of {frames.Count} frames; {growth:0.0} MB more than usual at most, {kept:0.0} kept");
    }

    private (double Growth, double Kept, List<FrameCost> Frames) Measure(string kind)
    {
        using var game = new FloodedGame();
        var (warmUp, text, article) = (new LongText(kind, Short), new LongText(kind, Flood), new LongText(kind, Article));
        var usual = PeakWhile(() => Pour(game, warmUp, warmUp));
        // Frames of the warm-up are dropped here, so that the longest frame comes from the long
        // texts.
        game.Window.Frames.Clear();

        var held = Collect();
        // The difference of two peaks: 200 MB with short texts and 225 MB with long ones make a
        // growth of 25.
        var growth = PeakWhile(() => Pour(game, text, article)) - usual;
        var kept = Collect() - held;
        game.CheckErrors();
        Check(growth <= (text.IsPlain ? MostMegabytes : MostMegabytesOfOthers), $"the memory grew by {growth:0.0} MB");
        Console.WriteLine($"{kind}: {growth:0.0} MB more than usual, {kept:0.0} kept; {game.Window.Frames.MaxBy(static frame => frame.Working)}");
        return (growth, kept, game.Window.Frames);
    }

    private static void Pour(FloodedGame game, LongText text, LongText article)
    {
        game.PasteIntoFields(text.Text);
        if (article.IsPlain)
            game.ReadNews(article.Text);
        game.ChatInLobby(text);
        game.ChatAtTable(text);
        game.VisitLobby();
    }

    private double PeakWhile(Action work)
    {
        // Collecting before the peak is forgotten keeps garbage of earlier steps out of the new
        // peak.
        Collect();
        memory.ForgetPeak();
        work();
        return memory.Peak;
    }

    private static double Collect() => GC.GetTotalMemory(forceFullCollection: true) / 1e6;
}
