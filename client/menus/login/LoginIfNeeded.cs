using System.Collections;
using marro;
using marro.src.account;
using ravirorade.settings;
using Stage;
using vorn.src.preferences;
using zyv.core;
using zyv.core.account;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.networking.commands;
using zyv.core.notifications;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>
/// Sees to it that a player is logged in, for all that happens online. It takes the remembered password, or else asks for one.
/// Whoever runs it goes on if it has succeeded; a failure has been shown by then, and the player could mend what was typed.
/// </summary>
/// <param name="onlyAuto">Takes the remembered password alone, and shows neither question nor failure.</param>
/// <param name="loginCommand">Asks the player, or has already done so. None for a new one.</param>
public sealed partial class LoginIfNeeded(bool onlyAuto, RunLoginPromptFlow? loginCommand = null) : FailableCommand
{
    /// <summary>The player gave up.</summary>
    public const int Canceled = 9191;

    /// <summary>The player refused the terms of use.</summary>
    public const int EulaNotAccepted = 101101;

    private readonly bool onlyAuto = onlyAuto;
    private bool hasPlayerTyped = loginCommand is not null;

    /// <summary>At first the address of a login that has run out.</summary>
    private (string? Email, string? Password) lastTry = (AccountProvider.Find() is { Initialized: true } last ? last.Account.Username : null, null);

    /// <summary>The player knows that a new login is needed, and isn't told once more if the remembered password is refused.</summary>
    public bool IsExpected { get; init; }

    /// <summary>The terms of use are shown.</summary>
    internal bool IsAsking { get; private set; }

    /// <summary>The player may yet come back to the form.</summary>
    internal bool MayAskAgain => !onlyAuto && !AccountUtils.IsLoggedIn();

    private static bool IsRememberedPlayerLoggedIn => AccountUtils.IsLoggedIn() && Prefs.RememberedUser != "";

    /// <summary>The silent login that is under way, if there is one.</summary>
    internal static LoginIfNeeded? FindSilent(LoginIfNeeded? except = null) =>
        CommandRegistry.GetRunningCommands().OfType<LoginIfNeeded>().FirstOrDefault(other => other.onlyAuto && other != except);

    protected override IEnumerator execute()
    {
        if (onlyAuto && FindSilent(except: this) is { } other)
        {
            // What that one can't do, another can't either. At a table it would come through, and the match would lose its player.
            while (!other.Completed)
                yield return null;
            yield break;
        }
        if (!onlyAuto)
        {
            var silent = new AwaitSilentLogin();
            yield return silent;
            if (silent.IsGivenUp)
            {
                Outcome = PlayersWish;
                yield break;
            }
        }

        // A silent login that was refused isn't repeated by itself, but the player may ask for it without typing the password again.
        if ((Prefs.RememberAutoLogin || !onlyAuto) && !AccountUtils.IsLoggedIn() && Prefs.RememberedUser != "" && RunLoginPromptFlow.HasService && AccountUtils.RememberedPassword != "")
            yield return runLogin(Prefs.RememberedUser, AccountUtils.RememberedPassword, setErrorOnFailure: !onlyAuto, showSpinner: !onlyAuto);
        if (onlyAuto)
            yield break;

        for (var prompter = RunLoginPromptFlow.FindPrompter(); !IsRememberedPlayerLoggedIn;)
        {
            if (Outcome.Failed)
            {
                yield return showErrorBasedOnStatus();
                if (!LoginFailure.CanBeMended(Outcome, hasPlayerTyped) || !prompter.IsLive())
                    yield break;
            }

            var question = Outcome.Succeeded && loginCommand is not null ? loginCommand : new RunLoginPromptFlow { Draft = lastTry };
            yield return question;
            if (question.Canceled)
            {
                // Nor is the player signed in later, with what was typed before.
                if (hasPlayerTyped)
                    Prefs.RememberAutoLogin.Set(false);
                if (Outcome.Succeeded)
                    Outcome = PlayersWish;
                yield break;
            }
            (hasPlayerTyped, Outcome) = (true, ErrorInfo.NONE);
            yield return runLogin(question.Username, question.Password, setErrorOnFailure: true, showSpinner: true);
        }
        Outcome = ErrorInfo.NONE;
    }

    private static ErrorInfo PlayersWish => Failure(Canceled, "prompts.loginfailure.nocredentials");

    private static ErrorInfo Failure(int code, string reason) => new() { Code = code, Exception = new Exception(reason) };

    private IEnumerator runLogin(string username, string password, bool setErrorOnFailure, bool showSpinner)
    {
        lastTry = (username, password);
        AccountUtils.ClearProviders();
        var login = new ZOVLogin(username, password);

        // Only for the password. What is asked after it has time limits of its own, and a login that holds isn't thrown away.
        var deadline = Clock.UnscaledTime + RunLoginPromptFlow.MostSeconds;
        var wait = new WaitForAnswer();
        var attempt = login
            .ThenMaybe(() => AccountUtils.SaveCredentials(username, password, login.Screenname ?? "", login.ScreennameID ?? ""))
            .WithInterruptOnAction(() => !login.IsEnteringMatch && (wait.IsGivenUp || (!AccountUtils.IsLoggedIn() && Clock.HasReached(deadline, Clock.UnscaledTime))))
            .OrElse(failure => Outcome = setErrorOnFailure ? failure : Outcome);

        // After the login screen, that screen goes on; otherwise the curtain is thin.
        yield return showSpinner ? attempt.UntilTableCurtain(hasPlayerTyped ? new FlavoredSpinner([PromptFlavors.WaitingForServer, PromptFlavors.SigningIn], username) : wait) : attempt;
        if (wait.IsGivenUp && Outcome.Failed)
            Outcome = PlayersWish;
        if (login.Interrupted)
            yield break;

        if (AccountUtils.IsLoggedIn())
            yield return RequestEULAIFNeeded();
        if (AccountUtils.IsLoggedIn())
        {
            RunFeedbackFlow.HandOver(username);
            CommandUtil.Execute(new LoadAsyncData(Finder.FindOrThrow<Notifications>()));
        }
        else if (Outcome.Succeeded)
            Outcome = Failure(EulaNotAccepted, "prompts.loginfailure.eulanotaccepted");
    }

    /// <summary>
    /// Most failures make the device forget the password, so that the next start doesn't run into them again. A service that didn't
    /// answer has said nothing against it.
    /// </summary>
    private IEnumerator showErrorBasedOnStatus()
    {
        // Told already, right after the terms, or the player's own wish.
        if (Outcome.Code is EulaNotAccepted or Canceled)
            yield break;

        var message = Outcome.Code == ZyvWebRequestCommand.ErrorCodes.NetworkError ? "network.checkConnection" : LoginFailure.MessageFor(Outcome, hasPlayerTyped);
        if (LoginFailure.IsRefusal(Outcome) || (message == LoginFailure.Unexpected && !LoginFailure.IsOutOfReach(Outcome)))
            AccountUtils.ClearCredentials();
        if (Outcome.Code == LoginFailure.WrongPassword)
            lastTry.Password = null;
        if (!IsExpected || message != LoginFailure.Outdated)
            yield return new ShowMessage(message);
    }
}
