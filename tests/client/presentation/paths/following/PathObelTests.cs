/*
 * Tests a path's sampling and its playback. The first tests ask the compute methods for position,
 * speed, scale or rotation at a place between 0 and 1; the later ones let frames run and compare
 * the order of events. The helper Path builds a path with its own target and writes each event
 * into Happened, which TakeHappened reads. Settings such as AutoStart have to be made before the
 * first frame.
 */
using marro;
using Stage;
using Stage.Animation;
using zyv.core;

namespace Tests;

/// <summary>Paths that move a target. With a bias of 2 a path takes a second.</summary>
public class PathObelTests : StageTest
{
    private Transform target = null!;

    /// <summary>
    /// Three waypoints make two segments, so 0.25 is the middle of the first; two tangents of 40
    /// lift a cubic curve there by 3/8 of 40 each, which is 30. A loop adds a closing segment, so
    /// 5/6 is the middle of the way back.
    /// </summary>
    [TestCase(false, 0, 0, 0)]
    [TestCase(false, 0.25f, 50, 30)]
    [TestCase(false, 0.5f, 100, 0)]
    [TestCase(false, 1, 100, 100)]
    [TestCase(true, 5 / 6f, 50, 50)]
    [TestCase(true, 1, 0, 0)]
    public void Segments_share_the_path_equally_and_bend_with_their_tangents(bool loop, float pos, float x, float y)
    {
        var path = Path(At(0, 0), At(100, 0), At(100, 100));
        path.Loop = loop;
        path.Waypoints[0].OutTangent = path.Waypoints[1].InTangent = new Vector3(0, 40, 0);

        Assert.That(path.computePositionAtPos(pos), Close.To(x, y, 0));
    }

    /// <summary>
    /// The speed goes from 1 to 9, with 5 as the even middle. Leaving slowly and arriving fast puts
    /// the change late, so it is only 2 halfway; the reverse gives 8.
    /// </summary>
    [TestCase(VelocityVariation.Medium, VelocityVariation.Medium, 5)]
    [TestCase(VelocityVariation.Slow, VelocityVariation.Fast, 2)]
    [TestCase(VelocityVariation.Fast, VelocityVariation.Slow, 8)]
    public void Variations_say_how_soon_the_speed_changes(VelocityVariation leaving, VelocityVariation arriving, float halfway)
    {
        var path = Path(new Waypoint { Velocity = 1, OutVariation = leaving }, new Waypoint { Velocity = 9, InVariation = arriving });

        Assert.That(path.computeVelocityAtPos(0.5f), Is.EqualTo(halfway).Within(0.001f));
    }

    /// <summary>
    /// The curve yields 2 halfway. As a progress it runs from scale 1 past the end scale of 3, 1 +
    /// 2 * 2 = 5; as a factor it doubles the blended scale of 2 to 4.
    /// </summary>
    [TestCase(PathObel.ScaleCurveMode.Lerp, 5)]
    [TestCase(PathObel.ScaleCurveMode.Multiply, 4)]
    public void The_scale_curve_is_a_progress_or_a_factor(PathObel.ScaleCurveMode mode, float halfway)
    {
        var path = Path(At(0, 0), At(1, 0));
        (path.endScale, path.scaleCurve, path.scaleCurveMode) = (Vector3.One * 3, new Curve { { 0, 0 }, { 1, 4 } }, mode);

        Assert.That(path.computeScaleAtPos(0.5f), Close.To(Vector3.One * halfway));
    }

    [Test]
    public void Rotations_pass_through_the_waypoints_without_a_jerk()
    {
        var path = Path([.. new[] { 0, 30, 90, 120 }.Select(roll => new Waypoint { Rotation = new Vector3(0, 0, roll) })]);
        float Roll(float pos) => path.computeRotationAtPos(pos).Euler.Z;

        Assert.That(new[] { Roll(0), Roll(1 / 3f), Roll(0.5f), Roll(1) }, Is.EqualTo(new[] { 0, 30, 60, 120f }).Within(0.01f));
        // A plain blend would turn by 0.27 degrees just before the waypoint and by 0.54 just after
        // it, as the next segment turns twice as far. Equal steps on both sides show that the
        // speed of turning does not jump.
        Assert.That(Roll(1 / 3f + 0.003f) - 30, Is.EqualTo(30 - Roll(1 / 3f - 0.003f)).Within(0.02f).And.GreaterThan(0.3f));
    }

