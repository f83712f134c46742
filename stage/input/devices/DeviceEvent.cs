namespace Stage.Input;

/// <summary>
/// One thing that a player did with a mouse, a finger, a key or a gamepad, as it came from the device. A window and a test
/// report the same events, and <see cref="Devices"/> sums them up for the frame.
/// </summary>
/// <remarks>Places are screen pixels from the bottom left corner.</remarks>
public readonly record struct DeviceEvent(DeviceAction Action)
{
    /// <summary>Which finger, or which gamepad: numbers that stay the same while it is there.</summary>
    public long Device { get; init; }

    public Vector2 Place { get; init; }

    /// <summary>The way of the mouse since the last event, or how far the wheel was turned: up and right are positive.</summary>
    public Vector2 Way { get; init; }

    public Key Key { get; init; }

    /// <summary>The mouse button (0 left, 1 right, 2 middle) or gamepad button.</summary>
    public int Button { get; init; }

    public GamepadAxis Axis { get; init; }

    /// <summary>Of a gamepad axis, from -1 to 1: up and right are positive.</summary>
    public float Value { get; init; }

    /// <summary>The key was held so long that it types again.</summary>
    public bool IsRepeated { get; init; }

    /// <summary>The finger is on a touch pad, not on the screen.</summary>
    public bool IsIndirect { get; init; }

    /// <summary>What was typed, or the name of a new gamepad.</summary>
    public string Text { get; init; } = "";
}

public enum DeviceAction
{
    MouseMoved,
    MouseLeft,
    MousePressed,
    MouseReleased,
    WheelTurned,
    FingerPressed,
    FingerMoved,
    FingerLifted,
    FingerLost,
    KeyPressed,
    KeyReleased,
    TextTyped,
    GamepadFound,
    GamepadLost,
    GamepadPressed,
    GamepadReleased,
    GamepadMoved,
}

public enum GamepadAxis
{
    Horizontal,
    Vertical,
    HorizontalRight,
    VerticalRight,
    TriggerLeft,
    TriggerRight,
}
