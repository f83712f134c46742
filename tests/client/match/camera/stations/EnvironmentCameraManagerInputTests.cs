/*
 * Drives EnvironmentCameraManager with the player's input: dragging, scrolling and moving along
 * the axes. Most tests call Open to let the opening transition finish, apply input and then
 * compare the camera's place or the table point under a screen position. Input is held back by
 * zoom limits, by the camera box and by whether the current station allows dragging, and it may
 * glide on for a while afterwards.
 */
using marro;
using Stage;
using zyv.core.platformdependent;

namespace Tests.match.camera;

public sealed class EnvironmentCameraManagerInputTests : StationTest
{
    /// <summary>
    /// Where the table meets a right-hand corner of the screen, which tells how far the view
    /// reaches, not where the camera stands.
    /// </summary>
    private float RightEdge => PointUnder(new Vector2(Host.ScreenSize.X, 0)).X;

    [Test]
    public void The_table_stays_under_the_finger()
    {
        Open();
        var held = LookedAt;

        Drag(200, -150);

        // A drag starts at the middle of the screen, so the point seen there before must now lie
        // under the place where the finger ended.
        Assert.That(PointUnder(Host.ScreenSize / 2 + new Vector2(200, -150)), Close.To(held));
        // The starting station is moved along with the camera.
        Assert.That(Manager.startingPosition.transform.Position, Is.EqualTo(Place));
    }

    [Test]
    public void Only_the_table_and_marked_scenery_can_be_dragged_and_only_while_the_camera_is_free()
    {
        var (tree, stone) = (new SceneObject("Tree"), new SceneObject("Stone").EnterScene());
        new SceneObject("Wood") { new EnvironmentDraggable(), tree }.EnterScene();
        Host.RunFrames();
        Assert.That((Manager.CanDragEnvironment(), Manager.BlocksHover()), Is.EqualTo((false, true)), "on its way");

        Open();
        // The tree qualifies through its parent, which carries the EnvironmentDraggable; the stone
        // has none above it.
        Assert.That(new[] { Table, tree.transform, stone.transform }.Select(Manager.HandleEnvironmentDrag), Is.EqualTo(new[] { true, true, false }));

        Manager.SetDragEnabled(false);
        Assert.That(Manager.HandleScroll(1), Is.False);
        Manager.UpdateAxialCameraMovement(Vector3.Right);
        Assert.That(Place, Close.To(Home + Vector3.Right), "keys still pan");

        Manager.SetDragEnabled(true);
        // This station does not set CanDrag, so enabling drags is not enough, and the keys are
        // stopped as well.
        Manager.CutTo(Station("fixed", Home));
        Manager.UpdateAxialCameraMovement(Vector3.Right);
        Assert.That((Manager.CanDragEnvironment(), Place), Is.EqualTo((false, Home)));
    }

    /// <summary>
    /// A large scroll forward ends at distance 5 with share 0, one backward at 20 with share 1. The
    /// view may reach the table's edge at 30 when far away, but only 24 when near.
    /// </summary>
    [TestCase(100, 5, 0, 24)]
    [TestCase(-100, 20, 1, 30)]
    public void Zooming_stops_at_either_distance_and_the_nearer_it_is_the_smaller_is_the_box(float scroll, float distance, float share, float edge)
    {
        Open();

        Assert.That(Manager.HandleScroll(scroll));
        Assert.That(Manager.GetDistanceFromEnvironmentPlane(), Is.EqualTo(distance).Within(0.001));
        Assert.That(Manager.GetScrollPercentage(), Is.EqualTo(share).Within(0.001));

        Manager.HandleScroll(scroll);
        // A hundred units is more than the table is wide, so it is the box that stops the camera.
        Manager.UpdateAxialCameraMovement(Vector3.Right * 100);
        Assert.That(RightEdge, Is.EqualTo(edge).Within(0.01));
    }

    [Test]
    public void The_first_adjustment_for_the_platform_scales_the_box_and_a_wider_view_is_centred_on_it()
    {
        var platform = PlatformUtil.CurrentPlatform;
        // The first entry is for another platform and the third comes too late. The second narrows
        // the box to 60 * 0.01 = 0.6 units, less than the view, so x settles on the box centre at
        // 3 whatever is asked for; z still moves from -10 to -5.
        Manager.cameraBoxAdjustments = [new(platform + 1, 9, 9, 9), new(platform, 0.01f, 1, 1), new(platform, 9, 9, 9)];
        Manager.cameraBox!.Centre = new Vector3(3, 0, 0);
        Open();

        Manager.UpdateAxialCameraMovement(new Vector3(-20, 0, 5));

        Assert.That(Place, Close.To(3, 10, -5));
    }

    [Test]
    public void Either_end_of_the_zoom_range_pushes_the_other_along()
    {
        // The range begins at 20 and 5, and ZoomMax may not exceed ZoomMin: 30 lifts the minimum
        // from 20, and then 3 pulls the maximum down from 30.
        Manager.ZoomMax = 30;
        Assert.That(Manager.ZoomMin, Is.EqualTo(30));
        Manager.ZoomMin = 3;
        Assert.That(Manager.ZoomMax, Is.EqualTo(3));
    }

    [Test]
    public void After_the_input_it_glides_on_in_the_same_direction_or_stops_dead([Values] bool scrolls, [Values(0, 0.2f)] float seconds)
    {
        Manager.easeInputMovementTime = seconds;
        Open();

        if (scrolls)
            Manager.HandleScroll(0.1f);
        else
            Drag(50, 0);
        var (released, direction) = (Place, (Place - Home).Normalized);
        // Only the glide after a drag blocks hovering; the one after a scroll does not.
        Assert.That(Manager.BlocksHover(), Is.EqualTo(!scrolls && seconds > 0));
        Host.RunSeconds(2);
        var resting = Place;
        Host.RunSeconds(1);

        // With no easing time the camera has not moved since the release, so the normalized
        // difference is zero.
        Assert.That((resting - released).Normalized, Close.To(seconds > 0 ? direction : Vector3.Zero));
        Assert.That((Place, Manager.BlocksHover()), Is.EqualTo((resting, false)));
    }

    [Test]
    public void A_glide_does_not_carry_the_camera_off_the_station_that_it_was_cut_to()
    {
        Manager.easeInputMovementTime = 0.5f;
        Open();
        // Both kinds of glide are under way when the cut comes, and neither may carry over.
        Manager.HandleScroll(0.1f);
        Drag(50, 0);

        Manager.CutTo(Station("fixed", Home));
        // The new station does not allow dragging, so fresh scrolling must not move the camera
        // either.
        Manager.HandleScroll(1);
        Host.RunSeconds(1);

        Assert.That(Place, Is.EqualTo(Home));
    }
}
