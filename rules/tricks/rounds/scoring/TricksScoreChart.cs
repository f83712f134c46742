namespace tricks.vesk.enums;

/// <summary>How many points the tricks of a round are worth.</summary>
public enum TricksScoreChart
{
    Standard = 0,
    OnlyHumble = 1,
    OnlyHumbleDefeated = 2,
    OnlyDefeatedVictorious = 3,
    OnlyVictorious = 4,
    Meek = 5,
    HumbleBonus = 6,
    DarkWoods = 7,
    MeekHeroic = 8,
}
