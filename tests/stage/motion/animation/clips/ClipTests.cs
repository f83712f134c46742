/*
 * Shows what a clip can animate and how its keys become values. At sets the time for the keys that
 * follow, and On sets the child they apply to. Values run from the object's template to the key,
 * so the expected numbers depend on what Play builds: position (10, 0, 0), scale 2, and a child
 * named Spark. Without At, keys stand at time zero and are fully applied in the first frame.
 */
using Stage;
using Stage.Animation;
using Stage.UI;

namespace Tests.Animation;

public sealed class ClipTests : AnimationTest
{
    [Test]
    public void Moves_turns_and_scales_count_from_the_template()
    {
        // One frame is half of the time, which Easing.In turns into a quarter of the way. Move
        // adds 2 to Y, the scale factor reaches 1.5 and makes 2 into 3, and the turn reaches 90.
        Play(AnimatorController.Playing(new Clip().At(0.5f, Easing.In).Move(0, 8).Scale(3).Turn(360)));
        Host.RunFrames(1);
        var transform = Animated.transform;
        Assert.That((transform.LocalPosition, transform.LocalScale), Is.EqualTo((new Vector3(10, 2, 0), Vector3.One * 3)));
        Assert.That(transform.LocalEuler.Z, Is.EqualTo(90).Within(0.01f));
    }

    [Test]
    public void A_rectangle_moves_from_its_anchors_and_fades_by_its_group()
    {
        var rectangle = new RectangleTransform { AnchoredPosition = new Vector2(5, 5) };
        var group = new CanvasGroup();
        // The same Move and Alpha act on the anchored position and the canvas group here, giving 5
        // - 8 = -3.
        new SceneObject("Panel") { rectangle, group, new Animator { Controller = AnimatorController.Playing(new Clip().Move(0, -8).Alpha(0.5f)) } }.EnterScene();
        Host.RunFrames(1);
        Assert.That((rectangle.AnchoredPosition, group.Alpha), Is.EqualTo((new Vector2(5, -3), 0.5f)));
    }

    [Test]
    public void Fields_properties_and_objects_below_are_animated_and_the_next_state_takes_it_all_back()
    {
        // The closing At(0.75) has no keys but lengthens the clip. Without it the state would end
        // at 0.5, and the second frame would already show the values taken back.
        var clip = new Clip().At(0.5f).Set<Listener>(listener => listener.Number, 4)
            .On("Spark").Set<SpriteRenderer>(sprite => sprite.Dissolve, 1).Colour(Colour.Black).Active(false).At(0.75f);
        Play(new AnimatorController().State("Burn", clip).State("Idle").Go("Burn", "Idle"));
        var spark = Animated.transform.Find("Spark")!.Get<SpriteRenderer>()!;

        Assert.That(
            Watch(3, () => (Animated.Get<Listener>()!.Number, spark.Dissolve, spark.Colour.R, spark.gameObject.IsActive)),
            Is.EqualTo([(2f, 0.5f, 0.5f, true), (4f, 1f, 0f, false), (0f, 0f, 1f, true)]));
    }

    [Test]
    public void Whole_numbers_count_and_flags_wait_for_their_key()
    {
        // A third and two thirds of 10 are rounded to 3 and 7. A flag can't be blended, so it
        // holds its old value until the key.
        Play(AnimatorController.Playing(new Clip().At(0.75f)
            .Set<Listener>(listener => listener.Points, 10).Set<SpriteRenderer>(sprite => sprite.enabled, false)));

        Assert.That(
            Watch(3, () => (Animated.Get<Listener>()!.Points, Animated.Get<SpriteRenderer>()!.enabled)),
            Is.EqualTo([(3, true), (7, true), (10, false)]));
    }

    [Test]
    public void A_long_frame_makes_every_call_of_every_lap_in_order()
    {
        // A lap lasts 0.1 seconds, so a frame of 0.25 passes 0, 0.1 and 0.2: two whole laps and
        // the start of a third. The keys are written out of order to show that time decides.
        Play(AnimatorController.Playing(new Clip { Loops = true }
            .At(0.1f).Call<Listener, string>(static (listener, word) => listener.Heard.Add(word), "tock")
            .At(0).Call<Listener>(static listener => listener.Heard.Add("tick"))));
        Host.RunFrames(1);
        Assert.That(TakeHappened(), Is.EqualTo("tick, tock, tick, tock, tick"));
    }

    [Test]
    public void What_is_missing_or_fails_is_logged_and_the_signal_still_comes()
    {
        // Three things go wrong: no such child, no Listener on Spark, and a call that throws. Each
        // is logged once over two frames, and none may hold back the signal that others wait for.
        Play(AnimatorController.Playing(new Clip()
            .On("Nowhere").Scale(2).On("Spark").Set<Listener>(listener => listener.Number, 1)
            .Call<Listener>(static _ => throw new InvalidOperationException("broken")).Signal("Unblock")));
        Host.RunFrames(2);
        Assert.That(TakeHappened(), Is.EqualTo("Unblock"));
        Assert.That(Logged, Has.Exactly(3).Items.And.Some.Contains("Nowhere").And.Some.Contains("a Listener").And.Some.Contains("broken"));
    }

    [Test]
    public void What_a_shared_clip_could_not_do_is_refused_when_it_is_written()
    {
        // This lambda captures the test instance, which would tie a shared clip to one object. The
        // next sets a field on a copy of a struct, and the last would switch off the animator's
        // own object.
        Assert.That(() => new Clip().Call<Listener>(_ => Happened.Clear()), Throws.ArgumentException);
        Assert.That(() => new Clip().Set<Transform>(transform => transform.LocalPosition.X, 1), Throws.ArgumentException);
        Assert.That(() => new Clip().Active(false), Throws.InvalidOperationException);
    }

    /// <summary>
    /// The points are added out of order and sorted by time. An easing belongs to the stretch
    /// leading to its point: at 2.5, a quarter of the way from 4 to 0 gives 3.
    /// </summary>
    [TestCase(-1, 2)]
    [TestCase(1.5f, 3)]
    [TestCase(2.5f, 3)]
    [TestCase(9, 0)]
    public void A_curve_runs_through_its_points_and_is_level_outside(float time, float value) =>
        Assert.That(new Curve { { 1, 2 }, { 3, 0, Easing.In }, { 2, 4 } }.At(time), Is.EqualTo(value));
}
