using Stage;
using Stage.UI;
using Tricks.Skins;
using Tricks.Table;
using tricks.match;
using tricks.vesk.enums;

namespace Tricks.Menus;

/// <summary>The table's own ring in the middle of a round, so that its picture in the rules can't grow stale.</summary>
internal sealed class RingExample : Component, IOnStarted
{
    private const int OwnTricks = 5;
    private const int OpponentsTricks = 3;

    [Authored] private TrickRing ring = null!;

    public static SceneObject Build()
    {
        var example = new RingExample();
        return new SceneObject("Ring example") { new RectangleTransform(), LayoutElement.Fixed(424, 436), example, TrickRing.Build().Its(out example.ring) };
    }

    public void OnStarted()
    {
        ring.ShowChart(TricksScoreChart.Standard, TrickRing.MostTricks, isAI: false);
        ring.ShowStanding(OwnTricks);
        foreach (var pip in ring.PipsOf(TableSide.You).Take(OwnTricks).Concat(ring.PipsOf(TableSide.Opponent).Take(OpponentsTricks)))
            pip.Animator.SetBool(TrickMeterPipRenderer.Show, true);
    }
}
