using System.Collections;
using zyv.core;
using zyv.core.commands;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace marro;

/// <summary>Puts a spinner over a request or a change of scene. What comes back is not started yet, and has the status of what it wraps.</summary>
public static class PrompterUtil
{
    /// <summary>In the curtain's scope, where the spinner outlasts the scene.</summary>
    /// <param name="rimsOnBackOrder">The work waits until the spinner has fully opened.</param>
    public static ShowSpinnerWhile<T> WhileRidingDirty<T>(this T freshRide, Spinner spinner, bool rimsOnBackOrder = false) where T : IEnumerator =>
        freshRide.WithSpinner(ModalScopes.Find().Curtain, spinner, rimsOnBackOrder);

    /// <summary>Until the player gives up. Then the work is interrupted.</summary>
    public static ShowSpinnerWhile<InterruptCommandOnAction> WhilePlayerWaits(this IEnumerator work, WaitForAnswer wait) =>
        new InterruptCommandOnAction(work, () => wait.IsGivenUp).WhileRidingDirty(wait);

    public static ShowSpinnerWhile<T> WithSpinner<T>(this T toSpinDuring, ModalScope? scope, LocalizedString? message, bool waitForDisplayed = false)
        where T : IEnumerator =>
        toSpinDuring.WithSpinner(scope, new Spinner(message), waitForDisplayed);

    public static ShowSpinnerWhile<T> WithSpinner<T>(this T toSpinDuring, ModalScope? scope, Spinner spinner, bool waitForDisplayed = false)
        where T : IEnumerator =>
        new(toSpinDuring, scope, spinner, waitForDisplayed);
}
