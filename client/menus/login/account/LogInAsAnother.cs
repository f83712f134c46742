using System.Collections;
using marro.src.account;
using ravirorade.match.vesk;
using ravirorade.settings;
using vorn.src.preferences;
using zyv.core.commands;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompters;

namespace ravirorade.menus.commands;

/// <summary>Asks who wants to log in, and lets that player take the place of whoever is logged in. Nothing changes if the player gives up.</summary>
internal sealed class LogInAsAnother : Command
{
    private readonly SignOut signOut = new();

    /// <summary>Otherwise the player gave up, or is the one who was logged in already.</summary>
    public bool HasTried { get; private set; }

    /// <inheritdoc cref="SignOut.Place"/>
    public IModalPrompter? Place => signOut.Place;

    protected override IEnumerator execute()
    {
        // The results would hide the form.
        if (SignOut.AreResultsShown)
        {
            yield return RunSettingsFlow.Show(new FlavoredDismissablePrompt("settings.game.over", title: null));
            yield break;
        }

        var (user, password, screenName, screenNameID) =
            ((string)Prefs.RememberedUser, AccountUtils.RememberedPassword, (string)Prefs.RememberedScreenname, (string)Prefs.RememberedScreennameID);
        var isAwaited = Prefs.RememberAutoLogin && !AccountUtils.IsLoggedIn();
        var question = new RunLoginPromptFlow();
        yield return question;
        if (question.Canceled)
            yield break;

        var isSame = AccountUtils.IsLoggedIn() && (question.Username, question.Password) == (user, password);
        if (!isSame)
            yield return signOut;
        if (isSame || signOut.IsCalledOff)
        {
            // The login screen has made the device forget them.
            AccountUtils.SaveCredentials(user, password, screenName, screenNameID);
            yield break;
        }

        HasTried = true;
        if (signOut.LeavesGameWaiting)
            yield return new ShowMessage("account.change.game");
        Prefs.RememberAutoLogin.Set(true);
        Prefs.RememberedUser.Set(question.Username);
        Prefs.RememberedPassword.Set(question.Password);

        // They would hide the terms too. The menu that follows them signs in whoever is remembered.
        if (SignOut.AreResultsShown)
            yield break;
        var login = new LoginIfNeeded(onlyAuto: false, question);
        yield return login;

        // Whoever gives up during an outage is signed in after it all the same, as if nothing had been typed.
        if (isAwaited && LoginFailure.IsOutOfReach(login.Status()))
            AccountUtils.SaveCredentials(user, password, screenName, screenNameID);
        BorrowedAccount.Renew();
    }
}
