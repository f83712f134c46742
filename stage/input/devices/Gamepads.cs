/*
 * Merges the events of several gamepads into one state. Take finds the pad by its number or adds
 * it, notes buttons and axes on that pad, and passes button changes on to the shared Buttons,
 * which the button queries read. BeginFrame has to come before the frame's events, since it clears
 * the presses and releases of the last frame, but not what is held.
 */
namespace Stage.Input;

/// <summary>All gamepads as one, as they are in this frame: whichever the player picks up works.</summary>
public static class Gamepads
{
    public const int ButtonCount = 20;

    /// <summary>No stick comes back to the very middle.</summary>
    private const float RestingZone = 0.2f;

    private static readonly Switches Buttons = new(ButtonCount);
    private static readonly List<Pad> Pads = [];

    /// <summary>Of those that are plugged in.</summary>
    public static IReadOnlyList<string> Names { get; private set; } = [];

    public static bool WasAnyPressed => Buttons.WasAnyPressed;

    public static bool IsHeld(GamepadButton button) => Buttons.IsHeld((int)button);

    public static bool WasPressed(GamepadButton button) => Buttons.WasPressed((int)button);

    public static bool WasReleased(GamepadButton button) => Buttons.WasReleased((int)button);

    /// <summary>From -1 to 1, up and right positive, and exactly 0 at rest; of the pad on which it is pushed farthest.</summary>
    public static float Axis(GamepadAxis axis)
    {
        var farthest = 0f;
        foreach (var pad in Pads)
        {
            // Compares without the sign but keeps it: -0.6 on one pad beats 0.4 on another and
            // gives -0.6. If 0.15 is the farthest, the result is 0.
            if (MathF.Abs(pad.Axes[(int)axis]) > MathF.Abs(farthest))
                farthest = pad.Axes[(int)axis];
        }
        return MathF.Abs(farthest) < RestingZone ? 0 : farthest;
    }

    internal static void Take(in DeviceEvent happened)
    {
        var pad = FindOrAdd(happened.Device, happened.Text);
        switch (happened.Action)
        {
            case DeviceAction.GamepadPressed:
                pad.Held.Add(happened.Button);
                Buttons.Press(happened.Button);
                break;
            case DeviceAction.GamepadReleased:
                pad.Held.Remove(happened.Button);
                ReleaseUnlessHeld(happened.Button);
                break;
            case DeviceAction.GamepadMoved:
                pad.Axes[(int)happened.Axis] = happened.Value;
                break;
            case DeviceAction.GamepadLost:
                // The pad leaves the list first, or ReleaseUnlessHeld would still find its buttons
                // held and not let them go.
                Pads.Remove(pad);
                ListNames();
                foreach (var button in pad.Held)
                    ReleaseUnlessHeld(button);
                break;
        }
    }

    internal static void BeginFrame() => Buttons.BeginFrame();

    internal static void Reset()
    {
        Buttons.Reset();
        Pads.Clear();
        Names = [];
    }

    private static Pad FindOrAdd(long number, string name)
    {
        foreach (var pad in Pads)
        {
            if (pad.Number == number)
                return pad;
        }
        // Any event can add a pad, and one without text leaves it the name "Gamepad" for as long
        // as it is listed.
        Pads.Add(new Pad(number, name == "" ? "Gamepad" : name));
        ListNames();
        return Pads[^1];
    }

    private static void ListNames() => Names = Pads.ConvertAll(static pad => pad.Name);

    /// <summary>
    /// A button held on two pads comes up only when the second lets go, so Held or Pads must be
    /// changed before this call.
    /// </summary>
    private static void ReleaseUnlessHeld(int button)
    {
        if (!Pads.Exists(pad => pad.Held.Contains(button)))
            Buttons.Release(button);
    }

    private sealed record Pad(long Number, string Name)
    {
        public HashSet<int> Held { get; } = [];

        public float[] Axes { get; } = new float[(int)GamepadAxis.TriggerRight + 1];
    }
}
