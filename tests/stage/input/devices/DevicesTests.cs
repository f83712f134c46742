/*
 * Feeds device events to the host and checks what the static classes for keyboard, mouse, touches
 * and gamepads report afterwards. Events handed to one Host.Do arrive in the same frame, so the
 * way calls are split decides which of them are seen together. What lasts a single frame, such as
 * WasPressed, has to be read before the next frame runs. The small helpers at the end build the
 * events, and Meanings supplies the cases for named input.
 */
using Stage;
using Stage.Drawing;
using Stage.Input;

namespace Tests;

public class DevicesTests : StageTest
{
    [Test]
    public void A_key_is_pressed_and_released_for_one_frame_and_held_in_between_however_often_it_repeats()
    {
        Host.Hold(Key.A);
        Assert.That(Look(), Is.EqualTo((true, true, false, true)));
        Host.RunFrames(1);
        Assert.That(Look(), Is.EqualTo((false, true, false, false)));
        // A repeat strikes the key again, which matters for typing, but does not press it again.
        Host.Repeat(Key.A);
        Assert.That(Look(), Is.EqualTo((false, true, false, true)));
        Host.Release(Key.A);
        Assert.That(Look(), Is.EqualTo((false, false, true, false)));
        Host.RunFrames(1);
        Assert.That(Look(), Is.EqualTo((false, false, false, false)));

        static (bool Pressed, bool Held, bool Released, bool Struck) Look() =>
            (Keyboard.WasPressed(Key.A), Keyboard.IsHeld(Key.A), Keyboard.WasReleased(Key.A), Keyboard.WasStruck(Key.A));
    }

    [Test]
    public void Keys_and_text_of_one_frame_keep_their_order_and_what_was_held_with_them()
    {
        // Everything happens in one frame, so each stroke has to remember its own Shift. Left was
        // struck with it and "ß" without, although Shift is up by the time anyone looks.
        Host.Do(Text("a"), Down(Key.Shift), Down(Key.Left), Up(Key.Shift), Text("ß"), Down(Key.Enter));

        Assert.That(Keyboard.TypedText, Is.EqualTo("aß\n"));
        // Releasing Shift makes no stroke. Enter adds a line break to TypedText, but its stroke
        // carries no text.
        Assert.That(Keyboard.Strokes.Select(stroke => (stroke.Key, stroke.Text, stroke.Shift)), Is.EqualTo(new[]
        {
            (Key.None, "a", false), (Key.Shift, "", true), (Key.Left, "", true), (Key.None, "ß", false), (Key.Enter, "", false),
        }));
    }

    [Test]
    public void A_hasty_click_counts_where_it_was_made_and_the_mouse_catches_up_a_frame_later()
    {
        var (clicked, flownTo) = (new Vector2(10, 10), new Vector2(300, 10));
        Host.Do(
            new(DeviceAction.MousePressed) { Place = clicked },
            new(DeviceAction.MouseReleased) { Place = clicked },
            new(DeviceAction.MouseMoved) { Place = flownTo });
        // The position stays at the click for this frame. If it followed the last event, the click
        // would seem to have happened at 300 instead of 10.
        Assert.That((Mouse.Position, Mouse.WasPressed(), Mouse.WasReleased(), Mouse.IsHeld()), Is.EqualTo((clicked, true, true, false)));

        Host.RunFrames(1);
        Assert.That(Mouse.Position, Is.EqualTo(flownTo));
    }

    [Test]
    public void Fingers_get_the_lowest_free_number_and_are_listed_once_more_when_they_end()
    {
        // 70 and 80 are the numbers of the device. The engine gives out its own, starting from 0.
        Host.PutFinger(Vector2.One, finger: 70);
        Assert.That(Fingers(), Is.EqualTo("0 Began"));
        Host.PutFinger(Vector2.One, finger: 80);
        Assert.That(Fingers(), Is.EqualTo("0 Resting, 1 Began"));
        // The lost finger is listed in this frame as cancelled, and its number 0 is free
        // afterwards.
        Host.Do(Finger(DeviceAction.FingerLost, 70), Finger(DeviceAction.FingerMoved, 80));
        Assert.That(Fingers(), Is.EqualTo("0 Cancelled, 1 Moved"));
        Host.Do(Finger(DeviceAction.FingerPressed, 90), Finger(DeviceAction.FingerLifted, 90));
        // Finger 90 takes over number 0 but stands behind 1, so the list is not sorted by number.
        // It came and went within one frame and is still reported, as Ended.
        Assert.That(Fingers(), Is.EqualTo("1 Resting, 0 Ended"));
    }

    [Test]
    public void Without_multi_touch_a_second_finger_is_never_heard_of()
    {
        Touches.AllowsSeveral = false;
        Host.PutFinger(Vector2.One, finger: 1);
        Host.PutFinger(Vector2.One, finger: 2);
        // Lifting the first finger does not promote the second. Its later move must not bring it
        // in either.
        Host.LiftFinger(Vector2.One, finger: 1);
        Host.MoveFinger(Vector2.Zero, finger: 2);
        Assert.That(Touches.All, Is.Empty);
    }

