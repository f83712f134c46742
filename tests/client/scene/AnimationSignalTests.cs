/*
 * Checks how AnimationSignal lets code wait until a name is raised. WaitForSignal returns a wait
 * whose IsDone changes as the host runs frames, and the signal remembers what was raised, so the
 * outcome depends on whether a raise, a reset or a deactivation came before the wait.
 */
using Stage;
using zyv.core.animation;

namespace Tests;

public sealed class AnimationSignalTests : ClientTest
{
    private AnimationSignal signal = null!;

    [SetUp]
    public void MakeSignal() => signal = new SceneObject().EnterScene().Add<AnimationSignal>();

    [Test]
    public void A_signal_ends_the_waits_for_its_name_until_the_object_is_deactivated()
    {
        var wait = signal.WaitForSignal("Hidden");
        signal.RaiseSignal("Shown");
        Host.RunFrames(2);
        Assert.That((wait.IsDone, signal.IsWaiting("Hidden")), Is.EqualTo((false, true)));

        signal.RaiseSignal("Hidden");
        Host.RunFrames(1);
        Assert.That((wait.IsDone, signal.IsWaiting("Hidden")), Is.EqualTo((true, false)));
        // The raised name is remembered, so a wait begun afterwards is done without running a
        // frame.
        Assert.That(signal.WaitForSignal("Hidden").IsDone);

        signal.gameObject.IsActive = false;
        // Deactivation made the signal forget the name, so the request that was done at once
        // before now has to wait, until destruction ends it.
        wait = signal.WaitForSignal("Hidden");
        Host.RunFrames(2);
        Assert.That(wait.IsDone, Is.False);

        signal.gameObject.DestroyNow();
        Host.RunFrames(1);
        Assert.That(wait.IsDone);
    }

    [Test]
    public void A_wait_without_a_name_lasts_while_anything_is_raised([Values(null, "")] string? name)
    {
        // With nothing raised there is nothing to outlast, so a nameless wait is done at once;
        // null and the empty string mean the same.
        Assert.That(signal.WaitForSignal(name).IsDone);

        signal.RaiseSignal("Shown");
        var wait = signal.WaitForSignal(name);
        Host.RunFrames(2);
        Assert.That((wait.IsDone, signal.IsWaiting(null), signal.IsWaiting("")), Is.EqualTo((false, true, true)));

        signal.Reset();
        Host.RunFrames(1);
        Assert.That(wait.IsDone);
    }

    [Test]
    public void A_wait_that_is_stopped_waits_no_more()
    {
        signal.WaitForSignal("Hidden").Stop();
        Assert.That(signal.IsWaiting("Hidden"), Is.False);
    }
}
