using Stage;
using Stage.Drawing;
using Stage.Events;
using Stage.Input;
using Stage.UI;

namespace Tests;

/// <summary>What a player has in hand.</summary>
public enum With
{
    Mouse,
    Keys,
    Gamepad,
    Touch,
}

// Controls are reached and pressed as a player would, through the devices alone.
public abstract partial class WholeGameTest
{
    private const int MostSteps = 60;

    protected static SceneObject? Selected => EventSystem.Current?.Selected;

    protected static bool IsInputBlocked => OnScreen.IsInputBlocked;

    /// <summary>Waits until a control with those words, or else of that name, can be used.</summary>
    protected Selectable Control(string words)
    {
        try
        {
            Game.RunUntil(() => OnScreen.Control(words) is not null);
        }
        catch (TimeoutException timeout)
        {
            throw new TimeoutException($"No control \"{words}\" can be used. The screen says: {string.Join(" | ", Words)}", timeout);
        }
        return OnScreen.Control(words)!;
    }

    protected void Press(string words, With device = With.Mouse) => Press(Control(words), device);

    protected void Press(Selectable control, With device = With.Mouse)
    {
        Reach(control, device);
        switch (device)
        {
            case With.Mouse: Host.Click(control.gameObject); break;
            case With.Touch: Host.Tap(control.gameObject); break;
            case With.Keys: Host.Press(Key.Enter); break;
            case With.Gamepad: Host.Press(GamepadButton.South); break;
        }
    }

    /// <summary>A form, by Tab from field to field, and off by Enter. What stands there already is typed over.</summary>
    protected void FillIn(params string[] entries)
    {
        foreach (var (index, entry) in entries.Index())
        {
            if (index > 0)
                Host.Press(Key.Tab);
            Host.Type(entry);
        }
        Host.Press(Key.Enter);
    }

    /// <summary>Leads the focus there: keys by Tab, a gamepad by its cross. A pointer needs no focus.</summary>
    protected void Reach(Selectable control, With device)
    {
        if (device is With.Mouse or With.Touch)
            return;

        Dictionary<SceneObject, int> visits = [];
        for (var steps = 0; Selected != control.gameObject; steps++)
        {
            if (steps == MostSteps)
                throw new TimeoutException($"\"{control.Name}\" can't be reached with {device}.");
            if (device == With.Keys)
                Host.Press(Key.Tab);
            else
                Host.Press(Selected is { } from ? WaysBetween(from, control.gameObject)[(visits[from] = visits.GetValueOrDefault(from, -1) + 1) % 4] : GamepadButton.Down);
            Host.RunFrames(1);
        }
    }

    /// <summary>The most promising first.</summary>
    private static GamepadButton[] WaysBetween(SceneObject from, SceneObject to)
    {
        var way = OnScreen.CentreOf(to) - OnScreen.CentreOf(from);
        (GamepadButton Button, float Gain)[] ways =
            [(GamepadButton.Up, way.Y), (GamepadButton.Down, -way.Y), (GamepadButton.Right, way.X), (GamepadButton.Left, -way.X)];

        // Sideways a slider or a stepper would change its value, so rows come before columns.
        return [.. ways.OrderByDescending(each => each is { Button: GamepadButton.Down or GamepadButton.Up, Gain: > 20 } ? float.MaxValue : each.Gain).Select(each => each.Button)];
    }
}
