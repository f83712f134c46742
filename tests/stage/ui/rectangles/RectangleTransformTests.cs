/*
 * Tests where rectangles end up on the screen or in the world, and what moves when a parent or an
 * offset changes. Screen areas and world positions both count upwards, while the offsets given to
 * Place count inwards from the edge they belong to. The first test uses a canvas that fills a
 * screen of 1280 by 800; the others work without one, with the parent around the world's origin or
 * at the lower left.
 */
using Stage;
using Stage.UI;

namespace Tests;

public sealed class RectangleTransformTests : StageTest
{
    private static IEnumerable<TestCaseData> Places()
    {
        // Rect holds left, bottom, width and height. TopLeft therefore begins at 800 - 20 - 100 =
        // 680, and Centre at 400 - 50 - 20 = 330, since its second offset goes down. AlongRight is
        // 50 thick, 5 from the right, and keeps 10 free above and 20 below.
        return
        [
            Case("Fill", () => Place.Fill(10, 20, 30, 40), 10, 40, 1240, 740),
            Case("Centre", () => Place.Centre(200, 100, 10, 20), 550, 330, 200, 100),
            Case("TopLeft", () => Place.TopLeft(10, 20, 200, 100), 10, 680, 200, 100),
            Case("Right", () => Place.Right(10, 20, 200, 100), 1070, 330, 200, 100),
            Case("BottomRight", () => Place.BottomRight(10, 20, 200, 100), 1070, 20, 200, 100),
            Case("AlongTop", () => Place.AlongTop(50, 5, 10, 20), 10, 745, 1250, 50),
            Case("AlongRight", () => Place.AlongRight(50, 5, 10, 20), 1225, 20, 50, 770),
            Case("WithPivot", () => Place.TopLeft(10, 20, 200, 100).WithPivot(0.5f, 0.5f), 10, 680, 200, 100),
        ];

        // Takes a function, so that the rectangle is made while the test runs.
        static TestCaseData Case(string name, Func<RectangleTransform> make, float x, float y, float width, float height) =>
            new TestCaseData(make, new Rect(x, y, width, height)).SetArgDisplayNames(name);
    }

    [TestCaseSource(nameof(Places))]
    public void A_place_and_its_copy_lie_where_the_name_says(Func<RectangleTransform> make, Rect expected)
    {
        var rectangle = make();
        var canvas = new SceneObject { new Canvas(), new SceneObject { rectangle } }.EnterScene();

        Assert.That(rectangle.ScreenArea, Is.EqualTo(expected));
        Assert.That(rectangle.Copy(canvas.transform).ScreenArea, Is.EqualTo(expected));
    }

    [Test]
    public void Children_follow_their_anchors_and_hear_of_a_new_size_only()
    {
        var (parent, stretched, corner) = (Place.Centre(200, 100), Place.Fill(10), Place.BottomRight(0, 0, 20, 20));
        new SceneObject
        {
            parent,
            new SceneObject("stretched") { stretched, new Listener(Happened) },
            new SceneObject("corner") { corner, new Listener(Happened) },
        }.EnterScene();

        // The stretched child becomes 400 - 20 = 380 wide and hears of it; the corner is moved
        // along but keeps its size, so its listener stays silent, as both do when the parent is
        // merely moved.
        parent.Width = 400;
        parent.AnchoredPosition = new Vector2(5, 5);

        Assert.That(stretched.Size, Is.EqualTo(new Vector2(380, 80)));
        // The parent's middle is at (5, 5), so its lower right corner, where this child has its
        // pivot, is at 5 + 200 and 5 - 50.
        Assert.That(corner.Position, Is.EqualTo(new Vector3(205, -45, 0)));
        Assert.That(TakeHappened(), Is.EqualTo("stretched"));
    }

    [Test]
    public void A_position_in_the_world_becomes_an_anchored_one()
    {
        var (parent, child) = (Place.Centre(200, 100), Place.TopLeft(0, 0, 20, 20));
        new SceneObject { parent, new SceneObject { child } }.EnterScene();

        // The parent's upper left corner is at (-100, 50), which makes the anchored position (10,
        // -20), and (110, -40) for the copy.
        child.Position = new Vector3(-90, 30, 0);
        var copy = child.Copy(new Vector3(10, 10, 0), Quaternion.Identity, parent);
        // The left edge goes from -100 to -200 and takes the child along, while the anchored
        // positions stay.
        parent.Width = 400;

        Assert.That(child.AnchoredPosition, Is.EqualTo(new Vector2(10, -20)));
        Assert.That(child.Position, Is.EqualTo(new Vector3(-190, 30, 0)));
        Assert.That(copy.AnchoredPosition, Is.EqualTo(new Vector2(110, -40)));
    }

    [Test]
    public void An_offset_moves_one_corner_alone()
    {
        var rectangle = Place.Fill(10);
        new SceneObject { Place.BottomLeft(0, 0, 200, 100), new SceneObject { rectangle } }.EnterScene();

        // The lower left corner goes from (10, 10) to (50, 20), and the upper right one must stay
        // at (190, 90).
        rectangle.OffsetMin = new Vector2(50, 20);

        var corners = new Vector3[4];
        // Fills the given array from the lower left corner clockwise, so it needs room for four.
        rectangle.GetWorldCorners(corners);
        Assert.That(corners, Is.EqualTo(new Vector3[] { new(50, 20, 0), new(50, 90, 0), new(190, 90, 0), new(190, 20, 0) }));
    }

    private sealed class Listener(List<string> happened) : Component, IOnResized
    {
        public void OnResized() => happened.Add(Name);
    }
}
