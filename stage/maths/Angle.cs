namespace Stage;

/// <summary>Angles in degrees, where 350 and -10 are one direction and the short way round counts.</summary>
public static class Angle
{
    private const float DegreesPerRadian = 180 / MathF.PI;

    public static float ToRadians(float degrees) => degrees / DegreesPerRadian;

    public static float ToDegrees(float radians) => radians * DegreesPerRadian;

    /// <summary>The same direction as a number above -180 and up to 180.</summary>
    public static float Wrap(float degrees)
    {
        var wrapped = MathF.IEEERemainder(degrees, 360);
        return wrapped <= -180 ? wrapped + 360 : wrapped;
    }

    /// <summary>The turn that leads from one direction to the other on the short way.</summary>
    public static float Difference(float from, float to) => Wrap(to - from);

    public static float Lerp(float start, float end, float t) => start + Difference(start, end) * Scalar.Clamp01(t);

    /// <summary>Turns towards the target on the short way, by at most <paramref name="maxStep"/> degrees.</summary>
    public static float StepTowards(float current, float target, float maxStep) =>
        Scalar.StepTowards(current, current + Difference(current, target), maxStep);
}
