using Stage.Animation;

namespace Stage.Effects;

/// <summary>
/// How the particles of one kind of effect are born, fly and die. Lengths are in the units of the object that emits them, so
/// scaling that scales the effect. Make one style for each kind and share it.
/// </summary>
public sealed record ParticleStyle
{
    /// <summary>How many appear at once whenever the emission begins.</summary>
    public int Burst { get; init; }

    public float PerSecond { get; init; }

    /// <summary>For a trail: one appears each time the object has moved this far, and stays behind. 0 for none.</summary>
    public float TrailGap { get; init; }

    /// <summary>How far from the object they appear.</summary>
    public Spread Radius { get; init; }

    /// <summary>In which direction they appear and fly: degrees against the clock, 0 to the right.</summary>
    public Spread Direction { get; init; } = (0, 360);

    public Spread Speed { get; init; }

    /// <summary>How quickly the air slows them: they fly as far as their speed divided by this.</summary>
    public float Drag { get; init; }

    /// <summary>Acceleration: down for what falls, up for what rises.</summary>
    public Vector2 Pull { get; init; }

    public Spread Seconds { get; init; } = 1;

    public SparkShape Shape { get; init; }

    /// <summary>Adds its light to what lies behind instead of covering it: bright on a dark ground, unseen on a white one.</summary>
    public bool Shines { get; init; } = true;

    public Spread Size { get; init; } = 1;

    /// <summary>Degrees a second.</summary>
    public Spread Spin { get; init; }

    public Colour Colour { get; init; } = Colour.White;

    /// <summary>What the colour has turned into when they die.</summary>
    public Colour? LastColour { get; init; }

    /// <summary>Times the size, over a life from 0 to 1.</summary>
    public Curve Growth { get; init; } = new() { { 0, 1 } };

    /// <summary>Times the colour's alpha, over a life from 0 to 1.</summary>
    public Curve Strength { get; init; } = new() { { 0, 0 }, { 0.1f, 1, Easing.Out }, { 1, 0, Easing.In } };
}

/// <summary>A range from which each particle draws its own value: <c>(2, 5)</c>, or a single number.</summary>
public readonly record struct Spread(float Least, float Most)
{
    public static implicit operator Spread(float always) => new(always, always);

    public static implicit operator Spread((float Least, float Most) range) => new(range.Least, range.Most);

    internal float At(float share) => Scalar.Lerp(Least, Most, share);

    internal float Draw(Random random) => At(random.NextSingle());
}
