namespace Stage;

/// <summary>The room a text gets and how it uses it. Without width and height it takes what it needs.</summary>
public readonly record struct TextFrame()
{
    public float Width { get; init; } = float.PositiveInfinity;
    public float Height { get; init; } = float.PositiveInfinity;
    public Alignment Alignment { get; init; }

    /// <summary>Breaks lines at the frame's width; otherwise only at line breaks of the text.</summary>
    public bool Wraps { get; init; } = true;

    /// <summary>What doesn't fit ends in "…" instead of running out of the frame.</summary>
    public bool Truncates { get; init; }

    /// <summary>A text that is too large shrinks down to this share of its size before anything else happens.</summary>
    public float SmallestScale { get; init; } = 1;

    /// <summary>Distance of the lines as a multiple of what the font asks for.</summary>
    public float LineSpacing { get; init; } = 1;
}
