/*
 * Drags a card across the table and checks, while it is held and after its release, both its
 * drawing order and the flag of the drag hint.
 */
using System.Collections;
using marro;
using ravirorade.match.hints;
using Stage;
using Stage.Animation;
using Stage.Drawing;
using Tricks.Matches;
using Tricks.Table;
using tricks.match;
using tricks.vesk.enums;
using static ravirorade.utils.ZOVConstants;

namespace Tests;

public sealed class CardViewTests : WatchedTableTest
{
    [Test]
    public void A_dragged_card_lies_above_everything_and_raises_the_hint_of_a_drag_meanwhile()
    {
        StartAtChoice(Dealt("B2 K4", "B4 K2"));
        Settle();
        var hint = new Animator { Controller = new AnimatorController().Bool("Drag") };
        new SceneObject("Hint") { hint, new DragHintRenderer { hintAnimator = hint } }.EnterScene();
        var card = Card("K4").Look;

        // The mouse stays down, so the card can be examined in the midst of the drag; once
        // released and settled, it must be back on the layer of the own hand.
        Host.Drag(card, new Vector2(1200, 700), release: false);
        Host.RunFrames();
        Assert.That((card.Picture.SortingOrder, hint.GetBool("Drag")), Is.EqualTo((TableLayers.Dragged, true)));

        Host.ReleaseMouse();
        Settle();
        Assert.That((card.Picture.SortingOrder, hint.GetBool("Drag")), Is.EqualTo((TableLayers.OwnHand, false)));
    }
}
