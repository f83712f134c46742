/*
 * Tests the scroll bar through mouse input, first tied to the inherited list of ten rows and then
 * alone, with a size and value of its own.
 */
using Stage;
using Stage.Drawing;
using Stage.UI;

namespace Tests;

public class ScrollBarTests : ListTest
{
    /// <summary>
    /// Ten rows are 500 high, so the handle gets 200 / 500 of the 200 pixels of track, which is 80;
    /// a hundred rows would leave it 8, but it stops at 24.
    /// </summary>
    [TestCase(10, 80)]
    [TestCase(2, 200)]
    [TestCase(100, 24)]
    public void The_handle_shows_how_much_is_in_view_and_stays_long_enough(int rows, float length)
    {
        KeepRows(0);
        for (var row = 0; row < rows; row++)
            AddRow("Row");
        Host.RunFrames(1);
        Assert.That((Bar.Handle!.Height, Bar.Handle.ScreenArea.Top), Is.EqualTo((length, 500)).Within(0.01));
    }

    [Test]
    public void The_handle_stays_under_the_pointer_and_takes_the_list_along()
    {
        // A handle of 80 leaves 120 free, so 60 down is half of the way, or 150 of 300 pixels;
        // that the pointer leaves the bar sideways doesn't matter.
        Host.Drag(At(320, 110), to: At(400, 170));
        Assert.That((Scrolled, Bar.Value, Bar.Handle!.ScreenArea.Top), Is.EqualTo((150, 0.5, 440)).Within(0.01));
    }

    [Test]
    public void A_held_track_pages_until_the_handle_is_under_the_pointer()
    {
        for (var row = 0; row < 10; row++)
            AddRow("Row");
        Host.MoveMouse(At(320, 240));
        // The press itself pages by one view; at 600 the handle covers 120 to 160 of the track,
        // with the pointer at 140.
        Host.HoldMouse();
        Assert.That(Scrolled, Is.EqualTo(200));
        Host.RunSeconds(2);
        Assert.That(Scrolled, Is.EqualTo(600));
    }

    [TestCase(TrackDirection.LeftToRight, 0.25f)]
    [TestCase(TrackDirection.RightToLeft, 0.75f)]
    [TestCase(TrackDirection.BottomToTop, 1)]
    [TestCase(TrackDirection.TopToBottom, 0)]
    public void On_its_own_it_is_dragged_in_its_direction(TrackDirection direction, float expected)
    {
        // The handle of 40 leaves 160 free: 40 to the left are a quarter, while 150 up would pass
        // the end and stop there.
        var bar = new ScrollBar { Handle = Place.Fill(), Direction = direction, Size = 0.2f, Value = 0.5f };
        Screen.Add(new SceneObject("Own") { Place.TopLeft(400, 100, 200, 200), new HitArea(), bar, new SceneObject { bar.Handle } });
        Host.Drag(At(500, 200), to: At(460, 50));
        Assert.That(bar.Value, Is.EqualTo(expected).Within(0.001));
    }
}
