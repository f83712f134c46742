namespace Stage.Input;

/// <summary>
/// What the player means, whichever device says it: "Submit" is Enter, Space or a pad's lower button.
/// Every name can be read as an axis and as a button; as a button, only its keys and buttons count, no stick.
/// </summary>
public static class NamedInput
{
    public const string Horizontal = "Horizontal";
    public const string Vertical = "Vertical";
    public const string Submit = "Submit";
    public const string Cancel = "Cancel";

    /// <summary>Escape alone, for those who point: it is also <see cref="Cancel"/>.</summary>
    public const string Back = "Back";

    /// <summary>A closer look at what has the focus: V, or a pad's upper button.</summary>
    public const string Inspect = "Inspect";

    /// <summary>A break from the game: Escape, or a pad's start button.</summary>
    public const string Menu = "Menu";

    private static readonly Dictionary<string, Binding> Bindings = Bind();

    /// <summary>Not smoothed. A key gives -1 or 1, also when it was only tapped between two frames.</summary>
    public static float Axis(string name)
    {
        var binding = Find(name);
        var sum = 0;
        foreach (var source in binding.Sources)
            sum += source.IsHeld || source.WasPressed ? source.Sign : 0;
        return sum != 0 ? Math.Sign(sum) : binding.Analogue?.Invoke() ?? 0;
    }

    public static bool IsHeld(string name) => Array.Exists(Find(name).Sources, static source => source.IsHeld);

    public static bool WasPressed(string name) => Array.Exists(Find(name).Sources, static source => source.WasPressed);

    public static bool WasReleased(string name) => Array.Exists(Find(name).Sources, static source => source.WasReleased);

    private static Dictionary<string, Binding> Bind()
    {
        var bindings = new Dictionary<string, Binding>
        {
            ["Mouse X"] = new([], static () => Mouse.Movement.X),
            ["Mouse Y"] = new([], static () => Mouse.Movement.Y),
            ["Mouse ScrollWheel"] = new([], static () => Mouse.Wheel.Y),
            [Horizontal] = new([new(Key.Right, GamepadButton.Right), new(Key.Left, GamepadButton.Left, -1)], Stick(GamepadAxis.Horizontal)),
            [Vertical] = new([new(Key.Up, GamepadButton.Up), new(Key.Down, GamepadButton.Down, -1)], Stick(GamepadAxis.Vertical)),

            // The sticks alone, left and right: by them a pad is told from the keyboard.
            ["HorizontalL"] = new([], Stick(GamepadAxis.Horizontal)),
            ["VerticalL"] = new([], Stick(GamepadAxis.Vertical)),
            ["HorizontalR"] = new([], Stick(GamepadAxis.HorizontalRight)),
            ["VerticalR"] = new([], Stick(GamepadAxis.VerticalRight)),
            [Submit] = new([new(Key.Enter, GamepadButton.South), new(Key.Space, null)]),
            [Cancel] = new([new(Key.Escape, GamepadButton.East)]),
            [Back] = new([new(Key.Escape, null)]),
            [Inspect] = new([new(Key.V, GamepadButton.North)]),
            [Menu] = new([new(Key.Escape, GamepadButton.Start)]),
        };
        for (var button = 0; button < Gamepads.ButtonCount; button++)
            bindings[$"joystick button {button}"] = new([new(null, (GamepadButton)button)]);
        return bindings;

        static Func<float> Stick(GamepadAxis axis) => () => Gamepads.Axis(axis);
    }

    private static Binding Find(string name) =>
        Bindings.TryGetValue(name, out var binding)
            ? binding
            : throw new ArgumentException($"No axis or button is named \"{name}\". Bind it in {nameof(NamedInput)}.", nameof(name));

    private sealed record Binding(Source[] Sources, Func<float>? Analogue = null);

    private readonly record struct Source(Key? Key, GamepadButton? Button, int Sign = 1)
    {
        public bool IsHeld => Either(Keyboard.IsHeld, Gamepads.IsHeld);

        public bool WasPressed => Either(Keyboard.WasPressed, Gamepads.WasPressed);

        public bool WasReleased => Either(Keyboard.WasReleased, Gamepads.WasReleased);

        private bool Either(Func<Key, bool> onKeyboard, Func<GamepadButton, bool> onPad) =>
            (Key is { } key && onKeyboard(key)) || (Button is { } button && onPad(button));
    }
}
