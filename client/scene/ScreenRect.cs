using Stage;
using Stage.UI;

namespace zyv.core;

/// <summary>
/// What something covers of the screen, in pixels from the lower left corner. Unlike the engine's <see cref="Rect"/> it may
/// have a negative size, and all four edges belong to it: ask for the edges, not for <see cref="X"/> and <see cref="Y"/>.
/// </summary>
public record struct ScreenRect(float X, float Y, float Width, float Height)
{
    private static readonly Vector3[] BoxCorners = new Vector3[8];

    public ScreenRect(Vector2 center, Vector2 dimensions)
        : this(center.X - dimensions.X * 0.5f, center.Y - dimensions.Y * 0.5f, dimensions.X, dimensions.Y) { }

    public ScreenRect(ScreenRect otherRect) : this(otherRect.X, otherRect.Y, otherRect.Width, otherRect.Height) { }

    public readonly float Left => MathF.Min(X, X + Width);
    public readonly float Right => MathF.Max(X, X + Width);
    public readonly float Bottom => MathF.Min(Y, Y + Height);
    public readonly float Top => MathF.Max(Y, Y + Height);

    public readonly float XMin => Left;
    public readonly float XMax => Right;
    public readonly float YMin => Bottom;
    public readonly float YMax => Top;

    public readonly Vector2 Center => Position + Size * 0.5f;
    public readonly Vector2 Size => new(Width, Height);

    /// <summary>The corner it was built from. Setting it moves the rectangle.</summary>
    public Vector2 Position
    {
        readonly get => new(X, Y);
        set => (X, Y) = value;
    }

    private readonly Rect Upright => Rect.FromEdges(Left, Bottom, Right, Top);

    public static explicit operator ScreenRect(Rect rect) => new(rect.X, rect.Y, rect.Width, rect.Height);

    /// <summary>Touching counts.</summary>
    public static bool Intersects(ScreenRect a, ScreenRect b) => !(a.Left > b.Right || a.Right < b.Left || a.Bottom > b.Top || a.Top < b.Bottom);

    /// <summary>All zeros if they lie apart; a line if they touch.</summary>
    public static ScreenRect Intersection(ScreenRect a, ScreenRect b) => Intersects(a, b)
        ? (ScreenRect)Rect.FromEdges(MathF.Max(a.Left, b.Left), MathF.Max(a.Bottom, b.Bottom), MathF.Min(a.Right, b.Right), MathF.Min(a.Top, b.Top))
        : default;

    /// <summary>The first, grown by each of the others as by <see cref="Encapsulate"/>.</summary>
    public static ScreenRect Encapsulating(params IReadOnlyList<ScreenRect> rects)
    {
        if (rects.Count < 1)
            throw new InvalidOperationException($"At least one rect must be provided! rects.Count: {rects.Count}");

        var result = rects[0];
        for (var i = 1; i < rects.Count; i++)
            result.Encapsulate(rects[i]);
        return result;
    }

    public static ScreenRect RectContainingPoints(IReadOnlyList<Vector2> points) => Around(points, static point => point);

    public static ScreenRect RectContainingPoints(IReadOnlyList<Vector3> points) => Around(points, static point => point.XY);

    /// <summary>For a rectangle that a camera shows. One on any canvas knows its own <see cref="RectangleTransform.ScreenArea"/>.</summary>
    public static ScreenRect FromRectTransform(RectangleTransform rectTransform, Camera screenCamera)
    {
        ArgumentNullException.ThrowIfNull(screenCamera.OrNone(), nameof(screenCamera));
        var corners = new Vector3[4];
        rectTransform.GetWorldCorners(corners);
        return RectContainingPoints(Array.ConvertAll(corners, screenCamera.WorldToScreenPoint));
    }

    public static ScreenRect FromWorldBoundsInCamera(Bounds worldSpaceBounds, Camera camera) =>
        FromTransformedBoundsInCamera(worldSpaceBounds, GlobalTransform.IdentityTransform, camera);

    /// <summary>Doesn't ask whether the box lies before the camera.</summary>
    public static ScreenRect FromTransformedBoundsInCamera(Bounds bounds, GlobalTransform boundsTransform, Camera camera)
    {
        foreach (ref var corner in bounds.GetCorners3D(BoxCorners).AsSpan())
            corner = camera.WorldToScreenPoint(boundsTransform.TransformPoint(corner));
        return RectContainingPoints(BoxCorners);
    }

    public readonly bool Contains(Vector2 point) => Left <= point.X && point.X <= Right && Bottom <= point.Y && point.Y <= Top;

    /// <summary>Grows to cover the other one, unless that is empty or negative. Its own corner counts even if it is empty itself.</summary>
    public void Encapsulate(ScreenRect otherRect)
    {
        if (otherRect is { Width: > 0, Height: > 0 })
            this = (ScreenRect)Upright.Union(otherRect.Upright);
    }

    /// <summary>Without points it stays as it is.</summary>
    public void SetFromPoints(IReadOnlyList<Vector2> points) => this = points.Count > 0 ? RectContainingPoints(points) : this;

    /// <inheritdoc cref="SetFromPoints(IReadOnlyList{Vector2})"/>
    public void SetFromPoints(IReadOnlyList<Vector3> points) => this = points.Count > 0 ? RectContainingPoints(points) : this;

    public void SetFromTransformedBoundsInCamera(Bounds bounds, GlobalTransform boundsTransform, Camera camera) =>
        this = FromTransformedBoundsInCamera(bounds, boundsTransform, camera);

    /// <summary>By the four numbers, not by the pixels covered.</summary>
    public readonly bool Equals(ScreenRect other) => X == other.X && Y == other.Y && Width == other.Width && Height == other.Height;

    public readonly override int GetHashCode() => HashCode.Combine(X, Y, Width, Height);

    public readonly override string ToString() => FormattableString.Invariant($"ScreenRect: {X}, {Y}, {Width}x{Height}");

    private static ScreenRect Around<T>(IReadOnlyList<T> points, Func<T, Vector2> onScreen)
    {
        if (points.Count == 0)
            return default;

        var min = onScreen(points[0]);
        var max = min;
        for (var i = 1; i < points.Count; i++)
        {
            var point = onScreen(points[i]);
            (min, max) = (Vector2.Min(min, point), Vector2.Max(max, point));
        }
        return (ScreenRect)new Rect(min, max - min);
    }
}
