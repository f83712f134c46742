/*
 * Asks RayUtil what lies under a screen point, and where on the screen a box shows, in a flat
 * scene of boxes and cameras. Under joins the single query and the full query into one string, so
 * one comparison covers both answers and their order. Override, Pane and Peephole are components
 * through which a camera or a box answers in place of a plain ray. The expected pixels follow from
 * 1 unit being 100 pixels, on a screen of 1280 by 800.
 */
using Stage;
using zyv.core;

namespace Tests;

public sealed class RayUtilTests : FlatSceneTest
{
    private const int Inner = 5;

    /// <summary>
    /// Clears bit 5 and leaves the others set, so a box in the inner layer is left to cameras made
    /// with the mask 1 &lt;&lt; Inner.
    /// </summary>
    [SetUp]
    public void KeepTheFirstCameraOutOfTheInnerLayer() => Camera.CullingMask = ~(1 << Inner);

    [Test]
    public void The_camera_on_top_answers_first_and_each_with_its_nearest()
    {
        NewBox("Far", z: 5);
        NewBox("Near");
        NewBox("Beside", x: 2);
        NewBox("Ghost", z: -3, layer: Layers.IgnoredByPointers);
        NewBox("OnTop", z: 9, layer: Inner);
        // OnTop is the farthest box, yet it comes first, because a camera's depth counts before
        // the distance. Beside is 200 pixels off the ray, and Ghost is nearest but in an ignored
        // layer.
        var second = NewCamera(depth: 1, layers: 1 << Inner);
        Assert.That(Under(Middle), Is.EqualTo("OnTop: OnTop Near Far"));

        second.Depth = 0;
        Assert.That(Under(Middle), Is.EqualTo("Near: Near Far OnTop"), "of equals the older one is drawn last");

        Camera.enabled = false;
        Assert.That(Under(Middle), Is.EqualTo("OnTop: OnTop"));
        Assert.That(Under(Vector2.Zero), Is.EqualTo(": "));
    }

    /// <summary>
    /// Half the width covers x from 0 up to, but not including, 640. The box is 50 units wide to
    /// lie under both points, so the viewport alone decides.
    /// </summary>
    [TestCase(0, false, "Wide: Wide")]
    [TestCase(640, false, ": ")]
    [TestCase(640, true, "Wide: Wide")]
    public void Outside_its_part_of_the_screen_a_camera_answers_only_if_allowed(float x, bool allowed, string expected)
    {
        Camera.Viewport = new Rect(0, 0, 0.5f, 1);
        NewBox("Wide").transform.LocalScale = new Vector3(50, 1, 1);

        Assert.That(Under(Middle.withX(x), allowed), Is.EqualTo(expected));
    }

    [Test]
    public void Any_number_of_cameras_is_asked_without_allocating()
    {
        var box = NewBox("Box");
        NewBox("Behind", z: 2);
        // With the first camera this makes 20, and each sees both boxes: 40 hits. The depths run
        // 0, 1, 2, 0 and so on, so the order of creation is not the order of the answers.
        for (var i = 0; i < 19; i++)
            NewCamera(depth: i % 3);
        List<CameraRaycastHit> hits = [];

        var allocated = Allocations.Of(() =>
        {
            hits.Clear();
            RayUtil.RacastQueryInAllCameras(Middle, false, hits);
            RayUtil.GetSingleHitInAllCameras(Middle, false);
            RayUtil.GetLargestVisibleScreenRect(box);
        });

        Assert.That((hits.Count, allocated), Is.EqualTo((40, 0L)));
    }

    [Test]
    public void An_override_answers_in_its_own_order_without_what_is_stale_and_may_pass()
    {
        NewBox("Real");
        BoxCollider[] named = [.. new[] { "Second", "First", "Disabled", "Destroyed" }.Select(name => NewBox(name, x: 3).Get<BoxCollider>()!)];
        named[2].enabled = false;
        named[3].DestroyNow();
        // The third argument falls from 0 to -3, so sorting by it would put First ahead of Second.
        // The override also replaces this camera's own ray, or Real would appear twice.
        NewCamera(depth: 1).gameObject.Add(new Override(hits => hits.AddRange(named.Select((collider, i) => new RayHit(default, default, -i, collider)))));

        Assert.That(Under(Middle), Is.EqualTo("Real: Second First Real"));
    }

    [Test]
    public void A_hook_that_fails_leaves_nothing_behind()
    {
        var stray = NewBox("Stray", x: 3).Get<BoxCollider>()!;
        // The hit is added before the throw, so a list kept between queries could still hold Stray
        // when the next one runs.
        var broken = Camera.gameObject.Add(new Override(hits =>
        {
            hits.Add(new RayHit(default, default, 0, stray));
            throw new InvalidOperationException();
        }));
        Assert.That(() => Under(Middle), Throws.InvalidOperationException);

        broken.DestroyNow();
        NewBox("Box");
        Assert.That(Under(Middle), Is.EqualTo("Box: Box"));
    }

