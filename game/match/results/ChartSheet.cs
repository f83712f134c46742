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
/// <remarks>It fills itself when it is shown: a template outlives a change of language, and so would words that were built into it.</remarks>
internal sealed class ChartSheet : Component, IOnStarted
{
    [Authored] private TricksScoreChart chart;

    public static Vector2 Size => new(620, 152);

    public static SceneObject Build(TricksScoreChart chart) => new($"{chart}")
    {
        Place.Centre(Size.X, Size.Y), new VerticalLayout { Spacing = 6, Alignment = Alignment.Centre }, new ChartSheet { chart = chart },
    };

    public void OnStarted()
    {
        var counts = Enumerable.Range(0, TricksScoreChartUtils.MostTricks(chart) + 1).ToList();
        var points = counts.ConvertAll(tricks => Points(tricks, isAI: false));
        if (TricksScoreChartUtils.NamesItsResults(chart))
            gameObject.Add(ScoreChart.Bands(points, tricks => chart.BandName(tricks)).Sized(Size.X));
        gameObject.Add(ScoreChart.Build(points).Sized(Size.X));

        if (counts.FindAll(tricks => Points(tricks, isAI: true) != points[tricks]) is [var fewest, ..])
            gameObject.Add(Texts.Line(L.LT("match.scorechart.computer", fewest, Points(fewest, isAI: true)), Letters.Label, Alignment.Centre));

        int Points(int tricks, bool isAI) => TricksScoreChartUtils.PointsPerTricks(chart, tricks, isAI);
    }
}
