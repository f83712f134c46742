/*
 * Keeps at most one chart under the anchor, replacing it at each update with a copy of the prefab
 * paired with the challenge's score chart.
 */
using Stage;
using tricks.vesk;
using tricks.vesk.enums;
using Vesk;
using zyv.core.data;

namespace tricks.menus.challenges;

/// <summary>Shows the score chart of the chosen challenge, as a copy of that chart's template.</summary>
public sealed class TricksSelectedChallengeScoreChartRenderer : VersionedSubscriber<SelectedData<MatchInitData>>
{
    [Authored] public Transform scoreChartAnchor = null!;
    [Authored] public ScoreChartPrefabPair[] scoreChartPairs = [];

    private SceneObject? currentScoreChart;

    protected override void dirtyUpdate()
    {
        // The old chart goes before the selection is checked, so an empty selection or a chart
        // without a pair shows none.
        currentScoreChart?.Destroy();
        currentScoreChart = null;
        if (Model.Selected is not TricksMatchInitData challenge)
            return;

        if (Array.Find(scoreChartPairs, pair => pair.ScoreChart == challenge.scoreChart) is { } found)
            currentScoreChart = found.Prefab.Copy(scoreChartAnchor);
        else
            Log.Error($"No score chart prefab pair for challenge : {challenge.scoreChart}");
    }

    /// <summary>
    /// It has to stay a class: Array.Find gives null for no match, which the pattern above relies
    /// on, whereas a struct's default would pass as found.
    /// </summary>
    public sealed class ScoreChartPrefabPair
    {
        [Authored] public required TricksScoreChart ScoreChart;
        [Authored] public required SceneObject Prefab;
    }
}
