/*
 * Checks the contents of previews, on their own and in aggregates, in front of the camera and on a
 * canvas. A content is activated with data, which makes a copy of a template or has the data drawn
 * by a renderer, and is then moved by its root to a point on the screen. The main rule under test
 * is that the area foretold for a root position is the area covered once the root is there.
 * Expected areas are written by Pixels as left, bottom and size, and follow from Point, the scale
 * and the offsets that the helpers build in.
 */
using Stage;
using Stage.UI;
using zyv.core;
using zyv.core.data;
using zyv.core.ui.wyl;
using zyv.core.ui.wyl.cameraspace;
using zyv.core.ui.wyl.canvasspace;
using zyv.core.ui.wyl.implementations;
using zyv.core.ui.zelu;
using Visibilities = System.Collections.Generic.Dictionary<zyv.core.data.DataComposition, zyv.core.VisibilityConfiguration>;

namespace Tests.ui.previews;

public sealed class WylContentsTests : PreviewTest
{
    private static readonly Vector2 Point = new(300, 500);

    [Test]
    public void A_copy_stays_while_its_data_does_takes_no_pointer_and_covers_what_was_foretold()
    {
        var (content, data) = (NewContent().Copy(), new DataComposition());
        Assert.That(() => content.GetScreenAreaOccupiedAtRootPosition(Point), Throws.Exception.Message.EqualTo("No meaningful answer is possible!"));

        content.Activate(data);
        var (first, foretold) = (content.GetBelow<SubscriptionProvider>()!, content.GetScreenAreaOccupiedAtRootPosition(Point));
        // Activating again with the same data must keep the copy; the check that it is live after
        // a frame would fail if it were replaced.
        content.Activate(data);
        content.SetRootScreenPosition(Point);
        Host.RunFrames();
        Assert.That((first.IsLive(), first.Data, first.Get<BoxCollider>()!.enabled), Is.EqualTo((true, data, false)));
        // The copy is 200 pixels wide and high and centred on (300, 500), so it begins at (200,
        // 400). The second area is measured on the copy itself, not asked of the content.
        Assert.That(new[] { foretold, RayUtil.GetLargestVisibleScreenRect(first.Get<MonoBounds>()!) }.Select(Pixels), Has.All.EqualTo("200 400 200x200"));

        // Other data replace the copy: the old one is gone and one child is left, not two.
        content.Activate(new DataComposition());
        Host.RunFrames();
        Assert.That((first.IsLive(), content.transform.Children.Count), Is.EqualTo((false, 1)));

        content.Deactivate();
        Host.RunFrames();
        Assert.That((content.Active, content.transform.Children.Count), Is.EqualTo((false, 0)));
    }

    [Test]
    public void A_copy_on_a_canvas_covers_what_was_foretold_wherever_it_was_before()
    {
        // The root starts 77 units off the centre, which must not show in the result, as the
        // content is moved by its root to Point.
        var content = NewCopyOn(OnCanvas(Place.Centre(0, 0, x: 77)));

        var foretold = content.GetScreenAreaOccupiedAtRootPosition(Point);
        content.Activate(new DataComposition());
        content.SetRootScreenPosition(Point);
        // The holder lies 10 units, or 20 pixels, to the right of the root, so the centre is at
        // 320. With a width of 100 pixels the left edge is at 270.
        Assert.That(new[] { foretold, CoveredBy(content) }.Select(Pixels), Has.All.EqualTo("270 400 100x200"));
    }

    [Test]
    public void A_part_of_an_aggregate_on_a_canvas_lies_where_it_would_alone()
    {
        var all = OnCanvas(Place.Centre(0, 0, x: 33)).gameObject.Add(new WylCanvasContentAggregated());
        // The part has no offset of its own within the aggregate, so the 20 pixels of its holder
        // are all that moves it, and the area is the same as for a content alone.
        var part = NewCopyOn((RectangleTransform)all.gameObject.Add(new SceneObject("Part") { Place.Centre(0, 0) }).transform);

        all.Activate(new DataComposition());
        all.SetRootScreenPosition(Point);
        Assert.That(new[] { all.GetScreenAreaOccupiedAtRootPosition(Point), CoveredBy(part) }.Select(Pixels), Has.All.EqualTo("270 400 100x200"));
    }

    [Test]
    public void A_renderer_content_has_one_shallow_copy_drawn_for_as_long_as_its_data_is_the_same()
    {
        var drawer = Services.Add<Drawer>();
        Services.Add<RendererManager>();
        var content = new SceneObject("Content").EnterScene().Add(new Floating { contentCamera = Camera, cameraDepth = 10, targetScale = 3 });
        var data = new DataComposition();
        Assert.That(() => content.GetScreenAreaOccupiedAtRootPosition(Point), Throws.Exception.Message.Contains("while we're inactive"));

        content.Activate(data);
        content.SetRootScreenPosition(Point);
        // The bounds of the data are one unit, or 100 pixels, and the scale is 3. That gives 300
        // pixels around (300, 500), from (150, 350).
        Assert.That(Pixels(content.GetScreenAreaOccupiedAtRootPosition(Point)), Is.EqualTo("150 350 300x300"));
        var (shown, how) = Drawn().Single();
        // What is drawn is a copy of the data, made once: the next frame must show the same
        // object, and other data must bring another.
        Assert.That(shown, Is.Not.SameAs(data));
        // Point is 340 pixels left of the middle of the screen, (640, 400), and 100 above it,
        // which at 100 pixels to a unit is (-3.4, 1).
        Assert.That(how.Show && how.Transform.Approximately(new GlobalTransform(new Vector3(-3.4f, 1, 0), Vector3.One * 3, Quaternion.Identity)));
        Assert.That(Drawn().Keys.Single(), Is.SameAs(shown));

        content.Activate(new DataComposition());
        Assert.That(Drawn().Keys.Single(), Is.Not.SameAs(shown));
        content.Deactivate();
        Assert.That(Drawn(), Is.Empty);

        // Runs a frame first, so that the map is the one of the present state and not of an
        // earlier step.
        Visibilities Drawn()
        {
            Host.RunFrames();
            return drawer.Drawn;
        }
    }

