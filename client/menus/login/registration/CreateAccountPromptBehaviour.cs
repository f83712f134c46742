/*
 * Judges the registration form anew in each frame and hands the prompt what was typed. EveryFrame
 * derives the button, the icons and the message from the fields alone, so nothing has to be kept
 * in step between frames. At the start, initialize fills the fields from the prompt and then runs
 * the same check.
 */
using ravirorade.utils;
using Stage;
using Stage.UI;
using Vesk.utils.localization;
using zyv.core.ui.prompt.behaviours;

namespace ravirorade.menus.prompts.behaviours;

/// <summary>Marks each field that isn't right yet, says of the first one why, and lets the form go once none is left.</summary>
public sealed class CreateAccountPromptBehaviour : PromptBehaviour<CreateAccountPrompt>, IEveryFrame
{
    private const int ShortestScreenName = 5;
    private const int LongestScreenName = 24;
    private const int ShortestPassword = 6;

    [Authored] internal TextField emailField = null!;
    [Authored] internal TextField screenNameField = null!;
    [Authored] internal TextField passwordField = null!;
    [Authored] internal TextField retypePasswordField = null!;
    [Authored] internal Button registerButton = null!;
    [Authored] internal Label errorField = null!;
    [Authored] internal SceneObject invalidEmailIcon = null!;
    [Authored] internal SceneObject invalidScreenNameIcon = null!;
    [Authored] internal SceneObject invalidPasswordIcon = null!;
    [Authored] internal SceneObject mismatchedPasswordIcon = null!;

    // With a space that came along unseen, nobody would find the account again.
    private string Email => emailField.Text.Trim();

    private string ScreenName => screenNameField.Text.Trim();

    public void Event_CreateAccount() => Prompt.Resolve((Email, ScreenName, passwordField.Text));

    public void Event_Dismiss() => Prompt.Dismiss();

    public void EveryFrame()
    {
        var (email, name, password, retyped) = (Email, ScreenName, passwordField.Text, retypePasswordField.Text);
        var isEmail = ZOVConstants.EmailRegex.IsMatch(email);
        // Both bounds count, after trimming: " Anna " has 4 characters and is too short, "Annas"
        // has 5 and passes.
        var isName = name.Length is >= ShortestScreenName and <= LongestScreenName;
        var isPassword = Passwords.IsWellFormed(password, ShortestPassword);
        // Event_CreateAccount resolves with whatever the fields hold, so the conditions belong
        // here. An empty name keeps the button off, though no icon marks it below.
        registerButton.Interactable = isEmail && isName && isPassword && password == retyped;

        (SceneObject Icon, bool IsWrong, string Reason)[] fields =
        [
            (invalidEmailIcon, !isEmail, "login.error.invalidEmail"),
            (invalidScreenNameIcon, name != "" && !isName, "login.error.invalidUsername"),
            (mismatchedPasswordIcon, retyped != "" && retyped != password, "login.error.passwordMismatch"),
            (invalidPasswordIcon, password != "" && !isPassword, "login.error.invalidPassword"),
        ];
        foreach (var (icon, isWrong, _) in fields)
            icon.IsActive = isWrong;
        // The order of the array decides: if both password icons show, the text speaks of the
        // mismatch. With nothing wrong, Find returns a default tuple whose Reason is null, and the
        // text is emptied.
        errorField.Text = Array.Find(fields, static field => field.IsWrong).Reason is { } reason ? L.LT(reason) : "";
    }

    protected override void initialize()
    {
        emailField.Text = Prompt.Result.Email;
        // Matches only if there is a draft. Its password goes into both fields, so the two agree
        // at once.
        if (Prompt.Draft is var (screenName, password))
            (screenNameField.Text, passwordField.Text, retypePasswordField.Text) = (screenName, password, password);
        EveryFrame();
    }
}
