using System.Diagnostics.CodeAnalysis;

namespace Stage.UI;

/// <summary>
/// Shows a text in its rectangle. The text is <see cref="Markup"/> unless <see cref="IsRaw"/> is set, as it must be for
/// whatever players have written. <see cref="Graphic.Colour"/> is that of the letters outside colour tags; its alpha fades all.
/// </summary>
public sealed class Label : Graphic, ISizeSource, IOnCanvasScaled
{
    // Of a truncated one: far more than fits on any screen.
    private const int LongestRawText = 1000;

    private static readonly TextStyle PlainStyle = new("Open Sans", 16);

    private readonly SetText set = new();

    public Label()
    {
    }

    public Label(string text, TextStyle? style = null, Alignment alignment = Alignment.TopLeft) =>
        (Text, Style, Alignment) = (text, style ?? PlainStyle, alignment);

    [Authored]
    [AllowNull]
    public string Text { get; set => Reset(ref field, value ?? ""); } = "";

    /// <summary>Font, size and weight. A style of another colour than the last one sets <see cref="Graphic.Colour"/> too.</summary>
    [Authored]
    public TextStyle Style
    {
        get;
        set
        {
            if (!value.Colour.Equals(field.Colour))
                Colour = value.Colour;
            Reset(ref field, value);
        }
    } = PlainStyle;

    public float FontSize
    {
        get => Style.Size;
        set
        {
            if (value != Style.Size)
                Style = Style with { Size = value };
        }
    }

    /// <summary>A text that doesn't fit shrinks from <see cref="FontSize"/> down to this size; 0 for never.</summary>
    [Authored]
    public float SmallestFontSize { get; set => Reframe(ref field, value); }

    [Authored]
    public Alignment Alignment { get; set => Reframe(ref field, value); }

    /// <summary>Breaks lines at the rectangle's width; otherwise only where the text says so.</summary>
    [Authored]
    public bool Wraps { get; set => Reframe(ref field, value); } = true;

    /// <summary>What doesn't fit ends in "…" instead of running out of the rectangle.</summary>
    [Authored]
    public bool Truncates { get; set => Reset(ref field, value); }

    /// <summary>Distance of the lines as a multiple of what the font asks for.</summary>
    [Authored]
    public float LineSpacing { get; set => Reframe(ref field, value); } = 1;

    [Authored]
    public Border Margins { get; set => Reframe(ref field, value); }

    /// <summary>Shows every character as it stands: nothing is read as markup.</summary>
    [Authored]
    public bool IsRaw { get; set => Reset(ref field, value); }

    /// <summary>Without a table of its own, <see cref="Markup.Styles"/>.</summary>
    [Authored]
    public StyleTable? Styles { get; set => Reset(ref field, value); }

    /// <summary>The sprites that can stand in its lines; without its own, <see cref="Markup.Icons"/>.</summary>
    [Authored]
    public Atlas? Icons { get; set => Reset(ref field, value); }

    /// <summary>Where its letters lie now, measured from <see cref="Origin"/>.</summary>
    public TextLayout Layout
    {
        get
        {
            var room = Room;
            return Set.Shown(new TextFrame
            {
                Width = Math.Max(0, room.Width),
                Height = Math.Max(0, room.Height),
                Alignment = Alignment,
                Wraps = Wraps,
                Truncates = Truncates,
                LineSpacing = LineSpacing,
                SmallestScale = SmallestFontSize > 0 ? Math.Min(1, Math.Max(SmallestFontSize, SmallestLetters) / FontSize) : 1,
            });
        }
    }

    /// <summary>The top left corner inside the margins, in its own space.</summary>
    public Vector2 Origin => new(Room.Left, Room.Top);

    /// <summary>The width at which no line has to wrap, with the margins.</summary>
    public float PreferredWidth => Set.SizeWithin(float.PositiveInfinity, LineSpacing).X + Margins.Total.X;

    /// <summary>The height of the whole text at the rectangle's present width, with the margins.</summary>
    public float PreferredHeight => HeightAt(Rectangle.Width);

    /// <summary>What the letters cover as they are set now: nothing for an empty text, and no empty lines at the end.</summary>
    public Vector2 RenderedSize =>
        Layout is var layout && layout.Lines.LastOrDefault(static line => line.Length > 0) is { } last
            ? new Vector2(layout.Size.X, layout.Lines[0].Top - last.Bottom)
            : Vector2.Zero;

    internal ILabelPainter? Painter { get; set; }

    protected internal override Rect PaintedArea => (Painter is null ? Layout.Bounds.MovedBy(Origin) : Rectangle.Area).Grown(FontSize / 2);

    private Rect Room => Rectangle.Area.Inside(Margins);

    private float SmallestLetters => Owner is null ? 0 : Canvas?.Root.SmallestLetters ?? 0;

    private SetText Set
    {
        get
        {
            var colour = Colour with { A = 1 };
            set.KeepAbove(SmallestLetters);
            if (!set.IsSetIn(colour))
                set.Take(RunsIn(Style with { Colour = colour }), colour);
            return set;
        }
    }

    /// <summary>The height that the whole text would need in a rectangle of that width.</summary>
    public float HeightAt(float width) =>
        Set.SizeWithin(Wraps ? Math.Max(0, width - Margins.Total.X) : float.PositiveInfinity, LineSpacing).Y + Margins.Total.Y;

    /// <summary>The id of the link under a point of the screen, or none.</summary>
    public string? LinkAt(Vector2 screenPoint) => Rectangle.TryScreenToLocal(screenPoint, out var point) ? Layout.LinkAt(point - Origin) : null;

    public SizeWish Measure(Axis axis) => new(Preferred: axis == Axis.Horizontal ? PreferredWidth : PreferredHeight);

    protected internal override void Paint(Painter painter)
    {
        if (Painter is null)
            painter.Text(Layout, Origin, Colour.White with { A = Colour.A });
        else
            Painter.Paint(painter);
    }

    void IOnCanvasScaled.OnCanvasScaled()
    {
        if (!set.KeepAbove(SmallestLetters))
            return;
        Repaint();
        Relayout();
    }

    private IReadOnlyList<TextRun> RunsIn(TextStyle style) =>
        IsRaw ? [new TextRun(Truncates ? Excerpt.Of(Text, LongestRawText) : Text, style)] : Markup.Parse(Text, style, Styles, Icons);

    private void Reset<T>(ref T setting, T value)
    {
        if (Reframe(ref setting, value))
            set.Forget();
    }

    private bool Reframe<T>(ref T setting, T value)
    {
        if (!Repaint(ref setting, value))
            return false;
        Relayout();
        return true;
    }
}
