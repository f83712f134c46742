using Stage;

namespace marro;

/// <summary>Cubic curves from a first value at 0 to a last one at 1, drawn towards the two values between.</summary>
public static class Bezier
{
    public static float FloatBezier(float p0, float p1, float p2, float p3, float t)
    {
        var u = 1 - t;
        return u * u * u * p0 + 3 * u * u * t * p1 + 3 * u * t * t * p2 + t * t * t * p3;
    }

    public static Vector3 Vector3Bezier(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float t)
    {
        var u = 1 - t;
        return u * u * u * p0 + 3 * u * u * t * p1 + 3 * u * t * t * p2 + t * t * t * p3;
    }

    /// <summary>
    /// From <paramref name="r"/> to <paramref name="rNext"/>. At each end it turns as its two neighbours there differ, so a chain
    /// of such curves passes its rotations without a jerk.
    /// </summary>
    public static Quaternion QuaternionBezier(Quaternion r, Quaternion rPrev, Quaternion rNext, Quaternion rNext2, float t)
    {
        var leaving = r * Handle(rPrev, rNext);
        var arriving = rNext * Handle(rNext2, r);

        var middle = Quaternion.Slerp(leaving, arriving, t);
        var early = Quaternion.Slerp(Quaternion.Slerp(r, leaving, t), middle, t);
        var late = Quaternion.Slerp(middle, Quaternion.Slerp(arriving, rNext, t), t);
        return Quaternion.Slerp(early, late, t).Normalized;
    }

    /// <summary>The neighbours lie two segments apart, and a handle reaches a third of one.</summary>
    private static Quaternion Handle(Quaternion behind, Quaternion ahead) => Quaternion.Slerp(Quaternion.Identity, behind.Inverse * ahead, 1 / 6f);
}
