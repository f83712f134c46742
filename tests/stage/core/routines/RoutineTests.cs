/*
 * Checks when routines advance, how they wait and how they end. Steps gives an enumerator whose
 * strings are noted in Happened and whose other values are waited for, so the notes show in which
 * call or frame a step ran. StartRoutine runs up to the first real wait at once, and
 * Host.RunFrames moves on from there. The routines belong to an owner made anew for each test.
 */
using System.Collections;
using Stage;

namespace Tests.Routines;

public sealed class RoutineTests : StageTest
{
    private Component owner = null!;

    [SetUp]
    public void MakeOwner() => owner = new SceneObject("Owner").EnterScene().Add<Plain>();

    [Test]
    public void The_first_step_runs_within_the_call_and_null_waits_one_frame()
    {
        owner.StartRoutine(Steps("a", null, "b", null, "c"));
        Assert.That(TakeHappened(), Is.EqualTo("a"));
        Host.RunFrames(1);
        Assert.That(TakeHappened(), Is.EqualTo("b"));
        Host.RunFrames(1);
        Assert.That(TakeHappened(), Is.EqualTo("c"));
    }

    [Test]
    public void Nested_enumerators_that_never_wait_finish_within_one_step()
    {
        // Entering and leaving an enumerator costs no frame, not even for the empty Steps(), so
        // the whole nest ends before StartRoutine returns.
        owner.StartRoutine(Steps("outer", Steps("inner", Steps("innermost"), Steps(), "inner ends"), "outer ends"));
        Assert.That(TakeHappened(), Is.EqualTo("outer, inner, innermost, inner ends, outer ends"));
    }

    [Test]
    public void The_caller_goes_on_in_the_frame_in_which_the_nested_one_ends()
    {
        owner.StartRoutine(Steps(Steps("a", null, "b"), "c"));
        TakeHappened();
        Host.RunFrames(1);
        Assert.That(TakeHappened(), Is.EqualTo("b, c"));
    }

    /// <summary>
    /// A frame lasts a thirtieth of a second here: 0.5 seconds take 15 frames at full speed and 30
    /// at half speed, while a wait of zero seconds still takes one frame.
    /// </summary>
    [TestCase(0.5f, 1f, 15)]
    [TestCase(0.5f, 0.5f, 30)]
    [TestCase(0f, 1f, 1)]
    public void A_wait_of_seconds_follows_game_time(float seconds, float scale, int frames)
    {
        Clock.Scale = scale;
        // Lets the clock move on first, so that a wait measured from zero instead of from its own
        // start would end too early.
        Host.RunFrames(7);
        owner.StartRoutine(Steps(Wait.Seconds(seconds), "over"));
        Host.RunFrames(frames - 1);
        Assert.That(Happened, Is.Empty);
        Host.RunFrames(1);
        Assert.That(Happened, Is.EqualTo(new[] { "over" }));
    }

    [Test]
    public void A_wait_counts_anew_each_time_and_real_seconds_ignore_the_scale()
    {
        Clock.Scale = 0;
        var pause = Wait.RealSeconds(0.1f);
        // The same pause object is yielded twice, and each use takes its own three frames (0.1
        // seconds at a thirtieth each), though game time stands still.
        owner.StartRoutine(Steps(pause, "a", pause, "b"));
        Host.RunFrames(3);
        Assert.That(TakeHappened(), Is.EqualTo("a"));
        Host.RunFrames(2);
        Assert.That(TakeHappened(), Is.Empty);
        Host.RunFrames(1);
        Assert.That(TakeHappened(), Is.EqualTo("b"));
    }

    [Test]
    public void Conditions_are_asked_from_the_next_frame_on()
    {
        var ready = true;
        owner.StartRoutine(Steps(Wait.Until(() => ready), "until", Wait.While(() => ready), "while"));
        Assert.That(Happened, Is.Empty);
        // The first frame asks Until, although ready was true from the start. The second asks
        // While, which still holds and keeps the routine waiting.
        Host.RunFrames(2);
        Assert.That(TakeHappened(), Is.EqualTo("until"));
        ready = false;
        Host.RunFrames(1);
        Assert.That(TakeHappened(), Is.EqualTo("while"));
    }

