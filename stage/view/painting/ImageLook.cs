namespace Stage;

/// <summary>What changes a sprite while it is painted.</summary>
public readonly record struct ImageLook(Colour Tint)
{
    public static ImageLook Plain => new(Colour.White);

    /// <summary>From 0, all there, to 1, all gone: the picture crumbles instead of fading.</summary>
    public float Dissolve { get; init; }

    /// <summary>
    /// A panel under the sprite, measured in the units of its texture. The two are prepared as one picture, so that a card's
    /// shadow costs nothing of its own. A sprite in nine pieces goes without.
    /// </summary>
    public PanelLook? Backing { get; init; }
}
