/*
 * Checks gestures of two fingers: which fingers MultitouchInputManager gives to a gesture, and
 * what PinchGesture and RotateGesture measure from them. Fingers are placed and moved through
 * Host, and the results are read from the gesture or from the Delta of the last frame. The manager
 * has to be started before it hands out a gesture, whereas pinch and rotation may be started
 * before it and stay at zero until then.
 */
using Stage;
using Stage.Drawing;
using zyv.core.input.multitouch;

namespace Tests.ui.presses;

public sealed class GestureTests : PressTest
{
    /// <summary>
    /// The screen has 1280 x 800 pixels. Pinch is a change of squared distance divided by this, so
    /// multiplying by it gives back squared pixels.
    /// </summary>
    private const float SquaredDiagonal = 1280 * 1280 + 800 * 800;

    [Test]
    public void A_gesture_takes_fingers_as_they_come_and_none_that_was_passed_over()
    {
        var two = Start(new MultitouchInputManager()).GetGesture(2);
        ListenTo(two);
        Host.HoldMouse();
        // The held mouse button is not counted: fingers 0 and 1 form the gesture, with its centre
        // at (0 + 100) / 2 = 50.
        for (var finger = 0; finger < 3; finger++)
            Host.PutFinger(Right(finger * 100), finger);
        Assert.That((TakeHappened(), GestureUtil.GetCenterPoint(two)), Is.EqualTo(("GestureStarted", Right(50))));

        var version = two.Version;
        // Finger 2 is still down but was passed over when the gesture began, so it does not fill
        // the gap, even after two more frames. Finger 1 stays as the one touch.
        Host.LiftFinger(Middle);
        Host.RunFrames(2);
        Assert.That((TakeHappened(), two.Active, two.Version), Is.EqualTo(("GestureEnded", false, version + 1)));
        Assert.That(() => two.GetPress(1), Throws.ArgumentException.With.Message.EqualTo("Invalid index 1 for touch count of 1"));

        // Finger 1 at 100 and the new finger at 300 have their centre at 200; with finger 2 it
        // would have been 150.
        Host.PutFinger(Right(300), finger: 3);
        Assert.That((TakeHappened(), GestureUtil.GetCenterPoint(two)), Is.EqualTo(("GestureStarted", Right(200))));
    }

    [Test]
    public void A_gesture_that_is_asked_for_late_begins_with_the_oldest_fingers()
    {
        var manager = Services.Add(new MultitouchInputManager());
        Assert.That(() => manager.GetGesture(2), Throws.InvalidOperationException.With.Message.EqualTo("Multitouch not Initialized!"));

        for (var finger = 0; finger < 3; finger++)
            Host.PutFinger(Right(finger), finger);

        Assert.That(manager.GetGesture(2).GetTouches().Select(touch => touch.Current.Position), Is.EqualTo(new[] { Right(0), Right(1) }));
    }

    /// <summary>
    /// The first finger starts 100 pixels to the right of the second. Moved to 200, the squared
    /// distance grows from 10,000 to 40,000, which gives -30,000; moved to 50 it shrinks to 2,500,
    /// which gives 7,500. Moved straight below at the same distance, it makes a quarter turn
    /// clockwise and no pinch.
    /// </summary>
    [TestCase(200, 0, -30_000, 0)]
    [TestCase(50, 0, 7_500, 0)]
    [TestCase(0, -100, 0, 90)]
    public void Pinch_and_rotation_wait_for_the_manager_and_measure_one_frame(float x, float y, float closer, float clockwise)
    {
        var (pinch, rotation) = (Start(new PinchGesture()), Start(new RotateGesture()));
        Assert.That((pinch.Delta, rotation.Delta), Is.EqualTo((0f, 0f)));
        Start(new MultitouchInputManager());
        Host.PutFinger(Right(100));
        Host.PutFinger(Middle, finger: 1);

        Host.MoveFinger(Middle + new Vector2(x, y));
        Assert.That(pinch.Delta * SquaredDiagonal, Is.EqualTo(closer).Within(0.1f));
        Assert.That(rotation.Delta, Is.EqualTo(clockwise).Within(0.01f));

        Host.RunFrames();
        Assert.That((pinch.Delta, rotation.Delta), Is.EqualTo((0f, 0f)));
        Assert.That(Logged, Is.Empty);
    }

    [TestCase(1)]
    [TestCase(-1)]
    public void A_small_turn_is_small_in_every_direction(float side)
    {
        var rotation = Start(new RotateGesture());
        Start(new MultitouchInputManager());
        Host.PutFinger(Middle + new Vector2(-100, side));
        Host.PutFinger(Middle, finger: 1);

        // The finger crosses the line straight to the left, where an angle jumps between 180 and
        // -180 degrees. The turn is 2 * atan(1 / 100) = 1.146 degrees, not nearly 360.
        Host.MoveFinger(Middle + new Vector2(-100, -side));

        Assert.That(rotation.Delta, Is.EqualTo(-1.146f * side).Within(0.01f));
    }

    [Test]
    public void The_way_of_the_first_finger_before_the_second_came_is_no_pinch()
    {
        Start(new MultitouchInputManager());
        var pinch = Start(new PinchGesture());
        Host.PutFinger(Beside);
        Host.MoveFinger(Middle);

        Host.PutFinger(Right(100), finger: 1);

        Assert.That((pinch.TwoFingerGesture!.Active, pinch.Delta), Is.EqualTo((true, 0f)));
    }
}