    [Test]
    public void End_of_frame_comes_after_the_late_step_of_the_same_frame()
    {
        new SceneObject { new Diary(Happened, "card").On("frame", () => owner.StartRoutine(Steps(Wait.EndOfFrame, "end"))) }.EnterScene();
        TakeHappened();
        Host.RunFrames(1);
        Assert.That(TakeHappened(), Is.EqualTo("card started, card frame, card after, end"));
    }

    [Test]
    public void Who_waits_for_a_routine_goes_on_in_the_frame_of_its_end()
    {
        Routine? other = null;
        owner.StartRoutine(WaitForOther());
        other = owner.StartRoutine(Steps(null, null, "other ends"));
        Host.RunFrames(2);
        Assert.That(TakeHappened(), Is.EqualTo("other ends, waiter goes on"));

        IEnumerator WaitForOther()
        {
            yield return null;
            // The variable is null when this enumerator starts and is read only here, one frame
            // later, when it has been set. The waiter was started first, yet it still goes on in
            // the frame in which the other ends.
            yield return other;
            Happened.Add("waiter goes on");
        }
    }

    [Test]
    public void A_routine_that_has_ended_is_passed_over()
    {
        var ended = owner.StartRoutine(Steps("a"));
        owner.StartRoutine(Steps(ended, "b"));
        Assert.That(TakeHappened(), Is.EqualTo("a, b"));
    }

    [Test]
    public void An_exception_ends_its_enumerator_and_the_caller_goes_on()
    {
        owner.StartRoutine(Steps(Throws(), "caller goes on"));
        Assert.That(TakeHappened(), Is.EqualTo("caller goes on"));
        Assert.That(Logged, Is.EqualTo(new[] { "Exception: Owner (Plain): InvalidOperationException: Lost." }));

        static IEnumerator Throws()
        {
            // No frame has run yet, so this holds. As yield makes the method an iterator, the
            // exception comes when the routine steps into it, not when Throws() is called.
            if (Clock.FrameNumber == 0)
                throw new InvalidOperationException("Lost.");
            yield break;
        }
    }

    [TestCase("stop")]
    [TestCase("stop all")]
    [TestCase("destroy")]
    [TestCase("end host")]
    public void What_is_stopped_cleans_up_from_the_inside_out(string how)
    {
        // Both enumerators are now suspended inside their try blocks, as the inner one waits for a
        // frame. Each way of stopping has to run the finally blocks, the innermost first, before
        // it returns.
        var routine = owner.StartRoutine(CleansUp("outer", CleansUp("inner", null)));
        switch (how)
        {
            case "stop":
                routine.Stop();
                break;
            case "stop all":
                owner.StopAllRoutines();
                break;
            case "destroy":
                owner.gameObject.DestroyNow();
                break;
            case "end host":
                Host.Dispose();
                break;
        }
        Assert.That(TakeHappened(), Is.EqualTo("inner cleans up, outer cleans up"));
        Assert.That(routine.IsDone);
    }

    [Test]
    public void A_routine_that_stops_itself_cleans_up_at_its_next_yield()
    {
        Routine? self = null;
        self = owner.StartRoutine(StopsItself());
        Host.RunFrames(2);
        Assert.That(TakeHappened(), Is.EqualTo("stopped, clean"));

        IEnumerator StopsItself()
        {
            try
            {
                yield return null;
                // The yield above let StartRoutine return and set self. An enumerator can't be
                // unwound while its own code is running, so Stop takes effect at the next yield,
                // where the finally block runs.
                self!.Stop();
                Happened.Add("stopped");
                yield return null;
                Happened.Add("never");
            }
            finally
            {
                Happened.Add("clean");
            }
        }
    }

    [Test]
    public void Routines_start_and_run_on_inactive_objects()
    {
        owner.gameObject.IsActive = false;
        owner.StartRoutine(Steps("a", null, "b"));
        Host.RunFrames(1);
        Assert.That(TakeHappened(), Is.EqualTo("a, b"));
    }

    private IEnumerator CleansUp(string name, object? yielded)
    {
        try
        {
            yield return yielded;
        }
        finally
        {
            Happened.Add($"{name} cleans up");
        }
    }

    private sealed class Plain : Component;
}
