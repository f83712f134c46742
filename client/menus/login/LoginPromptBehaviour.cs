using marro.src.account;
using ravirorade.utils;
using Stage;
using Stage.UI;
using vorn.src.preferences;
using zyv.core.ui.prompt.behaviours;

namespace ravirorade.menus.prompts.behaviours;

/// <summary>Lets a login go only with a full address and a password. Whether they belong together, only the service can tell.</summary>
public sealed class LoginPromptBehaviour : PromptBehaviour<LoginPrompt>, IEveryFrame
{
    [Authored] internal TextField emailField = null!;
    [Authored] internal TextField passwordField = null!;
    [Authored] internal Button loginButton = null!;
    [Authored] internal SceneObject badEmailIcon = null!;

    // What was copied often brings a space along, which nobody sees.
    private string Email => emailField.Text.Trim();

    public void Event_Login()
    {
        // A login that fails leaves nothing remembered.
        AccountUtils.ClearCredentials();
        Prompt.Resolve((LoginPromptResult.Login, Email, passwordField.Text));
    }

    public void Event_Cancel() => Prompt.Dismiss();

    public void Event_NewAccount() => Prompt.Resolve((LoginPromptResult.NewAccount, Email, null));

    public void Event_ForgotPassword() => Prompt.Resolve((LoginPromptResult.ForgotPassword, Email, null));

    public void EveryFrame()
    {
        var isEmail = ZOVConstants.EmailRegex.IsMatch(Email);
        loginButton.Interactable = isEmail && passwordField.Text != "";
        badEmailIcon.IsActive = !isEmail;
    }

    protected override void initialize()
    {
        emailField.Text = Prompt.Draft.Email ?? Prefs.RememberedUser;
        passwordField.Text = Prompt.Draft.Password;
        EveryFrame();
    }
}
