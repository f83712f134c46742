/*
 * Checks how the input manager turns raw mouse and finger events into presses, a cursor, and
 * events for a start or an end. The base class sets up the manager and a card in the middle of the
 * screen; the tests feed device events through the host and then read the presses or the names of
 * the events heard. A press object stays readable after it has ended. Events given to the host in
 * one call fall between the same two frames.
 */
using Stage;
using Stage.Drawing;
using Stage.Input;
using zyv.core.input;
using zyv.core.input.click;
using zyv.core.input.drag;
using zyv.core.input.multitouch;
using zyv.core.util;

namespace Tests.ui.presses;

public sealed class InputManagerTests : PressTest
{
    [SetUp]
    public void Listen() => ListenTo(Input);

    [Test]
    public void A_press_keeps_its_beginning_follows_the_pointer_and_can_be_read_after_its_end()
    {
        Host.MoveMouse(Middle);
        Host.HoldMouse(PointerButton.Right);
        var press = (MousePress)Input.Presses.Single();
        Assert.That((press.Button, Input.AnyPressStarted, Input.IsMouseOver(Hand)), Is.EqualTo((MouseButton.RIGHT, true, true)));

        Host.MoveMouse(Beside);
        // The hit at the start is kept though the pointer has left the card, and lists the card
        // before its parent.
        Assert.That(press.Down.Hit!.Value.Transforms, Is.EqualTo(new[] { Card, Hand }));
        Assert.That((press.Current.Position, press.Current.Hit, press.Up, Input.AnyPressStarted), Is.EqualTo((Beside, (InputHit?)null, (InputSample?)null, false)));

        Host.ReleaseMouse(PointerButton.Right);
        Assert.That((Input.Presses.Count, Input.AnyPressEnded), Is.EqualTo((0, true)));
        // The mouse moves on after the release, but the ended press must stay where it was let go.
        Host.MoveMouse(Middle);
        Assert.That((press.Up, press.Current.Position), Is.EqualTo(((InputSample?)press.Current, Beside)));
        Assert.That(TakeHappened(), Is.EqualTo("PressStarted, PressEnded"));
    }

    [TestCase(false, "v^", "PressStarted, PressEnded")]
    [TestCase(false, "v^v", "PressStarted, PressEnded, PressStarted")]
    [TestCase(true, "^v", "PressEnded, PressStarted")]
    [TestCase(true, "^v^", "PressEnded, PressStarted, PressEnded")]
    public void What_a_button_does_between_two_frames_is_not_lost(bool wasHeld, string moves, string expected)
    {
        if (wasHeld)
            Host.HoldMouse();
        // Throws away the start of the press that was already held, so that only the moves of this
        // frame are compared.
        TakeHappened();

        // All moves go in together. With "^v^" on a held button the old press ends, a new one
        // starts and ends too, and none is left; the last move decides whether one remains.
        Host.Do([.. moves.Select(move => new DeviceEvent(move == 'v' ? DeviceAction.MousePressed : DeviceAction.MouseReleased) { Place = Middle })]);

        Assert.That((TakeHappened(), Input.Presses.Count), Is.EqualTo((expected, moves[^1] == 'v' ? 1 : 0)));
    }

    [Test]
    public void Presses_are_listed_by_age_whatever_made_them()
    {
        Host.PutFinger(Beside, finger: 7);
        Host.MoveMouse(Middle);
        Host.HoldMouse();
        Host.PutFinger(Right(10), finger: 8);
        Host.Do(Finger(DeviceAction.FingerPressed, Right(20), 9) with { IsIndirect = true });

        // Finger, mouse and finger come in the order in which they began, not grouped by device.
        // The indirect finger is left out.
        Assert.That(Input.Presses.Select(press => press.Down.Position), Is.EqualTo(new[] { Beside, Middle, Right(10) }), "a touch pad points at nothing");
    }

    [TestCase(false, "PressEnded")]
    [TestCase(true, "PressEnded, PressStarted")]
    public void A_finger_that_is_taken_away_ends_a_frame_later_also_if_the_next_gets_its_number(bool anotherComes, string expected)
    {
        Host.PutFinger(Middle);
        var press = Input.Presses.Single();
        Host.MoveFinger(Right(10));
        Host.Do(Finger(DeviceAction.FingerLost, default));
        // Losing a finger is not reported in the same frame, only in the next.
        Assert.That(TakeHappened(), Is.EqualTo("PressStarted"));

        Host.Do(anotherComes ? [Finger(DeviceAction.FingerPressed, Beside, 5)] : []);

        // The end takes the last known place, Right(10), and not the empty place of the lost
        // event. A finger that lands in that frame begins a press of its own after the old one has
        // ended.
        Assert.That((TakeHappened(), press.Up?.Position), Is.EqualTo((expected, (Vector2?)Right(10))));
    }

