/*
 * Measures what painting a card table costs at two window sizes, after a small unreported pass.
 * Measure paints the table empty, then lays sixty cards and paints again, so that the difference
 * gives the cards' share. Once times a single piece of work, Repeated takes the best of several
 * rounds, and a plain blending test gives a figure to hold the cards' share against.
 */
using System.Diagnostics;
using System.Globalization;
using SkiaSharp;
using Stage;
using Stage.Drawing;
using Tricks.Table;
using tricks.vesk.enums;

namespace Benchmarks.game;

/// <summary>
/// The whole table with sixty cards on it, each turned a little differently, painted by the processor. Beside the time that passes
/// stands the time of all cores together, which other work on the machine disturbs much less.
/// </summary>
public sealed class SixtyCards : IBenchmark
{
    private const int Cards = 60;
    private const int Rounds = 7;
    /// <summary>
    /// Even on purpose of VeilOrUnveil: a round ends with Night at 0 and the next begins with 1, so
    /// no two frames in a row are alike.
    /// </summary>
    private const int FramesInRound = 30;

    public string Name => "table";
    public string Summary => "painting a table with sixty cards: first picture, at rest, one card flying, all anew, memory";

    public void Run()
    {
        // Only to have the code compiled.
        Measure(640, 400, TextWriter.Null);
        Measure(1280, 800, Console.Out);
        Measure(2560, 1440, Console.Out);
    }

    private static void Measure(int width, int height, TextWriter report)
    {
        using var host = new HeadlessHost();
        (host.Screen.Width, host.Screen.Height) = (width, height);
        TableCamera.Build().EnterScene();
        var table = TableLook.Build().EnterScene().Get<TableLook>()!;
        using var window = new MemoryWindow(host);
        report.WriteLine($"{width} x {height}");

        Print("first picture of the table", Once(() => Frame()));
        // The empty table has to be measured, and its pixels counted, before the cards are laid.
        var empty = Repeated(VeilOrUnveil);
        var withoutCards = window.BytesKept;

        var cards = Enumerable.Range(0, Cards).Select(number => Lay(number, table)).ToArray();
        Print("sixty cards appear at once", Once(() => Frame()));
        window.Settle();
        Print("frame at rest", Repeated(_ => Frame()));
        var full = Repeated(VeilOrUnveil);
        Print("all anew, without cards", empty);
        Print("all anew, with sixty", full);
        Print("  the cards' share", new Cost(full.Passed - empty.Passed, full.AllCores - empty.AllCores));
        // The layout is meant for a height of 800, so 1440 gives a scale of 1.8.
        Print("  blending as many pixels", BlendingPixelsOfCards(height / 800f));
        // Shifting by 20 bits turns bytes into whole megabytes, rounded down.
        report.WriteLine($"  {"pixels kept",-28}{withoutCards >> 20} MB for the table, {(window.BytesKept - withoutCards) >> 20} MB for the cards");
        Print("one card flies", Repeated(frame => Fly(cards[^1], frame)));

        void Frame()
        {
            host.RunFrames();
            window.Refresh();
        }

        void VeilOrUnveil(int frame)
        {
            // Changing Night in each frame forces the table to be painted anew.
            table.Night = frame % 2 == 0 ? 1 : 0;
            Frame();
        }

        void Fly(Transform card, int frame)
        {
            // Runs from 0 to 29/30 and never reaches 1. At frame 15 it is 0.5, which puts the card
            // at (0, -50), turned by 20 degrees and at 0.9 of its size.
            var way = frame / (float)FramesInRound;
            (card.LocalPosition, card.LocalRotation) = (new Vector3(way * 800 - 400, way * 300 - 200, -5), Quaternion.FromEuler(0, 0, way * 40));
            card.LocalScale = Vector3.One * (1 - way / 5);
            Frame();
        }

        void Print(string what, Cost cost) => report.WriteLine($"  {what,-28}{cost}");
    }

    /// <summary>Forty-four faces and sixteen backs, in four rows that overlap like hands.</summary>
    private static Transform Lay(int number, TableLook table)
    {
        // Eleven cards to a suit: number 25 gives the third suit from Bells on and value 4. From
        // 44 on there is no face, and the card shows its back.
        var face = number < 44 ? CardPictures.Face(TricksSuits.Bells + number / 11, number % 11 + 1) : null;
        var card = table.gameObject.Add(CardLook.Build(face)).transform;
        // Fifteen columns 76 apart around the middle, and four rows 186 apart. Number 25 is in
        // column 10 of row 1, at x = 228 and y = 94. The small step in z gives each card a depth
        // of its own.
        card.LocalPosition = new Vector3((number % 15 - 7) * 76, 280 - number / 15 * 186, -0.02f * number);
        // The first part fans a row out, the second sets the rows apart, so no two of the sixty
        // share an angle. Number 25 gets -2.7 + 0.5 = -2.2.
        card.LocalRotation = Quaternion.FromEuler(0, 0, (7 - number % 15) * 0.9f + number * 0.02f);
        return card;
    }

    /// <summary>The least that sixty cards can cost: a ready picture of a card's size, laid sixty times over other pixels.</summary>
    private static Cost BlendingPixelsOfCards(float scale)
    {
        var (width, height) = ((int)(CardLook.Size.X * scale), (int)(CardLook.Size.Y * scale));
        using var table = SKSurface.Create(new SKImageInfo(width * 15, height * 4));
        using var card = SKSurface.Create(new SKImageInfo(width, height));
        // Partly transparent, so that each pixel has to be mixed with the one below instead of
        // just replacing it.
        card.Canvas.Clear(SKColors.Ivory.WithAlpha(200));
        using var picture = card.Snapshot();
        return Repeated(_ =>
        {
            for (var number = 0; number < Cards; number++)
                table.Canvas.DrawImage(picture, number % 15 * width, number / 15 * height, SKSamplingOptions.Default);
        });
    }

    /// <summary>One frame of the quickest round.</summary>
    private static Cost Repeated(Action<int> frame)
    {
        var rounds = Enumerable.Range(0, Rounds).Select(_ => Once(() =>
        {
            for (var number = 0; number < FramesInRound; number++)
                frame(number);
        })).ToArray();
        // The least of each column is taken by itself, so both figures may come from different
        // rounds.
        return new Cost(rounds.Min(round => round.Passed) / FramesInRound, rounds.Min(round => round.AllCores) / FramesInRound);
    }

    private static Cost Once(Action work)
    {
        // The processor time belongs to the whole process, all threads included, so it can exceed
        // the time that passed.
        var (started, used) = (Stopwatch.GetTimestamp(), Environment.CpuUsage.TotalTime);
        work();
        return new Cost(Stopwatch.GetElapsedTime(started).TotalMilliseconds, (Environment.CpuUsage.TotalTime - used).TotalMilliseconds);
    }

    private readonly record struct Cost(double Passed, double AllCores)
    {
        public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{Passed,7:0.00} ms, {AllCores,7:0.00} ms on all cores");
    }
}
