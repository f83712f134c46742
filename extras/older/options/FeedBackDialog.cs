/*
 * Collects a message, and an address from players who aren't logged in, and sends them with a
 * command. Show empties the fields and notes the login, EveryFrame works out from these whether
 * the button can be pressed, and Send waits for the result and reports it in another dialog.
 */
using System.Collections;
using marro.src.account;
using ravirorade.utils;
using Stage;
using Stage.UI;
using Vesk.utils.localization;
using zyv.core.commands;

namespace vorn.src.menus;

/// <summary>Lets the player write to the makers. What couldn't be sent stays in its field.</summary>
public sealed class FeedBackDialog : DialogRenderer, IEveryFrame
{
    [Authored] internal TextField input = null!;
    [Authored] internal TextField email = null!;

    /// <summary>The address with its words. Whoever is logged in isn't asked for one.</summary>
    [Authored] internal SceneObject emailUI = null!;

    [Authored] internal SceneObject invalidEmailIcon = null!;
    [Authored] internal Button submit = null!;

    private bool isLoggedIn;

    internal bool validEmail => ZOVConstants.EmailRegex.IsMatch(email.Text);

    public override IEnumerator Show()
    {
        // Read once for each opening: EveryFrame relies on this value, not on the current login.
        isLoggedIn = AccountUtils.IsLoggedIn();
        (input.Text, email.Text, emailUI.IsActive) = ("", "", !isLoggedIn);
        yield return base.Show();
    }

    public void EveryFrame()
    {
        // Without a login, the message "hi" and an empty address keep the button off, yet the icon
        // stays hidden, as an empty address isn't marked as wrong.
        submit.Interactable = input.Text != "" && (isLoggedIn || validEmail);
        invalidEmailIcon.IsActive = email.Text != "" && !validEmail;
    }

    public void SendFeedback()
    {
        if (input.Text != "")
            CommandUtil.Execute(Send());
    }

    private IEnumerator Send()
    {
        if (ravirorade.settings.SendFeedback.HasSomewhereToGo)
        {
            var sending = new ravirorade.settings.SendFeedback(email.Text.Trim(), input.Text) { NamesServerVersion = false }.WithExceptionHandling();
            yield return sending.WithSpinner();
            // The dialog may be gone by the time the answer comes, and then nothing more is shown.
            if (!this.IsLive())
                yield break;
            if (sending.Status().Succeeded)
            {
                // Leaves the form before the message is pushed, whereas a failure pushes its
                // message with the form still in place.
                GoBack();
                Push<OkDialog>().WithMessage(L.LT("dialogmessages.feedback.success"), L.LT("success"));
                yield break;
            }
        }
        Push<ErrorDialog>().WithMessage(L.LT("dialogmessages.feedback.timeout"));
    }
}
