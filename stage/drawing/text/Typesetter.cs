/*
 * Turns runs into a layout: a WordCutter cuts them into pieces, a LineFiller fills the frame with
 * these, and a LayoutBuilder makes the result. Text that doesn't fit is filled again with the same
 * pieces at smaller scales. The pieces of the last text are kept, and as they hold the faces they
 * were shaped with, each change to the fonts drops them.
 */
namespace Stage.Drawing;

/// <summary>Lays out text with the fonts beside the program. All hosts of a process share one, so that no font is read twice.</summary>
public sealed class Typesetter : ITypesetter
{
    private const int ShrinkingSteps = 7;

    private readonly FontShelf fonts = new();

    // Whoever shows a text first asks for its size, and cutting it into pieces is most of the work.
    private (IReadOnlyList<TextRun> Runs, List<Piece> Pieces)? last;

    private Typesetter()
    {
        var folder = Path.Combine(AppContext.BaseDirectory, "fonts");
        foreach (var weight in (ReadOnlySpan<FontWeight>)[FontWeight.Regular, FontWeight.Medium, FontWeight.SemiBold, FontWeight.Bold])
        {
            AddFont("Open Sans", weight, Path.Combine(folder, $"OpenSans-{weight}.ttf"));
            // The regular weight is left out of the name: OpenSans-Italic.ttf, but
            // OpenSans-BoldItalic.ttf.
            var italic = weight == FontWeight.Regular ? "Italic" : $"{weight}Italic";
            AddFont("Open Sans", weight, Path.Combine(folder, $"OpenSans-{italic}.ttf"), isItalic: true);
        }
    }

    public static Typesetter Shared { get; } = new();

    public void AddFont(string family, FontWeight weight, string file, bool isItalic = false)
    {
        fonts.Add(family, weight, isItalic, file);
        last = null;
    }

    public void SetFallback(string family, string fallback, FontWeight? weight = null)
    {
        fonts.SetFallback(family, fallback, weight);
        last = null;
    }

    public LineMetrics MetricsOf(TextStyle style)
    {
        var metrics = fonts.FaceOf(style).Metrics;
        return new LineMetrics(metrics.Ascent * style.Size, metrics.Descent * style.Size, metrics.CapHeight * style.Size);
    }

    public TextLayout Layout(IReadOnlyList<TextRun> runs, in TextFrame frame)
    {
        // Pieces count their starts through the texts of all runs, so these are joined unchanged
        // and in order.
        var text = runs.Count == 1 ? runs[0].Text : string.Concat(runs.Select(run => run.Text));
        var pieces = PiecesOf(runs);
        var filler = new LineFiller(pieces, frame, text).Fill();
        var scale = 1f;
        if (!filler.Fits && frame.SmallestScale < 1)
            (filler, scale) = Shrink(pieces, frame, text);
        return new LayoutBuilder(filler, frame, scale).Build();
    }

    private List<Piece> PiecesOf(IReadOnlyList<TextRun> runs)
    {
        // Compares the list itself, not its contents: changed runs need a new list.
        if (last is { } known && known.Runs == runs)
            return known.Pieces;
        var pieces = new WordCutter(fonts).Cut(runs);
        // Runs without a single character still give one empty piece, in the first run's style.
        if (pieces.Count == 0 && runs.Count > 0)
            pieces.Add(new Piece(runs[0], fonts.FaceOf(runs[0].Style), fonts.FaceOf(runs[0].Style).Shape("")));
        last = (runs, pieces);
        return pieces;
    }

    /// <summary>Finds the largest scale that fits. Instead of the letters, the frame changes its size: nothing is shaped anew.</summary>
    private static (LineFiller Filler, float Scale) Shrink(List<Piece> pieces, TextFrame frame, string text)
    {
        // Halves the range between a scale that fits and one that doesn't, as 1 has already
        // failed. From 0.5 it tries 0.75, then 0.875 if that fits or 0.625 if not. When even the
        // smallest doesn't fit, its lines are returned all the same.
        var (small, large) = (frame.SmallestScale, 1f);
        var best = FillAt(small);
        for (var step = 0; step < ShrinkingSteps && best.Fits; step++)
        {
            var middle = (small + large) / 2;
            var attempt = FillAt(middle);
            if (attempt.Fits)
                (best, small) = (attempt, middle);
            else
                large = middle;
        }
        return (best, small);

        // At a scale of 0.5, a frame 100 wide is filled as if it were 200 wide.
        LineFiller FillAt(float scale) =>
            new LineFiller(pieces, frame with { Width = frame.Width / scale, Height = frame.Height / scale }, text).Fill();
    }
}
