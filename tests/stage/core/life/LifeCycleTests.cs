/*
 * Checks the order in which a component gets its callbacks, from creation to destruction, and what
 * being disabled, deactivated, destroyed or interrupted by an exception changes about it. Most
 * tests put Diary components into a scene, run frames on Host and compare what was written to
 * Happened. TakeHappened also empties that list, so a call without an assertion drops the entries
 * of the setup. Diary's On runs an action in the middle of a callback, which lets a test change
 * the scene while a step is under way.
 */
using Stage;

namespace Tests.Life;

public sealed class LifeCycleTests : StageTest
{
    [Test]
    public void A_life_runs_through_its_moments_in_order()
    {
        var card = new SceneObject { Write("card") }.EnterScene();
        Assert.That(TakeHappened(), Is.EqualTo("card created, card activated"));

        Host.RunFrames(1);
        Assert.That(TakeHappened(), Is.EqualTo("card started, card frame, card after"));
        Host.RunFrames(1);
        Assert.That(TakeHappened(), Is.EqualTo("card frame, card after"));

        card.Destroy();
        // Destroy does not take effect at once: the card lives through the next frame, with its
        // frame and after calls, and goes at the end of it.
        Assert.That(card.IsLive(), "until the end of the frame");
        Host.RunFrames(1);
        Assert.That(TakeHappened(), Is.EqualTo("card frame, card after, card deactivated, card destroyed"));
        Assert.That(card.IsLive(), Is.False);
    }

    [Test]
    public void Each_phase_runs_over_the_whole_tree_before_the_next_begins()
    {
        // Entering the scene inactive must cause no callbacks, so that the activation below sets
        // off the creation of the whole tree.
        var table = new SceneObject(active: false)
        {
            Write("table"),
            new SceneObject { Write("hand"), Write("fan"), new SceneObject { Write("card") } },
            new SceneObject { Write("deck") },
        }.EnterScene();
        Assert.That(Happened, Is.Empty);

        table.IsActive = true;
        // Within a phase the order is depth first: the card in the hand comes before the deck,
        // which is the hand's later sibling.
        Assert.That(TakeHappened(), Is.EqualTo(
            "table created, hand created, fan created, card created, deck created, " +
            "table activated, hand activated, fan activated, card activated, deck activated"));
    }

    [Test]
    public void A_disabled_component_is_created_but_neither_activated_nor_started()
    {
        var disabled = Write("card");
        // This has to happen before the component enters the scene, since entering would otherwise
        // activate it.
        disabled.enabled = false;
        new SceneObject { disabled }.EnterScene();
        Host.RunFrames(1);
        // Neither "started" nor "frame" may show up, even after a whole frame.
        Assert.That(TakeHappened(), Is.EqualTo("card created"));

        disabled.enabled = true;
        Assert.That(TakeHappened(), Is.EqualTo("card activated"));
    }

    [Test]
    public void One_that_disables_itself_when_created_is_not_activated()
    {
        var shy = Write("shy");
        // The reaction runs inside the creation callback, which is before the activation phase.
        shy.On("created", () => shy.enabled = false);
        new SceneObject { shy }.EnterScene();
        Host.RunFrames(1);
        Assert.That(TakeHappened(), Is.EqualTo("shy created"));
    }

    [Test]
    public void What_is_deactivated_during_a_step_gets_no_more_calls_in_it()
    {
        var second = new SceneObject(active: false) { Write("second") }.EnterScene();
        new SceneObject { Write("first").On("frame", () => second.IsActive = false) }.EnterScene();
        // Activating second after first has entered puts it behind first in the step, as the
        // expected order shows. Otherwise it would have had its frame call before it could be
        // switched off.
        second.IsActive = true;
        TakeHappened();

        Host.RunFrames(1);
        Assert.That(TakeHappened(), Is.EqualTo("first started, second started, first frame, second deactivated, first after"));
    }

    [Test]
    public void What_was_never_active_dies_without_callbacks()
    {
        var card = new SceneObject(active: false) { Write("card") };
        // The card never entered a scene, so it was not created in the engine's sense and gets no
        // "deactivated" or "destroyed" either.
        card.DestroyNow();
        Assert.That(Happened, Is.Empty);
        Assert.That(card.IsLive(), Is.False);
    }

