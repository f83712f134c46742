/*
 * Ties a button to one input type. At the start, and again whenever the version of the
 * CurrentInputModuleType it found differs from the one last applied, Apply compares the current
 * type with the button's own and switches whatever the behavior selects. Independently of that,
 * selection and deselection are passed on as wired events, each raised before the base class
 * handles it.
 */
using Stage;
using Stage.Events;
using Stage.UI;
using zyv.core;
using zyv.core.input.compositeModule;

namespace lib.src.input.context;

/// <summary>What an <see cref="InputModuleButton"/> switches.</summary>
public enum ButtonBehavior
{
    /// <summary>Its object. Once that is off, it hears of no further change.</summary>
    Active = 0,

    /// <summary>The component. The same holds.</summary>
    Enable = 1,

    /// <summary>
    /// Only the flag changes: object and component stay on, so EveryFrame goes on comparing
    /// versions and can switch the button back.
    /// </summary>
    Interactable = 2,
}

/// <summary>A button for one way to play only.</summary>
public class InputModuleButton : Button, IOnStarted, IEveryFrame
{
    [Authored] public ButtonBehavior behavior = ButtonBehavior.Interactable;
    [Authored] public string inputModuleType = InputTypes.Gamepad;
    [Authored] public readonly WiredEvent onSelect = new();
    [Authored] public readonly WiredEvent onDeselect = new();

    private CurrentInputModuleType? currentModuleType;
    private ulong appliedVersion;

    public void OnStarted()
    {
        // If none is found, nothing is applied here or later, and the button keeps its authored
        // state.
        if (Finder.TryFind(out currentModuleType))
            Apply(currentModuleType);
    }

    public void EveryFrame()
    {
        if (currentModuleType.IsLive() && currentModuleType.Version != appliedVersion)
            Apply(currentModuleType);
    }

    public override void OnSelected(EventData cause)
    {
        onSelect.Raise();
        base.OnSelected(cause);
    }

    public override void OnDeselected(EventData cause)
    {
        onDeselect.Raise();
        base.OnDeselected(cause);
    }

    private void Apply(CurrentInputModuleType current)
    {
        appliedVersion = current.Version;
        var isOn = current.CurrentType == inputModuleType;
        switch (behavior)
        {
            case ButtonBehavior.Active:
                gameObject.IsActive = isOn;
                break;
            case ButtonBehavior.Enable:
                enabled = isOn;
                break;
            // Besides Interactable, this takes a number outside the enum.
            default:
                Interactable = isOn;
                break;
        }
    }
}
