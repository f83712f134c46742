/*
 * Turns one SDL event at a time into a DeviceEvent. DesktopHost passes in each event it takes from
 * the pump, reports what comes back, and handles the event itself when the answer is null. Two
 * pieces of state outlast a call: the gamepads that are open, and the time each mouse button last
 * went up. Places leave here in window pixels. CloseGamepads has to run before SDL is shut down.
 */
using SDL;
using Stage.Input;
using static SDL.SDL3;

namespace Stage.Desktop;

/// <summary>Turns the system's events about mouse, fingers, keys and gamepads into the engine's.</summary>
internal sealed unsafe class DeviceReader(Window window)
{
    /// <summary>
    /// SDL's axes run from -32768 to 32767, so the lowest value divided by this falls just short of
    /// -1 and needs the clamp in Move.
    /// </summary>
    private const float FullAxis = 32767;

    // In nanoseconds, from one click of a button to the next. No finger is as quick.
    private const ulong LeastPause = 20_000_000;

    /// <summary>
    /// The position in this array is the button number that the engine gets: 0 left, 1 right, 2
    /// middle. It also indexes releasedAt, so reordering changes what games receive.
    /// </summary>
    private static readonly SDLButton[] Buttons =
        [SDLButton.SDL_BUTTON_LEFT, SDLButton.SDL_BUTTON_RIGHT, SDLButton.SDL_BUTTON_MIDDLE];

    /// <summary>
    /// Holds SDL_Gamepad pointers as nint, because a pointer type can't be a type argument. Open
    /// adds them; Close and CloseGamepads release them.
    /// </summary>
    private readonly Dictionary<SDL_JoystickID, nint> gamepads = [];
    private readonly ulong[] releasedAt = new ulong[Buttons.Length];

    /// <summary>None when the event is about something else.</summary>
    public DeviceEvent? Read(in SDL_Event happened) => happened.Type switch
    {
        SDL_EventType.SDL_EVENT_MOUSE_MOTION => new(DeviceAction.MouseMoved)
        {
            Place = window.ToPixels(happened.motion.x, happened.motion.y),
            Way = new Vector2(happened.motion.xrel, -happened.motion.yrel) * window.PixelDensity,
        },
        SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE => new(DeviceAction.MouseLeft),
        SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN => Click(DeviceAction.MousePressed, happened.button),
        SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP => Click(DeviceAction.MouseReleased, happened.button),
        SDL_EventType.SDL_EVENT_MOUSE_WHEEL => new(DeviceAction.WheelTurned)
        {
            Place = window.ToPixels(happened.wheel.mouse_x, happened.wheel.mouse_y),
            Way = new Vector2(happened.wheel.x, happened.wheel.y),
        },
        SDL_EventType.SDL_EVENT_FINGER_DOWN => Touch(DeviceAction.FingerPressed, happened.tfinger),
        SDL_EventType.SDL_EVENT_FINGER_MOTION => Touch(DeviceAction.FingerMoved, happened.tfinger),
        SDL_EventType.SDL_EVENT_FINGER_UP => Touch(DeviceAction.FingerLifted, happened.tfinger),
        SDL_EventType.SDL_EVENT_FINGER_CANCELED => Touch(DeviceAction.FingerLost, happened.tfinger),
        SDL_EventType.SDL_EVENT_KEY_DOWN => new(DeviceAction.KeyPressed)
        {
            Key = Keys.Of(happened.key.key),
            IsRepeated = happened.key.repeat,
        },
        SDL_EventType.SDL_EVENT_KEY_UP when !Keys.IsTwinHeld(happened.key) =>
            new(DeviceAction.KeyReleased) { Key = Keys.Of(happened.key.key) },
        SDL_EventType.SDL_EVENT_TEXT_INPUT => new(DeviceAction.TextTyped) { Text = happened.text.GetText() ?? "" },
        SDL_EventType.SDL_EVENT_GAMEPAD_ADDED => Open(happened.gdevice.which),
        SDL_EventType.SDL_EVENT_GAMEPAD_REMOVED => Close(happened.gdevice.which),
        SDL_EventType.SDL_EVENT_GAMEPAD_BUTTON_DOWN => Press(DeviceAction.GamepadPressed, happened.gbutton),
        SDL_EventType.SDL_EVENT_GAMEPAD_BUTTON_UP => Press(DeviceAction.GamepadReleased, happened.gbutton),
        SDL_EventType.SDL_EVENT_GAMEPAD_AXIS_MOTION => Move(happened.gaxis),
        _ => null,
    };

