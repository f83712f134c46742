/*
 * Tests how a path template is fitted to a card's real start and destination, and what happens as
 * the card is carried along. Most of the work goes through the base class: a template is made,
 * Carry binds a copy to the card, and PoseAt samples the pose without playing. The last two tests
 * play the path instead, to check its events and who owns the request afterwards.
 */
using marro;
using Stage;
using Stage.Animation;
using zyv.core;

namespace Tests;

public class CarriedCardTests : CarriedCardTest
{
    /// <summary>
    /// The destination lies 400 along the path's z. A weight of 0.5 goes halfway there from (0, 10,
    /// 20), to (0, 5, 210). With a delta weight of 0.5 as well, it adds half of the 300 by which
    /// the destination exceeds the template's last waypoint: 20 + 150 = 170, and y stays 10.
    /// </summary>
    [TestCase(0, 0, 0, 10, 20)]
    [TestCase(0.5f, 0, 0, 5, 210)]
    [TestCase(0.5f, 0.5f, 0, 10, 170)]
    [TestCase(1, 0, 0, 0, 400)]
    public void Weights_pull_a_waypoint_towards_the_destination_at_which_its_z_points(float weight, float deltaWeight, float x, float y, float z)
    {
        var middle = new Waypoint { Position = new Vector3(0, 10, 20), Weight = Vector3.One * weight, DeltaWeight = Vector3.One * deltaWeight };
        var template = Template(new PathObel { Waypoints = [new(), middle, new() { Position = new Vector3(0, 0, 100), Weight = Vector3.One }] });

        var path = Carry(template, To(400, 0));

        Assert.That(path.Waypoints[1].Position, Close.To(x, y, z));
        // The path's z axis is turned onto the world's x, so the waypoint's z appears as the
        // card's x.
        Assert.That(PoseAt(path, 0.5f).position, Close.To(z, y, 0));
        // The template's waypoint must stay as it was, or the next copy would start from adjusted
        // values.
        Assert.That(middle.Position, Close.To(0, 10, 20));
    }

    /// <summary>
    /// The waypoint has a roll of 40, the start 0 and the destination 80. A weight of -0.5 goes
    /// halfway back to the start, 20, and 0.5 halfway on to the destination, 60.
    /// </summary>
    [TestCase(0, 40)]
    [TestCase(-0.5f, 20)]
    [TestCase(0.5f, 60)]
    public void The_rotation_weight_blends_towards_start_or_destination(float weight, float roll)
    {
        var template = Template(new PathObel { Waypoints = [new() { Rotation = new Vector3(0, 0, 40), RotationWeight = weight }, new()] });

        var path = Carry(template, To(400, 0, roll: 80));
        Host.RunFrames(3);

        Assert.That(PoseAt(path, 0).rotation.Euler, Close.To(0, 0, roll));
    }

    /// <summary>
    /// The bow is a tenth of the length, at right angles to the path. For (300, -400) the length is
    /// 500, so the midpoint (150, -200) moves by 50 along (0.8, 0.6) to (190, -170). A path of no
    /// length has no bow.
    /// </summary>
    [TestCase(400, 0, 200, 40)]
    [TestCase(-400, 0, -200, 40)]
    [TestCase(0, 400, -40, 200)]
    [TestCase(300, -400, 190, -170)]
    [TestCase(0, 0, 0, 0)]
    public void A_card_path_bows_within_the_table_by_a_share_of_its_length(float x, float y, float halfwayX, float halfwayY)
    {
        var path = Carry(Template(new CardPath(seconds: 1, bow: 0.1f)), To(x, y, roll: 30, scale: 2));

        Assert.That(PoseAt(path, 0), Close.To(GlobalTransform.IdentityTransform));
        Assert.That(PoseAt(path, 0.5f), Close.To(new GlobalTransform(new Vector3(halfwayX, halfwayY, 0), Vector3.One * 1.5f, Quaternion.FromEuler(0, 0, 15))));
        Assert.That(PoseAt(path, 1).position, Close.To(x, y, 0));
    }

    [Test]
    public void A_card_path_swings_straight_past_its_mark()
    {
        var path = Carry(Template(new CardPath(seconds: 1, bow: 0.1f, easing: Easing.OutPast(0.1f))), To(400, 0));

        var farthest = Enumerable.Range(0, 100).Select(step => PoseAt(path, step / 100f).position).MaxBy(place => place.X);

        // The overshoot is a tenth of 400, which gives 440; y is 0 there, so the card goes on in a
        // straight line and not along the bow.
        Assert.That(Vector3.Distance(farthest, new Vector3(440, 0, 0)), Is.LessThan(0.1f));
    }

    [Test]
    public void Each_waypoint_of_a_flight_is_reached_once_however_long_the_frames_are([Values(0.01f, 0.1f, 0.3f)] float frameLength)
    {
        Host.FrameLength = frameLength;
        Host.RunFrames();
        // A bias of 10 makes the path last 0.2 seconds, so a frame of 0.3 passes all four
        // waypoints in one step.
        var template = Template(new PathObel { VelocityBias = 10, Waypoints = [new(), new(), new(), new()] });
        var counter = template.gameObject.Add<Counter>();
        // The listeners are bound to the template's counter, yet the count is read from the copy,
        // so copying must redirect them to the copy's own.
        foreach (var waypoint in template.Waypoints)
            waypoint.Reached.Call(counter, static counter => counter.OnWaypointReached());

        var path = Carry(template, To(400, 0));
        path.Play();
        Host.RunSeconds(1);

        Assert.That((path.Get<Counter>()!.Count, path.Get<Counter>()!.view), Is.EqualTo((4, Card("a"))));
    }

    [Test]
    public void After_completion_the_request_may_be_anothers_and_is_left_alone()
    {
        var path = Carry(Template(new CardPath(seconds: 0.2f)), To(400, 0));
        path.Target = new SceneObject().EnterScene().transform;
        // Writes a pose that no path would give, so a later write by the finished path would show.
        path.OnComplete += () => Request.Position = To(-1, -1);
        ((CardPath)path).OnTakeOff.Add(() => Happened.Add("took off"));
        ((CardPath)path).OnLanding.Add(() => Happened.Add("landed"));

        path.Play();
        Host.RunSeconds(0.5f);

        Assert.That(Request.Position, Is.EqualTo(To(-1, -1)));
        Assert.That(path.Target.Position, Close.To(400, 0, 0));
        Assert.That(TakeHappened(), Is.EqualTo("took off, landed"));
    }

    private sealed class Counter : EntityObel
    {
        public int Count { get; private set; }

        public override void OnWaypointReached() => Count++;
    }
}
