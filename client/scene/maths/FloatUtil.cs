using Stage;

namespace zyv.core;

/// <summary>Keeps a number within bounds. What is not a number stays so.</summary>
public static class FloatUtil
{
    /// <summary>The bounds may come in either order.</summary>
    public static float Clamp(this float value, float clamp1, float clamp2) =>
        MathF.Min(MathF.Max(value, MathF.Min(clamp1, clamp2)), MathF.Max(clamp1, clamp2));

    public static float Clamp01(this float value) => Scalar.Clamp01(value);

    [Obsolete("Use Scalar.Approximately instead.")]
    public static bool Approximately(this float lhs, float rhs) => Scalar.Approximately(lhs, rhs);
}
