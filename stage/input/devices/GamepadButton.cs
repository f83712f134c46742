namespace Stage.Input;

/// <summary>By their place on the pad, since every maker prints something else on them. Some pads have more, up to 19.</summary>
public enum GamepadButton
{
    South,
    East,
    West,
    North,
    Back,
    Home,
    Start,
    LeftStick,
    RightStick,
    LeftShoulder,
    RightShoulder,
    Up,
    Down,
    Left,
    Right,
}
