using Stage;
using Stage.Events;
using Stage.UI;
using zyv.core.input.compositeModule;

namespace zyv.core;

/// <summary>A shortcut for a button. It neither looks pressed nor takes the selection.</summary>
public sealed class TryClickButtonOnInput : RegisterGlobalInputFunction
{
    [Authored] internal Button? button;
    [Authored] internal bool ignoreInteractable;

    /// <summary>Only while the button could be selected, and so not from behind another screen.</summary>
    [Authored] internal bool checkIfValidSelectable;

    [Authored] internal WiredEvent onSuccessEvent = new();
    [Authored] internal WiredEvent onFailureEvent = new();

    protected override bool canExecuteFunction() =>
        button.IsLive()
        && (ignoreInteractable ? button.IsActiveAndEnabled : button.IsUsable)
        && (!checkIfValidSelectable || EventSystem.Current.IsSelectionAllowed(button));

    protected override void executeFunction() => button!.onClick.Raise();

    protected override void onSuccess() => onSuccessEvent.Raise();

    protected override void onFailure() => onFailureEvent.Raise();
}
