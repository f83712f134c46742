/*
 * Checks when AnimParamDependencies switches its Animator on and off. SetBoolHandleDependencies
 * changes a flag, and Event_DisableReady stands for the clip saying that it may stop. RunsAfter
 * makes a change, sends that event and reads the animator's enabled state four frames later.
 */
using marro;
using Stage;
using Stage.Animation;

namespace Tests.match.layouts;

public sealed class AnimParamDependenciesTests : ClientTest
{
    [Test]
    public void An_animator_runs_while_one_of_its_flags_is_on_and_stops_when_its_clip_allows_it()
    {
        var controller = new AnimatorController().State("Rest").State("Lit").Go("Rest", "Lit", When.On("Strong")).Go("Rest", "Lit", When.On("Discard"));
        var (animator, flags) = (new Animator { Controller = controller, enabled = false }, new AnimParamDependencies { animatorDependencies = ["Strong", "Discard"] });
        new SceneObject("Hint") { animator, flags }.EnterScene();

        // Set on the animator directly, past the component, so the first assertion holds only if
        // the component heeds the animator's own flags and not just those set through itself.
        animator.SetBool("Discard", true);
        flags.SetBoolHandleDependencies("Strong", true);
        Assert.That(RunsAfter(() => flags.SetBoolHandleDependencies("Strong", false)), "The other flag is on.");

        flags.SetBoolHandleDependencies("Discard", false);
        Assert.That(RunsAfter(() => flags.SetBoolHandleDependencies("Strong", true), changeComesLast: true), "A flag came on at the last moment.");
        Assert.That(RunsAfter(() => flags.SetBoolHandleDependencies("Strong", false)), Is.False);

        bool RunsAfter(Action change, bool changeComesLast = false)
        {
            if (changeComesLast)
                flags.Event_DisableReady();
            change();
            flags.Event_DisableReady();
            Host.RunFrames(4);
            return animator.enabled;
        }
    }
}
