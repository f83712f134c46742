using System.Globalization;
using Numeric = System.Numerics.Quaternion;

namespace Stage;

/// <summary>
/// A rotation. <c>a * b</c> turns by b first, then by a. Angles are degrees; seen with the axis pointing at you,
/// a positive turn goes clockwise.
/// <c>==</c> forgives rounding but tells a quaternion from its negation, although both turn alike.
/// </summary>
public readonly struct Quaternion : IEquatable<Quaternion>
{
    private const float EqualityTolerance = 0.999999f;

    // Kept in the library's own type, so that values travel in vector registers.
    internal readonly Numeric Raw;

    public Quaternion(float x, float y, float z, float w) => Raw = new Numeric(x, y, z, w);

    internal Quaternion(Numeric raw) => Raw = raw;

    public static Quaternion Identity => new(0, 0, 0, 1);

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

    public Quaternion Inverse => new(Numeric.Inverse(Raw));

    internal bool IsNormalized => MathF.Abs(Dot(this, this) - 1) < 0.00001f;

    public Quaternion Normalized => Dot(this, this) > 0 ? new(Numeric.Normalize(Raw)) : Identity;

    /// <summary>
    /// The pitch about x, heading about y and roll about z that <see cref="FromEuler(Vector3)"/> turns into this
    /// rotation, each above -180 and up to 180.
    /// </summary>
    public Vector3 Euler
    {
        get
        {
            var turned = Matrix.Rotation(this);
            var level = MathF.Sqrt(turned[0, 2] * turned[0, 2] + turned[2, 2] * turned[2, 2]);
            var pitch = MathF.Atan2(-turned[1, 2], level);

            // Looking straight up or down, heading and roll turn about one axis: all of it counts as heading.
            var (heading, roll) = level < 0.0001f
                ? (MathF.Atan2(-turned[2, 0], turned[0, 0]), 0)
                : (MathF.Atan2(turned[0, 2], turned[2, 2]), MathF.Atan2(turned[1, 0], turned[1, 1]));
            return new Vector3(Angle.ToDegrees(pitch), Angle.ToDegrees(heading), Angle.ToDegrees(roll));
        }
    }

    /// <summary>Rolls about z first, then pitches about x, then turns about y.</summary>
    public static Quaternion FromEuler(float x, float y, float z) =>
        new(Numeric.CreateFromYawPitchRoll(Angle.ToRadians(y), Angle.ToRadians(x), Angle.ToRadians(z)));

    /// <inheritdoc cref="FromEuler(float, float, float)"/>
    public static Quaternion FromEuler(Vector3 degrees) => FromEuler(degrees.X, degrees.Y, degrees.Z);

    public static Quaternion AroundAxis(Vector3 axis, float degrees)
    {
        var direction = axis.Normalized;
        return direction.Equals(Vector3.Zero)
            ? Identity
            : new(Numeric.CreateFromAxisAngle(direction.Raw, Angle.ToRadians(degrees)));
    }

    /// <summary>The shortest turn that brings one direction onto the other.</summary>
    public static Quaternion Between(Vector3 from, Vector3 to)
    {
        var axis = Vector3.Cross(from, to);
        if (axis.Length > Vector2.ShortestDirection * from.Length * to.Length)
            return AroundAxis(axis / axis.Length, Vector3.AngleBetween(from, to));
        if (Vector3.Dot(from, to) >= 0)
            return Identity;

        var anyOther = MathF.Abs(from.Normalized.X) < 0.9f ? Vector3.Right : Vector3.Up;
        return AroundAxis(Vector3.Cross(from, anyOther), 180);
    }

    /// <summary>Looks along <paramref name="forward"/>, with the head as near to world up as that allows.</summary>
    public static Quaternion LookAlong(Vector3 forward) => LookAlong(forward, Vector3.Up);

    /// <summary>Looks along <paramref name="forward"/>, with the head as near to <paramref name="up"/> as that allows.</summary>
    public static Quaternion LookAlong(Vector3 forward, Vector3 up)
    {
        var ahead = forward.Normalized;
        if (ahead.Equals(Vector3.Zero))
            return Identity;

        var right = Vector3.Cross(up.Normalized, ahead).Normalized;
        return right.Equals(Vector3.Zero)
            ? Between(Vector3.Forward, ahead)
            : new(Numeric.CreateFromRotationMatrix(
                Matrix.FromAxes(right, Vector3.Cross(ahead, right), ahead).ForRowVectors()));
    }

    /// <summary>The angle of the turn that leads from one rotation to the other, 0 to 180 degrees.</summary>
    public static float AngleBetween(Quaternion a, Quaternion b)
    {
        var turn = a.Inverse * b;
        return Angle.ToDegrees(2 * MathF.Atan2(new Vector3(turn.X, turn.Y, turn.Z).Length, MathF.Abs(turn.W)));
    }

    /// <summary>Turns evenly from start to end on the short way, and never beyond either.</summary>
    public static Quaternion Slerp(Quaternion start, Quaternion end, float t) => SlerpFree(start, end, Scalar.Clamp01(t));

    /// <summary>Like <see cref="Slerp"/>, but goes on turning outside 0 to 1.</summary>
    public static Quaternion SlerpFree(Quaternion start, Quaternion end, float t) =>
        new(Numeric.Slerp(start.Raw, end.Raw, t));

    /// <summary>Nearly <see cref="Slerp"/> for rotations that lie close together, and cheaper.</summary>
    public static Quaternion Lerp(Quaternion start, Quaternion end, float t) =>
        new(Numeric.Lerp(start.Raw, end.Raw, Scalar.Clamp01(t)));

    /// <summary>Turns towards the target by at most <paramref name="maxDegrees"/> and stops there.</summary>
    public static Quaternion StepTowards(Quaternion current, Quaternion target, float maxDegrees)
    {
        var angle = AngleBetween(current, target);
        return angle <= maxDegrees ? target : SlerpFree(current, target, maxDegrees / angle);
    }

    public static float Dot(Quaternion a, Quaternion b) => Numeric.Dot(a.Raw, b.Raw);

    public static Quaternion operator *(Quaternion a, Quaternion b) => new(a.Raw * b.Raw);

    public static Vector3 operator *(Quaternion rotation, Vector3 direction) =>
        new(System.Numerics.Vector3.Transform(direction.Raw, rotation.Raw));

    public static bool operator ==(Quaternion a, Quaternion b) => Dot(a, b) > EqualityTolerance;
    public static bool operator !=(Quaternion a, Quaternion b) => !(a == b);

    public bool Equals(Quaternion other) => Raw.Equals(other.Raw);
    public override bool Equals(object? other) => other is Quaternion quaternion && Equals(quaternion);
    public override int GetHashCode() => HashCode.Combine(X, Y, Z, W);

    public override string ToString() =>
        string.Create(CultureInfo.InvariantCulture, $"({X:0.####}, {Y:0.####}, {Z:0.####}, {W:0.####})");
}
