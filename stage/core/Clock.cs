namespace Stage;

/// <summary>
/// The time of the frame. All readings stand still within a frame, so that two parts that compare them agree.
/// </summary>
public static class Clock
{
    /// <summary>Seconds of game time between two fixed steps.</summary>
    public const double FixedStepLength = 0.02;

    // A wait of half a second is over after 15 frames of 1/30 second, whatever rounding says.
    private const double Tolerance = 0.0001;

    /// <summary>Seconds of game time since the start: stands still while <see cref="Scale"/> is 0.</summary>
    public static float Time => (float)ExactTime;

    /// <summary>Seconds of game time since the last frame.</summary>
    public static float FrameTime { get; private set; }

    /// <summary>Seconds on the wall clock since the start.</summary>
    public static float UnscaledTime => (float)ExactUnscaledTime;

    /// <summary>Seconds on the wall clock since the last frame.</summary>
    public static float UnscaledFrameTime { get; private set; }

    /// <summary>How fast game time runs: 1 like the wall clock, 0 not at all.</summary>
    public static float Scale
    {
        get;
        set
        {
            ArgumentOutOfRangeException.ThrowIfNegative(value);
            field = value;
        }
    } = 1;

    /// <summary>1 in the first frame; 0 before it.</summary>
    public static int FrameNumber { get; private set; }

    /// <summary>Set by tests: whatever moves by itself over time is to reach its end in its next step, as animators and tweens do.</summary>
    public static bool SkipsAnimations => World.Current.SkipsAnimations;

    internal static double ExactTime { get; private set; }

    public static double ExactUnscaledTime { get; private set; }

    /// <summary>Whether a moment has come. Ask this, not with &gt;=, or rounding makes a wait one frame too long now and then.</summary>
    public static bool HasReached(double moment, double now) => now >= moment - Tolerance;

    internal static void Reset()
    {
        Scale = 1;
        FrameNumber = 0;
        FrameTime = UnscaledFrameTime = 0;
        ExactTime = ExactUnscaledTime = 0;
    }

    /// <param name="unscaledSeconds">On the wall clock, since the last frame.</param>
    /// <param name="longestGameStep">Game time never moves on by more, before it is scaled.</param>
    internal static void Advance(double unscaledSeconds, double longestGameStep)
    {
        var gameSeconds = Math.Min(unscaledSeconds, longestGameStep) * Scale;
        FrameNumber++;
        FrameTime = (float)gameSeconds;
        UnscaledFrameTime = (float)unscaledSeconds;
        ExactTime += gameSeconds;
        ExactUnscaledTime += unscaledSeconds;
    }
}
