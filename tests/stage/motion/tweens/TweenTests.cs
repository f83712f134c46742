/*
 * Moves a card by tweens, one host frame at a time, and checks when they advance, arrive, hold and
 * end. Each test gets a fresh card and frames of a quarter second, so a tween of one second needs
 * four. Callbacks and routines write into Happened, whose order shows what ran before what.
 */
using Stage;
using Stage.Animation;

namespace Tests.Tweens;

public sealed class TweenTests : StageTest
{
    private Transform card = null!;

    private float X => card.Position.X;

    [SetUp]
    public void MakeCard()
    {
        Host.FrameLength = 0.25f;
        card = new SceneObject("Card").EnterScene().transform;
    }

    [Test]
    public void It_eases_to_its_goal_and_who_waits_goes_on_in_that_frame()
    {
        // With no easing given, a quarter of the time covers 0.4375 of the way, and 16 * 0.4375 is
        // 7.
        var tween = card.MoveTo(Vector3.Right * 16, 1).OnArrival(() => Happened.Add($"arrived at {X}"));
        card.StartRoutine(Steps(tween, "went on"));
        Assert.That(X, Is.Zero);

        Host.RunFrames(1);
        Assert.That(X, Is.EqualTo(7));
        Host.RunFrames(3);
        Assert.That(TakeHappened(), Is.EqualTo("arrived at 16, went on"));
    }

    [TestCase(false, 175)]
    [TestCase(true, -175)]
    public void A_turn_takes_the_short_way_in_the_world_or_below_its_parent(bool locally, float halfway)
    {
        // The parent's 20 degrees tell the two ways apart. In the world the card goes from 160 to
        // 190, halfway 175. Below its parent it goes from 140 to 190, halfway 165, which is 185 in
        // the world, or -175.
        card.SetParent(new SceneObject { new Transform { LocalEuler = new Vector3(0, 0, 20) } }.EnterScene().transform);
        card.Rotation = Quaternion.FromEuler(0, 0, 160);

        var goal = Quaternion.FromEuler(0, 0, -170);
        (locally ? card.TurnLocallyTo(goal, 1) : card.TurnTo(goal, 1)).With(Easing.Linear);
        Host.RunSeconds(0.5f);
        Assert.That(card.Rotation.Euler.Z, Is.EqualTo(halfway).Within(0.01));
    }

    [Test]
    public void A_late_one_moves_after_the_routines_and_before_the_late_step()
    {
        card.gameObject.Add(new Diary(Happened, "card"));
        Host.RunFrames(1);
        Happened.Clear();

        // Created before the normal one, so it is Late and not the order of creation that puts it
        // behind.
        card.Tween(1, _ => Happened.Add("late")).Late();
        card.Tween(1, _ => Happened.Add("normal")).AfterEachStep(() => Happened.Add("stepped"));
        card.StartRoutine(Steps(null, "routine"));
        Host.RunFrames(1);
        Assert.That(TakeHappened(), Is.EqualTo("card frame, normal, stepped, routine, late, card after"));
    }

    [Test]
    public void Only_an_unscaled_one_moves_while_game_time_stands_still()
    {
        Clock.Scale = 0;
        var (scaled, unscaled) = (card.ScaleTo(2, 1), card.MoveTo(Vector3.Right, 1).Unscaled());
        Host.RunFrames(2);
        Assert.That((scaled.Progress, unscaled.Progress), Is.EqualTo((0f, 0.5f)));
    }

    [Test]
    public void A_pause_holds_it_and_resuming_twice_does_not_make_it_faster()
    {
        var tween = card.MoveTo(Vector3.Right * 4, 1).With(Easing.Linear);
        Host.RunFrames(1);
        tween.Pause();
        Host.RunFrames(5);
        tween.Resume();
        // Had the second call counted, the last frame would move the card by 2 and end at 3.
        tween.Resume();
        Host.RunFrames(1);
        Assert.That(X, Is.EqualTo(2));
    }

    [TestCase("stopped")]
    [TestCase("destroyed")]
    [TestCase("throws")]
    public void One_that_ends_early_never_arrives_but_lets_its_waiter_go_on(string how)
    {
        var tween = card.Tween(1, _ => throw new InvalidOperationException("broken")).OnArrival(() => Happened.Add("arrived"));
        // The waiter has an object of its own, since destroying the card must not end the routine
        // that waits.
        new SceneObject("Waiter").EnterScene().transform.StartRoutine(Steps(tween, "went on"));
        if (how == "stopped")
            tween.Stop();
        if (how == "destroyed")
            card.gameObject.DestroyNow();

        Host.RunSeconds(2);
        // The two seconds are eight frames, yet a tween that throws is logged once: its first
        // failure ends it.
        Assert.That((TakeHappened(), Logged.Count()), Is.EqualTo(("went on", how == "throws" ? 1 : 0)));
    }

    [Test]
    public void Skipped_it_arrives_in_the_next_frame_and_its_successor_in_the_one_after()
    {
        Host.SkipsAnimations = true;
        var sprite = card.gameObject.Add<SpriteRenderer>();
        sprite.FadeTo(0, 60).OnArrival(() => sprite.FadeTo(0.5f, 60));
        Assert.That(sprite.Colour.A, Is.EqualTo(1));
        Host.RunFrames(1);
        // Still zero here: the successor, started on arrival, does not run within the same frame.
        Assert.That(sprite.Colour.A, Is.Zero);
        Host.RunFrames(1);
        Assert.That(sprite.Colour.A, Is.EqualTo(0.5f));
    }
}
