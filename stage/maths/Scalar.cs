namespace Stage;

/// <summary>What a single number needs in motion: comparing, blending, bounded steps.</summary>
public static class Scalar
{
    private const float RelativeTolerance = 0.000001f;
    private const float AbsoluteTolerance = float.Epsilon * 8;

    /// <summary>
    /// Equal up to rounding. The tolerance grows with the numbers, so beside 0 only 0 itself passes.
    /// </summary>
    public static bool Approximately(float a, float b) =>
        MathF.Abs(b - a) < MathF.Max(RelativeTolerance * MathF.Max(MathF.Abs(a), MathF.Abs(b)), AbsoluteTolerance);

    /// <summary>From <paramref name="start"/> at 0 to <paramref name="end"/> at 1, and never beyond either.</summary>
    public static float Lerp(float start, float end, float t) => LerpFree(start, end, Clamp01(t));

    /// <summary>Like <see cref="Lerp"/>, but goes on in a straight line outside 0 to 1.</summary>
    public static float LerpFree(float start, float end, float t) => start + (end - start) * t;

    /// <summary>How far a value lies on the way from start to end, from 0 to 1; 0 when there is no way.</summary>
    public static float Progress(float start, float end, float value) =>
        start == end ? 0 : Clamp01((value - start) / (end - start));

    /// <summary>Goes towards the target by at most <paramref name="maxStep"/> and stops there.</summary>
    public static float StepTowards(float current, float target, float maxStep) =>
        MathF.Abs(target - current) <= maxStep ? target : current + MathF.Sign(target - current) * maxStep;

    public static float Clamp01(float value) => value < 0 ? 0 : value > 1 ? 1 : value;
}