    [Test]
    public void A_finger_is_a_mouse_only_when_asked([Values] bool asked)
    {
        // Set only when asked for, so that the other case checks the default.
        if (asked)
            Touches.ActAsMouse = true;
        Host.PutFinger(new Vector2(5, 6));
        Assert.That((Mouse.IsHeld(), Mouse.Position), Is.EqualTo((asked, asked ? new Vector2(5, 6) : Mouse.Nowhere)));
    }

    [TestCaseSource(nameof(Meanings))]
    public void Names_mean_the_same_on_every_device(string name, DeviceEvent[] actions, float axis, bool pressed)
    {
        Host.Do(actions);
        Assert.That((NamedInput.Axis(name), NamedInput.WasPressed(name)), Is.EqualTo((axis, pressed)));
    }

    [Test]
    public void An_unplugged_gamepad_lets_go_of_everything()
    {
        Host.Do(new(DeviceAction.GamepadFound) { Device = 4, Text = "Blue" }, new(DeviceAction.GamepadFound) { Device = 5, Text = "Red" });
        // The helpers leave Device at 0, so each event has to be directed to gamepad 4.
        Host.Do(Button(GamepadButton.South) with { Device = 4 }, Stick(GamepadAxis.Vertical, 1) with { Device = 4 });
        Assert.That(Gamepads.Names, Is.EqualTo(new[] { "Blue", "Red" }));

        Host.Do(new DeviceEvent(DeviceAction.GamepadLost) { Device = 4 });
        Assert.That(Gamepads.Names, Is.EqualTo(new[] { "Red" }));
        // No release was sent for the button or the stick. Losing the device has to bring both
        // back to rest and report the release like a normal one.
        Assert.That((NamedInput.Axis("Vertical"), NamedInput.IsHeld("Submit"), NamedInput.WasReleased("Submit")), Is.EqualTo((0f, false, true)));
    }

    [Test]
    public void The_next_host_finds_nothing_held()
    {
        // One thing is held on each kind of device. Their state is reached through static members
        // and would leak into the next host if nothing reset it.
        Host.Do(Down(Key.Up), Button(GamepadButton.South), new(DeviceAction.MousePressed), Finger(DeviceAction.FingerPressed, 1));
        EndHost();
        MakeHost();
        Assert.That(new[] { Keyboard.IsAnyHeld, NamedInput.IsHeld("Submit"), Mouse.IsHeld(), Touches.All.Any(), Devices.IsSteeringByKeys }, Has.All.False);
    }

    /// <summary>
    /// Each case holds the name, the expected axis, whether it counts as pressed, and the events of
    /// one frame. A stick moves an axis without pressing it, while keys and buttons do both.
    /// </summary>
    private static IEnumerable<TestCaseData> Meanings()
    {
        yield return Case("Horizontal", -1, true, Down(Key.Left));
        // Left and right cancel out to 0, yet the press still counts.
        yield return Case("Horizontal", 0, true, Down(Key.Left), Down(Key.Right));
        // A key that is already up again still gives its full 1 for this frame, so a quick tap is
        // not lost.
        yield return Case("Vertical", 1, true, Down(Key.Up), Up(Key.Up));
        yield return Case("Vertical", -1, true, Button(GamepadButton.Down));
        yield return Case("Vertical", 0.5f, false, Stick(GamepadAxis.Vertical, 0.5f));
        yield return Case("HorizontalL", 0, false, Down(Key.Left));
        // A deflection as small as 0.1 is taken for rest.
        yield return Case("HorizontalR", 0, false, Stick(GamepadAxis.HorizontalRight, 0.1f));
        yield return Case("VerticalR", -1, false, Stick(GamepadAxis.VerticalRight, -1));
        yield return Case("Submit", 1, true, Down(Key.Space));
        yield return Case("Cancel", 1, true, Button(GamepadButton.East));
        yield return Case("joystick button 19", 1, true, Button((GamepadButton)19), Button((GamepadButton)25));
        // Movements within one frame add up: 3 + 4 = 7.
        yield return Case("Mouse X", 7, false, new(DeviceAction.MouseMoved) { Way = new(3, 1) }, new(DeviceAction.MouseMoved) { Way = new(4, 1) });
        yield return Case("Mouse ScrollWheel", -2, false, new DeviceEvent(DeviceAction.WheelTurned) { Way = new(0, -2) });

        // The events come last here so that they can be listed freely. They are then put into the
        // order of the test method's parameters.
        static TestCaseData Case(string name, float axis, bool pressed, params DeviceEvent[] actions) => new(name, actions, axis, pressed);
    }

    /// <summary>
    /// Keeps the order of Touches.All, which the expected texts rely on.
    /// </summary>
    private static string Fingers() => string.Join(", ", Touches.All.Select(touch => $"{touch.Finger} {touch.Phase}"));

    private static DeviceEvent Down(Key key) => new(DeviceAction.KeyPressed) { Key = key };

    private static DeviceEvent Up(Key key) => new(DeviceAction.KeyReleased) { Key = key };

    private static DeviceEvent Text(string text) => new(DeviceAction.TextTyped) { Text = text };

    private static DeviceEvent Finger(DeviceAction action, int number) => new(action) { Device = number };

    private static DeviceEvent Button(GamepadButton button) => new(DeviceAction.GamepadPressed) { Button = (int)button };

    private static DeviceEvent Stick(GamepadAxis axis, float value) => new(DeviceAction.GamepadMoved) { Axis = axis, Value = value };
}
