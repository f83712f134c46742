using marro.src.account;
using vorn.src.preferences;

namespace vorn.src.menus;

/// <summary>Asks before it signs out. The address stays, for the next form.</summary>
public class LogOutConfirmation : DialogRenderer, IInterstitial
{
    public void LogOut()
    {
        AccountUtils.ClearProviders();
        Prefs.RememberedPassword.Set("");
        Prefs.RememberAutoLogin.Set(false);
        ContinueOrHide(setReturnTo: true);
    }
}
