/*
 * Checks the edge arithmetic of ScreenRect and the projection of world boxes and rectangles to
 * pixels. A size may be negative, which makes the rectangle reach left or down from its position,
 * so edges have to be worked out before rectangles are cut or tested for points. The projections
 * use the camera of FlatSceneTest, where one world unit is 100 pixels and the origin lies at (640,
 * 400).
 */
using Stage;
using Stage.UI;
using zyv.core;

namespace Tests;

public sealed class ScreenRectTests : FlatSceneTest
{
    /// <summary>
    /// Each case holds two rectangles, their common part and their merger. Touching edges still
    /// share a part of zero width, while a gap of one pixel gives the default rectangle. In the
    /// third case (10, 10, -10, -10) spans 0 to 10, so it shares 5 to 10 with its partner. In the
    /// fourth the default rectangle counts as a point at the origin and pulls the merger there.
    /// </summary>
    private static readonly TestCaseData[] Pairs =
    [
        new(new ScreenRect(0, 0, 10, 10), new ScreenRect(10, 0, 5, 5), new ScreenRect(10, 0, 0, 5), new ScreenRect(0, 0, 15, 10)),
        new(new ScreenRect(0, 0, 10, 10), new ScreenRect(11, 0, 5, 5), default(ScreenRect), new ScreenRect(0, 0, 16, 10)),
        new(new ScreenRect(10, 10, -10, -10), new ScreenRect(5, 5, 10, 10), new ScreenRect(5, 5, 5, 5), new ScreenRect(0, 0, 15, 15)),
        new(default(ScreenRect), new ScreenRect(10, 10, 5, 5), default(ScreenRect), new ScreenRect(0, 0, 15, 15)),
        new(new ScreenRect(5, 5, -2, -2), new ScreenRect(4, 9, 4, -5), new ScreenRect(4, 4, 1, 1), new ScreenRect(5, 5, -2, -2)),
    ];

    [Test]
    public void A_negative_size_reaches_to_the_other_side_and_all_edges_belong_to_it()
    {
        // From 10, a width of -4 reaches left to 6 and a height of -6 reaches down to 4. Equality
        // still compares the stored numbers, so (6, 4, 4, 6) is a different rectangle.
        var rect = new ScreenRect(10, 10, -4, -6);

        Assert.That((rect.Left, rect.Right, rect.Bottom, rect.Top, rect.Center), Is.EqualTo((6f, 10f, 4f, 10f, new Vector2(8, 7))));
        Assert.That((rect.Contains(new(6, 4)), rect.Contains(new(10, 10)), rect.Contains(new(11, 10))), Is.EqualTo((true, true, false)));
        Assert.That(rect, Is.Not.EqualTo(new ScreenRect(6, 4, 4, 6)));
        Assert.That(rect.ToString(), Is.EqualTo("ScreenRect: 10, 10, -4x-6"));
    }

    [TestCaseSource(nameof(Pairs))]
    public void Two_are_cut_and_merged_by_their_edges(ScreenRect a, ScreenRect b, ScreenRect common, ScreenRect merged) =>
        Assert.That((ScreenRect.Intersection(a, b), ScreenRect.Encapsulating(a, b)), Is.EqualTo((common, merged)));

    [Test]
    public void No_points_change_nothing_and_no_rectangles_are_an_error()
    {
        var rect = new ScreenRect(1, 2, 3, 4);
        rect.SetFromPoints(Array.Empty<Vector3>());
        Assert.That(rect, Is.EqualTo(new ScreenRect(1, 2, 3, 4)));

        // The lowest and highest values of each axis are taken separately: X runs from -1 to 3 and
        // Y from -4 to 5.
        rect.SetFromPoints([new Vector2(3, -4), new Vector2(-1, 5)]);
        Assert.That(rect, Is.EqualTo(new ScreenRect(-1, -4, 4, 9)));
        Assert.That(() => ScreenRect.Encapsulating(), Throws.InvalidOperationException.With.Message.EndsWith("rects.Count: 0"));
    }

    [Test]
    public void Boxes_and_rectangles_of_the_world_are_projected()
    {
        // The box spans 0 to 2 in X and is one high. Doubled, turned by 90 degrees and moved right
        // by 1, it covers 0 to 2 in X and 0 to 4 in Y, hence 200 by 400 pixels from the middle.
        var turned = new GlobalTransform(Vector3.Right, Vector3.One * 2, Quaternion.FromEuler(0, 0, 90));
        var sign = (RectangleTransform)new SceneObject { Place.Centre(2, 1) }.EnterScene().transform;

        Assert.That(ScreenRect.FromTransformedBoundsInCamera(new Bounds(Vector3.Right, new(2, 1, 0)), turned, Camera), Close.To(new ScreenRect(640, 400, 200, 400)));
        Assert.That(ScreenRect.FromRectTransform(sign, Camera), Close.To(new ScreenRect(Middle, new Vector2(200, 100))));
        Assert.That(() => ScreenRect.FromRectTransform(sign, null!), Throws.ArgumentNullException.With.Message.Contains("screenCamera"));
    }
}
