/*
 * Builds the sheet for one score chart by working out the points for each number of tricks and
 * stacking the strips and the line of text that show them.
 */
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using Tricks.Table;
using tricks.match;
using tricks.vesk.enums;
using Vesk.utils.localization;

namespace Tricks.Matches;

/// <summary>One score chart for an ivory ground: the names of its bands above the strip, and below it where the computer is paid otherwise.</summary>
internal static class ChartSheet
{
    public static Vector2 Size => new(620, 152);

    public static SceneObject Build(TricksScoreChart chart)
    {
        // One more than the most tricks, since zero counts too: a most of 13 gives 14 entries.
        // Each index is thus its own number of tricks, which points[tricks] relies on below.
        var counts = Enumerable.Range(0, TricksScoreChartUtils.MostTricks(chart) + 1).ToList();
        var points = counts.ConvertAll(tricks => Points(tricks, isAI: false));
        var sheet = new SceneObject($"{chart}") { Place.Centre(Size.X, Size.Y), new VerticalLayout { Spacing = 6, Alignment = Alignment.Centre } };
        if (TricksScoreChartUtils.NamesItsResults(chart))
            sheet.Add(ScoreChart.Bands(points, tricks => chart.BandName(tricks)).Sized(Size.X));
        sheet.Add(ScoreChart.Build(points).Sized(Size.X));

        // The counts ascend, so the first that differs is the lowest. Where none differs the
        // pattern fails and the line is left out.
        if (counts.FindAll(tricks => Points(tricks, isAI: true) != points[tricks]) is [var fewest, ..])
            sheet.Add(Texts.Line(L.LT("match.scorechart.computer", fewest, Points(fewest, isAI: true)), Letters.Label, Alignment.Centre));
        return sheet;

        int Points(int tricks, bool isAI) => TricksScoreChartUtils.PointsPerTricks(chart, tricks, isAI);
    }
}
