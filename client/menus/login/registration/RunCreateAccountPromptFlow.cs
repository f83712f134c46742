/*
 * Registers a new account in a loop: form, request under a time limit, message. Success sets
 * Password and ends the flow, and a failure opens the form again with the last entry. Any other
 * way out of the loop, by dismissal or a prompter that is gone, blanks both results and sets
 * Canceled, so read them once the command has completed.
 */
using System.Collections;
using localization;
using marro;
using ravirorade.menus.data;
using ravirorade.menus.prompts;
using ravirorade.utils;
using Stage;
using Vesk.json;
using Vesk.utils.localization;
using vorn.src.preferences;
using zyv.core;
using zyv.core.account.messages;
using zyv.core.account.registration;
using zyv.core.commands;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>Offers the form for a new account until there is one, or until the player gives up. It logs nobody in.</summary>
/// <param name="defaultEmail">What stands in the form at first.</param>
public sealed class RunCreateAccountPromptFlow(string? defaultEmail) : Command
{
    /// <summary>
    /// Both the email that the next form starts with and a result, so it changes with each attempt,
    /// not only with a successful one.
    /// </summary>
    public string? Username { get; private set; } = defaultEmail;

    public string? Password { get; private set; }

    public bool Canceled { get; private set; }

    protected override IEnumerator execute()
    {
        (string, string)? draft = null;
        for (var prompter = RunLoginPromptFlow.FindPrompter(); prompter.IsLive();)
        {
            var form = new CreateAccountPrompt(Username) { Draft = draft };
            yield return RunLoginPromptFlow.Show(form);
            // Dismissal resolves with nulls, which the pattern refuses. Resolved is asked too
            // because a form that merely went away still holds its first result, and an email with
            // two empty strings would match.
            if (!form.Resolved || form.Result is not ({ } email, { } screenName, { } password))
                break;

            (Username, draft) = (email, (screenName, password));
            var registration = new RegisterNewPlatformAccount(
                new RegistrationRequest(Prefs.PlatformAuthURL, ZOVConstants.PlatformClient, Fullname: "", email, password, screenName),
                TextLocalization.Locale.en_US,
                getErrorDetails: true);
            var limited = registration.WithInterrupt();
            var attempt = limited.InterruptAfter(RunLoginPromptFlow.MostSeconds).WhileRidingDirty(new FlavoredSpinner(PromptFlavors.WaitingForServer));
            yield return attempt;

            if (attempt.Status().Succeeded)
            {
                yield return new ShowMessage("dialogmessages.registration.thanksnewaccount");
                Password = password;
                yield break;
            }
            yield return new ShowMessage(limited.Interrupted ? "disconnect.timeout" : Reason(registration.ErrorDetails, registration.Response.IsUnanswered));
        }
        (Username, Password, Canceled) = ("", "", true);
    }

    /// <summary>
    /// Order matters: a listed code wins over readable words, so 429 gives its own text whatever
    /// LocKey says. The null case also covers missing details, so the later arms can read them.
    /// </summary>
    internal static LocalizedString Reason(RegistrationResponseError? details, bool isUnanswered) => details?.Code switch
    {
        303 => "dialogmessages.registration.thanksnewaccount",
        null or 404 or 503 or 1111001 => "dialogmessages.registration.authunavailable",
        429 => "dialogmessages.registration.toomanyrequests",
        _ when Words(details.LocKey) is { } reason => new LocalizedString("dialogmessages.registration.failure", reason),
        _ when isUnanswered => "dialogmessages.registration.authunavailable",
        _ => new LocalizedString("dialogmessages.registration.failure", Words(details.Text) ?? L.LT("dialogmessages.registration.refused")),
    };

    /// <summary>The service gives its reason in quotation marks, or as the message of an object. None if no player could read it.</summary>
    private static string? Words(string? reason)
    {
        // Without a message in an object, the text itself is used, stripped of quotation marks. A
        // null result makes Reason try its next choice.
        var words = JSON.Deserialize<ErrorResponse>(reason)?.Message ?? reason?.Replace("\"", "");
        return ServiceWords.CanBeRead(words) ? L.LT(words) : null;
    }
}
