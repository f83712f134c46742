/*
 * Checks the pose that each root module gives to a flying rig. Fly sets the start and the end,
 * MovePathTo puts the path object where a clip would have moved it, and Pose is what the modules
 * make of that. The last test plays a rig between two piles instead, because its module needs a
 * route from a WaypointPathProvider.
 */
using marro;
using obel.drisk;
using obel.drisk.drisk;
using Stage;
using Stage.Animation;
using zyv.core;

namespace Tests;

public class RootModulesTests : RootModuleTest
{
    // Authored: 10 along z and 2 up. Real: 40 along x and 8 down. Half way, the clip is 1 to the right of its line and 3 above it.
    [TestCase(1, 1, 8, -4)]
    [TestCase(0, 1, 8, -1)]
    [TestCase(0, 0, -1, -1)]
    public void A_stretch_carries_the_authored_curve_onto_the_real_way(float width, float height, float y, float z)
    {
        Fly(At(100, 0), At(140, -8), new StretchCurveRootModule { stretchWidth = width, stretchHeight = height });
        Scenes.Find<ObelStaticPath>()!.AnimationEndPoint = new Vector3(0, 2, 10);
        Host.RunFrames();
        Assert.That(Pose.position, Close.To(100, 0, 0));

        // Half way the authored line is at (0, 1, 5), so this point lies 1 to the right and 3
        // above.
        MovePathTo(1, 4, 5);
        Assert.That(Pose.position, Close.To(120, y, z));

        MovePathTo(0, 2, 10);
        Assert.That(Pose.position, Close.To(140, -8, 0));
    }

    [Test]
    public void An_offset_counts_from_the_start_and_is_turned_and_scaled_with_it()
    {
        Fly(At(100, 0, roll: 90, scale: 2), At(300, 0), new OffsetWithPathRootModule());

        // The start doubles the 10 to 20 and its roll of 90 degrees turns x into y, which gives
        // (100, 20, 0). The end at 300 has no part in it.
        MovePathTo(10, 0);

        Assert.That(Pose.position, Close.To(100, 20, 0));
    }

    [TestCase(false, 1)]
    [TestCase(true, -1)]
    public void The_root_faces_along_its_way(bool backward, float x)
    {
        Fly(At(0, 0), At(0, 0), new FaceForwardRootModule { backward = backward });
        // This sets the point from which the next step is measured. The step is (5, 0, 0), while
        // the line from the origin would point along (5, 0, 7), so the facing must come from the
        // movement.
        MovePathTo(0, 0, 7);

        MovePathTo(5, 0, 7);

        Assert.That(Pose.rotation * Vector3.Forward, Close.To(x, 0, 0));
    }

    [Test]
    public void The_root_keeps_its_place_before_the_camera_once_there_is_one()
    {
        Fly(At(0, 0), At(0, 0), new CameraRelativePositionRootModule());
        Scenes.Find<CameraRelativePositionRootModule>()!.relativePosition = Path;
        At(10, 0, roll: 5, scale: 3).ApplyToTransform(Path);
        // This frame runs without a camera, which must not log an error.
        Host.RunFrames();

        At(100, 200, roll: 90).ApplyToTransform(new SceneObject("Camera", Camera.MainTag) { new Camera() }.EnterScene().transform);
        Host.RunFrames();

        // The camera's roll of 90 degrees turns the offset (10, 0) into (0, 10), so 200 becomes
        // 210, and the rolls add up to 95.
        Assert.That(Pose, Close.To(At(100, 210, roll: 95, scale: 3).ToGlobal(null)));
        Assert.That(Errors, Is.Empty);
    }

    /// <summary>
    /// The route is 100 + 300 = 400 long. A share of 0.5 is 200, which is 100 past the corner;
    /// shares below 0 or above 1 stop at the ends. The way back starts at (100, 300), so 0.25 of it
    /// leads to (100, 200). From Hand to Hand there is no route.
    /// </summary>
    [TestCase("Hand", "Trick", -1, 0, 0)]
    [TestCase("Hand", "Trick", 0.125f, 50, 0)]
    [TestCase("Hand", "Trick", 0.5f, 100, 100)]
    [TestCase("Hand", "Trick", 2, 100, 300)]
    [TestCase("Trick", "Hand", 0.25f, 100, 200)]
    [TestCase("Hand", "Hand", 0.5f, 7, 7)]
    public void The_root_follows_the_route_between_the_piles_by_its_length(string from, string to, float share, float x, float y)
    {
        new SceneObject("Routes", Finder.TAG)
        {
            new WaypointPathProvider(),
            new WaypointPath { StartPoint = Pile("Hand"), EndPoint = Pile("Trick"), waypoints = [Mark(0, 0), Mark(100, 0), Mark(100, 300)] },
        }.EnterScene();
        Host.RunFrames();
        Play(
            Rig(new AnimatorController(), new WaypointRootModule { pathPosition = share }, new AttachUnitRootModule()),
            new FlavoredVFXMoveContext([Card("a")], null, Pile(from), Pile(to)));

        // A route overrides this position; without one the root stays here, as the last case
        // expects.
        MovePathTo(7, 7);

        Assert.That(Pose.position, Close.To(x, y, 0));

        static Transform Mark(float x, float y) => new SceneObject { new Transform { LocalPosition = new Vector3(x, y, 0) } }.EnterScene().transform;
    }
}
