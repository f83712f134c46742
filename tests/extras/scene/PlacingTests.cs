/*
 * Tests the geometry that places elements on the screen: beside a source, inside a boundary, and
 * between canvas units, pixels and world units. The expected numbers rest on a screen of 1280 x
 * 800 pixels with rects given as left, bottom, width and height. Most cases go there and back,
 * placing something through one helper and measuring it through another, so a change to either
 * side can break them.
 */
using Stage;
using Stage.UI;
using zyv.core;
using zyv.core.camera;
using zyv.core.layout.screen;
using zyv.core.ui;
using static zyv.core.layout.screen.RectAlignmentAnchor;

namespace Tests;

public sealed class PlacingTests : FlatSceneTest
{
    private static readonly ScreenRect Boundary = new(0, 0, 100, 100);

    // The source covers 100 to 400 across and 200 to 300 upwards; the element is 100 x 50, the gap 48.
    [TestCase(Anchor.TopCenter, 200, 348)]
    [TestCase(Anchor.TopAlignRightEdges, 300, 348)]
    [TestCase(Anchor.RightAlignTopEdges, 448, 250)]
    [TestCase(Anchor.RightCenter, 448, 225)]
    [TestCase(Anchor.BottomAlignLeftEdges, 100, 102)]
    [TestCase(Anchor.LeftAlignBottomEdges, -48, 200)]
    [TestCase(Anchor.BottomRightCorner, 300, 102)]
    [TestCase(Anchor.Middle, 200, 225)]
    public void An_element_stands_beside_its_source_wherever_its_parent_and_its_pivot_are(Anchor anchor, float left, float bottom)
    {
        (Camera.IsOrthographic, Camera.FieldOfView) = (false, 90);
        // The starting position is overwritten below and must not matter. The scale must, since it
        // doubles the element to 1 x 0.5 world units.
        var parent = NewBox("Parent", x: 30, y: -20).transform;
        parent.LocalScale = Vector3.One * 2;
        // The bounds lie off the parent's origin, so the result is right only if that offset is
        // taken out again when the parent is placed.
        var element = new Bounds(new Vector3(3, -1, 0), new Vector3(0.5f, 0.25f, 0));

        // At depth 4 a field of view of 90 degrees shows 8 units over 800 pixels, so a unit is 100
        // pixels and the element 100 x 50. With Anchor.RightAlignTopEdges its left is 400 + 48 =
        // 448 and its bottom 300 - 50 = 250.
        parent.Position = RectAlignmentAnchor.PositionRelative(new ScreenRect(100, 200, 300, 100), element, parent, anchor, 0.5f, Camera, zDepth: 4);

        Assert.That(RayUtil.GetScreenRect(Camera, new GlobalTransform(parent), element), Close.To(new ScreenRect(left, bottom, 100, 50)));
    }

    /// <summary>
    /// 17 is cast to Anchor without being one of its values, so the lookup has to fail and give the
    /// number.
    /// </summary>
    [Test]
    public void An_unknown_anchor_is_named() =>
        Assert.That(() => GetPrimaryAlignPivot((Anchor)17), Throws.ArgumentException.With.Message.EqualTo("Unexpected value: 17"));

    [TestCase(20, 40, 40, 0)]
    [TestCase(-10, 50, 25, -10)]
    [TestCase(70, 50, 75, 20)]
    [TestCase(30, 100, 50, 30)]
    [TestCase(0, 200, 50, 50)]
    public void What_sticks_out_is_moved_in_and_what_cannot_fit_is_centred(float left, float width, float centre, float stickingOut)
    {
        // The same span is tried along both axes, with a short side from 10 to 20 that fits and so
        // keeps its centre at 15.
        var (across, upright) = (new ScreenRect(left, 10, width, 10), new ScreenRect(10, left, 10, width));

        Assert.That(ZELUUtil.PositionRectWithinRect(across, Boundary), Close.To(centre, 15));
        Assert.That(ZELUUtil.PositionRectWithinRect(upright, Boundary), Close.To(15, centre));
        // The overhang is signed: negative past the low edge, positive past the high one. Taking
        // it from the old centre gives the new one: 70 to 120 sticks out by 20, and 95 - 20 = 75.
        // For a span of 200 it is the way to the middle, 100 - 50 = 50.
        Assert.That(ZELUUtil.GetScreenRectOutOfBoundsDimensions(across, Boundary, true), Close.To(stickingOut, 0));
        Assert.That(ZELUUtil.GetScreenRectOutOfBoundsDimensions(upright, Boundary, true), Close.To(0, stickingOut));
    }

    /// <summary>
    /// Both sides are too large in the first case and the width is reported; a width of 100 equals
    /// the boundary and passes, so the height is reported.
    /// </summary>
    [TestCase(200, "smallerRect.Width: 200; boundaryRect.Width: 100")]
    [TestCase(100, "smallerRect.Height: 150.5; boundaryRect.Height: 100")]
    public void What_cannot_fit_may_be_an_error(float width, string sizes) => Assert.That(
        () => ZELUUtil.GetScreenRectOutOfBoundsDimensions(new ScreenRect(0, 0, width, 150.5f), Boundary, false),
        Throws.Exception.Message.EqualTo($"smallerRect is not smaller than boundaryRect! {sizes}"));

    [Test]
    public void Canvas_units_and_pixels_agree_with_what_the_canvas_shows([Values(CanvasMode.Overlay, CanvasMode.Camera)] CanvasMode mode)
    {
        var canvas = new SceneObject().EnterScene().Add(new Canvas { Mode = mode, Camera = Camera, ReferenceSize = new Vector2(640, 400) });
        var panel = (RectangleTransform)canvas.gameObject.Add(new SceneObject { Place.Centre(100, 50, x: 30, y: -20) }).transform;
        var box = panel.gameObject.Add(new Box { Room = new Bounds(Vector3.Zero, new Vector3(panel.Size)) });
        Host.RunFrames(1);
        var shown = (ScreenRect)panel.ScreenArea;

        // The rect is measured from the canvas middle: 30 - 50 = -20 across. Upwards it is 20 - 25
        // = -5, so the y of -20 given to Place has changed its sign.
        Assert.That((ScreenRect)ZELUUtil.GetCanvasRect(box, canvas), Close.To(new ScreenRect(-20, -5, 100, 50)));
        Assert.That(ZELUUtil.CanvasRectToScreenRect(ZELUUtil.GetBoundsAsCanvasRect(box, panel, canvas), canvas), Close.To(shown));
        // Moving the root 100 pixels from the middle moves the box by the same 100. The scale
        // enlarges the box about its own centre and leaves its offset from the root as it was.
        Assert.That(
            ZELUUtil.GetScreenRectForCanvasBoundsAtRootScreenPosition(Middle.plusX(100), box, panel, canvas, targetScale: 3),
            Close.To(new ScreenRect(shown.Center.plusX(100), shown.Size * 3)));
    }

    [Test]
    public void A_view_is_as_large_as_what_lies_in_it([Values] bool isOrthographic)
    {
        Camera.IsOrthographic = isOrthographic;
        // Half the view's size at depth 10 is its upper right corner, which must come out as the
        // last pixel position of the screen.
        var corner = new Vector3(Camera.CameraSizeAtDepth(10) / 2);

        // The second point has its y set to 0, so it can be outside only because of its x.
        Assert.That((Camera.IsInViewport(corner * 0.99f), Camera.IsInViewport(corner.plusX(0.1f).withY(0))), Is.EqualTo((true, false)));
        Assert.That(Camera.WorldToScreenPoint(corner), Close.To(1280, 800, 10));
    }
}
