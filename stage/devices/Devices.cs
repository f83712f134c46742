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

    /// <summary>Where a mouse button or a finger went down in this frame, if any did.</summary>
    public static Vector2? NewPress => Touches.NewPress ?? (Mouse.WasAnyPressed ? Mouse.Position : null);

    /// <summary>Begins a frame, and empties the list.</summary>
    internal static void Take(List<DeviceEvent> events)
    {
        Mouse.BeginFrame();
        Keyboard.BeginFrame();
        Touches.BeginFrame();
        Gamepads.BeginFrame();
        foreach (var happened in events)
        {
            HandOn(happened);
            IsSteeringByKeys = SteersByKeys(happened) ?? IsSteeringByKeys;
        }
        events.Clear();
    }

    internal static void Reset()
    {
        Mouse.Reset();
        Keyboard.Reset();
        Touches.Reset();
        Gamepads.Reset();
        IsSteeringByKeys = false;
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
        { Action: DeviceAction.GamepadPressed } => true,
        { Action: DeviceAction.GamepadMoved, Value: > DeliberatePush or < -DeliberatePush } => true,
        _ => null,
    };
}
