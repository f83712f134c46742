namespace tricks.vesk.enums;

/// <summary>What a number of tricks is called at the end of a round.</summary>
public enum TrickScoreChartDescriptors
{
    Humble = 0,
    Defeated = 1,
    Victorious = 2,
    Greedy = 3,
}
