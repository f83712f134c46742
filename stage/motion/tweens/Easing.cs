namespace Stage.Animation;

/// <summary>How a motion spends its time: turns the share of the time that has passed into the share of the way that is done.</summary>
/// <param name="shape">Asked between 0 and 1 only; both ends are exact whatever it says.</param>
public sealed class Easing(Func<float, float> shape)
{
    public static Easing Linear { get; } = new(static t => t);

    /// <summary>Starts softly.</summary>
    public static Easing In { get; } = new(static t => t * t);

    /// <summary>Stops softly.</summary>
    public static Easing Out { get; } = In.Mirrored();

    public static Easing InOut { get; } = In.AtBothEnds();

    public static Easing InCubic { get; } = new(static t => t * t * t);

    public static Easing OutCubic { get; } = InCubic.Mirrored();

    public static Easing InOutCubic { get; } = InCubic.AtBothEnds();

    /// <summary>Like a pendulum: for what swings to and fro.</summary>
    public static Easing Swing { get; } = new(static t => (1 - MathF.Cos(t * MathF.PI)) / 2);

    /// <summary>Stays where it is, and jumps when the time is up.</summary>
    public static Easing Jump { get; } = new(static _ => 0);

    /// <summary>Moves in equal jumps, the last of them when the time is up.</summary>
    public static Easing Steps(int count) => new(t => MathF.Floor(t * count + 0.001f) / count);

    /// <summary>Starts quickly, swings past the mark by a share of the way, and settles.</summary>
    public static Easing OutPast(float overshoot)
    {
        var tension = TensionFor(overshoot);
        return new Easing(t => 1 + (t - 1) * (t - 1) * ((tension + 1) * (t - 1) + tension));
    }

    /// <summary>Starts softly, swings past the mark by a share of the way, and settles.</summary>
    public static Easing InOutPast(float overshoot)
    {
        var past = OutPast(overshoot);
        return new Easing(t => past.At(t * t));
    }

    public float At(float time) => time <= 0 ? 0 : time >= 1 ? 1 : shape(time);

    private Easing Mirrored() => new(t => 1 - At(1 - t));

    private Easing AtBothEnds() => new(t => t < 0.5f ? At(2 * t) / 2 : 1 - At(2 - 2 * t) / 2);

    // The curve peaks 4s³ / 27(s + 1)² above 1. That grows with the tension s, so halving the range finds it.
    private static float TensionFor(float overshoot)
    {
        var (low, high) = (0f, 20f);
        while (high - low > 0.0001f)
        {
            var tension = (low + high) / 2;
            var peak = 4 * tension * tension * tension / (27 * (tension + 1) * (tension + 1));
            (low, high) = peak < overshoot ? (tension, high) : (low, tension);
        }
        return low;
    }
}
