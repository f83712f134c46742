using marro.src.account;
using Stage;
using Stage.UI;
using zyv.core.ui.prompt.behaviours;

namespace ravirorade.menus.prompts.behaviours;

/// <summary>Lets a new password go only from somebody who knows the one that this device remembers.</summary>
public sealed class ChangePasswordPromptBehaviour : PromptBehaviour<ChangePasswordPrompt>, IEveryFrame
{
    private const int ShortestPassword = 5;

    [Authored] internal TextField oldPasswordField = null!;
    [Authored] internal TextField passwordField = null!;
    [Authored] internal TextField retypePasswordField = null!;
    [Authored] internal SceneObject invalidOldPasswordIcon = null!;
    [Authored] internal SceneObject invalidPasswordIcon = null!;
    [Authored] internal SceneObject mismatchedPasswordIcon = null!;
    [Authored] internal Button submitButton = null!;

    private string remembered = "";

    private bool IsValid =>
        remembered != "" && oldPasswordField.Text == remembered && IsWellFormed(passwordField) && passwordField.Text == retypePasswordField.Text;

    public void Event_Submit()
    {
        if (IsValid)
            Prompt.Resolve(passwordField.Text);
    }

    public void Event_Dismiss() => Prompt.Dismiss();

    public void EveryFrame()
    {
        var (old, password, retyped) = (oldPasswordField.Text, passwordField.Text, retypePasswordField.Text);
        invalidOldPasswordIcon.IsActive = old != remembered;
        mismatchedPasswordIcon.IsActive = retyped != "" && retyped != password;
        invalidPasswordIcon.IsActive = password != "" && retyped == password && !IsWellFormed(passwordField);
        submitButton.Interactable = IsValid;
    }

    protected override void initialize()
    {
        // It is stored encrypted, and so isn't read in every frame.
        remembered = AccountUtils.RememberedPassword;
        if (Prompt.Draft is { } draft)
            (oldPasswordField.Text, passwordField.Text, retypePasswordField.Text) = (remembered, draft, draft);
        EveryFrame();
    }

    private static bool IsWellFormed(TextField field) => Passwords.IsWellFormed(field.Text, ShortestPassword);
}