    [Test]
    public void It_looks_along_the_path_before_it_looks_at_anything()
    {
        var path = Path(At(0, 0), At(100, 0));
        var above = new SceneObject { new Transform { LocalPosition = new Vector3(100, 50, 0) } }.EnterScene().transform;
        Vector3 Look(float pos) => path.computeRotationAtPos(pos) * Vector3.Forward;

        path.Waypoints[1].LookAt = above;
        // The target stands straight above the second waypoint, hence Up; the first has no target
        // and keeps its own rotation.
        Assert.That((Look(0), Look(1)), Is.EqualTo((Vector3.Forward, Vector3.Up)).Using<Vector3>((a, b) => a == b));

        path.GlobalLookAt = above;
        // From (50, 0) the target at (100, 50) lies on the diagonal.
        Assert.That(Look(0.5f), Close.To(new Vector3(1, 1, 0).Normalized));

        (path.GlobalFollowPath, path.Waypoints[1].OutTangent) = (true, Vector3.Down);
        // GlobalLookAt is still set, so this shows that following the path takes precedence over
        // it.
        Assert.That(Look(0.5f), Close.To(Vector3.Right));
        // No segment follows the last waypoint, so its out tangent gives the direction.
        Assert.That(Look(1), Close.To(Vector3.Down));
    }

    [Test]
    public void It_plays_for_two_seconds_divided_by_its_bias_and_reports_its_way([Values] PathObel.UpdateModeType mode)
    {
        var path = Path(At(0, 0), At(100, 0), At(100, 100));
        (path.UpdateMode, path.AutoStart, path.unblockTime) = (mode, true, 0.7f);

        // The path takes one second: waypoint 1 is due at 0.5 s, the unblocking at 0.7 s and the
        // end at 1 s. The three stops at 0.6, 0.9 and 1.1 s each fall after one of them.
        Host.RunSeconds(0.6f);
        Assert.That(TakeHappened(), Is.EqualTo("0, 1"));
        Host.RunSeconds(0.3f);
        Assert.That(TakeHappened(), Is.EqualTo("unblock"));
        Host.RunSeconds(0.2f);
        // The last waypoint is reported after both completion events, so a listener to completion
        // runs before it.
        Assert.That((TakeHappened(), path.IsPlaying), Is.EqualTo(("complete, onComplete, 2", false)));
        Assert.That(target.Position, Close.To(100, 100, 0));
    }

    [TestCase(0, "")]
    [TestCase(1, "unblock, complete, onComplete, 0")]
    [TestCase(4, "unblock, complete, onComplete, 1, 2, 3")]
    public void With_animations_skipped_it_ends_in_its_first_step(int waypoints, string expected)
    {
        // The single waypoint is tried with animations on, as a path without a segment must end at
        // once even so. An empty path raises nothing at all.
        Host.SkipsAnimations = waypoints != 1;

        Path([.. Enumerable.Range(0, waypoints).Select(x => At(x, 0))]).Play();

        Assert.That(TakeHappened(), Is.EqualTo(expected));
    }

    [Test]
    public void A_loop_goes_round_and_never_completes()
    {
        var path = Path(At(0, 0), At(100, 0));
        (path.Loop, path.AutoStart, Host.SkipsAnimations) = (true, true, true);

        Host.RunSeconds(1.7f);

        // A round takes a second, so 1.7 seconds reach waypoint 1 for the second time. Skipping
        // animations must not cut a loop short, and it unblocks once, after its first round.
        Assert.That((TakeHappened(), path.IsPlaying), Is.EqualTo(("0, 1, unblock, 0, 1", true)));
    }