    /// <summary>
    /// With 0 the cursor is gone right after the tap, with 1 it lasts at first but not for another
    /// second, and with -1 it is still there after that second.
    /// </summary>
    [TestCase(0f, false, false)]
    [TestCase(1f, true, false)]
    [TestCase(-1f, true, true)]
    public void The_cursor_yields_to_a_finger_after_its_timeout(float timeout, bool atOnce, bool later)
    {
        Input.mouseTimeout = timeout;
        Assert.That(Input.Cursor, Is.Null, "a mouse that was never used");

        Host.MoveMouse(Beside);
        Host.Tap(Middle);
        Assert.That(Input.Cursor is not null, Is.EqualTo(atOnce));
        Host.RunSeconds(1);
        Assert.That(Input.Cursor is not null, Is.EqualTo(later));

        // Moving the mouse brings the cursor back whatever the timeout; losing the focus removes
        // it.
        Host.MoveMouse(Middle);
        Assert.That(Input.Cursor?.Position, Is.EqualTo(Middle));
        Host.Focus(false);
        Host.RunFrames();
        Assert.That(Input.Cursor, Is.Null);
    }

    [TestCase(true, true)]
    [TestCase(false, false)]
    public void A_mouse_that_moves_while_a_finger_rests_shows_its_cursor_if_that_is_on_a_touch_pad(bool isOnPad, bool shows)
    {
        // A finger resting directly on the screen keeps the cursor hidden although the mouse
        // moves; an indirect one does not.
        Host.Do(Finger(DeviceAction.FingerPressed, Beside, 0) with { IsIndirect = isOnPad });
        Host.MoveMouse(Middle);

        Assert.That(Input.Cursor is not null, Is.EqualTo(shows));
    }

    [Test]
    public void Reading_a_press_samples_before_the_manager_has_had_its_turn()
    {
        Host.PutFinger(Middle);
        var press = Input.Presses.Single();
        // Without its update the manager does not notice the lifted finger, so nothing is heard
        // until someone reads the press.
        Input.enabled = false;
        Host.LiftFinger(Beside);
        Assert.That(TakeHappened(), Is.EqualTo("PressStarted"));

        // Reading Up takes the sample itself: it ends the press, removes it from the list and
        // raises the event, all before the next assertion.
        Assert.That(press.Up?.Position, Is.EqualTo(Beside));
        Assert.That((Input.Presses.Count, TakeHappened()), Is.EqualTo((0, "PressEnded")));
    }

    [Test]
    public void A_finger_can_be_the_mouse_and_whoever_undoes_that_is_reported_once()
    {
        // The manager from the set-up goes first, so that only the one under test deals with the
        // setting.
        Input.DestroyNow();
        var input = Start(new InputManager { simulateMouseWithTouches = true });
        Host.PutFinger(Middle);
        Assert.That(input.Presses.Single(), Is.TypeOf<MousePress>());

        Touches.ActAsMouse = false;
        // Three frames with the wrong setting must still leave a single log entry.
        Host.RunFrames(3);
        Assert.That(Logged.Single(), Does.Contain("SimulateMouseWithTouches invalid at time 0.").And.Contain("Expected to be True"));
    }

    [Test]
    public void A_provider_beside_it_speaks_for_the_mouse()
    {
        var input = new SceneObject("Other") { new InputManager(), new StuckMiddleButton() }.EnterScene().Get<InputManager>()!;
        // The real left button is held, yet only the provider's middle button may appear.
        Host.HoldMouse();

        Assert.That(input.Presses.Select(press => ((MousePress)press).Button), Is.EqualTo(new[] { MouseButton.MIDDLE }));
    }

    [Test]
    public void A_pointer_that_rests_on_a_card_costs_no_memory()
    {
        Start(new ClickDispatcher());
        Start(new DragDispatcher());
        Start(new MultitouchInputManager()).GetGesture(2);
        Start(new MouseManager());
        Host.MoveMouse(Middle);
        Host.HoldMouse();
        Host.PutFinger(Middle);
        // Lets the presses settle before measuring; a second is 30 frames, well past the long
        // press timeout.
        Host.RunSeconds(1);
        var withPresses = Allocations.Of(() => Host.RunFrames(10));

        Services.IsActive = false;

        // The same ten frames without the services give the host's own share, so equal numbers
        // mean that the services add nothing.
        Assert.That(withPresses, Is.EqualTo(Allocations.Of(() => Host.RunFrames(10))));
    }

    private sealed class StuckMiddleButton : Component, IMousePressProvider
    {
        public void GetMouseActions(List<PressAction> actions, MouseButton button, InputSample sample, Action updatePressesCallback, ref MutableMousePress? activePress)
        {
            // Once activePress is filled by the call, the null check stops a second start. No end
            // is ever added, so the button stays down.
            if (button == MouseButton.MIDDLE && activePress is null)
                actions.Add(MousePressInterpreter.GetActionDown(button, sample, updatePressesCallback, out activePress));
        }
    }
}
