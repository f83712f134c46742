/*
 * Checks that DragHintRenderer sets its animator's "Drag" flag while a card is held by the mouse
 * and clears it once the card is released and the table has settled.
 */
using Stage;
using Stage.Animation;
using Stage.Drawing;
using tricks.match;

namespace Tests;

public sealed class DragHintRendererTests : WatchedTableTest
{
    [Test]
    public void The_hint_is_raised_for_as_long_as_a_card_is_dragged()
    {
        StartAtChoice(Dealt("B2 K4", "B4 K2"));
        Settle();
        var hint = new Animator { Controller = new AnimatorController().Bool("Drag") };
        new SceneObject("Hint") { hint, new DragHintRenderer { hintAnimator = hint } }.EnterScene();

        Host.Drag(Card("K4").Look, new Vector2(1200, 700), release: false);
        Host.RunFrames();
        Assert.That(hint.GetBool("Drag"));

        Host.ReleaseMouse();
        Settle();
        Assert.That(hint.GetBool("Drag"), Is.False);
    }
}
