namespace Stage.Input;

/// <summary>
/// Turns what happened between two frames into the state of <see cref="Mouse"/>, <see cref="Keyboard"/>, <see cref="Touches"/>
/// and <see cref="Gamepads"/>, which then stands still for the whole frame.
/// </summary>
public static class Devices
{
    private const float DeliberatePush = 0.5f;

    /// <summary>
    /// The player last went about by arrows, Tab or a gamepad, and so needs to see the focus. A press with mouse or finger ends it.
    /// </summary>
    public static bool IsSteeringByKeys { get; private set; }

    /// <summary>Of keyboard and gamepads, a gamepad was used last.</summary>
    public static bool IsGamepadInHand { get; private set; }

    /// <summary>Where a mouse button or a finger went down in this frame, if any did.</summary>
    public static Vector2? NewPress => Touches.NewPress ?? (Mouse.WasAnyPressed ? Mouse.Position : null);

    /// <summary>For a key that steers only where the game says so, as Enter does outside a text field.</summary>
    public static void BeginSteeringByKeys() => IsSteeringByKeys = true;

    /// <summary>Begins a frame, and takes its events out of the list.</summary>
    internal static void Take(List<DeviceEvent> events)
    {
        Mouse.BeginFrame();
        Keyboard.BeginFrame();
        Touches.BeginFrame();
        Gamepads.BeginFrame();
        var count = Math.Min(CountBeforeTextAfterTab(events), CountBeforePressElsewhere(events));
        for (var i = 0; i < count; i++)
        {
            HandOn(events[i]);
            IsSteeringByKeys = SteersByKeys(events[i]) ?? IsSteeringByKeys;
            IsGamepadInHand = events[i].Action != DeviceAction.KeyPressed && (IsGamepadInHand || IsDeliberateOnGamepad(events[i]));
        }
        events.RemoveRange(0, count);
    }

    internal static void Reset()
    {
        Mouse.Reset();
        Keyboard.Reset();
        Touches.Reset();
        Gamepads.Reset();
        IsSteeringByKeys = IsGamepadInHand = false;
    }

    /// <summary>Text that follows a Tab waits a frame, until the next field has the keys: a password manager types faster than frames run.</summary>
    private static int CountBeforeTextAfterTab(List<DeviceEvent> events)
    {
        var tab = events.FindIndex(static happened => happened is { Action: DeviceAction.KeyPressed, Key: Key.Tab });
        var text = tab < 0 ? -1 : events.FindIndex(tab, static happened => happened.Action == DeviceAction.TextTyped);
        return text < 0 ? events.Count : text;
    }

    /// <summary>A frame knows only one place of the mouse. After a slow frame, the second of two clicks therefore waits for the next.</summary>
    private static int CountBeforePressElsewhere(List<DeviceEvent> events)
    {
        Vector2? earlier = null;
        for (var i = 0; i < events.Count; i++)
        {
            if (events[i] is { Action: DeviceAction.MousePressed, Place: var place } && place != (earlier ?? place))
                return i;
            if (events[i].Action is DeviceAction.MousePressed or DeviceAction.MouseReleased)
                earlier = events[i].Place;
        }
        return events.Count;
    }

    private static void HandOn(in DeviceEvent happened)
    {
        switch (happened.Action)
        {
            case DeviceAction.FingerPressed or DeviceAction.FingerMoved or DeviceAction.FingerLifted or DeviceAction.FingerLost:
                Touches.Take(happened);
                break;
            case DeviceAction.KeyPressed or DeviceAction.KeyReleased or DeviceAction.TextTyped:
                Keyboard.Take(happened);
                break;
            case >= DeviceAction.GamepadFound:
                Gamepads.Take(happened);
                break;
            default:
                Mouse.Take(happened);
                break;
        }
    }

    private static bool? SteersByKeys(in DeviceEvent happened) => happened switch
    {
        { Action: DeviceAction.MousePressed or DeviceAction.FingerPressed } => false,
        { Action: DeviceAction.KeyPressed, Key: Key.Left or Key.Right or Key.Up or Key.Down or Key.Tab } => true,
        _ => IsDeliberateOnGamepad(happened) ? true : null,
    };

    private static bool IsDeliberateOnGamepad(in DeviceEvent happened) =>
        happened is { Action: DeviceAction.GamepadPressed } or { Action: DeviceAction.GamepadMoved, Value: > DeliberatePush or < -DeliberatePush };
}
