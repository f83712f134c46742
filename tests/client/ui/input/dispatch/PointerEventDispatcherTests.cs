/*
 * Checks what objects under the pointer hear, and in which order, for mouse, fingers, drags and
 * wheel. Each test puts a listening card on the screen that writes its events into the shared
 * list, feeds in device events and compares the list. Several cases squeeze a press and a release
 * into one frame or change the device in the middle, since these are the moments at which an event
 * could get lost or come twice.
 */
using Stage;
using Stage.Drawing;
using Stage.Events;
using Stage.Input;
using zyv.core;

namespace Tests.ui.input;

public class PointerEventDispatcherTests : ModuleTest
{
    private static readonly Vector2 OnCard = new(100, 300);
    private static readonly Vector2 OnPile = new(300, 300);

    private Ear card = null!;

    [SetUp]
    public void AddCard() => card = Add("Card", OnCard.X, OnCard.Y, new Ear(Happened));

    /// <summary>
    /// The exit and second enter come from the release itself, while the mouse is still on the
    /// card. Only the last exit is due to the move away.
    /// </summary>
    [TestCase(PointerButton.Left)]
    [TestCase(PointerButton.Right)]
    public void After_a_release_the_mouse_leaves_and_enters_again(PointerButton button)
    {
        Host.Click(card, button);
        Assert.That(Events.IsPointerOverObject());
        Host.MoveMouse(Beside);

        Assert.That(TakeHappened(), Is.EqualTo("Card enter, Card down, Card up, Card click, Card exit, Card enter, Card exit"));
        Assert.That(Events.IsPointerOverObject(), Is.False);
    }

    /// <summary>
    /// The count goes up only if the taps are close together: 0.1 seconds apart gives click 2,
    /// while 0.4 seconds apart starts again with a plain click.
    /// </summary>
    [TestCase(0.1f, "Card click 2")]
    [TestCase(0.4f, "Card click")]
    public void A_quick_second_tap_counts_as_the_second(float pause, string click)
    {
        Host.Tap(card);
        Host.RunSeconds(pause);
        Happened.Clear();
        Host.Tap(card);

        Assert.That(TakeHappened(), Is.EqualTo($"Card enter, Card down, Card up, {click}, Card exit"));
    }

    [Test]
    public void Only_the_first_finger_counts_and_one_that_the_system_takes_away_clicks_nothing()
    {
        Host.PutFinger(Beside);
        // The first finger is down beside the card, so this second one is ignored, and it stays
        // ignored after the first has been lifted.
        Host.PutFinger(card, finger: 1);
        Host.LiftFinger(Beside);
        Host.LiftFinger(card, finger: 1);
        Assert.That(Happened, Is.Empty);

        Host.PutFinger(card);
        // A lost finger still gives up and exit, so the card is not left pressed, but no click.
        InOneFrame(new DeviceEvent(DeviceAction.FingerLost));
        Assert.That(TakeHappened(), Is.EqualTo("Card enter, Card down, Card up, Card exit"));
    }

    [Test]
    public void The_press_that_wakes_the_pointer_is_not_lost([Values] bool isFinger, [Values(0, 1, 3)] int framesHeld)
    {
        var down = new DeviceEvent(isFinger ? DeviceAction.FingerPressed : DeviceAction.MousePressed) { Place = OnCard };
        var up = new DeviceEvent(isFinger ? DeviceAction.FingerLifted : DeviceAction.MouseReleased) { Place = OnCard };
        TakeGamepad();

        Host.Report(down);
        Host.RunFrames(framesHeld);
        // With framesHeld at 0, down and up fall into the same frame, while the gamepad module is
        // still current. Down, up and click must then come once each and in that order.
        InOneFrame(up);
        Host.RunFrames(2);

        // Enter and exit are left out because only the press is in question here.
        Assert.That(Happened.Where(what => what is not ("Card enter" or "Card exit")), Is.EqualTo(new[] { "Card down", "Card up", "Card click" }));
    }

    [Test]
    public void A_button_that_goes_up_and_down_between_two_frames_clicks_and_stays_down()
    {
        Host.MoveMouse(card);
        Host.HoldMouse();
        // At the end of this frame the button is down, just as before it. Comparing only the state
        // at each frame would miss the first click; both events have to be worked through, and the
        // later release then gives click 2.
        InOneFrame(new DeviceEvent(DeviceAction.MouseReleased) { Place = OnCard }, new DeviceEvent(DeviceAction.MousePressed) { Place = OnCard });
        Host.ReleaseMouse();

        Assert.That(Happened.Where(what => what.Contains("click")), Is.EqualTo(new[] { "Card click", "Card click 2" }));
    }

    [Test]
    public void A_drag_that_a_change_of_device_ends_knows_that_it_was_not_dropped()
    {
        card.gameObject.Add(new Carried(Happened));
        Add("Pile", OnPile.X, OnPile.Y, new Ear(Happened));

        Host.Drag(card, OnPile, release: false);
        Host.RunFrames();
        Happened.Clear();
        // The change of device ends the drag while the mouse button is still held. The card hears
        // up and an abandoned end, the pile gets nothing, and the real release afterwards adds no
        // event.
        TakeGamepad();
        Host.ReleaseMouse();
        Assert.That(TakeHappened(), Is.EqualTo("Card up, put back, Pile exit"));

        NudgeMouse();
        Host.Drag(card, OnPile);
        // In a proper drop the pile receives the card before the drag ends, and the end is not
        // marked as abandoned.
        Assert.That(TakeHappened(), Does.Contain("Pile gets Card, let go"));
    }

    [Test]
    public void The_wheel_scrolls_what_is_under_the_mouse_but_a_phone_has_none()
    {
        var list = Add("List", OnPile.X, OnPile.Y, new DragEar(Happened));

        Host.Scroll(list, -2);
        // From here on the same wheel event has to be ignored, so only the turn by -2 is in the
        // list.
        ZYVApplication.PretendedPlatform = RuntimePlatform.Android;
        Host.Scroll(list, 1);

        Assert.That(TakeHappened(), Is.EqualTo("List scrolls -2"));
    }

    private sealed class Carried(List<string> happened) : Component, IOnDrag, IOnDragEnded
    {
        /// <summary>
        /// Empty because only the end of a drag is written down.
        /// </summary>
        public void OnDrag(PointerEventData pointer) { }

        public void OnDragEnded(PointerEventData pointer) => happened.Add(pointer.IsAbandoned ? "put back" : "let go");
    }
}
