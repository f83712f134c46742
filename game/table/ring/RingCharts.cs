using tricks.vesk.enums;
using Vesk.utils.localization;

namespace Tricks.Table;

/// <summary>Puts a chart of the rules on a ring, at the table and in the rule book alike.</summary>
internal static class RingCharts
{
    /// <param name="isAI">Some charts pay the computer otherwise.</param>
    public static void ShowChart(this TrickRing ring, TricksScoreChart chart, int tricksInRound, bool isAI)
    {
        var counts = Enumerable.Range(0, tricksInRound + 1);
        var bands = counts
            .Where(_ => TricksScoreChartUtils.NamesItsResults(chart))
            .Select(tricks => new ScoreBand(L.LT(TricksScoreChartUtils.ResultsDescriptionsPerTricks(chart, tricks)), tricks))
            .DistinctBy(band => band.Name);
        ring.ShowChart([.. counts.Select(tricks => TricksScoreChartUtils.PointsPerTricks(chart, tricks, isAI))], [.. bands]);
    }
}
