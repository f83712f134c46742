/*
 * Changes the password in a loop of form, request and message. An empty result ends the flow
 * without a word, and a success stores the new password before it says so. After a refusal, Reason
 * picks the message and the form opens again with the refused entry as its draft.
 */
using System.Collections;
using marro;
using marro.src.account;
using ravirorade.menus.data;
using ravirorade.menus.prompts;
using Stage;
using Vesk.json;
using vorn.src.preferences;
using zyv.core.commands;
using zyv.core.platform.providers;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>Offers the form for a new password until the service has taken one, or until the player gives up.</summary>
public sealed class RunChangePasswordFlow : Command
{
    /// <summary>
    /// Must equal the service's message exactly. With any other wording, Reason would fall through
    /// to the text about the password policy.
    /// </summary>
    private const string WrongPassword = "Invalid username/password";

    protected override IEnumerator execute()
    {
        string? draft = null;
        for (var prompter = RunLoginPromptFlow.FindPrompter(); prompter.IsLive();)
        {
            var form = new ChangePasswordPrompt { Draft = draft };
            yield return RunLoginPromptFlow.Show(form);
            if (string.IsNullOrEmpty(form.Result))
                yield break;

            draft = form.Result;
            // The form doesn't ask for the old password: the remembered one is sent. If the
            // service rejects that, the player reads LoginFailure.Outdated instead of Reason's
            // default.
            var change = new ChangePasswordCommand(AccountUtils.RememberedPassword, form.Result);
            yield return change.WhileRidingDirty(new FlavoredSpinner(PromptFlavors.WaitingForServer));
            if (change.success)
            {
                Prefs.RememberedPassword.Set(form.Result);
                yield return new ShowMessage("dialogmessages.changepassword.success", "prompttitles.generic.success");
                yield break;
            }
            yield return new ShowMessage(Reason(change.errorMessage, wrongPassword: LoginFailure.Outdated));
        }
    }

    /// <param name="wrongPassword">What the player reads if the service knows another old password.</param>
    internal static string Reason(string? errorMessage, string wrongPassword = "dialogmessages.login.errors.invalidlogin") =>
        string.IsNullOrEmpty(errorMessage) ? "network.checkConnection"
        : errorMessage == PlatformProvider.LoginOver ? errorMessage
        : JSON.Deserialize<ErrorResponse>(errorMessage)?.Message == WrongPassword ? wrongPassword
        : "dialogmessages.passwordpolicy";
}
