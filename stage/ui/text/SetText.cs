namespace Stage.UI;

/// <summary>
/// The runs of one label with what the typesetter made of them. Layout groups and the painter ask the same questions
/// again and again; the typesetter hears each of them once.
/// </summary>
internal sealed class SetText
{
    private IReadOnlyList<TextRun>? runs;
    private Colour colour;
    private float smallestSize;
    private float smallestWritten;
    private (TextFrame Frame, TextLayout Layout)? shown;
    private (float Spacing, Vector2 Size)? unwrapped;
    private (float Width, float Spacing, Vector2 Size)? wrapped;

    public bool IsSetIn(Colour wanted) => runs is not null && colour.Equals(wanted);

    /// <summary>The sizes stay: only <see cref="Forget"/> says that more than the colour has changed.</summary>
    public void Take(IReadOnlyList<TextRun> newRuns, Colour newColour)
    {
        smallestWritten = newRuns.Min(static run => run.Style.Size);
        (runs, colour, shown) = (smallestWritten < smallestSize ? [.. newRuns.Select(Enlarged)] : newRuns, newColour, null);
    }

    /// <summary>Letters below this size are enlarged to it.</summary>
    /// <returns>Whether the text has to be taken anew for that.</returns>
    public bool KeepAbove(float size)
    {
        var matters = size != smallestSize && Math.Max(size, smallestSize) > smallestWritten;
        smallestSize = size;
        if (matters)
            Forget();
        return matters;
    }

    public void Forget() => (runs, shown, unwrapped, wrapped) = (null, null, null, null);

    public TextLayout Shown(in TextFrame frame)
    {
        if (shown?.Frame != frame)
            shown = (frame, Host.Current.Typesetter.Layout(runs!, frame));
        return shown!.Value.Layout;
    }

    public Vector2 SizeWithin(float width, float spacing)
    {
        if (unwrapped?.Spacing != spacing)
            unwrapped = (spacing, Measure(float.PositiveInfinity, spacing));
        if (unwrapped!.Value.Size.X <= width)
            return unwrapped.Value.Size;

        if (wrapped?.Width != width || wrapped?.Spacing != spacing)
            wrapped = (width, spacing, Measure(width, spacing));
        return wrapped!.Value.Size;
    }

    private TextRun Enlarged(TextRun run) => run.Style.Size < smallestSize ? run with { Style = run.Style with { Size = smallestSize } } : run;

    private Vector2 Measure(float width, float spacing) =>
        Host.Current.Typesetter.Layout(runs!, new TextFrame { Width = width, LineSpacing = spacing }).Size;
}
