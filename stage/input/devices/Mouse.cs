namespace Stage.Input;

public enum PointerButton
{
    Left,
    Right,
    Middle,
}

/// <summary>The mouse as it is in this frame.</summary>
public static class Mouse
{
    /// <summary>Off the screen, so that nothing stays hovered under a mouse that has left the window.</summary>
    public static readonly Vector2 Nowhere = new(-1, -1);

    private static readonly Switches Buttons = new(3);

    private static Vector2 latestPlace = Nowhere;
    private static bool isPinned;

    /// <summary>Whether the machine has one. The window finds out; a test may say otherwise.</summary>
    public static bool IsPresent { get; set; } = true;

    /// <summary>
    /// In screen pixels. In the frame of a press or release it is where that happened, even if the mouse flew on:
    /// a hasty click must not miss.
    /// </summary>
    public static Vector2 Position { get; private set; } = Nowhere;

    /// <summary>The way since the last frame, in pixels.</summary>
    public static Vector2 Movement { get; private set; }

    /// <summary>Notches since the last frame: up and right are positive. Touch pads give fractions.</summary>
    public static Vector2 Wheel { get; private set; }

    public static bool WasAnyPressed => Buttons.WasAnyPressed;

    public static bool IsHeld(PointerButton button = PointerButton.Left) => Buttons.IsHeld((int)button);

    public static bool WasPressed(PointerButton button = PointerButton.Left) => Buttons.WasPressed((int)button);

    public static bool WasReleased(PointerButton button = PointerButton.Left) => Buttons.WasReleased((int)button);

    internal static void Take(in DeviceEvent happened)
    {
        switch (happened.Action)
        {
            case DeviceAction.MouseMoved:
                Movement += happened.Way;
                MoveTo(happened.Place);
                break;
            case DeviceAction.MouseLeft when !Buttons.IsAnyHeld:
                MoveTo(Nowhere);
                break;
            case DeviceAction.MousePressed:
                Buttons.Press(happened.Button);
                PinTo(happened.Place);
                break;
            case DeviceAction.MouseReleased:
                Buttons.Release(happened.Button);
                PinTo(happened.Place);
                break;
            case DeviceAction.WheelTurned:
                Wheel += happened.Way;
                break;
        }
    }

    internal static void BeginFrame()
    {
        Buttons.BeginFrame();
        Position = latestPlace;
        Movement = Wheel = Vector2.Zero;
        isPinned = false;
    }

    internal static void Reset()
    {
        Buttons.Reset();
        latestPlace = Nowhere;
        IsPresent = true;
        BeginFrame();
    }

    private static void MoveTo(Vector2 place)
    {
        latestPlace = place;
        if (!isPinned)
            Position = place;
    }

    private static void PinTo(Vector2 place)
    {
        MoveTo(place);
        isPinned = true;
    }
}
