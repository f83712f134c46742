using System.Collections;
using Stage;
using Stage.UI;
using Vesk.utils.localization;

namespace vorn.src.menus;

/// <summary>Asks whether the player can still see the game after the screen was changed. No answer in time is a no.</summary>
public sealed class ConfirmScreenChangeDialogRenderer : DialogRenderer
{
    /// <summary>In seconds.</summary>
    [Authored] internal float confirmationTime = 10;

    [Authored] internal Label? timeLeftText;

    private float startedTime;

    public enum Confirmation { Waiting, Reverted, Confirmed }

    /// <summary>Whoever has changed the screen reads it when the dialog has gone.</summary>
    public Confirmation ConfirmationStatus { get; private set; }

    private int SecondsLeft => (int)Math.Max(confirmationTime - (Clock.Time - startedTime), 0);

    public void Confirm() => ConfirmationStatus = Confirmation.Confirmed;

    public void Cancel() => ConfirmationStatus = Confirmation.Reverted;

    protected override void reactToBackKey() => Cancel();

    protected override IEnumerator show()
    {
        (startedTime, ConfirmationStatus) = (Clock.Time, Confirmation.Waiting);
        StartRoutine(CountDown());
        yield break;
    }

    private IEnumerator CountDown()
    {
        while (ConfirmationStatus == Confirmation.Waiting)
        {
            timeLeftText?.Text = L.LT("settings.pc.confirmation.body", SecondsLeft);
            if (SecondsLeft < 1 || !Visible)
                Cancel();
            yield return null;
        }
        // Something else may have led the player away, such as a lost connection.
        if (Visible)
            GoBack();
    }
}