    public void CloseGamepads()
    {
        foreach (var gamepad in gamepads.Values)
            SDL_CloseGamepad((SDL_Gamepad*)gamepad);
        gamepads.Clear();
    }

    /// <summary>Under some window managers of X11 a tap comes twice. Over two frames it would switch something on and off again.</summary>
    private DeviceEvent? Click(DeviceAction action, in SDL_MouseButtonEvent click)
    {
        // Other buttons, such as the side ones, give -1 and no event.
        var button = Array.IndexOf(Buttons, click.Button);
        // Only a press can be dropped: with a release at 100 ms, one at 112 ms is ignored and one
        // at 125 ms counts.
        if (button < 0 || (click.down && click.timestamp - releasedAt[button] < LeastPause))
            return null;
        // Noted on release only, so however long a button is held, the pause runs from letting go
        // to the next press.
        if (!click.down)
            releasedAt[button] = click.timestamp;
        return new(action) { Button = button, Place = window.ToPixels(click.x, click.y) };
    }

    /// <summary>
    /// SDL gives fingers as fractions of the window, counted from the top. The flip makes y count
    /// from the bottom: in a window of 800 by 600, (0.25, 0.25) becomes (200, 450).
    /// </summary>
    private DeviceEvent Touch(DeviceAction action, in SDL_TouchFingerEvent touch) => new(action)
    {
        Device = (long)touch.fingerID,
        IsIndirect = SDL_GetTouchDeviceType(touch.touchID)
            is SDL_TouchDeviceType.SDL_TOUCH_DEVICE_INDIRECT_ABSOLUTE or SDL_TouchDeviceType.SDL_TOUCH_DEVICE_INDIRECT_RELATIVE,
        Place = new Vector2(touch.x, 1 - touch.y) * new Vector2(window.Width, window.Height),
    };

    private DeviceEvent? Open(SDL_JoystickID id)
    {
        // SDL sends buttons and axes only for gamepads that have been opened.
        var gamepad = SDL_OpenGamepad(id);
        if (gamepad is null)
            return null;
        gamepads[id] = (nint)gamepad;
        return new(DeviceAction.GamepadFound) { Device = (long)id, Text = SDL_GetGamepadName(gamepad) ?? "Gamepad" };
    }

    private DeviceEvent? Close(SDL_JoystickID id)
    {
        // A gamepad that could not be opened was never reported as found, so its loss isn't
        // reported either.
        if (!gamepads.Remove(id, out var gamepad))
            return null;
        SDL_CloseGamepad((SDL_Gamepad*)gamepad);
        return new(DeviceAction.GamepadLost) { Device = (long)id };
    }

    private static DeviceEvent Press(DeviceAction action, in SDL_GamepadButtonEvent press) =>
        new(action) { Device = (long)press.which, Button = press.button };

    private static DeviceEvent Move(in SDL_GamepadAxisEvent move)
    {
        var value = Math.Clamp(move.value / FullAxis, -1, 1);
        // SDL's sticks count downwards as positive, so vertical values are negated: a stick pushed
        // fully up reads -32768, is clamped to -1 and is reported as 1.
        var (axis, pointsDown) = move.Axis switch
        {
            SDL_GamepadAxis.SDL_GAMEPAD_AXIS_LEFTX => (GamepadAxis.Horizontal, false),
            SDL_GamepadAxis.SDL_GAMEPAD_AXIS_LEFTY => (GamepadAxis.Vertical, true),
            SDL_GamepadAxis.SDL_GAMEPAD_AXIS_RIGHTX => (GamepadAxis.HorizontalRight, false),
            SDL_GamepadAxis.SDL_GAMEPAD_AXIS_RIGHTY => (GamepadAxis.VerticalRight, true),
            SDL_GamepadAxis.SDL_GAMEPAD_AXIS_LEFT_TRIGGER => (GamepadAxis.TriggerLeft, false),
            _ => (GamepadAxis.TriggerRight, false),
        };
        return new(DeviceAction.GamepadMoved) { Device = (long)move.which, Axis = axis, Value = pointsDown ? -value : value };
    }
}
