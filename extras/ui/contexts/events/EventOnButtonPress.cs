/*
 * Samples a named axis each frame and raises OnPress when it crosses between released and pressed,
 * as OnDown and OnRelease select.
 */
using Stage;
using Stage.Events;
using Stage.Input;
using Stage.UI;

namespace zyv.core.widgets.input;

/// <summary>Hears a named button whichever context is active, unless a text field is selected.</summary>
public sealed class EventOnButtonPress : Component, IEveryFrame, IOnDeactivated
{
    [Authored] public bool OnDown;
    [Authored] public bool OnRelease = true;
    [Authored] public string ActionName = NamedInput.Submit;

    private bool wasPressed;

    [Authored]
    public WiredEvent<EventData> OnPress { get; } = new();

    /// <summary>
    /// Selecting a text field while the button is held reads as a release.
    /// </summary>
    private bool IsPressed => NamedInput.Axis(ActionName) >= 0.5f && EventSystem.Current is { } events && events.Selected?.Get<TextField>() is null;

    public void EveryFrame()
    {
        if (IsPressed == wasPressed)
            return;
        wasPressed = !wasPressed;
        if (wasPressed ? OnDown : OnRelease)
            OnPress.Raise(new MoveEventData());
    }

    /// <summary>
    /// Disabling raises no release; a button still held on enabling counts as a new press.
    /// </summary>
    public void OnDeactivated() => wasPressed = false;
}