    [Test]
    public void A_renderer_content_on_a_canvas_covers_what_was_foretold_and_all_beside_it()
    {
        Services.Add<Drawer>();
        Services.Add<RendererManager>();
        var root = OnCanvas(Place.Centre(0, 0, x: 77));
        var holder = (RectangleTransform)root.gameObject.Add(new SceneObject("Holder") { Place.Centre(0, 0, x: 10) }).transform;
        var content = root.gameObject.Add(new FloatingOnCanvas { contentCanvas = Canvas, targetParent = holder, targetScale = 100 });

        content.Activate(new DataComposition());
        // The drawn part is 100 units, or 200 pixels, wide and centred at 320 because of the
        // holder: from 220 to 420. The extra rectangle of 300 x 20 around Point reaches from 150
        // to 450 and lies within the height of the other. Together they cover 300 x 200 from (150,
        // 400).
        Assert.That(Pixels(content.GetScreenAreaOccupiedAtRootPosition(Point)), Is.EqualTo("150 400 300x200"));
        content.SetRootScreenPosition(Point);
        Assert.That(root.ScreenArea.Centre, Close.To(Point));
        // Now the root really is at Point, and the answer must be the one given before the move.
        Assert.That(Pixels(content.GetScreenAreaOccupiedAtRootPosition(Point)), Is.EqualTo("150 400 300x200"));
    }

    [Test]
    public void An_aggregate_moves_all_its_parts_and_covers_what_the_active_ones_do()
    {
        // The scale of 4 makes this one 400 pixels wide, twice the small one. It starts with its
        // object switched off, yet activating the aggregate must bring it in, as the area of 400 x
        // 400 shows.
        var (small, large) = (NewContent(), NewContent());
        (large.targetScale, large.gameObject.IsActive) = (4, false);
        var all = new SceneObject("All") { new WylContentAggregatedPure(), small.gameObject, large.gameObject }.EnterScene().Get<IWylContent>()!;

        all.Activate(new DataComposition());
        all.SetRootScreenPosition(Point);
        Assert.That(Camera.WorldToScreenPoint(large.transform.Position).XY.Approximately(Point));
        Assert.That(Pixels(all.GetScreenAreaOccupiedAtRootPosition(Point)), Is.EqualTo("100 300 400x400"));

        // One part can be deactivated by itself; the area then shrinks to that of the small one.
        large.Deactivate();
        Assert.That(Pixels(all.GetScreenAreaOccupiedAtRootPosition(Point)), Is.EqualTo("200 400 200x200"));

        all.Deactivate();
        Assert.That(all.GetScreenAreaOccupiedAtRootPosition(Point), Is.Default);
        // This is the one message that the teardown of PreviewTest lets pass.
        Assert.That(Logged.Single(), Does.Contain("No valid rects or sub-rects for All"));
    }

    /// <summary>
    /// Measures the copy's own rectangle, so that the forecast of the content is held against
    /// something it did not compute.
    /// </summary>
    private static ScreenRect CoveredBy(WylCanvasContentSimple content) =>
        (ScreenRect)((RectangleTransform)content.GetBelow<SubscriptionProvider>()!.transform).ScreenArea;

    /// <summary>
    /// The template has 25 x 50 units. Doubled by the scale, and with two pixels to a unit, it
    /// covers 100 x 200 pixels.
    /// </summary>
    private WylCanvasContentSimple NewCopyOn(RectangleTransform root) => root.gameObject.Add(new WylCanvasContentSimple
    {
        contentCanvas = Canvas,
        targetInstanceParent = root.gameObject.Add(new SceneObject("Holder") { Place.Centre(0, 0, x: 10) }).transform,
        targetPrefab = new SceneObject("Copy") { Place.Centre(25, 50), new SubscriptionProvider(), new RectTransformBounds() }.Get<SubscriptionProvider>(),
        targetScale = 2,
    });

    private sealed class Floating : WylCamSpaceContentRendererBase
    {
        public override int Layer => 0;

        /// <summary>
        /// The drawn object takes its place from the content's own transform, so moving the root
        /// moves what is drawn.
        /// </summary>
        protected override Transform getRenderConfigReferenceTransform() => transform;
    }

    private sealed class FloatingOnCanvas : WylCanvasContentRendererBase
    {
        public override int Layer => 0;

        protected override IReadOnlyList<ScreenRect> getAllAdditionalScreenRectsForRootScreenPosition(Vector2 screenPoint) => [new(screenPoint, new Vector2(300, 20))];
    }

    /// <summary>
    /// Takes the place of the real drawing. It gives all data the bounds of a unit cube, so that
    /// the drawn size equals the scale, and keeps the latest map it was handed, which replaces the
    /// one before.
    /// </summary>
    private sealed class Drawer : Component, IRenderProvider, IConfigurationFactory
    {
        public Visibilities Drawn { get; private set; } = [];

        public Bounds GetBoundsForData(DataComposition data, VisibilityConfiguration config) => new(Vector3.Zero, Vector3.One);
        public void ApplyDataToRenderers(Visibilities map) => Drawn = map;
        public void PrimeConfigurations() { }
        public VisibilityConfiguration GetConfiguration() => new();
    }
}
