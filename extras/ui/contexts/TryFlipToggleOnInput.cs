/*
 * Flips a toggle when its global input arrives: the base class asks canExecuteFunction first, then
 * runs executeFunction and onSuccess, or only onFailure if the toggle is missing or not usable.
 */
using Stage;
using Stage.UI;

namespace zyv.core;

/// <summary>A shortcut for a toggle.</summary>
public sealed class TryFlipToggleOnInput : RegisterGlobalInputFunction
{
    [Authored] internal Toggle? toggle;
    [Authored] internal WiredEvent onSuccessEvent = new();
    [Authored] internal WiredEvent onFailureEvent = new();

    protected override bool canExecuteFunction() => toggle.IsLive() && toggle.IsUsable;

    protected override void executeFunction() => toggle!.IsOn = !toggle.IsOn;

    protected override void onSuccess() => onSuccessEvent.Raise();

    protected override void onFailure() => onFailureEvent.Raise();
}
