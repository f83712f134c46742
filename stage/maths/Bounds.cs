namespace Stage;

/// <summary>
/// A box whose edges run along the axes. <c>==</c> forgives rounding, <see cref="Equals(Bounds)"/> doesn't.
/// </summary>
public readonly struct Bounds(Vector3 centre, Vector3 size) : IEquatable<Bounds>
{
    public static Bounds FromCorners(Vector3 min, Vector3 max) => new((min + max) * 0.5f, max - min);

    public Vector3 Centre { get; init; } = centre;
    public Vector3 Size { get; init; } = size;

    /// <summary>Half the size: from the centre to each face.</summary>
    public Vector3 Extents => Size * 0.5f;

    public Vector3 Min => Centre - Extents;
    public Vector3 Max => Centre + Extents;

    public bool Contains(Vector3 point)
    {
        var (min, max) = (Min, Max);
        return point.X >= min.X && point.X <= max.X
            && point.Y >= min.Y && point.Y <= max.Y
            && point.Z >= min.Z && point.Z <= max.Z;
    }

    /// <summary>Whether the two touch or overlap.</summary>
    public bool Intersects(Bounds other)
    {
        var (min, max, otherMin, otherMax) = (Min, Max, other.Min, other.Max);
        return min.X <= otherMax.X && max.X >= otherMin.X
            && min.Y <= otherMax.Y && max.Y >= otherMin.Y
            && min.Z <= otherMax.Z && max.Z >= otherMin.Z;
    }

    /// <summary>The point of the box that lies nearest.</summary>
    public Vector3 ClosestPoint(Vector3 point) => Vector3.Min(Vector3.Max(point, Min), Max);

    /// <summary>The smallest box around this one and the point.</summary>
    public Bounds Including(Vector3 point) => FromCorners(Vector3.Min(Min, point), Vector3.Max(Max, point));

    /// <summary>The smallest box around both.</summary>
    public Bounds Including(Bounds other) => FromCorners(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    /// <summary>The smallest upright box around this one after a matrix has turned, scaled and moved it.</summary>
    public Bounds TransformedBy(in Matrix matrix)
    {
        var extents = Extents;
        var reach = Spread(matrix.Column(0), extents.X)
            + Spread(matrix.Column(1), extents.Y)
            + Spread(matrix.Column(2), extents.Z);
        return new Bounds(matrix.TransformPoint(Centre), reach * 2);
    }

    private static Vector3 Spread(Vector4 axis, float extent) =>
        new Vector3(MathF.Abs(axis.X), MathF.Abs(axis.Y), MathF.Abs(axis.Z)) * MathF.Abs(extent);

    public static bool operator ==(Bounds a, Bounds b) => a.Centre == b.Centre && a.Extents == b.Extents;
    public static bool operator !=(Bounds a, Bounds b) => !(a == b);

    public bool Equals(Bounds other) => Centre.Equals(other.Centre) && Size.Equals(other.Size);
    public override bool Equals(object? other) => other is Bounds bounds && Equals(bounds);
    public override int GetHashCode() => HashCode.Combine(Centre, Size);

    public override string ToString() => $"{Size} around {Centre}";
}
