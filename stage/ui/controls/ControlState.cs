namespace Stage.UI;

/// <summary>All that the look of a control can depend on. The default value is a control at rest.</summary>
public readonly record struct ControlState
{
    public bool IsHovered { get; init; }

    /// <summary>Held down by a pointer, or for a moment by a key.</summary>
    public bool IsPressed { get; init; }

    /// <summary>Keys go to it, however it came by that.</summary>
    public bool IsSelected { get; init; }

    /// <summary>Selected while the player steers by keys or a gamepad: the time for a focus ring.</summary>
    public bool IsFocused { get; init; }

    /// <summary>A disabled control is never hovered or pressed.</summary>
    public bool IsDisabled { get; init; }

    /// <summary>A toggle that is on, a drop-down that is open, the chosen row of its list, a text field that is being edited.</summary>
    public bool IsOn { get; init; }
}

/// <summary>The look of the control on the same object: told when that is activated, and of every change after.</summary>
public interface IOnControlChanged
{
    void OnControlChanged(ControlState state);
}
