using System.Collections;
using ravirorade.menus.commands;
using ravirorade.utils;
using Stage;
using Stage.UI;
using Vesk.utils.localization;
using zyv.core.commands;
using zyv.core.input.compositeModule;
using zyv.core.input.context;

namespace vorn.src.menus.friendList;

/// <summary>Asks where the mail with the way to a new password should go. Whether there is such an account, nobody is told.</summary>
public class ResetPasswordDialog : DialogRenderer, IInterstitial, IEveryFrame
{
    [Authored] internal TextField email = null!;
    [Authored] internal Button resetPassword = null!;
    [Authored] internal string successTitleLocKey = "success";

    private bool IsValid => ZOVConstants.EmailRegex.IsMatch(email.Text);

    public ResetPasswordDialog SetEmail(string text)
    {
        email.Text = text;
        return this;
    }

    public override IEnumerator Show()
    {
        yield return base.Show();
        isModal = true;
    }

    public override void Hide()
    {
        email.Text = "";
        base.Hide();
    }

    /// <summary>With a gamepad the button is only ever enabled: a focus that it loses wouldn't come back.</summary>
    public void EveryFrame()
    {
        if (Visible && (IsValid || !CurrentEvents.Require<CurrentInputModuleType>().IsGamepad))
            resetPassword.Interactable = IsValid;
    }

    public void ResetPassword()
    {
        if (!IsValid)
            return;
        CommandUtil.Execute(new ResetPasswordCommand(email.Text.Trim()));
        Goto<OkDialog>().WithMessage(L.LT("dialogmessages.resetpassword.info"), L.LT(successTitleLocKey));
    }
}
