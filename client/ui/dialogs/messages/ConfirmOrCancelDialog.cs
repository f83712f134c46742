/*
 * Puts a yes-or-no question to the player: WithMessage fills the labels, ShowUntilResolved shows
 * the dialog and waits, and the caller then reads Result. Event_Confirm, Event_Cancel and the back
 * key, which counts as cancelling, end in Answer, whose stored result ends the wait.
 */
using System.Collections;
using Stage;
using Stage.UI;
using Vesk.utils.localization;
using vorn.src.menus;

namespace ravirorade.menus;

/// <summary>A question with two answers.</summary>
public class ConfirmOrCancelDialog : DialogRenderer, IInterstitial
{
    public const string DefaultConfirmKey = "confirm";
    public const string DefaultCancelKey = "cancel";

    [Authored] protected internal Label message = null!;
    [Authored] protected internal Label confirmButtonLabel = null!;
    [Authored] protected internal Label cancelButtonLabel = null!;

    /// <summary>None from each showing until a button is pressed.</summary>
    public bool? Result { get; private set; }

    /// <summary>
    /// A label left out goes back to its default, so none lingers from an earlier question; an
    /// empty text is kept.
    /// </summary>
    public ConfirmOrCancelDialog WithMessage(string message, string? confirmLabel = null, string? cancelLabel = null)
    {
        this.message.Text = message;
        confirmButtonLabel.Text = confirmLabel ?? L.LT(DefaultConfirmKey);
        cancelButtonLabel.Text = cancelLabel ?? L.LT(DefaultCancelKey);
        return this;
    }

    public override IEnumerator Show()
    {
        Result = null;
        yield return base.Show();
    }

    public IEnumerator ShowUntilResolved()
    {
        yield return Show();
        // Result is still null afterwards if the dialog ceased to be live unanswered.
        while (Result is null && this.IsLive())
            yield return null;
    }

    public void Event_Confirm() => Answer(true);

    public void Event_Cancel() => Answer(false);

    protected override void reactToBackKey() => Event_Cancel();

    private void Answer(bool result)
    {
        Result = result;
        ContinueOrHide(setReturnTo: true);
    }
}
