using Stage;
using Stage.Events;

namespace zyv.core.input.ui;

/// <summary>Lets a scene wire something to the selection of its object.</summary>
public sealed class EventsForSelectionState : Component, IOnSelected, IOnDeselected
{
    [Authored] public readonly WiredEvent onSelect = new();
    [Authored] public readonly WiredEvent onDeselect = new();

    public void OnSelected(EventData cause) => onSelect.Raise();

    public void OnDeselected(EventData cause) => onDeselect.Raise();
}

/// <summary>Splits a toggle's change into two events, for operations that take no argument.</summary>
public sealed class EventsForToggleState : Component
{
    [Authored]
    public WiredEvent OnToggleOn { get; } = new();

    [Authored]
    public WiredEvent OnToggleOff { get; } = new();

    public void Event_OnToggle(bool isOn) => (isOn ? OnToggleOn : OnToggleOff).Raise();
}
