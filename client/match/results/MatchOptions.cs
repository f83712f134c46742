using ravirorade.data;
using ravirorade.match.behaviours;
using tricks.vesk;
using tricks.vesk.enums;
using Vesk.utils.localization;
using zyv.core;

namespace tricks.match;

/// <summary>What summaries and charts need to know of the match in their scene.</summary>
public static class MatchOptions
{
    /// <summary>None until the scene has a hub that knows its match.</summary>
    public static GameOptionsData? TryFind() => Finder.TryFind<ZOVMatchHub>()?.MatchData?.GetOne<GameOptionsData>();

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
