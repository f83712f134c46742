using System.Globalization;
using Stage.Input;

namespace Stage.Drawing;

/// <summary>A test's hands on the keyboard and the gamepad. Every call runs a frame for each step.</summary>
public static class HostKeys
{
    /// <summary>Presses them together and lets go: <c>host.Press(Key.Control, Key.A)</c>.</summary>
    public static void Press(this HeadlessHost host, params Key[] keys)
    {
        host.Hold(keys);
        host.Release(keys);
    }

    public static void Hold(this HeadlessHost host, params Key[] keys) =>
        host.Do([.. keys.Select(key => new DeviceEvent(DeviceAction.KeyPressed) { Key = key })]);

    public static void Release(this HeadlessHost host, params Key[] keys) =>
        host.Do([.. keys.Select(key => new DeviceEvent(DeviceAction.KeyReleased) { Key = key })]);

    /// <summary>What the system sends again and again while a key is held.</summary>
    public static void Repeat(this HeadlessHost host, Key key) =>
        host.Do(new DeviceEvent(DeviceAction.KeyPressed) { Key = key, IsRepeated = true });

    /// <summary>One character in each frame. As on a real keyboard, "\n" is Enter and a blank presses Space as well.</summary>
    public static void Type(this HeadlessHost host, string text)
    {
        for (var characters = StringInfo.GetTextElementEnumerator(text); characters.MoveNext();)
        {
            var typed = new DeviceEvent(DeviceAction.TextTyped) { Text = characters.GetTextElement() };
            if (typed.Text == "\n")
                host.Press(Key.Enter);
            else if (typed.Text == " ")
                host.Do(new(DeviceAction.KeyPressed) { Key = Key.Space }, typed, new(DeviceAction.KeyReleased) { Key = Key.Space });
            else
                host.Do(typed);
        }
    }

    /// <summary>A gamepad is plugged in by its first use.</summary>
    public static void Press(this HeadlessHost host, GamepadButton button)
    {
        host.Hold(button);
        host.Release(button);
    }

    public static void Hold(this HeadlessHost host, GamepadButton button) =>
        host.Do(new DeviceEvent(DeviceAction.GamepadPressed) { Button = (int)button });

    public static void Release(this HeadlessHost host, GamepadButton button) =>
        host.Do(new DeviceEvent(DeviceAction.GamepadReleased) { Button = (int)button });

    /// <summary>It stays there until it is pushed back to 0.</summary>
    public static void Push(this HeadlessHost host, GamepadAxis axis, float value) =>
        host.Do(new DeviceEvent(DeviceAction.GamepadMoved) { Axis = axis, Value = value });
}
