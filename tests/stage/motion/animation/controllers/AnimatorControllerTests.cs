/*
 * Tests how controllers choose states: the ready-made panel with its Visible flag, and hand-built
 * graphs with triggers, conditions and clips placed by a parameter. Setting a parameter only
 * records the wish; the move and its signals come when Host runs the next frames. A state left
 * within a frame passes its unused time on, so several moves can fall into one frame. Expected
 * lists therefore give one entry for each quarter second.
 */
using Stage;
using Stage.Animation;

namespace Tests.Animation;

public sealed class AnimatorControllerTests : AnimationTest
{
    /// <summary>
    /// Showing takes four frames and hiding two. The answer is called after the signals of the
    /// state reached, and "slide" marks that the hiding clip really began.
    /// </summary>
    private static readonly AnimatorController Panel = AnimatorController.ShownAndHidden(
        new Clip().At(1).Alpha(1), new Clip().At(0).Signal("slide").At(0.5f).Alpha(0),
        answer: NeighbourCall.To<Listener>(static listener => listener.Heard.Add("answer")));

    [Test]
    public void A_panel_begins_hidden_and_silent_and_comes_and_goes_while_game_time_stands_still()
    {
        Play(Panel);
        Clock.Scale = 0;
        // Activation must apply the hidden look at once, or the panel would flash up before its
        // first frame.
        Assert.That(Alpha, Is.Zero, "before the first step");
        Host.RunFrames(2);
        Assert.That(TakeHappened(), Is.Empty);

        Animator.SetBool("Visible", true);
        // The count goes from 0 to 3 in the frame that completes the fade: Shown, Unblock and the
        // answer arrive together.
        Assert.That(Watch(4, () => (Alpha, Happened.Count)), Is.EqualTo([(0.25f, 0), (0.5f, 0), (0.75f, 0), (1f, 3)]));
        Assert.That(TakeHappened(), Is.EqualTo("Shown, Unblock, answer"));

        Animator.SetBool("Visible", false);
        Assert.That(Watch(3, () => Animator.State), Is.EqualTo(["Hiding", "Hidden", "Hidden"]));
        Assert.That(TakeHappened(), Is.EqualTo("slide, Hidden, Unblock, answer"));
    }

    // + and - set the flag, a dot is a frame; the signals of the last stretch count.
    [TestCase("-", "Hidden, Unblock, answer")]
    [TestCase("+-", "Hidden, Unblock, answer")]
    [TestCase("+....+", "Shown, Unblock, answer")]
    [TestCase("+..+", "Shown, Unblock, answer")]
    [TestCase("+...-", "slide, Hidden, Unblock, answer")]
    [TestCase("+....-.+", "Shown, Unblock, answer")]
    public void The_last_setting_of_the_flag_is_always_answered_once(string script, string answer)
    {
        Play(Panel);
        foreach (var step in script)
        {
            // Clearing before each step leaves the signals since the last one. That is why
            // "+....-.+" expects no "slide": it came in an earlier stretch.
            Happened.Clear();
            if (step == '.')
                Host.RunFrames(1);
            else
                Animator.SetBool("Visible", step == '+');
        }
        // Each script ends by setting the flag, so this proves that SetBool itself sends nothing.
        // Setting the value it already has still earns an answer, as "-" and "+....+" show.
        Assert.That(Happened, Is.Empty, "within the call");
        Host.RunSeconds(3);
        Assert.That(TakeHappened(), Is.EqualTo(answer));
    }

    [Test]
    public void A_panel_that_turns_back_half_way_does_not_jump()
    {
        Play(Panel);
        Animator.SetBool("Visible", true);
        Host.RunFrames(2);
        Animator.SetBool("Visible", false);
        // Hiding starts from the 0.5 reached so far, not from full alpha, so halfway through it
        // stands at 0.25.
        Assert.That(Watch(2, () => Alpha), Is.EqualTo([0.25f, 0f]));
    }

    [Test]
    public void Skipped_animations_end_in_the_next_step_and_loops_play_one_lap_in_each()
    {
        Host.SkipsAnimations = true;
        // This looping animator stays in the scene beside the panel and writes to the same list.
        // Its nine-second lap ends once in each frame, before the panel's signals.
        Play(AnimatorController.Playing(new Clip { Loops = true }.At(9).Signal("lap")));
        Play(Panel);
        Animator.SetBool("Visible", true);
        Assert.That(Happened, Is.Empty);
        Host.RunFrames(2);
        Assert.That((TakeHappened(), Alpha), Is.EqualTo(("lap, Shown, Unblock, answer, lap", 1f)));
    }

    [Test]
    public void A_trigger_waits_until_it_is_used_once_or_reset()
    {
        // Busy ends in the second frame, and the trigger set earlier is still waiting. It carries
        // Idle into Flash and is used up, or the later frames would flash again.
        Play(new AnimatorController()
            .State("Busy", new Clip().At(0.5f)).State("Idle").State("Flash", new Clip().Signal("flash"))
            .Go("Busy", "Idle").Go("Idle", "Flash", When.Triggered("Go")).Go("Flash", "Idle"));
        Animator.SetTrigger("Go");
        Assert.That(Watch(4, TakeHappened), Is.EqualTo(["", "flash", "", ""]));

        Animator.SetTrigger("Go");
        Animator.ResetTrigger("Go");
        Host.RunFrames(1);
        Assert.That(Happened, Is.Empty);
    }

    [Test]
    public void From_anywhere_only_a_trigger_restarts_the_state()
    {
        // Conditions in one call must all hold, so Heat alone does nothing. They stay true once
        // Hot is reached, and restarting on them would send "hot" in each frame.
        Play(new AnimatorController()
            .State("Idle").State("Hot", new Clip().Signal("hot"))
            .GoFromAnywhere("Hot", When.Above("Heat", 0.5f), When.Is("Seat", 1)).GoFromAnywhere("Hot", When.Triggered("Again")));
        Animator.SetFloat("Heat", 0.6f);
        Assert.That(Watch(1, TakeHappened), Is.EqualTo([""]));
        Animator.SetInt("Seat", 1);
        Assert.That(Watch(2, TakeHappened), Is.EqualTo(["hot", ""]));
        Animator.SetTrigger("Again");
        Assert.That(Watch(2, TakeHappened), Is.EqualTo(["hot", ""]));
    }

    [Test]
    public void Time_left_over_goes_to_the_next_state_and_a_circle_without_time_does_not_hang()
    {
        // A and B take no time and lead to each other, so following moves until time runs out
        // would never end. This object stays in the scene for the frame below.
        Play(new AnimatorController().State("A").State("B").Go("A", "B").Go("B", "A"));
        // Wait uses 0.125 of the frame's 0.25 seconds, and Fade gets the other 0.125.
        Play(new AnimatorController().State("Wait", new Clip().At(0.125f)).State("Fade", new Clip().At(1).Alpha(0)).Go("Wait", "Fade"));
        Host.RunFrames(1);
        Assert.That(Alpha, Is.EqualTo(0.875f));
    }

    [Test]
    public void A_parameter_can_tell_where_the_clip_stands()
    {
        Play(new AnimatorController().State("Bar", new Clip().At(0).Alpha(0).At(2).Alpha(1), placedBy: "Progress"));
        Host.RunFrames(3);
        // Progress is a share of the clip, not seconds: 0.25 of two seconds is 0.5, where alpha is
        // 0.25. Frames passing don't move it.
        Animator.SetFloat("Progress", 0.25f);
        Assert.That(Watch(2, () => Alpha), Is.EqualTo([0.25f, 0.25f]));
    }
}
