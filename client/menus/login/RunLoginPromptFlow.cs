using System.Collections;
using System.Diagnostics.CodeAnalysis;
using marro;
using ravirorade.menus.prompts;
using Stage;
using vorn.src.preferences;
using zyv.core.commands;
using zyv.core.networking;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.finders;
using zyv.core.ui.prompt.prompters;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>
/// Asks for an address and a password until the player gives them or gives up, with the two side roads: to a new account, and
/// to a new password. It logs nobody in; that is up to <see cref="LoginIfNeeded"/>.
/// </summary>
public sealed class RunLoginPromptFlow : Command
{
    /// <summary>What a service has for a login or a registration. A request on its way would say at 30 that there is no connection.</summary>
    internal const float MostSeconds = 29.9f;

    /// <inheritdoc cref="LoginPrompt.Draft"/>
    public (string? Email, string? Password) Draft { get; init; }

    /// <summary>None if the player gave up.</summary>
    public string? Username { get; private set; }

    /// <inheritdoc cref="Username"/>
    public string? Password { get; private set; }

    [MemberNotNullWhen(false, nameof(Username), nameof(Password))]
    public bool Canceled { get; private set; }

    /// <summary>As long as no server is named, nobody can have an account there, and no password may be asked for.</summary>
    internal static bool HasService => !ServerAddress.IsPlaceholder(Prefs.PlatformAuthURL);

    internal static IModalPrompter? FindPrompter() => GenericPrompterFinder.FindPrompterForScope(ModalScopes.Find().Modal, fallbackToNoScope: true);

    internal static DisplayGenericPrompt Show(IPrompt prompt) => new(ModalScopes.Find().Modal, prompt);

    protected override IEnumerator execute()
    {
        Canceled = true;
        if (!HasService)
        {
            yield return new ShowMessage("network.noservices");
            yield break;
        }

        var draft = Draft;

        // The end of the scene dismisses the prompts as if the player had.
        for (var prompter = FindPrompter(); prompter.IsLive();)
        {
            var login = new LoginPrompt { Draft = draft };
            yield return Show(login);
            draft = (login.Result.Email, null);

            switch (login.Result)
            {
                case (LoginPromptResult.Login, var email, var password):
                    Finish(email, password);
                    yield break;
                case (LoginPromptResult.NewAccount, var email, _):
                    var registration = new RunCreateAccountPromptFlow(email);
                    yield return registration;
                    if (registration.Canceled)
                        break;
                    Finish(registration.Username, registration.Password);
                    yield break;
                case (LoginPromptResult.ForgotPassword, var email, _):
                    var form = new ForgotPasswordPrompt(email);
                    yield return Show(form);
                    if (!form.Resolved || string.IsNullOrEmpty(form.Result))
                        break;
                    draft = (form.Result, null);
                    var reset = new ResetPasswordCommand(form.Result);
                    yield return reset.WhileRidingDirty(new FlavoredSpinner(PromptFlavors.WaitingForServer));

                    // A refusal reads like a success: whether an address has an account is nobody else's business.
                    var hasArrived = reset.success || !string.IsNullOrEmpty(reset.errorMessage);
                    yield return new ShowMessage(hasArrived ? "dialogmessages.resetpassword.info" : "network.checkConnection");
                    break;
                default:
                    yield break;
            }
        }
    }

    private void Finish(string? username, string? password)
    {
        (Username, Password) = (username ?? "", password ?? "");
        Canceled = false;
    }
}
