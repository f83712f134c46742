using System.Globalization;

namespace Stage;

/// <summary>An upright rectangle, given by its lower left corner and its size; y grows upwards.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public Rect(Vector2 corner, Vector2 size) : this(corner.X, corner.Y, size.X, size.Y)
    {
    }

    public static Rect FromEdges(float left, float bottom, float right, float top) =>
        new(left, bottom, right - left, top - bottom);

    public static Rect Around(Vector2 centre, Vector2 size) => new(centre - size * 0.5f, size);

    public float Left => X;
    public float Bottom => Y;
    public float Right => X + Width;
    public float Top => Y + Height;

    public Vector2 Corner => new(X, Y);
    public Vector2 Size => new(Width, Height);
    public Vector2 Centre => new(X + Width * 0.5f, Y + Height * 0.5f);

    /// <summary>Left and bottom edge belong to the rectangle, right and top don't: neighbours never share a point.</summary>
    public bool Contains(Vector2 point) =>
        point.X >= Left && point.X < Right && point.Y >= Bottom && point.Y < Top;

    /// <summary>Whether the two have an area in common.</summary>
    public bool Overlaps(Rect other) =>
        other.Left < Right && other.Right > Left && other.Bottom < Top && other.Top > Bottom;

    /// <summary>The common area; an empty rectangle when there is none.</summary>
    public Rect Intersection(Rect other) =>
        Overlaps(other)
            ? FromEdges(
                MathF.Max(Left, other.Left), MathF.Max(Bottom, other.Bottom),
                MathF.Min(Right, other.Right), MathF.Min(Top, other.Top))
            : default;

    /// <summary>The smallest rectangle around both.</summary>
    public Rect Union(Rect other) =>
        FromEdges(
            MathF.Min(Left, other.Left), MathF.Min(Bottom, other.Bottom),
            MathF.Max(Right, other.Right), MathF.Max(Top, other.Top));

    /// <summary>Every edge moved outwards; inwards with a negative margin.</summary>
    public Rect Grown(float margin) => FromEdges(Left - margin, Bottom - margin, Right + margin, Top + margin);

    /// <summary>What is left inside the border.</summary>
    public Rect Inside(Border border) =>
        FromEdges(Left + border.Left, Bottom + border.Bottom, Right - border.Right, Top - border.Top);

    public Rect MovedBy(Vector2 offset) => new(Corner + offset, Size);

    public override string ToString() =>
        string.Create(CultureInfo.InvariantCulture, $"({X:0.###}, {Y:0.###}, {Width:0.###} x {Height:0.###})");
}
