/*
 * Checks where WylUtil places a preview next to its source, given offsets and bounds. Placed puts
 * the offsets on the canvas, activates a preview of 200 x 200 pixels and asks for its adjusted
 * position, starting from the centre of the source. The expected numbers are pixels of the
 * preview's centre, with two pixels to a unit of the canvas.
 */
using Stage;
using Stage.Drawing;
using Stage.UI;
using zyv.core;
using zyv.core.ui.wyl;
using zyv.core.ui.wyl.implementations;

namespace Tests.ui.previews;

public sealed class WylUtilTests : PreviewTest
{
    /// <summary>
    /// At 1250 the right edge would be at 1350, 70 too far, so the centre goes to 1180. At 20 the
    /// left edge would be at -80, so it goes to 100. A room of 150 cannot hold 200, so the centre
    /// is at 75.
    /// </summary>
    [TestCase(640, 1280, 640)]
    [TestCase(1250, 1280, 1180)]
    [TestCase(20, 1280, 100)]
    [TestCase(640, 150, 75)]
    public void The_bounds_push_it_back_by_its_overhang_and_centre_one_that_is_too_wide(float x, float room, float expected) =>
        Assert.That(Placed(new Spot(x), new ScreenRect(0, 0, room, 800)).X, Is.EqualTo(expected).Within(0.01));

    [Test]
    public void Enabled_offsets_add_up_in_units_of_the_canvas_or_of_the_source() =>
        Assert.That(
            Placed(
                new Spot(300), null,
                new WylOffsetSimple { wylPositionOffset = new Vector2(10, 0) },
                new WylOffsetSimple { wylPositionOffset = new Vector2(0, 1.5f), offsetIsFactored = true },
                new WylOffsetSimple { wylPositionOffset = Vector2.One, enabled = false }),
            Is.EqualTo(new Vector2(320, 550)));

    /// <summary>
    /// The segments meet at 640 pixels. At 600 the source has 90 pixels in the left one, at 660 it
    /// has 70 in the right one. At 640 it is a tie, which goes to the one listed first. At 2000 it
    /// lies in neither and stays where it is.
    /// </summary>
    [TestCase(600, false, 500)]
    [TestCase(640, false, 500)]
    [TestCase(660, false, 300)]
    [TestCase(2000, false, 400)]
    [TestCase(600, true, 400)]
    public void The_segment_that_holds_most_of_the_source_decides_unless_a_mouse_points(float x, bool hasMouse, float y)
    {
        if (hasMouse)
            Host.MoveMouse(Beside);
        var offset = new WylOffsetPositionByScreenSegment
        {
            offsetsByScreenSegments =
            [
                new(),
                new() { screenSegmentRect = OnCanvas(Place.AlongLeft(320)), offset = Vector2.Up },
                new() { screenSegmentRect = OnCanvas(Place.AlongRight(320)), offset = Vector2.Down },
            ],
        };
        Assert.That(Placed(new Spot(x), null, offset), Is.EqualTo(new Vector2(x, y)));
    }

    /// <summary>
    /// A source at 300 from 250 to 350 is cleared to the right at 350 + 100 = 450, one at 900 to
    /// the left at 850 - 100 = 750. The wide one ends at 500 and needs 600: one attempt gets to 500
    /// and still overlaps, more attempts get clear.
    /// </summary>
    [TestCase(300, 100, 1, 450)]
    [TestCase(900, 100, 1, 750)]
    [TestCase(300, 400, 1, 500)]
    [TestCase(300, 400, 5, 600)]
    public void It_steps_off_its_source_towards_the_other_half(float x, float width, int attempts, float expected) =>
        Assert.That(Placed(new Spot(x, width: width), null, new WylOffsetToAvoidSourceOverlap { maxAttempts = attempts }).X, Is.EqualTo(expected).Within(0.01));

    private Vector2 Placed(IWylSource source, ScreenRect? bounds, params WylOffset[] offsets)
    {
        foreach (var offset in offsets)
            Canvas.gameObject.Add(offset);
        var content = NewContent().Copy();
        // A content gives no area before it is activated, so this has to come before the placing.
        content.Activate(source.SourceData);
        Host.RunFrames();
        return WylUtil.GetAdjustedWylContentPosition(content, source.GetCurrentScreenRect().Center, source, bounds, offsets);
    }
}
