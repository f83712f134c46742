namespace Stage;

/// <summary>
/// What an area is filled with: one colour or a gradient. Places are fractions of the area, (0, 0) at its bottom left
/// corner, so that one fill serves panels of every size.
/// </summary>
[Shared]
public sealed record Fill
{
    private Fill(FillKind kind, Vector2 from, Vector2 to, IReadOnlyList<ColourStop> stops)
    {
        Kind = kind;
        From = from;
        To = to;
        Stops = stops;
    }

    public FillKind Kind { get; }

    /// <summary>Where a gradient begins, or the centre of a radial one.</summary>
    public Vector2 From { get; }

    /// <summary>Where a gradient ends; a radial one ends at this distance from its centre.</summary>
    public Vector2 To { get; }

    public IReadOnlyList<ColourStop> Stops { get; }

    public static Fill Solid(Colour colour) => new(FillKind.Solid, default, default, [new ColourStop(0, colour)]);

    public static Fill Vertical(Colour top, Colour bottom) =>
        Linear(new Vector2(0, 1), new Vector2(0, 0), new ColourStop(0, top), new ColourStop(1, bottom));

    public static Fill Linear(Vector2 from, Vector2 to, params IReadOnlyList<ColourStop> stops) =>
        new(FillKind.Linear, from, to, stops);

    /// <summary>The radius is a fraction of the area too: in a wide area the rings are ellipses.</summary>
    public static Fill Radial(Vector2 centre, float radius, params IReadOnlyList<ColourStop> stops) =>
        new(FillKind.Radial, centre, centre + new Vector2(radius, 0), stops);

    public static implicit operator Fill(Colour colour) => Solid(colour);
}

public enum FillKind
{
    Solid,
    Linear,
    Radial,
}

/// <summary>The colour that a gradient has at a place between 0 and 1.</summary>
public readonly record struct ColourStop(float Place, Colour Colour);
