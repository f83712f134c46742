namespace tricks.vesk.enums;

public enum TricksSuits
{
    Invalid = 0,
    Bells = 1,
    Keys = 2,
    Moons = 3,

    /// <summary>Only in decks with a fourth suit.</summary>
    Hat = 4,
}

public static class TricksSuitsUtils
{
    /// <summary>The suits of every deck.</summary>
    public static IReadOnlyList<TricksSuits> Suits { get; } = [TricksSuits.Bells, TricksSuits.Keys, TricksSuits.Moons];

    /// <summary>The colour in which texts name the suit.</summary>
    public static string SuitColor(this TricksSuits suit) => suit switch
    {
        TricksSuits.Bells => "#f28a11",
        TricksSuits.Keys => "#7c97c4",
        TricksSuits.Moons => "#663c81",
        TricksSuits.Hat => "#2c4f16",
        _ => "",
    };
}