    [Test]
    public void Of_the_cameras_that_have_a_box_in_range_the_one_that_shows_most_counts()
    {
        var box = NewBox("Box", x: 6.4f);
        box.Room = box.Room with { Centre = Vector3.Up };
        // The box's centre is at pixel 640 + 6.4 * 100 = 1280, so the screen's edge cuts off its
        // right half. Room.Centre lifts its lower edge from 350 to 450.
        Assert.That(RayUtil.GetLargestVisibleScreenRect(box), Close.To(new ScreenRect(1230, 450, 50, 100)));
        Assert.That(RayUtil.ElementScreenRect(Camera, box), Close.To(new ScreenRect(1230, 350, 100, 100)), "uncut, and without its centre");

        // This camera ties with the first one, and the tie goes to the later. Size 40 shows the
        // box smaller. The other three don't count, which leaves 3 rectangles.
        var equal = NewCamera();
        NewCamera().OrthographicSize = 40;
        NewCamera().Far = 10;
        NewCamera().enabled = false;
        NewCamera(layers: 1 << Inner);
        RayUtil.GetLargestVisibleScreenRect(box, out var chosen);
        Assert.That((chosen, RayUtil.GetScreenRects(box).Count), Is.EqualTo((equal, 3)));

        box.transform.Position = Vector3.Back * 10;
        // Tuple items are evaluated from left to right, so chosen is read after the call has set
        // it.
        Assert.That((RayUtil.GetLargestVisibleScreenRect(box, out chosen), chosen), Is.EqualTo((default(ScreenRect), (Camera?)null)));
    }

    [Test]
    public void Rays_go_into_a_scene_that_another_one_shows_and_parents_and_corners_come_out()
    {
        var window = NewBox("Window");
        var inside = NewCamera(depth: -1, layers: 1 << Inner);
        inside.gameObject.Add(new Peephole(window.gameObject.Add(new Pane(inside)).transform));
        var card = NewBox("Card", layer: Inner);
        card.transform.SetParent(inside.transform);
        // The pane puts Card ahead of Window, and the inside camera, lower at depth -1, then adds
        // Card once more.
        Assert.That(Under(Middle), Is.EqualTo("Card: Card Window Card"));

        List<Transform> hierarchy = [];
        RayUtil.GetVisualHierarchy(card.transform, hierarchy);
        Assert.That(hierarchy.Select(place => place.Name), Is.EqualTo(new[] { "Card", "Camera", "Window" }));
        Assert.That(card.transform.GetComponentInVisualAncestry<Pane>(), Is.SameAs(window.Get<Pane>()));
        Assert.That((window.transform.IsVisualParentOf(card.transform), window.transform.IsVisualChildOf(card.transform)), Is.EqualTo((true, false)));
        Assert.That(window.transform.IsVisualChildOf(null), Is.False);

        // The first camera's mask now admits the card as well, yet one rectangle comes back: 100
        // pixels in the inner picture, 10 through the pane.
        Camera.CullingMask = Layers.All;
        Assert.That(RayUtil.GetScreenRects(card).Values.Single(), Close.To(new ScreenRect(Middle, new Vector2(10, 10))));
    }

    /// <summary>The single hit, then all hits.</summary>
    private static string Under(Vector2 point, bool alsoOutside = false)
    {
        // Select is lazy: the hits are read in string.Join, after the single query has run, so the
        // first query's data must outlast the second.
        var all = RayUtil.RacastQueryInAllCameras(point, alsoOutside).Data.Select(hit => hit.Hit.Collider.Name);
        return $"{RayUtil.GetSingleHitInAllCameras(point, alsoOutside)?.Hit.Collider.Name}: {string.Join(' ', all)}";
    }

    private sealed class Override(Action<List<RayHit>> answer) : Component, IOverrideMouseManager
    {
        public void GetHits(Vector3 screenPosition, List<RayHit> hits) => answer(hits);

        public CameraRaycastHit? GetBestHit(Vector3 screenPosition) => null;
    }

    /// <summary>Shows the inner camera's picture at a tenth of its size.</summary>
    private sealed class Pane(Camera inside) : Component, IMousethroughArea
    {
        public CameraRaycastHit[] GetMousethroughHits(RayHit hit)
        {
            List<RayHit> hits = [];
            // A hit 0.05 units from the middle is 5 pixels away on the screen and 50 in the inner
            // picture. MousethroughScreenToLocalPoint divides by the same 1000, so both must
            // change together.
            RayUtil.RaycastAllSorted(inside, Middle + hit.Point.XY * 1000, hits);
            return [.. hits.Select(seen => new CameraRaycastHit(inside, seen))];
        }

        public CameraRaycastHit? GetBestHit(RayHit hit) => GetMousethroughHits(hit) is [var first, ..] ? first : null;

        public Vector3 MousethroughScreenToLocalPoint(Vector2 screenPoint) => new((screenPoint - Middle) / 1000);

        public Vector3 MousethroughScreenToGlobalPoint(Vector2 screenPoint) => transform.PointToWorld(MousethroughScreenToLocalPoint(screenPoint));
    }

    private sealed class Peephole(Transform area) : Component, IMousethroughCamera
    {
        public Transform VirtualParent => area;

        public Camera Camera => Get<Camera>()!;

        public CameraRaycastHit[]? GetMousethroughHits(Vector2 screenPosition) => null;

        public CameraRaycastHit? GetBestHit(Vector2 screenPosition) => null;
    }
}
