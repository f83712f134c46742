namespace tricks.vesk.tutorialScripts;

/// <summary>What a tutorial of the card game can point at. The client knows where each of them is.</summary>
public static class TricksTutorialConstants
{
    public const string DecreeCard = "DecreeCard";
    public const string ScoreChart = "ScoreChart";
    public const string AllMoonCards = "AllMoonCards";
    public const string EndOfTutorialChoice = "EndOfTutorialChoice";

    /// <summary>A card that the player is to look at closely.</summary>
    public const string WylCard = "WylCard";
    public const string TakenTricks = "TakenTricks";
}
