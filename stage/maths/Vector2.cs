using System.Globalization;
using System.Runtime.CompilerServices;
using Numeric = System.Numerics.Vector2;

namespace Stage;

/// <summary>
/// A point, direction or size in the plane: x to the right, y up.
/// <c>==</c> forgives rounding, <see cref="Equals(Vector2)"/> doesn't.
/// </summary>
public readonly struct Vector2(float x, float y) : IEquatable<Vector2>
{
    /// <summary>Below this squared distance two vectors count as equal.</summary>
    internal const float EqualityTolerance = 9.99999944e-11f;

    /// <summary>A vector this short has no direction worth keeping.</summary>
    internal const float ShortestDirection = 0.00001f;

    public static Vector2 Zero => default;
    public static Vector2 One => new(1, 1);
    public static Vector2 Right => new(1, 0);
    public static Vector2 Left => new(-1, 0);
    public static Vector2 Up => new(0, 1);
    public static Vector2 Down => new(0, -1);

    public float X { get; init; } = x;
    public float Y { get; init; } = y;

    public float Length => Raw(this).Length();
    public float SquaredLength => Raw(this).LengthSquared();

    /// <summary>The direction with length 1; zero when there is hardly any.</summary>
    public Vector2 Normalized => Length > ShortestDirection ? this / Length : Zero;

    public static float Dot(Vector2 a, Vector2 b) => Numeric.Dot(Raw(a), Raw(b));

    public static float Distance(Vector2 a, Vector2 b) => (a - b).Length;

    /// <summary>The turn from one direction to the other in degrees; positive is counter-clockwise.</summary>
    public static float SignedAngle(Vector2 from, Vector2 to) =>
        Angle.ToDegrees(MathF.Atan2(from.X * to.Y - from.Y * to.X, Dot(from, to)));

    public static Vector2 Min(Vector2 a, Vector2 b) => Own(Numeric.Min(Raw(a), Raw(b)));

    public static Vector2 Max(Vector2 a, Vector2 b) => Own(Numeric.Max(Raw(a), Raw(b)));

    /// <inheritdoc cref="Scalar.Lerp"/>
    public static Vector2 Lerp(Vector2 start, Vector2 end, float t) => LerpFree(start, end, Scalar.Clamp01(t));

    /// <inheritdoc cref="Scalar.LerpFree"/>
    public static Vector2 LerpFree(Vector2 start, Vector2 end, float t) => start + (end - start) * t;

    /// <inheritdoc cref="Scalar.StepTowards"/>
    public static Vector2 StepTowards(Vector2 current, Vector2 target, float maxStep)
    {
        var distance = Distance(current, target);
        return distance <= maxStep ? target : current + (target - current) * (maxStep / distance);
    }

    public static Vector2 operator +(Vector2 a, Vector2 b) => Own(Raw(a) + Raw(b));
    public static Vector2 operator -(Vector2 a, Vector2 b) => Own(Raw(a) - Raw(b));
    public static Vector2 operator -(Vector2 v) => Own(-Raw(v));
    public static Vector2 operator *(Vector2 v, float factor) => Own(Raw(v) * factor);
    public static Vector2 operator *(float factor, Vector2 v) => v * factor;
    public static Vector2 operator /(Vector2 v, float divisor) => new(v.X / divisor, v.Y / divisor);

    /// <summary>Component by component.</summary>
    public static Vector2 operator *(Vector2 a, Vector2 b) => Own(Raw(a) * Raw(b));

    /// <summary>Component by component.</summary>
    public static Vector2 operator /(Vector2 a, Vector2 b) => Own(Raw(a) / Raw(b));

    public static bool operator ==(Vector2 a, Vector2 b) => (a - b).SquaredLength < EqualityTolerance;
    public static bool operator !=(Vector2 a, Vector2 b) => !(a == b);

    public bool Equals(Vector2 other) => Raw(this).Equals(Raw(other));
    public override bool Equals(object? other) => other is Vector2 vector && Equals(vector);
    public override int GetHashCode() => HashCode.Combine(X, Y);

    public void Deconstruct(out float x, out float y) => (x, y) = (X, Y);

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"({X:0.###}, {Y:0.###})");

    private static Numeric Raw(Vector2 v) => Unsafe.BitCast<Vector2, Numeric>(v);
    private static Vector2 Own(Numeric v) => Unsafe.BitCast<Numeric, Vector2>(v);
}
