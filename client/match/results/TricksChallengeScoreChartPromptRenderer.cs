using System.Collections;
using ravirorade.data;
using Stage;
using tricks.vesk;
using tricks.vesk.enums;

namespace tricks.match;

/// <summary>Puts a chart into the score chart's prompt: a challenge's own, and the standard one in every other match.</summary>
public sealed class TricksChallengeScoreChartPromptRenderer : Component, IOnStarted
{
    [Authored] public Transform scoreChartAnchor = null!;
    [Authored] public ScoreChartPair[] scoreChartPairs = [];

    /// <summary>None until the match is known, or if there is no chart for it.</summary>
    public SceneObject? currentScoreChart { get; private set; }

    public void OnStarted() => StartRoutine(ShowChart());

    private IEnumerator ShowChart()
    {
        GameOptionsData? options;
        while ((options = MatchOptions.TryFind()) is null)
            yield return null;

        currentScoreChart = TemplateFor(options)?.Copy(scoreChartAnchor);
        currentScoreChart?.IsActive = true;
    }

    private SceneObject? TemplateFor(GameOptionsData options)
    {
        if (!options.IsChallenge)
            return TemplateOf(TricksScoreChart.Standard);
        if (options.MatchInitData is not TricksMatchInitData setup)
            return null;

        var template = TemplateOf(setup.scoreChart);
        if (template is null)
            Log.Error($"No score chart prefab pair for challenge : {setup.scoreChart}");
        return template;
    }

    private SceneObject? TemplateOf(TricksScoreChart chart) => Array.Find(scoreChartPairs, pair => pair.ScoreChart == chart)?.Prefab;

    public sealed class ScoreChartPair
    {
        [Authored] public required TricksScoreChart ScoreChart;
        [Authored] public required SceneObject Prefab;
    }
}
