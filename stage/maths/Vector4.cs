using System.Globalization;
using System.Runtime.CompilerServices;
using Numeric = System.Numerics.Vector4;

namespace Stage;

/// <summary>
/// Four numbers that belong together: a matrix column, or the widths of four borders.
/// <c>==</c> forgives rounding, <see cref="Equals(Vector4)"/> doesn't.
/// </summary>
public readonly struct Vector4(float x, float y, float z, float w) : IEquatable<Vector4>
{
    public Vector4(Vector3 xyz, float w) : this(xyz.X, xyz.Y, xyz.Z, w)
    {
    }

    public static Vector4 Zero => default;
    public static Vector4 One => new(1, 1, 1, 1);

    public float X { get; init; } = x;
    public float Y { get; init; } = y;
    public float Z { get; init; } = z;
    public float W { get; init; } = w;

    public Vector3 XYZ => new(X, Y, Z);

    public float Length => Raw(this).Length();
    public float SquaredLength => Raw(this).LengthSquared();

    public static float Dot(Vector4 a, Vector4 b) => Numeric.Dot(Raw(a), Raw(b));

    /// <inheritdoc cref="Scalar.Lerp"/>
    public static Vector4 Lerp(Vector4 start, Vector4 end, float t) => LerpFree(start, end, Scalar.Clamp01(t));

    /// <inheritdoc cref="Scalar.LerpFree"/>
    public static Vector4 LerpFree(Vector4 start, Vector4 end, float t) => start + (end - start) * t;

    public static Vector4 operator +(Vector4 a, Vector4 b) => Own(Raw(a) + Raw(b));
    public static Vector4 operator -(Vector4 a, Vector4 b) => Own(Raw(a) - Raw(b));
    public static Vector4 operator -(Vector4 v) => Own(-Raw(v));
    public static Vector4 operator *(Vector4 v, float factor) => Own(Raw(v) * factor);
    public static Vector4 operator *(float factor, Vector4 v) => v * factor;
    public static Vector4 operator /(Vector4 v, float divisor) => Own(Raw(v) / divisor);

    public static bool operator ==(Vector4 a, Vector4 b) => (a - b).SquaredLength < Vector2.EqualityTolerance;
    public static bool operator !=(Vector4 a, Vector4 b) => !(a == b);

    public bool Equals(Vector4 other) => Raw(this).Equals(Raw(other));
    public override bool Equals(object? other) => other is Vector4 vector && Equals(vector);
    public override int GetHashCode() => HashCode.Combine(X, Y, Z, W);

    public void Deconstruct(out float x, out float y, out float z, out float w) => (x, y, z, w) = (X, Y, Z, W);

    public override string ToString() =>
        string.Create(CultureInfo.InvariantCulture, $"({X:0.###}, {Y:0.###}, {Z:0.###}, {W:0.###})");

    internal static Numeric Raw(Vector4 v) => Unsafe.BitCast<Vector4, Numeric>(v);
    internal static Vector4 Own(Numeric v) => Unsafe.BitCast<Numeric, Vector4>(v);
}
