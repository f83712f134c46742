/*
 * Follows the mouse and single fingers over a list with a row inside it and checks which object
 * hears of each step, and in which order. The row takes presses and clicks but no drags, while the
 * list takes drags and the wheel, so the tests show how events climb from what was hit to the
 * nearest object that handles them. Both write to Happened, and tests empty it when earlier steps
 * do not matter.
 */
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;

namespace Tests;

public class PointerStepsTests : InterfaceTest
{
    private SceneObject list = null!;
    private Ear row = null!;

    [SetUp]
    public void AddList()
    {
        list = Add("list", Place.TopLeft(0, 0, 300, 300), new DragEar(Happened)).gameObject;
        row = Add("row", Place.TopLeft(0, 0, 300, 100), new Ear(Happened), list);
    }

    [Test]
    public void Only_what_the_pointer_really_leaves_and_enters_hears_of_it()
    {
        // The list hears only of drags and the wheel so far. With this ear it also reports being
        // entered and left.
        list.Add(new Ear(Happened));
        var other = Add("other", Place.TopLeft(0, 100, 300, 100), new Ear(Happened), list);

        Host.MoveMouse(row);
        Assert.That(TakeHappened(), Is.EqualTo("row enter, list enter"));
        Host.MoveMouse(other);
        // Both rows lie in the list, so the pointer never leaves it and the list stays silent.
        Assert.That(TakeHappened(), Is.EqualTo("row exit, other enter"));
        other.gameObject.Destroy();
        Host.RunFrames(2);
        // The destroyed row says nothing, and the pointer is still over the list, which is not
        // entered anew.
        Assert.That((TakeHappened(), Events.IsPointerOverObject()), Is.EqualTo(("", true)));
        Host.Do(new DeviceEvent(DeviceAction.MouseLeft));
        Assert.That((TakeHappened(), Events.IsPointerOverObject()), Is.EqualTo(("list exit", false)));
    }

    [Test]
    public void All_that_lie_in_each_other_are_left_at_once()
    {
        list.Add(new Ear(Happened));
        Host.MoveMouse(row);
        TakeHappened();
        Host.MoveMouse(At(700, 500));
        Assert.That(TakeHappened(), Is.EqualTo("row exit, list exit"));
    }

    [Test]
    public void A_click_survives_a_trembling_hand_and_goes_to_the_handler_above_what_was_hit()
    {
        // The icon ends at 52, so the press at 50 hits it and the release at 59 does not. Both
        // belong to the row, and that is enough for a click.
        row.gameObject.Add(new SceneObject("icon") { Place.TopLeft(0, 0, 52, 100), new HitArea() });
        // A way of 9 pixels is not yet a drag. The next test shows that 10 are.
        Host.Drag(At(50, 50), At(59, 50));
        Assert.That(TakeHappened(), Is.EqualTo("row enter, row down, list may drag, row up, row click"));
    }

    [Test]
    public void A_drag_takes_the_press_from_the_row_and_is_dropped_on_what_lies_under_its_end()
    {
        Add("bin", Place.TopLeft(400, 0, 100, 100), new Ear(Happened));
        Host.MoveMouse(At(50, 50));
        Host.HoldMouse();
        TakeHappened();

        Host.MoveMouse(At(60, 50));
        // Frames in which the mouse rests must not add further drag lines.
        Host.RunFrames(2);
        Assert.That(TakeHappened(), Is.EqualTo("list begins, row up, list drags 10"));
        Host.MoveMouse(At(450, 50));
        Host.ReleaseMouse();
        // The way from 60 to 450 is 390. The drop is reported before the end of the drag, and the
        // row gets no click because its press was already taken away.
        Assert.That(TakeHappened(), Is.EqualTo("row exit, bin enter, list drags 390, bin gets list, list ends"));
    }

    [TestCase(0.1f, "row click 2")]
    [TestCase(0.3f, "row click")]
    public void Two_clicks_make_a_double_one_when_they_are_quick(float pause, string second)
    {
        Host.Click(row);
        Host.RunSeconds(pause);
        Host.Click(row);
        Assert.That(Happened[^1], Is.EqualTo(second));
    }

    [Test]
    public void No_click_is_lost_between_two_frames()
    {
        DeviceEvent down = new(DeviceAction.MousePressed) { Place = At(50, 50) }, up = down with { Action = DeviceAction.MouseReleased };
        Host.Do(down, up);
        Host.Do(down);
        // The second click ends and the third press begins in the same frame. If only the final
        // state of the button were looked at, it would seem to be held throughout.
        Host.Do(up, down);
        Host.Do(up);
        Assert.That(Happened.Where(line => line.Contains("click")), Is.EqualTo(new[] { "row click", "row click 2", "row click 3" }));
    }

    [Test]
    public void The_wheel_goes_to_the_nearest_object_that_wants_it()
    {
        // The row does not listen to the wheel, so the event climbs to the list.
        Host.Scroll(row, -2);
        Assert.That(TakeHappened(), Is.EqualTo("row enter, list scrolls -2"));
    }

    [TestCase(DeviceAction.FingerLifted, "row up, row click, row exit")]
    [TestCase(DeviceAction.FingerLost, "row up, row exit")]
    public void A_finger_clicks_unless_it_is_taken_away_and_leaves_nothing_hovered(DeviceAction end, string expected)
    {
        Host.PutFinger(row);
        Assert.That(TakeHappened(), Is.EqualTo("row enter, row down, list may drag"));
        // The finger ends inside the row, so the missing click of a lost finger is not a matter of
        // its place.
        Host.Do(new DeviceEvent(end) { Place = At(150, 50) });
        Assert.That(TakeHappened(), Is.EqualTo(expected));
    }

    [Test]
    public void A_finger_that_plays_the_mouse_clicks_once()
    {
        // The tap now arrives both as a touch and as a mouse press, and only one of them may lead
        // to a click.
        Touches.ActAsMouse = true;
        Host.Tap(row);
        Assert.That(Happened.Count(line => line.Contains("click")), Is.EqualTo(1));
    }
}
