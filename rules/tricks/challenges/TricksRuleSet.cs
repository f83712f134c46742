namespace tricks.vesk.enums;

/// <summary>Special rules of challenges: the person's hand changes after each trick.</summary>
public enum TricksRuleSet
{
    /// <summary>The suits stay, the ranks change.</summary>
    LostInTheWoods = 0,

    /// <summary>The ranks stay, the suits change.</summary>
    LostInTheWoodsHeroic = 1,
}
