namespace Stage.Drawing;

/// <summary>
/// The part of a run between two places where a line may end: usually a word with the blanks behind it, or an icon.
/// </summary>
internal readonly record struct Piece(TextRun Run, FontFace Face, ShapedWord Word)
{
    /// <summary>Of the size: the part of a margin that keeps a plate clear of the words beside it.</summary>
    public const float PlateGap = 0.12f;

    /// <summary>Where its first character stands in the whole text, and how many it has, its line break included.</summary>
    public int Start { get; init; }

    public int Length { get; init; }

    /// <summary>Characters up to the blanks at the end, which need no room when the line ends here.</summary>
    public int VisibleLength { get; init; }

    public LineEnd End { get; init; }

    /// <summary>Room for the rim of a plate before and behind the word. Less than none draws punctuation up to a plate.</summary>
    public float MarginBefore { get; init; }

    public float MarginBehind { get; init; }

    public TextStyle Style => Run.Style;
    public float Width => MarginBefore + WidthOf(Word.Stops.Length - 1) + MarginBehind;
    public float VisibleWidth => MarginBefore + WidthOf(VisibleLength) + MarginBehind;

    /// <summary>From the word's left side to the gap before its given character.</summary>
    public float AdvanceTo(int character) =>
        (Word.Stops[character] + Style.Spacing * (Word.IsRightToLeft ? Word.Stops.Length - 1 - character : character)) * Style.Size;

    /// <summary>The room that so many characters take from its beginning on.</summary>
    public float WidthOf(int characters) => Math.Abs(AdvanceTo(characters) - AdvanceTo(0));

    public LineMetrics Metrics => new(
        Face.Metrics.Ascent * Style.Size, Face.Metrics.Descent * Style.Size, Face.Metrics.CapHeight * Style.Size);

    /// <summary>Its first characters alone, for a line that has no room for more.</summary>
    public Piece Head(int length, ReadOnlySpan<char> text) => this with
    {
        Word = Face.Shape(text[..length]),
        Length = length,
        VisibleLength = length,
        End = LineEnd.Possible,
        MarginBehind = 0,
    };

    public Piece Tail(int length, ReadOnlySpan<char> text) => this with
    {
        Word = Face.Shape(text[length..(Word.Stops.Length - 1)]),
        Start = Start + length,
        Length = Length - length,
        VisibleLength = Math.Max(0, VisibleLength - length),
        MarginBefore = 0,
    };
}

/// <summary>Whether a line may, or must, end behind a piece.</summary>
internal enum LineEnd
{
    Never,
    Possible,
    Forced,
}
