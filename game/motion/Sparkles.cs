using Stage;
using Stage.Animation;
using Stage.Effects;

namespace Tricks.Motion;

/// <summary>
/// Brass light on the lacquer: <c>new Particles(Sparkles.Burst)</c>. Lengths are pixels of a window 1280 wide; in the world,
/// scale the object. The emitter's graphic or renderer tints them.
/// </summary>
internal static class Sparkles
{
    private static readonly Colour Hot = new(1, 0.96f, 0.84f);
    private static readonly Colour Brass = new(0.91f, 0.71f, 0.3f);
    private static readonly Colour Ember = new(0.95f, 0.45f, 0.1f);

    private static readonly Curve Twinkle = new() { { 0, 0.3f }, { 0.2f, 1, Easing.Out }, { 1, 0, Easing.In } };
    private static readonly Curve Flash = new() { { 0, 1 }, { 1, 0, Easing.Out } };
    private static readonly Curve Breath = new() { { 0, 0 }, { 0.5f, 1, Easing.Swing }, { 1, 0, Easing.Swing } };

    /// <summary>Something was won: a flash, a wave, and stars that fall. About 250 wide and over in a second.</summary>
    public static ParticleStyle[] Burst =>
    [
        new() { Burst = 1, Size = 230, Seconds = 0.5f, Colour = Brass, LastColour = Ember, Strength = Flash },
        new()
        {
            Burst = 1, Shape = SparkShape.Ring, Size = 220, Seconds = 0.55f, Colour = Hot, LastColour = Brass,
            Growth = new() { { 0, 0.15f }, { 1, 1, Easing.OutCubic } }, Strength = Flash,
        },
        new()
        {
            Burst = 36, Shape = SparkShape.Dot, Size = (2.5f, 5.5f), Seconds = (0.5f, 1), Radius = (4, 14), Speed = (140, 560), Drag = 4.5f,
            Pull = new Vector2(0, -70), Colour = Hot, LastColour = Ember,
        },
        new()
        {
            Burst = 14, Shape = SparkShape.Star, Size = (18, 38), Seconds = (0.55f, 0.95f), Radius = (8, 16), Speed = (180, 480), Drag = 4.5f,
            Pull = new Vector2(0, -50), Spin = (-90, 90), Colour = Hot, LastColour = Brass, Growth = Twinkle,
        },
    ];

    /// <summary>Something matters now: a light that breathes, with motes that rise from it. About 200 wide.</summary>
    public static ParticleStyle[] Glow =>
    [
        new() { Burst = 1, PerSecond = 1, Size = 220, Seconds = 1.7f, Colour = new Colour(1, 0.66f, 0.25f, 0.6f), Strength = Breath },
        new()
        {
            PerSecond = 12, Shape = SparkShape.Dot, Size = (2, 4.5f), Seconds = (1.2f, 2), Radius = (10, 60), Speed = (2, 10),
            Pull = new Vector2(0, 30), Colour = Hot, LastColour = Brass, Strength = Breath,
        },
        new() { PerSecond = 4, Shape = SparkShape.Star, Size = (14, 26), Seconds = (0.7f, 1.1f), Radius = (25, 70), Spin = (-30, 30), Colour = Hot, Growth = Breath },
    ];

    /// <summary>Behind something that flies: a streak of light that crumbles into stars.</summary>
    public static ParticleStyle[] Trail =>
    [
        new() { TrailGap = 5, Size = 44, Seconds = 0.4f, Colour = Brass with { A = 0.4f }, LastColour = Ember with { A = 0.4f }, Growth = new() { { 0, 1 }, { 1, 0.2f } }, Strength = Flash },
        new()
        {
            TrailGap = 9, Shape = SparkShape.Dot, Size = (2, 4.5f), Seconds = (0.35f, 0.8f), Radius = (0, 9), Speed = (10, 70), Drag = 3,
            Pull = new Vector2(0, -90), Colour = Hot, LastColour = Ember,
        },
        new()
        {
            TrailGap = 34, Shape = SparkShape.Star, Size = (14, 28), Seconds = (0.4f, 0.7f), Radius = (0, 12), Speed = (10, 50), Drag = 3,
            Pull = new Vector2(0, -60), Spin = (-120, 120), Colour = Hot, LastColour = Brass, Growth = Twinkle,
        },
    ];
}
