using ravirorade.data;
using tricks.vesk;
using tricks.vesk.enums;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.match;

namespace tricks.match;

/// <summary>What kind of match is this, and by which score chart?</summary>
public static class MatchOptions
{
    /// <summary>The options of the match at the table. None between matches, and until the table knows what is played.</summary>
    public static GameOptionsData? TryFind() => Finder.TryFind<MatchModel>()?.Options;

    /// <summary>Two people play online, or one of them looks at the result afterwards: the last table is then laid as a game on this device.</summary>
    public static bool IsOnlineGame(this GameOptionsData options) =>
        !options.IsOfflineMatch || (options.MatchInitData?.saveData?.matchType is { } saved && !new GameOptionsData(saved, null).IsOfflineMatch);

    /// <summary>The standard one, unless the match was set up with another.</summary>
    public static TricksScoreChart ScoreChart(this GameOptionsData? options) =>
        options?.MatchInitData is TricksMatchInitData setup ? setup.scoreChart : TricksScoreChart.Standard;

    /// <summary>"Rich", in the player's language. Empty under a chart that has no bands.</summary>
    public static string BandName(this TricksScoreChart chart, int tricks) =>
        TricksScoreChartUtils.NamesItsResults(chart) ? L.LT(TricksScoreChartUtils.ResultsDescriptionsPerTricks(chart, tricks)) : "";
}
