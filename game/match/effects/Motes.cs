using Stage;
using Stage.Animation;
using Stage.Effects;
using tricks.vesk.enums;

namespace Tricks.Matches;

/// <summary>The specks of light round a card, in its units and white, to be tinted. Most set out below it, and come to rest just beyond its edge.</summary>
internal static class Motes
{
    private static readonly ParticleStyle Dot = new()
    {
        Shape = SparkShape.Dot, Shines = false, Size = (5, 9), Seconds = (0.4f, 0.58f), Radius = (70, 85), Speed = (260, 420), Drag = 7,
        Growth = new() { { 0, 1 }, { 1, 0, Easing.In } }, Strength = new() { { 0, 1 } },
    };

    private static readonly ParticleStyle Star = Dot with
    {
        Shape = SparkShape.Star, Size = (20, 34), Spin = (-90, 90), Growth = new() { { 0, 0.2f }, { 0.3f, 1, Easing.Out }, { 1, 0, Easing.In } },
    };

    /// <summary>Stars that rise from behind the card with which the player has won.</summary>
    public static ParticleStyle[] Cheer { get; } =
    [
        Star with { Burst = 7, Direction = (25, 155), Size = (24, 42), Seconds = (0.55f, 0.74f), Speed = (380, 640), Drag = 6 },
        Dot with { Burst = 16, Direction = (10, 170), Seconds = (0.5f, 0.74f), Speed = (300, 700), Drag = 6, Pull = new Vector2(0, -120) },
    ];

    public static ParticleStyle[] Proclamation { get; } = [Star with { Burst = 10, Seconds = (0.55f, 0.78f), Speed = (300, 440), Drag = 6 }];

    /// <summary>On a card and round it, drifting upwards.</summary>
    public static ParticleStyle[] Glitter { get; } =
        [Star with { Burst = 9, Seconds = (0.45f, 0.68f), Radius = (40, 100), Speed = (20, 70), Drag = 2, Pull = new Vector2(0, 160) }];

    /// <summary>Bells scatter, keys glint, moons rise, and hats let something drop.</summary>
    public static ParticleStyle[] Of(TricksSuits suit) => suit switch
    {
        TricksSuits.Bells => [Dot with { Burst = 14 }],
        TricksSuits.Keys => [Star with { Burst = 6, Size = (16, 26) }],
        TricksSuits.Moons => [Dot with { Burst = 8, Shape = SparkShape.Ring, Size = (12, 20), Direction = (-20, 200), Pull = new Vector2(0, 260) }],
        _ => [Dot with { Burst = 12, Direction = (0, 180), Speed = (360, 500), Pull = new Vector2(0, -420) }],
    };
}
