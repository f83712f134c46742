using Stage;
using zyv.core.conditions;

namespace zyv.core.input;

/// <summary>Decides for a <see cref="FilteredPressEventActions"/> whether a press concerns it.</summary>
public abstract class PressFilter : Condition<Press>;

/// <summary>Asks what the player points with, not what made the press: while the mouse has its cursor, a finger counts as a click.</summary>
public sealed class FilterPressByTouch : PressFilter
{
    [Authored]
    public PressType RespondsTo;

    public enum PressType { Touch, Click }

    public override bool Matches(Press press) => RespondsTo == (InputManager.Find().Cursor is null ? PressType.Touch : PressType.Click);
}

/// <summary>Takes presses on its own object or below it. One that lasts is judged by where it went down, one that is over by where it came up.</summary>
public sealed class FilterPressWithinHierarchy : PressFilter
{
    public override bool Matches(Press press) => (press.Up ?? press.Down).IsOver(transform);
}

/// <summary>Takes the chosen buttons, and never a finger.</summary>
public sealed class MouseButtonFilter : PressFilter
{
    [Authored]
    internal MouseButtonFlags mouseFlags;

    [Flags]
    public enum MouseButtonFlags
    {
        Left = 1,
        Right = 2,
        Middle = 4,
    }

    public override bool Matches(Press press) => press is MousePress mouse && mouseFlags.HasFlag((MouseButtonFlags)(1 << (int)mouse.Button));
}
