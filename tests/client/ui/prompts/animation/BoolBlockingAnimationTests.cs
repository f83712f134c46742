/*
 * Checks that a blocking animation keeps a flag until it has an animator to give it to, and that
 * its wait ends when its object is deactivated.
 */
using Stage;
using Stage.Animation;
using zyv.core.animation;
using zyv.core.commands;

namespace Tests;

public sealed class BoolBlockingAnimationTests : ClientTest
{
    [Test]
    public void A_flag_that_is_set_before_there_is_an_animator_is_handed_over_and_a_deactivation_ends_the_wait()
    {
        var blocking = new SceneObject("Panel").EnterScene().Add(new BoolBlockingAnimation { boolName = "Lit" });
        var waiting = CommandUtil.Execute(blocking.SetAndBlock(true));
        blocking.Animator = new SceneObject("Animated").EnterScene().Add(new Animator { Controller = new AnimatorController().Bool("Lit") });
        Host.RunSeconds(1);
        // The wait is still open after a second, as only the flag has been handed over.
        Assert.That((blocking.Animator.GetBool("Lit"), waiting.IsDone), Is.EqualTo((true, false)));

        blocking.gameObject.IsActive = false;
        Host.RunFrames(1);
        Assert.That(waiting.IsDone);
    }
}
