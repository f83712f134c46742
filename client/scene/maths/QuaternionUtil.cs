using Stage;

namespace zyv.core;

/// <summary>Rotations as their four numbers.</summary>
public static class QuaternionUtil
{
    /// <summary>Number by number: a quaternion and its negation differ, although they turn alike.</summary>
    public static bool Approximately(this Quaternion q, Quaternion other) =>
        Scalar.Approximately(q.X, other.X) && Scalar.Approximately(q.Y, other.Y)
        && Scalar.Approximately(q.Z, other.Z) && Scalar.Approximately(q.W, other.W);

    /// <summary>For a matrix that only turns: a scale is not taken out first.</summary>
    public static Quaternion QuaternionFromMatrix(this Matrix m)
    {
        var (x, y, z) = (m[0, 0], m[1, 1], m[2, 2]);
        return new Quaternion(
            Part(x - y - z, sign: m[2, 1] - m[1, 2]),
            Part(y - x - z, sign: m[0, 2] - m[2, 0]),
            Part(z - x - y, sign: m[1, 0] - m[0, 1]),
            Part(x + y + z, sign: 1));

        static float Part(float diagonal, float sign) => MathF.Sqrt(MathF.Max(0, 1 + diagonal)) / (sign < 0 ? -2 : 2);
    }
}