    /// <summary>
    /// A row made in the frame step still joins the later step of the same frame. One made in the
    /// later step catches up on its start and frame call, but gets no "after" in that frame.
    /// </summary>
    [TestCase("frame", "maker frame, row created, row activated, row started, row frame, maker after, row after")]
    [TestCase("after", "maker frame, maker after, row created, row activated, row started, row frame")]
    public void Made_during_a_frame_it_is_started_and_stepped_before_that_frame_is_drawn(string madeOn, string expected)
    {
        var maker = Write("maker");
        new SceneObject { maker }.EnterScene();
        // Runs the maker's first frame, so that its start does not mix with the moments compared
        // below.
        Host.RunFrames(1);
        TakeHappened();

        maker.On(madeOn, () => new SceneObject { Write("row") }.EnterScene());
        Host.RunFrames(1);
        Assert.That(TakeHappened(), Is.EqualTo(expected));
    }

    [Test]
    public void Off_and_on_again_within_a_frame_gives_one_step_in_that_frame()
    {
        var card = new SceneObject { Write("card") }.EnterScene();
        Host.RunFrames(1);
        TakeHappened();
        // The other object is made later and so steps after the card. Switching the card off and
        // on then could line it up again for a step it has already had.
        new SceneObject
        {
            Write("other").On("frame", () =>
            {
                card.IsActive = false;
                card.IsActive = true;
            }),
        }.EnterScene();
        TakeHappened();

        Host.RunFrames(1);
        // Counts just this entry, because the activation entries in between don't matter here.
        Assert.That(Happened.Count(moment => moment == "card frame"), Is.EqualTo(1));
    }

    [Test]
    public void What_waits_for_its_destruction_is_no_longer_started()
    {
        var old = new SceneObject { new SceneObject { Write("old") } }.EnterScene();
        // The parent is destroyed before any frame has run, so its child has been activated but
        // not started. The child gets neither "started" nor "frame", unlike a card that had
        // started before it was destroyed.
        old.Destroy();
        Host.RunFrames(1);
        Assert.That(TakeHappened(), Is.EqualTo("old created, old activated, old deactivated, old destroyed"));
    }

    [Test]
    public void An_exception_ends_its_callback_only_and_is_logged_with_the_name()
    {
        new SceneObject("Broken")
        {
            Write("broken").On("frame", () => throw new InvalidOperationException("No suit.")),
            Write("next"),
        }.EnterScene();
        TakeHappened();
        Host.RunFrames(1);
        // The component that threw still gets its "after" call, and its neighbour misses nothing.
        Assert.That(TakeHappened(), Is.EqualTo("broken started, next started, broken frame, next frame, broken after, next after"));
        // The entry names the scene object, then the component's class in brackets, then the
        // exception.
        Assert.That(Logged, Is.EqualTo(new[] { "Exception: Broken (Diary): InvalidOperationException: No suit." }));
    }

    [Test]
    public void The_late_step_keeps_its_places_whatever_the_order_of_making()
    {
        new SceneObject
        {
            // Made in the reverse of the expected order, so that the order of making can't produce
            // the right result by chance.
            new Sweep { Happened = Happened },
            new Anywhere { Happened = Happened },
            new CameraMove { Happened = Happened },
        }.EnterScene();
        Host.RunFrames(1);
        // A class without the LateStep attribute comes between the camera and the sweeps.
        Assert.That(TakeHappened(), Is.EqualTo("CameraMove, Anywhere, Sweep"));
    }

    [Test]
    public void Fixed_steps_follow_game_time_and_come_before_the_frame()
    {
        new SceneObject { new FixedSteps { Happened = Happened } }.EnterScene();
        Host.FrameLength = 0.05f;
        Host.RunFrames(2);
        // Two frames of 0.05 seconds hold two and then three steps, so the time left over from the
        // first carries into the second. This fits a step of 0.02 seconds: 0.05 gives two and
        // leaves 0.01, and 0.06 gives three.
        Assert.That(TakeHappened(), Is.EqualTo("step, step, frame, step, step, step, frame"));

        // With game time standing still, frames go on but fixed steps stop.
        Clock.Scale = 0;
        Host.RunFrames(1);
        Assert.That(TakeHappened(), Is.EqualTo("frame"));
    }

    private Diary Write(string name) => new(Happened, name);

    private abstract class Late : Component, IAfterEveryFrame
    {
        public required List<string> Happened { get; init; }

        /// <summary>
        /// GetType gives the derived class, so each subclass writes its own name without any code
        /// of its own.
        /// </summary>
        public void AfterEveryFrame() => Happened.Add(GetType().Name);
    }

    [LateStep(LateStep.Sweeps)]
    private sealed class Sweep : Late;

    private sealed class Anywhere : Late;

    [LateStep(LateStep.Camera)]
    private sealed class CameraMove : Late;

    private sealed class FixedSteps : Component, IEveryFixedStep, IEveryFrame
    {
        public required List<string> Happened { get; init; }

        public void EveryFixedStep() => Happened.Add("step");

        public void EveryFrame() => Happened.Add("frame");
    }
}
