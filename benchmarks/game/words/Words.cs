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
        if (!Environment.GetCommandLineArgs().Contains(Precompiled.AsItIs))
        {
            Environment.ExitCode = Precompiled.Run(Name);
            return;
        }

        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        using var game = new FloodedGame();
        foreach (var text in LongText.All)
            Pour(game, text.Write(Short), text.Write(Short));
        game.Window.Frames.Clear();

        var (growth, kept) = (0.0, 0.0);
        foreach (var text in LongText.All)
        {
            var (first, held) = (game.Window.Frames.Count, Collect());
            memory.ForgetPeak();
            var before = memory.Now;
            Pour(game, text.Write(Flood), text.Write(Article));

            var (grown, left) = (memory.Peak - before, (Collect() - held) / 1e6);
            (growth, kept) = (Math.Max(growth, grown), Math.Max(kept, left));
            var longest = game.Window.Frames.Skip(first).MaxBy(static frame => frame.Working);
            Console.WriteLine($"{text.Name}: memory grew by {grown:0.0} MB and kept {left:0.0}; {longest}");
        }

        var frames = game.Window.Frames.OrderByDescending(static frame => frame.Working).ToList();
        foreach (var frame in frames.Take(FramesToList))
            Console.WriteLine(frame);
        game.CheckErrors();
        Check(frames[0].Working <= MostMilliseconds, $"the game stood still for more than {MostMilliseconds} ms");
        Check(growth <= MostMegabytes, $"the memory grew by more than {MostMegabytes} MB");
        Check(kept <= MostMegabytesKept, "the memory isn't given back");
        Console.WriteLine($"{frames[0].Working:0.0} ms of work in the longest of {frames.Count} frames; the memory grew by {growth:0.0} MB at most, and kept {kept:0.0}");
    }

    private static void Pour(FloodedGame game, string text, string article)
    {
        game.PasteIntoFields(text);
        game.ReadNews(article);
        game.ChatInLobby(text);
        game.ChatAtTable(text);
    }

    private static long Collect() => GC.GetTotalMemory(forceFullCollection: true);
}
