using Stage;
using Stage.UI;
using zyv.core.input.compositeModule.inputDetection;
using zyv.core.input.context;

namespace zyv.core.input.ui;

/// <summary>Tells when a named button goes down and up, for what lasts as long as it is held. It asks no input context.</summary>
public sealed class EventsForButtonPressInput : Component, IOnStarted, IEveryFrame
{
    [Authored, InputId] public string inputID = "";

    /// <summary>A press counts only on the control, and ends when the selection leaves that.</summary>
    [Authored]
    public bool mustBeSelected;

    /// <summary>Without one, the control of its own object.</summary>
    [Authored]
    public Selectable? selectable;

    /// <summary>Without one, that beside the event system.</summary>
    [Authored]
    public InputDetector? inputDetector;

    [Authored] public readonly WiredEvent<bool> onInputPressedChange = new();

    private bool wasSelected;

    public void OnStarted()
    {
        selectable ??= Get<Selectable>();
        inputDetector ??= CurrentEvents.Require<InputDetector>();
    }

    public void EveryFrame()
    {
        if (!inputDetector.IsLive())
            return;

        var isSelected = selectable.IsLive() && selectable.IsSelected;
        if (inputDetector.ButtonWasPressed(inputID) && (isSelected || !mustBeSelected))
            onInputPressedChange.Raise(true);
        if (inputDetector.ButtonWasReleased(inputID) || (mustBeSelected && wasSelected && !isSelected))
            onInputPressedChange.Raise(false);
        wasSelected = isSelected;
    }
}
