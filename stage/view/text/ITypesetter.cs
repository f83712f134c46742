namespace Stage;

/// <summary>Lays out text with the real fonts, without drawing: a list knows the height of its rows before it is seen.</summary>
public interface ITypesetter
{
    TextLayout Layout(IReadOnlyList<TextRun> runs, in TextFrame frame);

    LineMetrics MetricsOf(TextStyle style);

    /// <summary>Adds a font file. Styles find it by family name; the nearest weight there is serves.</summary>
    void AddFont(string family, FontWeight weight, string file, bool isItalic = false);

    /// <summary>Runs with a letter that a family lacks are set in the fallback as a whole, so that no word mixes fonts.</summary>
    void SetFallback(string family, string fallback, FontWeight? weight = null);
}

public static class TypesetterExtensions
{
    public static TextLayout Layout(this ITypesetter typesetter, string text, TextStyle style, in TextFrame frame) =>
        typesetter.Layout([new TextRun(text, style)], frame);

    public static TextLayout Layout(this ITypesetter typesetter, string text, TextStyle style) =>
        typesetter.Layout(text, style, new TextFrame());
}

/// <summary>Heights of a line in one style, all positive, measured from the baseline.</summary>
public readonly record struct LineMetrics(float Ascent, float Descent, float CapHeight)
{
    public float Height => Ascent + Descent;
}
