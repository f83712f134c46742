using Stage;
using zyv.core.direction;

namespace zyv.core;

/// <summary>The corners and sides of a box.</summary>
public static class BoundsUtil
{
    /// <summary>Where to put an object so that its box lies on that side of a point, touching it; centred where no side is named.</summary>
    public static Vector3 LocalPositionRelativeToAnchor(this Bounds box, Direction3 direction) => localPositionRelativeToAnchor(box, direction.ToScaler());

    /// <inheritdoc cref="LocalPositionRelativeToAnchor(Bounds, Direction3)"/>
    public static Vector3 LocalPositionRelativeToAnchor(this Bounds box, Direction2 direction) =>
        localPositionRelativeToAnchor(box, direction.ToScaler().ToV3());

    /// <inheritdoc cref="LocalPositionRelativeToAnchor(Bounds, Direction3)"/>
    public static Vector3 LocalPositionRelativeToAnchor(this Bounds box, Direction direction) =>
        localPositionRelativeToAnchor(box, Vector3.Right * direction.ToScaler());

    /// <summary>
    /// The box between its two opposite corners, once they are in the world. Of a turned box that is not the one around it:
    /// for that, see <see cref="Bounds.TransformedBy"/>.
    /// </summary>
    public static Bounds LocalToGlobalBounds(GlobalTransform transform, Bounds box)
    {
        var (one, other) = (transform.TransformPoint(box.Min), transform.TransformPoint(box.Max));
        return new Bounds((one + other) * 0.5f, (other - one).Abs());
    }

    /// <inheritdoc cref="LocalToGlobalBounds(GlobalTransform, Bounds)"/>
    public static Bounds LocalToGlobalBounds(this MonoBounds bounds) => LocalToGlobalBounds(new GlobalTransform(bounds.transform), bounds.Bounds);

    /// <inheritdoc cref="GetCorners2D"/>
    public static Vector2[] GetCorners(this Bounds box, Vector2[]? points = null) => box.GetCorners2D(points);

    /// <summary>Clockwise from the lower left.</summary>
    public static Vector2[] GetCorners2D(this Bounds box, Vector2[]? points = null)
    {
        var (min, max) = (box.Min.XY, box.Max.XY);
        ReadOnlySpan<Vector2> corners = [min, min.withY(max.Y), max, min.withX(max.X)];
        corners.CopyTo(points ??= new Vector2[corners.Length]);
        return points;
    }

    /// <summary>The lowest, the highest, the three next to the lowest, the three next to the highest.</summary>
    public static Vector3[] GetCorners3D(this Bounds box, Vector3[]? points = null)
    {
        var (min, max) = (box.Min, box.Max);
        ReadOnlySpan<Vector3> corners =
            [min, max, min.withZ(max.Z), min.withY(max.Y), min.withX(max.X), max.withX(min.X), max.withY(min.Y), max.withZ(min.Z)];
        corners.CopyTo(points ??= new Vector3[corners.Length]);
        return points;
    }

    private static Vector3 localPositionRelativeToAnchor(Bounds box, Vector3 direction) => direction * box.Extents - box.Centre;

    /// <summary>Forgives rounding, as <c>==</c> of boxes does and their <c>Equals</c> doesn't.</summary>
    public sealed class BoundsComparer : EqualityComparer<Bounds>
    {
        public static new BoundsComparer Default { get; } = new();

        public override bool Equals(Bounds x, Bounds y) => x == y;

        public override int GetHashCode(Bounds obj) => obj.GetHashCode();
    }
}
