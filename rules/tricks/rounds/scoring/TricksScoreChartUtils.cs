/*
 * Answers, for a score chart and a number of tricks, how many points the tricks bring and which
 * text key names the result. Points come from tables indexed by the number of tricks or from fixed
 * numbers in a switch, and several charts are the standard table with some ranges replaced. Names
 * are decided separately, by BandOf and Band, so a change to a chart's points does not move its
 * names. Ask NamesItsResults before asking for a name.
 */
namespace tricks.vesk.enums;

/// <summary>What the tricks of a round are worth, and what their number is called.</summary>
public static class TricksScoreChartUtils
{
    // By the number of tricks.
    private static readonly int[] StandardPoints = [6, 6, 6, 6, 1, 2, 3, 6, 6, 6, 0, 0, 0, 0];
    /// <summary>
    /// The length of a table also sets what MostTricks answers: eight entries here mean 0 to 7
    /// tricks.
    /// </summary>
    private static readonly int[] MeekPoints = [6, 6, 2, 3, 6, 6, 0, 0];
    private static readonly int[] MeekHeroicPoints = [6, 1, 2, 6, 6, 0];

    /// <summary>The text keys of <see cref="TrickScoreChartDescriptors"/>.</summary>
    public static IReadOnlyList<string> ScoreChartDescriptors { get; } =
    [
        "rules.trickmeter.row.humble",
        "rules.trickmeter.row.defeated",
        "rules.trickmeter.row.victorious",
        "rules.trickmeter.row.greedy",
    ];

    /// <summary>
    /// Being a computer player matters only on OnlyVictorious from ten tricks up, which bring it 12
    /// points and a person 0.
    /// </summary>
    public static int PointsPerTricks(TricksScoreChart chart, int tricks, TricksPlayer player) => PointsPerTricks(chart, tricks, player.IsAI);

    /// <summary>For a client, which has no players of the rules. One chart is kinder to the computer.</summary>
    public static int PointsPerTricks(TricksScoreChart chart, int tricks, bool isAI) => chart switch
    {
        TricksScoreChart.Standard => StandardPointsPerTricks(tricks),
        TricksScoreChart.OnlyHumble => tricks > 3 ? 0 : StandardPointsPerTricks(tricks),
        TricksScoreChart.OnlyHumbleDefeated => tricks > 6 ? 0 : StandardPointsPerTricks(tricks),
        TricksScoreChart.OnlyDefeatedVictorious => tricks switch
        {
            < 4 => 0,
            < 10 => StandardPointsPerTricks(tricks),
            _ => 9,
        },
        TricksScoreChart.OnlyVictorious => tricks switch
        {
            < 7 => 0,
            < 10 => StandardPointsPerTricks(tricks),
            _ => isAI ? 12 : 0,
        },
        TricksScoreChart.Meek => Look(MeekPoints, tricks, chart),
        TricksScoreChart.HumbleBonus => tricks > 3 ? StandardPointsPerTricks(tricks) : 12,
        TricksScoreChart.DarkWoods => tricks switch
        {
            < 4 => 9,
            < 7 => 6,
            7 => 3,
            8 => 2,
            9 => 1,
            _ => 0,
        },
        TricksScoreChart.MeekHeroic => Look(MeekHeroicPoints, tricks, chart),
        _ => throw new ArgumentOutOfRangeException(nameof(chart), chart, "There is no such chart."),
    };

    /// <summary>Two charts are made for smaller hands.</summary>
    public static int MostTricks(TricksScoreChart chart) => chart switch
    {
        TricksScoreChart.Meek => MeekPoints.Length - 1,
        TricksScoreChart.MeekHeroic => MeekHeroicPoints.Length - 1,
        _ => StandardPoints.Length - 1,
    };

    /// <summary>
    /// Knows 0 to 13 tricks: 3 bring 6 points, 4 bring 1, 9 bring 6 and 10 bring 0. Any other
    /// number is logged and worth 0, so that scoring goes on, whereas Look throws.
    /// </summary>
    public static int StandardPointsPerTricks(int tricks)
    {
        if (tricks >= 0 && tricks < StandardPoints.Length)
            return StandardPoints[tricks];
        Logging.Debug.LogError($"Unexpected number of tricks earned: {tricks}");
        return 0;
    }

    /// <summary>
    /// Throws outside the table instead of answering 0: on Meek, 7 tricks bring 0 points, but 8 are
    /// an error.
    /// </summary>
    private static int Look(int[] points, int tricks, TricksScoreChart chart) => tricks >= 0 && tricks < points.Length
        ? points[tricks]
        : throw new ArgumentOutOfRangeException(nameof(chart), chart, $"This chart knows no {tricks} tricks.");

    /// <summary>Whether <see cref="ResultsDescriptionsPerTricks"/> may be asked.</summary>
    public static bool NamesItsResults(TricksScoreChart chart) => chart is not
        (TricksScoreChart.OnlyHumble or TricksScoreChart.OnlyHumbleDefeated or TricksScoreChart.OnlyVictorious or TricksScoreChart.HumbleBonus);

    /// <summary>The text key of what so many tricks are called. Only some charts have names for them.</summary>
    public static string ResultsDescriptionsPerTricks(TricksScoreChart chart, int tricks) => ScoreChartDescriptors[(int)BandOf(chart, tricks)];

    /// <summary>
    /// The charts that NamesItsResults refuses have no case here and throw, so the two must change
    /// together. DarkWoods swaps its middle names: 5 tricks bring 6 points and are called
    /// Victorious, while 8 bring only 2 and are called Defeated.
    /// </summary>
    private static TrickScoreChartDescriptors BandOf(TricksScoreChart chart, int tricks) => chart switch
    {
        TricksScoreChart.Standard => Band(tricks, 3, 6, 9),
        TricksScoreChart.OnlyDefeatedVictorious => tricks <= 6 ? TrickScoreChartDescriptors.Defeated : TrickScoreChartDescriptors.Victorious,
        TricksScoreChart.Meek => Band(tricks, 1, 3, 5),
        // Here the middle of the chart is worth more than what lies above it.
        TricksScoreChart.DarkWoods => Band(tricks, 3, 6, 9) switch
        {
            TrickScoreChartDescriptors.Defeated => TrickScoreChartDescriptors.Victorious,
            TrickScoreChartDescriptors.Victorious => TrickScoreChartDescriptors.Defeated,
            var other => other,
        },
        TricksScoreChart.MeekHeroic => Band(tricks, 0, 2, 4),
        _ => throw new ArgumentOutOfRangeException(nameof(chart), chart, "This chart has no names for its results."),
    };

    /// <summary>
    /// Each bound is the last number still in its band, and the bounds must rise. With 0, 2 and 4,
    /// no tricks are Humble, 1 and 2 Defeated, 3 and 4 Victorious, and 5 Greedy. The result serves
    /// as an index into ScoreChartDescriptors, so the enum and that list must keep the same order.
    /// </summary>
    private static TrickScoreChartDescriptors Band(int tricks, int mostHumble, int mostDefeated, int mostVictorious) =>
        tricks <= mostHumble ? TrickScoreChartDescriptors.Humble
        : tricks <= mostDefeated ? TrickScoreChartDescriptors.Defeated
        : tricks <= mostVictorious ? TrickScoreChartDescriptors.Victorious
        : TrickScoreChartDescriptors.Greedy;
}
