using Stage;
using Stage.Animation;
using Stage.Effects;
using Tricks.Look;

namespace Tricks.Motion;

/// <summary>
/// Brass light on the lacquer: <c>new Particles(Sparkles.Burst)</c>. Lengths are pixels of a window 1280 wide; in the world,
/// scale the object. The emitter's graphic or renderer tints them.
/// </summary>
internal static class Sparkles
{
    // Light is added to what lies behind, and the lacquer brings green and blue of its own: amber comes out as brass.
    private static readonly Colour Amber = new(1, 0.52f, 0.1f);
    private static readonly Colour Ember = new(1, 0.34f, 0);

    private static readonly Curve Twinkle = new() { { 0, 0.2f }, { 0.25f, 1, Easing.Out }, { 1, 0, Easing.In } };
    private static readonly Curve Flash = new() { { 0, 1 }, { 1, 0, Easing.Out } };
    private static readonly Curve Breath = new() { { 0, 0 }, { 0.5f, 1, Easing.Swing }, { 1, 0, Easing.Swing } };

    // Filings of metal, not light: they cover what is behind them, so they show on ivory too, and shrink instead of fading to grey.
    private static readonly ParticleStyle Grain = new()
    {
        Shape = SparkShape.Dot, Size = (3, 6), Shines = false, Colour = Palette.BrassLight, LastColour = Palette.Brass,
        Growth = new() { { 0, 1 }, { 1, 0, Easing.In } }, Strength = new() { { 0, 1 } },
    };

    private static readonly ParticleStyle Star = Grain with { Shape = SparkShape.Star, Growth = Twinkle };

    /// <summary>Something was won: a flash, a wave, and stars that fall. About 250 wide and over in a second.</summary>
    public static ParticleStyle[] Burst { get; } =
    [
        new() { Burst = 1, Size = 240, Seconds = 0.45f, Colour = Amber, LastColour = Ember, Strength = Flash },
        new() { Burst = 1, Size = 100, Seconds = 0.3f, Colour = Palette.BrassLight, Strength = Flash },
        new()
        {
            Burst = 1, Shape = SparkShape.Ring, Size = 190, Seconds = 0.4f, Colour = Amber, LastColour = Ember,
            Growth = new() { { 0, 0.15f }, { 1, 1, Easing.OutCubic } }, Strength = new() { { 0, 1 }, { 1, 0, Easing.InOut } },
        },
        Grain with { Burst = 42, Seconds = (0.5f, 1), Radius = (4, 14), Speed = (160, 640), Drag = 5, Pull = new Vector2(0, -70) },
        Star with
        {
            Burst = 13, Size = (20, 40), Seconds = (0.6f, 1), Radius = (10, 18), Speed = (280, 580), Drag = 5,
            Pull = new Vector2(0, -50), Spin = (-70, 70),
        },
    ];

    /// <summary>Something matters now: a light that breathes, with motes that rise from it. About 200 wide.</summary>
    public static ParticleStyle[] Glow { get; } =
    [
        new() { Burst = 1, PerSecond = 1, Size = 230, Seconds = 1.7f, Colour = Amber with { A = 0.55f }, Strength = Breath },
        new() { Burst = 1, PerSecond = 1, Size = 120, Seconds = 1.7f, Colour = Palette.Brass with { A = 0.4f }, Strength = Breath },
        Grain with { PerSecond = 16, Seconds = (1.2f, 2), Radius = (20, 70), Speed = (2, 10), Pull = new Vector2(0, 30), Growth = Breath },
        Star with { PerSecond = 5, Size = (16, 28), Seconds = (0.8f, 1.2f), Radius = (35, 75), Spin = (-30, 30), Growth = Breath },
    ];

    /// <summary>Behind something that flies: a streak of light that crumbles into stars.</summary>
    public static ParticleStyle[] Trail { get; } =
    [
        new()
        {
            TrailGap = 5, Size = 48, Seconds = 0.45f, Colour = Amber with { A = 0.3f }, LastColour = Ember with { A = 0.4f },
            Growth = new() { { 0, 1 }, { 1, 0.3f } }, Strength = Flash,
        },
        new() { TrailGap = 4, Size = 16, Seconds = 0.3f, Colour = Palette.BrassLight with { A = 0.45f }, Strength = Flash },
        Grain with { TrailGap = 9, Size = (2.5f, 5), Seconds = (0.35f, 0.8f), Radius = (2, 12), Speed = (20, 90), Drag = 3, Pull = new Vector2(0, -90) },
        Star with
        {
            TrailGap = 38, Size = (14, 28), Seconds = (0.4f, 0.7f), Radius = (4, 16), Speed = (20, 70), Drag = 3,
            Pull = new Vector2(0, -60), Spin = (-120, 120),
        },
    ];
}
