/*
 * Changes the password of the signed-in player. While the dialog is visible, each frame compares
 * the fields with LoginForm's pattern and sets the icons and the button. ChangePassword tests the
 * pattern again and runs Change, which waits for the service behind a spinner. Success stores the
 * new password and leads on to GameSelectMenu; failure shows the reason that the service gave.
 */
using System.Collections;
using ravirorade.menus.commands;
using Stage;
using Stage.UI;
using Vesk.utils.localization;
using vorn.src.preferences;
using zyv.core.commands;

namespace vorn.src.menus;

/// <summary>Another password for whoever is signed in. It asks for the old one, and lets the service judge that.</summary>
public class ChangePasswordDialog : DialogRenderer, IInterstitial, IEveryFrame
{
    private const string passwordPolicy = "dialogmessages.passwordpolicy";

    [Authored] internal TextField oldPassword = null!;
    [Authored] internal TextField password1 = null!;
    [Authored] internal TextField password2 = null!;
    [Authored] internal SceneObject invalidPasswordIcon = null!;
    [Authored] internal SceneObject retypeInvalidPasswordIcon = null!;
    [Authored] internal Button button = null!;

    public override IEnumerator Show()
    {
        oldPassword.Text = password1.Text = password2.Text = "";
        // EveryFrame does nothing until the dialog is visible, so icons and button are set for the
        // emptied fields here.
        UpdateButtonActive();
        return base.Show();
    }

    public void EveryFrame()
    {
        if (Visible)
            UpdateButtonActive();
    }

    public void ChangePassword()
    {
        if (LoginForm.passwordPattern.IsMatch(password1.Text))
            CommandUtil.Execute(Change(oldPassword.Text, password1.Text));
        else
            Push<ErrorDialog>().WithMessage(L.LT("dialogmessages.changepassword.failure", L.LT(passwordPolicy)));
    }

    private void UpdateButtonActive()
    {
        var (password, retyped) = (password1.Text, password2.Text);
        var isWellFormed = LoginForm.passwordPattern.IsMatch(password);
        invalidPasswordIcon.IsActive = password != "" && !isWellFormed;
        // A matching entry is marked too if the password itself is malformed: "abc" typed twice
        // lights both icons, as the pattern wants six characters or more.
        retypeInvalidPasswordIcon.IsActive = retyped != "" && (retyped != password || !isWellFormed);
        // An empty new password needs no test of its own, since the pattern already refuses it.
        button.Interactable = oldPassword.Text != "" && password == retyped && isWellFormed;
    }

    private IEnumerator Change(string old, string password)
    {
        var change = new ChangePasswordCommand(old, password);
        yield return change.WithSpinner();
        if (change.success)
        {
            // Only after the service has agreed, so that a refused change leaves the remembered
            // password as it was.
            Prefs.RememberedPassword.Set(password);
            Goto<OkDialog>().WithMessage(L.LT("dialogmessages.changepassword.success"), L.LT("success")).ThenContinueTo<GameSelectMenu>();
        }
        else
        {
            Push<ErrorDialog>().WithMessage(L.LT(RunChangePasswordFlow.Reason(change.errorMessage)));
        }
    }
}