    [Test]
    public void It_pauses_and_stops_and_played_backwards_it_ends_without_completing()
    {
        var path = Path(At(0, 0), At(100, 0));
        Host.RunFrames();
        path.CurrentPos = 0.5f;
        path.Play();
        path.Pause();
        var paused = target.Position;
        Host.RunFrames(3);
        Assert.That(target.Position, Is.EqualTo(paused));

        path.Stop();
        // Stop puts the target back at the start, whereas Pause leaves it where it is.
        Assert.That(target.Position, Close.To(0, 0, 0));

        (path.CurrentPos, path.VelocityBias) = (0.2f, -2);
        path.Play();
        // With a bias of -2 the 0.2 of the path left behind it takes 0.2 seconds, so half a second
        // is enough to reach the start. Neither unblocking nor completion may be reported there.
        Host.RunSeconds(0.5f);
        Assert.That((path.CurrentPos, path.IsPlaying, TakeHappened()), Is.EqualTo((0f, false, "0")));
    }

    [Test]
    public void One_that_sets_out_while_time_stands_still_goes_on_with_it()
    {
        var path = Path(At(0, 0), At(100, 0));
        // Play is called while the clock stands still, so the path must not take its first step of
        // no length for its end.
        Clock.Scale = 0;
        Host.RunFrames();
        path.Play();

        Clock.Scale = 1;
        Host.RunSeconds(1.1f);

        Assert.That(Happened, Does.Contain("complete"));
    }

    /// <summary>
    /// The path is 400 long, so 0.625 lies at 250, within the second segment. Shared out by
    /// segments, the first 100 would take up half of the path instead.
    /// </summary>
    [TestCase(0.05f, 20, 0)]
    [TestCase(0.625f, 250, 1)]
    [TestCase(1, 400, 2)]
    public void A_presampled_path_covers_equal_distances_in_equal_times(float pos, float x, int waypoint)
    {
        var path = Path(At(0, 0), At(100, 0), At(400, 0));
        (path.PresampledPath, path.SamplesNum) = (true, 41);
        Host.RunFrames();

        path.CurrentPos = pos;

        Assert.That(target.Position, Close.To(x, 0, 0));
        Assert.That(TakeHappened(), Is.EqualTo($"{waypoint}"));
    }

    [Test]
    public void The_target_moves_in_the_paths_space_and_keeps_what_is_disabled([Values] bool isDisabled)
    {
        var path = Path(At(0, 0), At(100, 0));
        new LocalTransform(new Vector3(5, 0, 0), Vector3.One, Quaternion.FromEuler(0, 0, 90)).ApplyToTransform(path.transform);
        path.DisablePosition = path.DisableOrientation = isDisabled;

        path.CurrentPos = 1;

        // The path is turned by 90 degrees and shifted by 5, so its local (100, 0) lies at (5,
        // 100) in the world. With both parts disabled the target stays where it was created.
        Assert.That(new GlobalTransform(target), Close.To(isDisabled
            ? GlobalTransform.IdentityTransform
            : new GlobalTransform(new Vector3(5, 100, 0), Vector3.One, path.transform.Rotation)));
    }

    /// <summary>
    /// Zero tangents keep the segments straight, so that expected places can be read off the
    /// waypoints.
    /// </summary>
    private static Waypoint At(float x, float y) => new() { Position = new Vector3(x, y, 0), InTangent = Vector3.Zero, OutTangent = Vector3.Zero };

    /// <summary>
    /// The event OnComplete is logged as "complete" and the listener list onComplete under its own
    /// name, so that the tests can tell their order.
    /// </summary>
    private PathObel Path(params Waypoint[] waypoints)
    {
        target = new SceneObject("Target").EnterScene().transform;
        var path = new SceneObject("Path").EnterScene().Add(new PathObel { Waypoints = waypoints, Target = target, VelocityBias = 2 });
        path.OnUnblock += () => Happened.Add("unblock");
        path.OnComplete += () => Happened.Add("complete");
        path.onComplete.Add(() => Happened.Add("onComplete"));
        path.WaypointChanged.Add(index => Happened.Add($"{index}"));
        return path;
    }
}
