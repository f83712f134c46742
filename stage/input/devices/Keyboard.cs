namespace Stage.Input;

/// <summary>A key that went down or repeats, with what was held at that moment; or typed text, with <see cref="Key.None"/>.</summary>
public readonly record struct Stroke(Key Key, string Text, bool Shift, bool Control, bool Alt, bool Command);

/// <summary>The keyboard as it is in this frame.</summary>
public static class Keyboard
{
    private static readonly Switches Keys = new((int)Key.Other + 1);
    private static readonly List<Stroke> StrokeList = [];

    public static bool IsAnyHeld => Keys.IsAnyHeld;

    public static bool WasAnyPressed => Keys.WasAnyPressed;

    /// <summary>The characters of this frame, with "\n" for Enter.</summary>
    public static string TypedText { get; private set; } = "";

    /// <summary>Keys and text of this frame in their order, with the repeats of a held key: what a text field works through.</summary>
    public static IReadOnlyList<Stroke> Strokes => StrokeList;

    public static bool IsHeld(Key key) => Keys.IsHeld((int)key);

    /// <summary>Once for each press, however long the key is held.</summary>
    public static bool WasPressed(Key key) => Keys.WasPressed((int)key);

    public static bool WasReleased(Key key) => Keys.WasReleased((int)key);

    /// <summary>Pressed in this frame, or held so long that it repeats.</summary>
    public static bool WasStruck(Key key)
    {
        foreach (var stroke in StrokeList)
        {
            if (stroke.Key == key)
                return true;
        }
        return false;
    }

    internal static void Take(in DeviceEvent happened)
    {
        switch (happened.Action)
        {
            case DeviceAction.KeyPressed:
                if (!happened.IsRepeated)
                    Keys.Press((int)happened.Key);
                if (happened.Key == Key.Enter)
                    TypedText += "\n";
                Note(happened.Key, "");
                break;
            case DeviceAction.KeyReleased:
                Keys.Release((int)happened.Key);
                break;
            case DeviceAction.TextTyped:
                TypedText += happened.Text;
                Note(Key.None, happened.Text);
                break;
        }
    }

    internal static void BeginFrame()
    {
        Keys.BeginFrame();
        StrokeList.Clear();
        TypedText = "";
    }

    internal static void Reset()
    {
        Keys.Reset();
        BeginFrame();
    }

    private static void Note(Key key, string text) =>
        StrokeList.Add(new Stroke(key, text, IsHeld(Key.Shift), IsHeld(Key.Control), IsHeld(Key.Alt), IsHeld(Key.Command)));
}
