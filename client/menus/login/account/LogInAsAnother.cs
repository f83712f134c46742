using System.Collections;
using marro.src.account;
using ravirorade.match.vesk;
using vorn.src.preferences;
using zyv.core.commands;

namespace ravirorade.menus.commands;

/// <summary>Asks who wants to log in, and lets that player take the place of whoever is logged in. Nothing changes if the player gives up.</summary>
internal sealed class LogInAsAnother : Command
{
    /// <summary>Otherwise the player gave up, or is the one who was logged in already.</summary>
    public bool HasTried { get; private set; }

    protected override IEnumerator execute()
    {
        var (user, password, screenName, screenNameID) =
            ((string)Prefs.RememberedUser, AccountUtils.RememberedPassword, (string)Prefs.RememberedScreenname, (string)Prefs.RememberedScreennameID);
        var question = new RunLoginPromptFlow();
        yield return question;
        if (question.Canceled)
            yield break;

        // The login screen has made the device forget them.
        if (AccountUtils.IsLoggedIn() && (question.Username, question.Password) == (user, password))
        {
            AccountUtils.SaveCredentials(user, password, screenName, screenNameID);
            yield break;
        }

        HasTried = true;
        AccountUtils.ClearProviders();
        AccountUtils.ClearCredentials();
        Prefs.RememberAutoLogin.Set(true);
        Prefs.RememberedUser.Set(question.Username);
        Prefs.RememberedPassword.Set(question.Password);
        yield return new LoginIfNeeded(onlyAuto: false, question);
        BorrowedAccount.Renew();
    }
}
