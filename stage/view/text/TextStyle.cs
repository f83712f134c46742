namespace Stage;

/// <summary>How letters look. Derive one from another: <c>Body with { Weight = FontWeight.Bold }</c>.</summary>
public sealed record TextStyle(string Font, float Size)
{
    public FontWeight Weight { get; init; } = FontWeight.Regular;
    public bool IsItalic { get; init; }
    public Colour Colour { get; init; } = Colour.White;

    /// <summary>Added between letters, as a fraction of the size.</summary>
    public float Spacing { get; init; }

    /// <summary>The height of sprites in the line, as a fraction of the size.</summary>
    public float IconSize { get; init; } = 1;

    /// <summary>A panel behind the words, which then stay together on one line: the ground of a suit's name.</summary>
    public PanelLook? Plate { get; init; }

    /// <summary>How far the plate reaches beyond the words at its left and right, as a fraction of the size.</summary>
    public float PlateMargin { get; init; } = 0.4f;

    /// <summary>As a fraction of the size. The capitals stand in its middle, and an icon at its start in the middle of its round end.</summary>
    public float PlateHeight { get; init; } = 1.4f;
}

/// <summary>The usual numbers of font weights.</summary>
public enum FontWeight
{
    Light = 300,
    Regular = 400,
    Medium = 500,
    SemiBold = 600,
    Bold = 700,
    ExtraBold = 800,
}
