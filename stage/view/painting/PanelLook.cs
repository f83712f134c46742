namespace Stage;

/// <summary>
/// How a rounded panel looks: shadows below, a fill, edges on top. Make one look for each kind of panel and share it:
/// the painter keeps what it prepared for a look.
/// </summary>
[Shared]
public sealed record PanelLook
{
    /// <summary>Limited to half the panel's shorter side, so a very large one gives a pill or a disc.</summary>
    public Corners Radius { get; init; }

    public Fill? Fill { get; init; }
    public IReadOnlyList<Edge> Edges { get; init; } = [];
    public IReadOnlyList<Shadow> Shadows { get; init; } = [];

    /// <summary>How far shadows and outer lines go beyond the panel.</summary>
    public float Reach
    {
        get
        {
            var reach = 0f;
            for (var i = 0; i < Shadows.Count; i++)
                reach = Math.Max(reach, Shadows[i].Reach);
            for (var i = 0; i < Edges.Count; i++)
                reach = Math.Max(reach, -Edges[i].Inset);
            return reach;
        }
    }

    public static PanelLook Plain(Fill fill, float radius = 0) => new() { Fill = fill, Radius = radius };
}

/// <summary>Radii of the four corners.</summary>
public readonly record struct Corners(float TopLeft, float TopRight, float BottomRight, float BottomLeft)
{
    public static implicit operator Corners(float all) => new(all, all, all, all);

    internal Corners Grown(float distance) => new(
        Grow(TopLeft, distance), Grow(TopRight, distance), Grow(BottomRight, distance), Grow(BottomLeft, distance));

    // A sharp corner stays sharp, however far out the line runs.
    private static float Grow(float radius, float distance) => radius <= 0 ? 0 : Math.Max(0, radius + distance);
}

/// <summary>
/// A line round a panel. <see cref="Inset"/> is the way from the panel's rim to the line's outer side: 0 lies inside
/// the panel, a negative one outside.
/// </summary>
public readonly record struct Edge(float Width, Fill Fill, float Inset = 0)
{
    /// <summary>Length of a dash and of the gap behind it; 0 draws the line through.</summary>
    public float Dash { get; init; }
}

/// <summary>A soft shape under a panel: a shadow when dark and moved down, a halo when bright. Without blur it is a lower edge.</summary>
public readonly record struct Shadow(Colour Colour, float Blur, Vector2 Offset = default, float Spread = 0)
{
    internal float Reach => Spread + Blur * 1.5f + Math.Max(Math.Abs(Offset.X), Math.Abs(Offset.Y));
}
