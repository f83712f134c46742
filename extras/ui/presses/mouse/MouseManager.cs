using Stage;
using Vesk.json.events;
using zyv.core.events;
using zyv.core.util;
using zyv.input;

namespace zyv.core.input;

/// <summary>
/// The mouse alone, without presses: its buttons, what lies under it, and clicks that climb the tree. What must work by touch too
/// listens to the <see cref="InputManager"/> and its dispatchers instead.
/// </summary>
public sealed partial class MouseManager : Component, IEveryFrame
{
    public const float DoubleClickDuration = 0.3f;
    public const float TapDuration = 0.3f;

    private readonly HashSet<MouseButton> previousButtonsDown = [];
    private readonly Dictionary<MouseButton, Click> clickDowns = [];

    // Only releases that a second click could make a double click.
    private readonly Dictionary<MouseButton, Click> clickUps = [];

    public static MouseManager Instance => Finder.FindOrThrow<MouseManager>();

    public void EveryFrame()
    {
        foreach (var button in buttons)
        {
            foreach (var action in ActionsOf(button, previousButtonsDown.Contains(button)))
            {
                if (action == ClickActions.Down)
                    PressButton(button);
                else
                    ReleaseButton(button);
            }
        }
    }

    private void PressButton(MouseButton button)
    {
        var target = MouseTarget;
        previousButtonsDown.Add(button);
        clickDowns[button] = new Click(target, Clock.UnscaledTime);
        target?.DispatchEvent(new MouseDownEvent(target, button));
        this.DispatchEvent(new MouseDown(button));
    }

    private void ReleaseButton(MouseButton button)
    {
        var (target, down) = (MouseTarget, clickDowns[button]);
        var isClick = down.IsFollowedOn(target, within: TapDuration);
        var isDouble = clickUps.Remove(button, out var earlier) && isClick && earlier.IsFollowedOn(target, within: DoubleClickDuration);
        if (!isDouble)
            clickUps.Add(button, new Click(target, Clock.UnscaledTime));
        previousButtonsDown.Remove(button);

        down.Target.OrNone()?.DispatchEvent(
            isDouble ? new DoubleClickEvent(down.Target, button)
            : isClick ? new MouseClickEvent(down.Target, button)
            : new MouseUpEvent(down.Target, button));
        this.DispatchEvent(new MouseUp(button));
    }

    /// <summary>Sent from the manager, also where nothing lies under the mouse.</summary>
    public abstract class MouseButtonEvent(MouseButton button) : ZYVEvent
    {
        public MouseButton Button { get; } = button;
    }

    public sealed class MouseDown(MouseButton button) : MouseButtonEvent(button);

    public sealed class MouseUp(MouseButton button) : MouseButtonEvent(button);

    private readonly record struct Click(Transform? Target, float Time)
    {
        // It may have happened at the very beginning of a slow frame.
        public bool IsFollowedOn(Transform? target, float within) =>
            target is not null && target == Target && Clock.UnscaledTime - Clock.UnscaledFrameTime < Time + within;
    }
}
