/*
 * Holds four floats as one immutable value, with arithmetic that treats all four alike. The
 * operators compute on Raw and wrap the result in a new value, and the blends are built from them.
 * W gets no special role: it counts in lengths, dot products and comparisons like the others.
 */
using System.Globalization;
using Numeric = System.Numerics.Vector4;

namespace Stage;

/// <summary>
/// Four numbers that belong together: a matrix column, or the widths of four borders.
/// <c>==</c> forgives rounding, <see cref="Equals(Vector4)"/> doesn't.
/// </summary>
public readonly struct Vector4 : IEquatable<Vector4>
{
    // Kept in the library's own type, so that values travel in vector registers.
    internal readonly Numeric Raw;

    public Vector4(float x, float y, float z, float w) => Raw = new Numeric(x, y, z, w);

    internal Vector4(Numeric raw) => Raw = raw;

    /// <summary>
    /// W has no default here, unlike z in Vector3, so the caller has to decide it.
    /// </summary>
    public Vector4(Vector3 xyz, float w) : this(xyz.X, xyz.Y, xyz.Z, w)
    {
    }

    public static Vector4 Zero => default;
    public static Vector4 One => new(1, 1, 1, 1);

    public float X
    {
        get => Raw.X;
        init => Raw.X = value;
    }

    public float Y
    {
        get => Raw.Y;
        init => Raw.Y = value;
    }

    public float Z
    {
        get => Raw.Z;
        init => Raw.Z = value;
    }

    public float W
    {
        get => Raw.W;
        init => Raw.W = value;
    }

    /// <summary>
    /// Drops W without dividing by it.
    /// </summary>
    public Vector3 XYZ => new(X, Y, Z);

    public float Length => Raw.Length();
    public float SquaredLength => Raw.LengthSquared();

    public static float Dot(Vector4 a, Vector4 b) => Numeric.Dot(a.Raw, b.Raw);

    /// <inheritdoc cref="Scalar.Lerp"/>
    public static Vector4 Lerp(Vector4 start, Vector4 end, float t) => LerpFree(start, end, Scalar.Clamp01(t));

    /// <inheritdoc cref="Scalar.LerpFree"/>
    public static Vector4 LerpFree(Vector4 start, Vector4 end, float t) => start + (end - start) * t;

    public static Vector4 operator +(Vector4 a, Vector4 b) => new(a.Raw + b.Raw);
    public static Vector4 operator -(Vector4 a, Vector4 b) => new(a.Raw - b.Raw);
    public static Vector4 operator -(Vector4 v) => new(-v.Raw);
    public static Vector4 operator *(Vector4 v, float factor) => new(v.Raw * factor);
    public static Vector4 operator *(float factor, Vector4 v) => v * factor;
    public static Vector4 operator /(Vector4 v, float divisor) => new(v.Raw / divisor);

    /// <summary>
    /// The differences of all four components add up: 0.000009 in one gives 8.1e-11 and passes, the
    /// same in two gives 1.62e-10 and fails.
    /// </summary>
    public static bool operator ==(Vector4 a, Vector4 b) => (a - b).SquaredLength < Vector2.EqualityTolerance;
    public static bool operator !=(Vector4 a, Vector4 b) => !(a == b);

    public bool Equals(Vector4 other) => Raw.Equals(other.Raw);
    public override bool Equals(object? other) => other is Vector4 vector && Equals(vector);
    /// <summary>
    /// Hashes the exact components to match Equals; values that are merely == may hash differently.
    /// </summary>
    public override int GetHashCode() => HashCode.Combine(X, Y, Z, W);

    public void Deconstruct(out float x, out float y, out float z, out float w) => (x, y, z, w) = (X, Y, Z, W);

    /// <summary>
    /// Rounds to at most three decimals, with a point in every culture, so unequal values can print
    /// the same.
    /// </summary>
    public override string ToString() =>
        string.Create(CultureInfo.InvariantCulture, $"({X:0.###}, {Y:0.###}, {Z:0.###}, {W:0.###})");
}
