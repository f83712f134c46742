using Stage;
using Stage.UI;
using Tricks.Skins;
using Tricks.Table;
using tricks.match;
using tricks.vesk.enums;

namespace Tricks.Menus;

/// <summary>The table's own ring in the middle of a round, and in it the table of scores, so that their picture in the rules can't grow stale.</summary>
internal sealed class RingExample : Component, IOnStarted
{
    private const int OwnTricks = 5;
    private const int OpponentsTricks = 3;

    [Authored] private TrickRing ring = null!;
    [Authored] private ScoreTable scores = null!;

    public static SceneObject Build()
    {
        var example = new RingExample();
        return new SceneObject("Ring example") { new RectangleTransform(), LayoutElement.Fixed(424, 436), example, TrickRing.Build().Its(out example.ring), ScoreTable.Build().Its(out example.scores) };
    }

    public void OnStarted()
    {
        int[] points = [.. Enumerable.Range(0, TrickRing.MostTricks + 1).Select(TricksScoreChartUtils.StandardPointsPerTricks)];
        scores.ShowChart(points, points);
        scores.ShowTricks(TableSide.You, OwnTricks);
        scores.ShowTricks(TableSide.Opponent, OpponentsTricks);
        foreach (var pip in ring.PipsOf(TableSide.You).Take(OwnTricks).Concat(ring.PipsOf(TableSide.Opponent).Take(OpponentsTricks)))
            pip.Animator.SetBool(TrickMeterPipRenderer.Show, true);
    }
}
