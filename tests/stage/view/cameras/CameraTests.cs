/*
 * Checks how a camera maps world points to the screen and back, which boxes it sees, and how
 * cameras are found and ordered. PlaceCamera runs before each test and sets a screen twice as wide
 * as high and a view of 90 degrees from z = -10, so at z = 0 the view reaches 10 up and down and
 * 20 to each side. The expected numbers follow from this.
 */
using Stage;

namespace Tests.Cameras;

public sealed class CameraTests : StageTest
{
    private Camera camera = null!;

    [SetUp]
    public void PlaceCamera()
    {
        Host.Screen.Width = 1000;
        Host.Screen.Height = 500;
        camera = new SceneObject("Camera").EnterScene().Add<Camera>();
        camera.FieldOfView = 90;
        camera.Near = 1;
        camera.Far = 100;
        camera.transform.Position = new Vector3(0, 0, -10);
    }

    /// <summary>
    /// Screen points count from the lower left, so (20, 10, 0), the upper right corner of the view,
    /// gives 1000, 500. The last value is the depth ahead of the camera, negative behind it.
    /// </summary>
    [TestCase(0, 0, 0, /* on screen */ 500, 250, 10)]
    [TestCase(20, 10, 0, 1000, 500, 10)]
    [TestCase(-20, 0, 0, 0, 250, 10)]
    [TestCase(0, 0, -20, 500, 250, -10)]
    public void Points_appear_where_the_view_puts_them(float x, float y, float z, float screenX, float screenY, float depth) =>
        Assert.That(camera.WorldToScreenPoint(new(x, y, z)), Near.To(new Vector3(screenX, screenY, depth)));

    [TestCase(false)]
    [TestCase(true)]
    public void The_screen_leads_back_to_the_world(bool orthographic)
    {
        camera.IsOrthographic = orthographic;
        camera.Viewport = new Rect(0.5f, 0, 0.5f, 1);
        camera.transform.Rotation = Quaternion.FromEuler(10, 20, 30);
        camera.transform.LocalScale = new Vector3(3, 3, 3);
        var point = new Vector3(1, 2, 3);
        var onScreen = camera.WorldToScreenPoint(point);

        Assert.That(camera.ScreenToWorldPoint(onScreen), Near.To(point));

        var ray = camera.ScreenToRay(onScreen.XY);
        Assert.That(ray.PointAt(Vector3.Distance(ray.Origin, point)), Near.To(point));
        // The ray starts on the near plane, not at the camera: its origin lies Near ahead,
        // measured along Forward.
        Assert.That(Vector3.Dot(ray.Origin - camera.transform.Position, camera.transform.Forward), Near.To(camera.Near));

        var painted = camera.WorldToScreen * new Vector4(point, 1);
        // The matrix leaves the division by W to the caller.
        Assert.That(painted.XYZ.XY / painted.W, Near.To(onScreen.XY));
    }

    /// <summary>
    /// A box reaches 0.5 from its centre and the near end is at z = -9: from -9.4 it reaches -8.9
    /// and is seen, from -10 only -9.5.
    /// </summary>
    [TestCase(0, 0, 0, true)]
    [TestCase(0, 0, -9.4f, true, Description = "reaches over the near end")]
    [TestCase(0, 0, -10, false)]
    [TestCase(0, 0, 91, false)]
    [TestCase(20.4f, 0, 0, true, Description = "reaches over the right edge")]
    [TestCase(21.7f, 0, 0, false)]
    [TestCase(0, -11.5f, 0, false)]
    [TestCase(0, 10.4f, 0, true)]
    public void A_box_is_seen_when_it_reaches_into_the_view(float x, float y, float z, bool seen) =>
        Assert.That(camera.Sees(new Bounds(new(x, y, z), Vector3.One)), Is.EqualTo(seen));

    [TestCase(9.9f, true)]
    [TestCase(10.6f, false)]
    public void An_orthographic_view_is_equally_wide_everywhere(float x, bool seen)
    {
        camera.IsOrthographic = true;
        // Half the height is 5, so half the width is 10: the box at 9.9 begins at 9.4, the one at
        // 10.6 at 10.1, outside.
        camera.OrthographicSize = 5;
        Assert.That(camera.Sees(new Bounds(new(x, 0, 50), Vector3.One)), Is.EqualTo(seen));
    }

    [Test]
    public void The_main_camera_is_found_by_its_tag_while_enabled()
    {
        Assert.That(Camera.Main, Is.Null);
        camera.gameObject.Tag = Camera.MainTag;
        Assert.That(Camera.Main, Is.SameAs(camera));
        camera.enabled = false;
        Assert.That(Camera.Main, Is.Null);
    }

    [Test]
    public void The_highest_camera_draws_last_and_of_equals_the_oldest()
    {
        var (lower, equal, off) = (new Camera { Depth = -1 }, new Camera(), new Camera { enabled = false });
        new SceneObject { new SceneObject { equal }, new SceneObject { lower }, new SceneObject { off } }.EnterScene();
        var order = new List<Camera>();
        Camera.GetAllInDrawingOrder(order);

        // The camera from PlaceCamera entered the scene first, so it comes last of the two with
        // equal Depth.
        Assert.That(order, Is.EqualTo(new[] { lower, equal, camera }));
    }

    [Test]
    public void All_cameras_that_show_anything_are_listed_by_age()
    {
        var lower = new SceneObject("Lower").EnterScene().Add(new Camera { Depth = -1 });
        new SceneObject("Off") { new Camera { enabled = false } }.EnterScene();
        // Filled beforehand, since GetAll must replace what the list holds, not add to it.
        List<Camera> cameras = [lower];

        Camera.GetAll(cameras);

        Assert.That(cameras, Is.EqualTo(new[] { camera, lower }));
    }
}
