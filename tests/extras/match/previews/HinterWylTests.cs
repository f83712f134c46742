/*
 * Checks when a HinterWyl raises the Mouseover flag of its animator while two DisableWyl blockers
 * are in the scene. One blocker goes by being disabled, the other by being destroyed, and the flag
 * may rise only once both are gone.
 */
using ravirorade.wyl;
using Stage;
using Stage.Animation;
using Stage.Drawing;
using Stage.UI;
using Tests.ui.widgets;

namespace Tests;

public sealed class HinterWylTests : WidgetTest
{
    [Test]
    public void The_animator_learns_at_once_of_a_pointer_unless_something_in_the_scene_keeps_previews_closed()
    {
        Managers.Add<WylManager>();
        var (drag, dialog) = (Managers.Add<DisableWyl>(), Managers.Add<DisableWyl>());
        var hint = new HinterWyl { animator = new Animator { Controller = new AnimatorController().Bool("Mouseover").State("Idle") } };
        Screen.Add(new SceneObject { Place.Centre(100, 100), new Image(), hint.animator, hint });
        Host.RunFrames();

        Assert.That(IsToldAfter(() => Host.MoveMouse(hint)), Is.False);
        Assert.That(IsToldAfter(() => drag.enabled = false), Is.False);
        // The pointer has not moved since the first step, so the flag must follow from the
        // blocker's going alone.
        Assert.That(IsToldAfter(dialog.Destroy));
        Assert.That(IsToldAfter(() => Host.MoveMouse(Vector2.One)), Is.False);

        bool IsToldAfter(Action step)
        {
            step();
            Host.RunFrames(2);
            return hint.animator.GetBool("Mouseover");
        }
    }
}
