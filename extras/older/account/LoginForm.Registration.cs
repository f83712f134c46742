/*
 * Registers an account from the form's fields and then signs in with the same ones. Register sets
 * the flag that makes CanRegister false and starts RegisterAndLogIn. A failure ends there with a
 * message, while a success waits for the thanks dialog to be seen and hands over to Login.
 */
using System.Collections;
using localization;
using ravirorade.menus.commands;
using Vesk.utils.localization;
using vorn.src.preferences;
using zyv.core;
using zyv.core.account.registration;
using zyv.core.commands;

namespace vorn.src.menus;

// A new account, which is signed in at once.
public partial class LoginForm
{
    public void Register()
    {
        registering = true;
        CommandUtil.Execute(RegisterAndLogIn());
    }

    private IEnumerator RegisterAndLogIn()
    {
        var registration = new RegisterNewPlatformAccount(
            new RegistrationRequest(Prefs.PlatformAuthURL, client, Fullname: "", Email, passwordInput.Text, usernameInput.Text.Trim()),
            TextLocalization.Locale.en_US,
            getErrorDetails: true);
        // Kept in a variable of its own because Interrupted later tells a timeout from other
        // failures.
        var limited = registration.WithInterrupt();
        var attempt = limited.InterruptAfter(RunLoginPromptFlow.MostSeconds).WithSpinner();
        yield return attempt;

        if (attempt.Status().Failed)
        {
            // Lets the player try again. After a success the flag stays set until FillIn clears
            // it.
            registering = false;
            LocalizedString reason = registration.ErrorDetails switch
            {
                _ when limited.Interrupted => "disconnect.timeout",
                { Code: 303 } => "dialogmessages.registration.success",
                var details => RunCreateAccountPromptFlow.Reason(details, registration.Response.IsUnanswered),
            };
            Push<ErrorDialog>().WithMessage(reason.ToString());
            yield break;
        }
        yield return ShowNewAccountPrompt();
        // Login reads address and password from the fields anew, so they must still be filled
        // here.
        Login();
    }

    private IEnumerator ShowNewAccountPrompt() =>
        Push<OkDialog>().WithMessage(L.LT("dialogmessages.registration.thanksnewaccount"), L.LT("success")).WaitUntilSeen();
}
