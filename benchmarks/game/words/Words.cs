using System.Globalization;
using static Benchmarks.Soundness;

namespace Benchmarks.game;

/// <summary>
/// A million characters are pasted into each field and arrive in each chat, and an article of 50,000 opens. All of it happens in real
/// time, painted by the processor at 1280 x 800. A first round with short texts doesn't count.
/// </summary>
public sealed class Words : IBenchmark
{
    private const int Short = 300;
    private const int Article = 50_000;
    private const int Flood = 1_000_000;
    private const double MostMilliseconds = 100;
    private const double MostMegabytes = 30;
    private const double MostMegabytesKept = 3;
    private const int FramesToList = 8;

    private readonly ResidentMemory memory = new(Environment.ProcessId);

    public string Name => "words";
    public string Summary => "the longest frame, and the memory, while a million letters are pasted into each field and chat";

    public void Run()
    {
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
        using var game = new FloodedGame();
        var usualPeak = LongText.All.Max(text => PeakWhile(() => Pour(game, text, Short)));
        game.Window.Frames.Clear();

        var (growth, held) = (0.0, Collect());
        foreach (var text in LongText.All)
        {
            var first = game.Window.Frames.Count;
            var grown = PeakWhile(() => Pour(game, text, Flood)) - usualPeak;
            growth = Math.Max(growth, grown);
            Console.WriteLine($"{text.Name}: {grown:0.0} MB more than usual, {Collect() - held:0.0} kept; {game.Window.Frames.Skip(first).MaxBy(static frame => frame.Working)}");
        }
        var kept = Collect() - held;

        var frames = game.Window.Frames.OrderByDescending(static frame => frame.Working).ToList();
        foreach (var frame in frames.Take(FramesToList))
            Console.WriteLine(frame);
        Console.WriteLine($"a letter typed took {frames.Where(static frame => frame.Doing.StartsWith("typing")).Max(static frame => frame.Working):0.0} ms at most");
        game.CheckErrors();
        Check(frames[0].Working <= MostMilliseconds, $"the game stood still for more than {MostMilliseconds} ms");
        Check(growth <= MostMegabytes, $"the memory grew by more than {MostMegabytes} MB");
        Check(kept <= MostMegabytesKept, "the memory isn't given back");
        Console.WriteLine($"{frames[0].Working:0.0} ms of work in the longest of {frames.Count} frames; {growth:0.0} MB more than usual at most, {kept:0.0} kept");
    }

    private static void Pour(FloodedGame game, LongText text, int length)
    {
        game.PasteIntoFields(text.Write(length));
        if (LongText.Plain.Contains(text))
            game.ReadNews(text.Write(Math.Min(length, Article)));
        game.ChatInLobby(text, length);
        game.ChatAtTable(text, length);
    }

    private double PeakWhile(Action work)
    {
        Collect();
        memory.ForgetPeak();
        work();
        return memory.Peak;
    }

    private static double Collect() => GC.GetTotalMemory(forceFullCollection: true) / 1e6;
}
