using System.Globalization;
using Numeric = System.Numerics.Vector2;

namespace Stage;

/// <summary>
/// A point, direction or size in the plane: x to the right, y up.
/// <c>==</c> forgives rounding, <see cref="Equals(Vector2)"/> doesn't.
/// </summary>
public readonly struct Vector2 : IEquatable<Vector2>
{
    /// <summary>Below this squared distance two vectors count as equal.</summary>
    internal const float EqualityTolerance = 9.99999944e-11f;

    /// <summary>A vector this short has no direction worth keeping.</summary>
    internal const float ShortestDirection = 0.00001f;

    // Kept in the library's own type, so that values travel in vector registers.
    internal readonly Numeric Raw;

    public Vector2(float x, float y) => Raw = new Numeric(x, y);

    internal Vector2(Numeric raw) => Raw = raw;

    public static Vector2 Zero => default;
    public static Vector2 One => new(1, 1);
    public static Vector2 Right => new(1, 0);
    public static Vector2 Left => new(-1, 0);
    public static Vector2 Up => new(0, 1);
    public static Vector2 Down => new(0, -1);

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

    public float Length => Raw.Length();
    public float SquaredLength => Raw.LengthSquared();

    /// <summary>The direction with length 1; zero when there is hardly any.</summary>
    public Vector2 Normalized => Length > ShortestDirection ? this / Length : Zero;

    public static float Dot(Vector2 a, Vector2 b) => Numeric.Dot(a.Raw, b.Raw);

    public static float Distance(Vector2 a, Vector2 b) => (a - b).Length;

    /// <summary>The turn from one direction to the other in degrees; positive is counter-clockwise.</summary>
    public static float SignedAngle(Vector2 from, Vector2 to) =>
        Angle.ToDegrees(MathF.Atan2(from.X * to.Y - from.Y * to.X, Dot(from, to)));

    public static Vector2 Min(Vector2 a, Vector2 b) => new(Numeric.Min(a.Raw, b.Raw));

    public static Vector2 Max(Vector2 a, Vector2 b) => new(Numeric.Max(a.Raw, b.Raw));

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

    public static Vector2 operator +(Vector2 a, Vector2 b) => new(a.Raw + b.Raw);
    public static Vector2 operator -(Vector2 a, Vector2 b) => new(a.Raw - b.Raw);
    public static Vector2 operator -(Vector2 v) => new(-v.Raw);
    public static Vector2 operator *(Vector2 v, float factor) => new(v.Raw * factor);
    public static Vector2 operator *(float factor, Vector2 v) => v * factor;
    public static Vector2 operator /(Vector2 v, float divisor) => new(v.X / divisor, v.Y / divisor);

    /// <summary>Component by component.</summary>
    public static Vector2 operator *(Vector2 a, Vector2 b) => new(a.Raw * b.Raw);

    /// <summary>Component by component.</summary>
    public static Vector2 operator /(Vector2 a, Vector2 b) => new(a.Raw / b.Raw);

    public static bool operator ==(Vector2 a, Vector2 b) => (a - b).SquaredLength < EqualityTolerance;
    public static bool operator !=(Vector2 a, Vector2 b) => !(a == b);

    public bool Equals(Vector2 other) => Raw.Equals(other.Raw);
    public override bool Equals(object? other) => other is Vector2 vector && Equals(vector);
    public override int GetHashCode() => HashCode.Combine(X, Y);

    public void Deconstruct(out float x, out float y) => (x, y) = (X, Y);

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"({X:0.###}, {Y:0.###})");
}
