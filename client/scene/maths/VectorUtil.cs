using Stage;

namespace zyv.core;

/// <summary>Vectors component by component, and angles in radians, where the engine speaks of degrees.</summary>
public static class VectorUtil
{
    public static float SquaredDistance(this Vector3 a, Vector3 b) => (a - b).SquaredLength;

    public static Vector2 Abs(this Vector2 v) => new(MathF.Abs(v.X), MathF.Abs(v.Y));
    public static Vector3 Abs(this Vector3 v) => new(v.XY.Abs(), MathF.Abs(v.Z));
    public static Vector4 Abs(this Vector4 v) => new(v.XYZ.Abs(), MathF.Abs(v.W));

    public static Vector2 ToV2(this float f) => new(f, f);
    public static Vector2 ToV2(this Vector3 v) => v.XY;
    public static Vector3 ToV3(this float f) => new(f, f, f);
    public static Vector3 ToV3(this Vector2 v) => new(v);

    public static Vector2 withX(this Vector2 v, float x) => v with { X = x };
    public static Vector2 withY(this Vector2 v, float y) => v with { Y = y };
    public static Vector3 withX(this Vector3 v, float x) => v with { X = x };
    public static Vector3 withY(this Vector3 v, float y) => v with { Y = y };
    public static Vector3 withZ(this Vector3 v, float z) => v with { Z = z };

    public static Vector2 plusX(this Vector2 v, float amount) => v with { X = v.X + amount };
    public static Vector2 plusY(this Vector2 v, float amount) => v with { Y = v.Y + amount };
    public static Vector3 plusX(this Vector3 v, float amount) => v with { X = v.X + amount };
    public static Vector3 plusY(this Vector3 v, float amount) => v with { Y = v.Y + amount };
    public static Vector3 plusZ(this Vector3 v, float amount) => v with { Z = v.Z + amount };

    public static Vector2 Clamp01(this Vector2 v) => new(v.X.Clamp01(), v.Y.Clamp01());
    public static Vector3 Clamp01(this Vector3 v) => new(v.XY.Clamp01(), v.Z.Clamp01());

    /// <summary>Where the bounds are crossed, what lies below <paramref name="min"/> becomes that, and all else <paramref name="max"/>.</summary>
    public static Vector3 Clamp(this Vector3 input, Vector3 min, Vector3 max)
    {
        return new Vector3(Limit(input.X, min.X, max.X), Limit(input.Y, min.Y, max.Y), Limit(input.Z, min.Z, max.Z));

        static float Limit(float value, float min, float max) => value < min ? min : value > max ? max : value;
    }

    /// <summary>Stricter than <c>==</c> near 0, and more forgiving far from it: see <see cref="Scalar.Approximately"/>.</summary>
    public static bool Approximately(this Vector2 v, Vector2 other) => Scalar.Approximately(v.X, other.X) && Scalar.Approximately(v.Y, other.Y);

    /// <inheritdoc cref="Approximately(Vector2, Vector2)"/>
    public static bool Approximately(this Vector3 v, Vector3 other) => v.XY.Approximately(other.XY) && Scalar.Approximately(v.Z, other.Z);

    /// <summary>The signs that lead from that corner or edge of a box towards its centre.</summary>
    public static Vector3 GetTextAnchorOffsetScale(this Alignment anchor) =>
        Enum.IsDefined(anchor) ? new Vector3(1 - (int)anchor % 3, (int)anchor / 3 - 1, 0) : Vector3.Zero;

    /// <summary>In radians; negative when <paramref name="fromVector"/> points away from <paramref name="toVectorsRight"/>.</summary>
    public static float GetSignedAngleBetweenVectors(this Vector3 fromVector, Vector3 toVector, Vector3 toVectorsRight)
    {
        var from = fromVector.Normalized;
        var angle = MathF.Acos(Vector3.Dot(from, toVector.Normalized).Clamp(-1, 1));
        return Vector3.Dot(from, toVectorsRight.Normalized) < 0 ? -angle : angle;
    }

    /// <summary>Replaces the local rotation by a turn about the normal, as large as the angle between the two facings.</summary>
    public static void FaceAlongPlane(this Transform transform, Vector3 heading, Vector3 destinationRight, Vector3 startFacing, Vector3 planeNormal) =>
        transform.LocalRotation = Quaternion.AroundAxis(planeNormal, Angle.ToDegrees(startFacing.GetSignedAngleBetweenVectors(heading, destinationRight)));

    /// <summary>Negative behind the plane. A true distance only if the normal has length 1.</summary>
    public static float PlanePointDistance(this Vector3 planeCenter, Vector3 planeNormal, Vector3 point) => Vector3.Dot(planeNormal, point - planeCenter);

    /// <summary>Takes a scale out of a vector. Animations shrink things to nothing: such a component stays undivided.</summary>
    internal static Vector3 Unscaled(this Vector3 v, Vector3 scale)
    {
        return v / new Vector3(Divisor(scale.X), Divisor(scale.Y), Divisor(scale.Z));

        static float Divisor(float factor) => float.IsFinite(1 / factor) ? factor : 1;
    }
}
