/*
 * Tests the animator's life around its controller: parameters, activation, disabling, copying,
 * changing controllers and speed. Play puts a fresh object into the scene, the test sets
 * parameters or switches, and the effects are read after Host has run quarter-second frames.
 * Several checks read the result before a frame runs, because a reset must already show at
 * activation.
 */
using Stage;
using Stage.Animation;

namespace Tests.Animation;

public sealed class AnimatorTests : AnimationTest
{
    /// <summary>
    /// Play starts in Idle, the first state named, and a set Leave flag begins a fade lasting four
    /// frames. The controller is shared by these tests, so values set by one animator must not
    /// reach it.
    /// </summary>
    private static readonly AnimatorController FadesOut = new AnimatorController()
        .Int("Count", 3)
        .State("Idle")
        .State("Out", new Clip().At(1).Alpha(0).Signal("Gone"))
        .Go("Idle", "Out", When.On("Leave"));

    [Test]
    public void Parameters_go_by_name_or_hash_and_unknown_ones_do_nothing()
    {
        Play(FadesOut);
        Assert.That(Animator.GetInt("Count"), Is.EqualTo(3));

        // int.MaxValue would not survive a detour through float. The float for an Int parameter is
        // ignored, and so is the lower-case name, since names are case-sensitive.
        Animator.SetInt(Animator.Hash("Count"), int.MaxValue);
        Animator.SetFloat("Count", 0.5f);
        Animator.SetBool("leave", true);
        Assert.That((Animator.GetInt("Count"), Animator.GetBool("leave"), Animator.GetBool("Leave")), Is.EqualTo((int.MaxValue, false, false)));
        Assert.That(Animator.Parameters.Select(parameter => $"{parameter.Kind} {parameter.Name}"), Is.EqualTo(["Int Count", "Bool Leave"]));
    }

    [TestCase(true)]
    [TestCase(false)]
    public void A_pooled_effect_that_faded_out_comes_back_as_new(bool isEnabled)
    {
        Play(FadesOut);
        Animator.SetBool("Leave", true);
        Host.RunSeconds(1);
        Assert.That((Alpha, Animator.IsInitialised), Is.EqualTo((0f, true)));

        Animator.enabled = isEnabled;
        Animated.IsActive = false;
        // This 9 is set while the object is inactive and is lost: activation restores 3, Idle and
        // full alpha, even with the animator disabled. Initialisation waits for the first step,
        // which a disabled animator doesn't take.
        Animator.SetInt("Count", 9);
        Animated.IsActive = true;
        Assert.That((Alpha, Animator.State, Animator.GetBool("Leave"), Animator.GetInt("Count")), Is.EqualTo((1f, "Idle", false, 3)));
        Assert.That(Animator.IsInitialised, Is.False);
        Host.RunFrames(1);
        Assert.That(Animator.IsInitialised, Is.EqualTo(isEnabled));
    }

    [Test]
    public void Disabled_it_stands_still_but_keeps_and_takes_parameters()
    {
        Play(FadesOut);
        Animator.SetBool("Leave", true);
        Host.RunFrames(1);
        // The first frame brought alpha to 0.75. The five disabled frames add nothing, and the one
        // after them continues to 0.5.
        Animator.enabled = false;
        Animator.SetInt("Count", 9);
        Host.RunFrames(5);
        Animator.enabled = true;
        Host.RunFrames(1);
        Assert.That((Alpha, Animator.State, Animator.GetInt("Count")), Is.EqualTo((0.5f, "Out", 9)));
    }

    [Test]
    public void A_copy_keeps_what_it_was_told_before_its_first_activation_and_plays_on_its_own()
    {
        Play(FadesOut);
        Animated.IsActive = false;
        var copy = Animator.Copy();
        // The copy has never been active, so its flag survives the activation. It fades alone, to
        // 0.75, while its source stays at 1.
        copy.SetBool("Leave", true);
        copy.gameObject.IsActive = Animated.IsActive = true;
        Host.RunFrames(1);
        Assert.That((copy.Get<SpriteRenderer>()!.Colour.A, Alpha), Is.EqualTo((0.75f, 1f)));
    }

    [Test]
    public void Another_controller_finds_the_object_as_its_template_has_it()
    {
        Play(AnimatorController.Playing(new Clip().Alpha(0.5f)));
        Host.RunFrames(1);
        Animator.Controller = FadesOut;
        // No frame runs after the change, so the old clip's 0.5 must be undone by the assignment
        // itself.
        Assert.That((Alpha, Animator.State), Is.EqualTo((1f, "Idle")));
    }

    [Test]
    public void Speeds_of_animator_state_and_game_multiply()
    {
        Play(new AnimatorController().State("Slow", new Clip().At(1).Alpha(0), speed: 0.25f));
        (Animator.Speed, Clock.Scale) = (2, 4);
        // 0.25 * 2 * 4 doubles the speed, so a quarter-second frame plays half of the one-second
        // fade.
        Host.RunFrames(1);
        Assert.That(Alpha, Is.EqualTo(0.5f));
    }

    [Test]
    public void A_call_that_deactivates_the_object_ends_the_step()
    {
        // The call comes before the signal at the same time, so "late" must not be sent nor state
        // Two entered. Alpha reads 1 because the fade leaves no trace.
        Play(new AnimatorController()
            .State("One", new Clip().At(0.1f).Alpha(0).Call<Listener>(static listener => listener.gameObject.IsActive = false).Signal("late"))
            .State("Two", new Clip().Alpha(0.5f).Signal("later"))
            .Go("One", "Two"));
        Host.RunFrames(2);
        Assert.That((TakeHappened(), Alpha, Animator.State), Is.EqualTo(("", 1f, "One")));
    }

    [Test]
    public void Running_or_resting_it_allocates_nothing()
    {
        // The first animator stays in the scene and keeps looping while the second rests in Idle,
        // so both cases are measured.
        Play(AnimatorController.Playing(new Clip { Loops = true }.At(0).Turn(0).At(1).Turn(360).Alpha(0)));
        Play(FadesOut);
        // These frames let one-time allocations happen before the count starts.
        Host.RunFrames(10);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Host.RunFrames(10);
        Assert.That(GC.GetAllocatedBytesForCurrentThread() - before, Is.Zero);
    }
}
