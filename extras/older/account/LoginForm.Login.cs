using System.Collections;
using marro.src.account;
using ravirorade.menus.commands;
using Stage;
using Vesk.utils.localization;
using vorn.src.login.commands;
using vorn.src.match;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.networking.commands;
using zyv.core.notifications;
using zyv.core.session;

namespace vorn.src.menus;

// From the password to the screen that needed it.
public partial class LoginForm
{
    private const float SecondsBetweenLogs = 5;

    /// <summary>Somebody is signed in who has yet to accept the terms of use.</summary>
    public bool WaitingForEULA => loginRequiresEULA && LoginIfNeeded.WaitingForEULA;

    public void Login()
    {
        // Whoever was signed in leaves the lobby too. A remembered login that still waits would sign the player out at its end.
        rememberedLogin?.Interrupt();
        AccountUtils.ClearProviders();

        var (email, password) = (Email, passwordInput.Text);
        var login = new VornLogin(email, password, client);
        var attempt = login
            .ThenMaybe(() => AccountUtils.SaveCredentials(email, password, login.Screenname ?? "", login.ScreennameID ?? ""))
            .ThenMaybe(LoadNotifications);
        Begin(UnlessPasswordTakesTooLong(attempt).OrElse(ShowLoginError).WithSpinner(), silent: false);
    }

    /// <summary>The same as <see cref="Login"/>.</summary>
    public void PlayOffline() => Login();

    /// <summary>With the remembered password, if there is one. What comes of it isn't told.</summary>
    public void SilentLogin()
    {
        if (!Prefs.RememberAutoLogin || SessionProvider.Find().Initialized || !RunLoginPromptFlow.HasService)
            return;
        rememberedLogin = new VornLogin(Prefs.RememberedUser, AccountUtils.RememberedPassword, client).ThenMaybe(LoadNotifications).WithInterrupt();
        Begin(UnlessPasswordTakesTooLong(rememberedLogin).WithSpinner(VornSpinner.Type.NonBlocking), silent: true);
    }

    /// <summary>What is asked after the password has time limits of its own, and a login that holds isn't thrown away.</summary>
    private static IFailable UnlessPasswordTakesTooLong(IEnumerator login)
    {
        var deadline = Clock.UnscaledTime + RunLoginPromptFlow.MostSeconds;
        return login.WithInterruptOnAction(() => !AccountUtils.IsLoggedIn() && Clock.HasReached(deadline, Clock.UnscaledTime));
    }

    private void Begin(IFailable attempt, bool silent)
    {
        var login = CurrentLoginCommand = (Command)attempt;
        CommandUtil.Execute(login.Then(() => RequestEULAIFNeeded(login, silent).AsCommand()));
    }

    /// <summary>Returns at once: no login need wait for them.</summary>
    private static void LoadNotifications() =>
        CommandUtil.Execute(new LoadAsyncDataWithLogging(SecondsBetweenLogs, Finder.FindOrThrow<Notifications>()));

    private void ShowLoginError(ErrorInfo failure)
    {
        Log.Info($"LoginForm.orElse: {failure.Code}");
        if (LoginFailure.IsRefusal(failure))
        {
            AccountUtils.ClearCredentials();
            AccountUtils.ClearProviders();
        }
        if (failure.Code == LoginFailure.TooOld)
            Push<UpgradeDialog>();
        else if (!accountProvider.Initialized)
            CommandUtil.Execute(returnToDefaultAfterError(Push<ErrorDialog>(), LoginFailure.MessageFor(failure, hasPlayerTyped: true)));
    }

    private IEnumerator returnToDefaultAfterError(ErrorDialog error, string message)
    {
        error.WithMessage(L.LT(message));
        yield return error.WaitUntilSeen();
        if (this.IsLive())
            Goto(Finder.FindOrThrow<DefaultDialogRenderer>());
    }

    private IEnumerator RequestEULAIFNeeded(Command login, bool silent)
    {
        // A remembered login has nothing to say once the player signs in by hand.
        if (!this.IsLive() || login != CurrentLoginCommand)
            yield break;
        if (!WaitingForEULA)
        {
            hasLedOn = accountProvider.Initialized && (!silent || (ContinueTo is not null && !changingUser));
            if (hasLedOn)
                ContinueOrGoto<DefaultDialogRenderer>();
            yield break;
        }

        var next = ContinueTo ?? Finder.FindOrThrow<DefaultDialogRenderer>();
        if (!silent)
        {
            var terms = Finder.FindOrThrow<EulaRenderer>();
            Hide();
            yield return terms.ShowWithLoginRequirements(forceTop: true);
            if (terms.TermsAccepted)
            {
                Prefs.AcceptedEULA.Set(true);
                CommandUtil.Execute(SetMarketingOptOut(terms.UpdatesRequested));
                Goto(next);
                yield break;
            }
        }

        AccountUtils.ClearCredentials();
        AccountUtils.ClearProviders();
        if (!silent)
            Goto(Finder.FindOrThrow<DefaultDialogRenderer>());
    }

    private static ZyvWebRequestCommand SetMarketingOptOut(bool updatesRequested) => LoginIfNeeded.SetMarketingOptOut(updatesRequested);
}
