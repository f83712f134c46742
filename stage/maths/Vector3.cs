/*
 * Holds three floats as one immutable value, with the arithmetic for places, directions and
 * scales. The operators work on Raw or on the single components and wrap the result in a new
 * value, so operands never change. Blending and stepping are built from those operators. The
 * limits for equality and for the shortest direction come from Vector2, so both types judge alike.
 */
using System.Globalization;
using Numeric = System.Numerics.Vector3;

namespace Stage;

/// <summary>
/// A point, direction or scale in the world: x to the right, y up, z forward into the view (left-handed).
/// <c>==</c> forgives rounding, <see cref="Equals(Vector3)"/> doesn't.
/// </summary>
public readonly struct Vector3 : IEquatable<Vector3>
{
    // Kept in the library's own type, so that values travel in vector registers.
    internal readonly Numeric Raw;

    public Vector3(float x, float y, float z) => Raw = new Numeric(x, y, z);

    internal Vector3(Numeric raw) => Raw = raw;

    /// <summary>
    /// A plane vector lands at depth 0 unless z is given; Smoothing uses this to run its Vector2
    /// version through the Vector3 one.
    /// </summary>
    public Vector3(Vector2 xy, float z = 0) : this(xy.X, xy.Y, z)
    {
    }

    public static Vector3 Zero => default;
    public static Vector3 One => new(1, 1, 1);
    public static Vector3 Right => new(1, 0, 0);
    public static Vector3 Left => new(-1, 0, 0);
    public static Vector3 Up => new(0, 1, 0);
    public static Vector3 Down => new(0, -1, 0);
    public static Vector3 Forward => new(0, 0, 1);
    public static Vector3 Back => new(0, 0, -1);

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
        // Can be set only while a value is being made, which includes a copy: place with { Z = 5 }
        // keeps X and Y.
        init => Raw.Z = value;
    }

    public Vector2 XY => new(X, Y);

    public float Length => Raw.Length();
    public float SquaredLength => Raw.LengthSquared();

    /// <inheritdoc cref="Vector2.Normalized"/>
    public Vector3 Normalized => Length > Vector2.ShortestDirection ? this / Length : Zero;

    /// <summary>
    /// Negative when the two point more than 90 degrees apart; Smoothing reads that sign to notice
    /// that a value has crossed its target.
    /// </summary>
    public static float Dot(Vector3 a, Vector3 b) => Numeric.Dot(a.Raw, b.Raw);

    /// <summary>Right × up gives forward.</summary>
    public static Vector3 Cross(Vector3 a, Vector3 b) => new(Numeric.Cross(a.Raw, b.Raw));

    public static float Distance(Vector3 a, Vector3 b) => (a - b).Length;

    /// <summary>The angle between two directions, 0 to 180 degrees.</summary>
    public static float AngleBetween(Vector3 a, Vector3 b) =>
        Angle.ToDegrees(MathF.Atan2(Cross(a, b).Length, Dot(a, b)));

    /// <summary>
    /// Chosen per component, so the result may be neither input: (1, 5, 0) and (3, 2, 0) give (1,
    /// 2, 0).
    /// </summary>
    public static Vector3 Min(Vector3 a, Vector3 b) => new(Numeric.Min(a.Raw, b.Raw));

    public static Vector3 Max(Vector3 a, Vector3 b) => new(Numeric.Max(a.Raw, b.Raw));

    /// <inheritdoc cref="Scalar.Lerp"/>
    public static Vector3 Lerp(Vector3 start, Vector3 end, float t) => LerpFree(start, end, Scalar.Clamp01(t));

    /// <inheritdoc cref="Scalar.LerpFree"/>
    public static Vector3 LerpFree(Vector3 start, Vector3 end, float t) => start + (end - start) * t;

    /// <inheritdoc cref="Scalar.StepTowards"/>
    public static Vector3 StepTowards(Vector3 current, Vector3 target, float maxStep)
    {
        var distance = Distance(current, target);
        // From (0, 0, 0) to (0, 0, 10) with a maxStep of 4 the factor is 4 / 10, which gives (0,
        // 0, 4). With both at the same place and a maxStep of 0, the first branch avoids dividing
        // 0 by 0.
        return distance <= maxStep ? target : current + (target - current) * (maxStep / distance);
    }

    public static Vector3 operator +(Vector3 a, Vector3 b) => new(a.Raw + b.Raw);
    public static Vector3 operator -(Vector3 a, Vector3 b) => new(a.Raw - b.Raw);
    public static Vector3 operator -(Vector3 v) => new(-v.Raw);
    public static Vector3 operator *(Vector3 v, float factor) => new(v.Raw * factor);
    public static Vector3 operator *(float factor, Vector3 v) => v * factor;
    /// <summary>
    /// A divisor of 0 doesn't throw but yields infinities or NaN, hence the length check in
    /// Normalized.
    /// </summary>
    public static Vector3 operator /(Vector3 v, float divisor) => new(v.X / divisor, v.Y / divisor, v.Z / divisor);

    /// <summary>Component by component.</summary>
    public static Vector3 operator *(Vector3 a, Vector3 b) => new(a.Raw * b.Raw);

    /// <summary>Component by component.</summary>
    public static Vector3 operator /(Vector3 a, Vector3 b) => new(a.X / b.X, a.Y / b.Y, a.Z / b.Z);

    /// <summary>
    /// The limit is on the squared distance, so vectors less than about 0.00001 apart are equal.
    /// This isn't transitive: a and c can differ though both equal b.
    /// </summary>
    public static bool operator ==(Vector3 a, Vector3 b) => (a - b).SquaredLength < Vector2.EqualityTolerance;
    public static bool operator !=(Vector3 a, Vector3 b) => !(a == b);

    public bool Equals(Vector3 other) => Raw.Equals(other.Raw);
    public override bool Equals(object? other) => other is Vector3 vector && Equals(vector);
    /// <summary>
    /// Agrees with Equals, not with ==, so two vectors that are == can still be different keys in a
    /// dictionary.
    /// </summary>
    public override int GetHashCode() => HashCode.Combine(X, Y, Z);

    public void Deconstruct(out float x, out float y, out float z) => (x, y, z) = (X, Y, Z);

    public override string ToString() =>
        string.Create(CultureInfo.InvariantCulture, $"({X:0.###}, {Y:0.###}, {Z:0.###})");
}
