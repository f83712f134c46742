using System.Collections;
using System.Text.RegularExpressions;
using core.ui;
using marro.src.account;
using ravirorade.menus.commands;
using ravirorade.utils;
using Stage;
using Stage.Animation;
using Stage.Events;
using Stage.UI;
using Vesk.utils.localization;
using vorn.src.preferences;
using zyv.core;
using zyv.core.account;
using zyv.core.commands;
using zyv.core.input.compositeModule;
using zyv.core.session;

namespace vorn.src.menus;

/// <summary>
/// Signs in, or makes a new account, and then leads on to the screen that needed one. Whoever is signed in already never sees it:
/// <code>Goto&lt;LoginForm&gt;().ThenContinueTo&lt;FriendListMenu&gt;()</code>
/// </summary>
public partial class LoginForm : DialogRenderer, IInterstitial, IOnStarted, IEveryFrame
{
    private const string NewAccount = "NewAccount";
    private const float LongestWaitForLogin = 10;

    [Authored] internal TextField emailInput = null!;
    [Authored] internal TextField usernameInput = null!;
    [Authored] internal TextField passwordInput = null!;
    [Authored] internal TextField retypePasswordInput = null!;
    [Authored] internal SceneObject invalidEmailIcon = null!;
    [Authored] internal SceneObject invalidPasswordIcon = null!;
    [Authored] internal SceneObject mismatchedPasswordIcon = null!;
    [Authored] internal Label errorField = null!;
    [Authored] internal Button loginButton = null!;
    [Authored] internal Button registerButton = null!;
    [Authored] internal Label? titleLabel;
    [Authored] internal Label? passwordRules;

    /// <summary>They must not empty their fields.</summary>
    [Authored] internal GlxSubmitOnEnter loginFormSubmit = null!;

    /// <inheritdoc cref="loginFormSubmit"/>
    [Authored] internal GlxSubmitOnEnter registrationFormSubmit = null!;

    /// <summary>Its flag "NewAccount" turns the one form into the other.</summary>
    [Authored] internal Animator formAnimator = null!;

    /// <summary>The name by which the servers know the game.</summary>
    [Authored] internal string client = "";

    [Authored] internal bool loginRequiresEULA;

    private AccountProvider accountProvider = null!;
    private bool changingUser;
    private bool registering;

    /// <summary>The remembered login has led on, so that <see cref="Show"/> must neither do so nor show the form.</summary>
    private bool hasLedOn;

    private InterruptableCommand? rememberedLogin;

    /// <summary>The latest login, which may still run.</summary>
    public Command? CurrentLoginCommand { get; private set; }

    /// <summary>This form's own rule: letters, digits and underscores alone.</summary>
    [GeneratedRegex(@"^\w{6,}$")]
    internal static partial Regex passwordPattern { get; }

    private static bool IsLobbyOpening => SessionProvider.Find() is ravirorade.menus.LobbySessionProvider { IsConnecting: true };

    // What was copied often brings a space along, which nobody sees.
    private string Email => emailInput.Text.Trim();

    private bool CanLogIn => emailInput.Text != "" && passwordInput.Text != "";

    private bool CanRegister => !registering && ZOVConstants.EmailRegex.IsMatch(emailInput.Text) && usernameInput.Text != ""
        && passwordInput.Text == retypePasswordInput.Text && passwordPattern.IsMatch(passwordInput.Text);

    public void OnStarted()
    {
        accountProvider = AccountProvider.Find();
        if (!AccountUtils.IsLoggedIn())
            SilentLogin();
    }

    public override IEnumerator Show()
    {
        hasLedOn = false;
        GetViewModel();
        if (!RunLoginPromptFlow.HasService)
        {
            SayThatThereIsNoService();
            yield break;
        }

        if (CurrentLoginCommand is { Completed: false } || IsLobbyOpening)
            yield return WaitForLogin().InterruptAfter(LongestWaitForLogin).WithSpinner();
        if (hasLedOn)
            yield break;
        if (changingUser || !SessionProvider.Find().Initialized || !ZYVApplication.NetworkAvailable)
        {
            yield return base.Show();
            ToLoginForm();
            FillIn();
        }
        else
        {
            ContinueOrGoto<DefaultDialogRenderer>();
        }
    }

    public override void Hide()
    {
        base.Hide();
        Empty(emailInput, usernameInput, passwordInput, retypePasswordInput);
    }

    public void EveryFrame()
    {
        if (!Visible)
            return;

        var (email, password, retyped) = (emailInput.Text, passwordInput.Text, retypePasswordInput.Text);
        var isMismatched = retyped != "" && retyped != password;
        (SceneObject Icon, bool IsWrong, string Reason)[] faults =
        [
            (invalidEmailIcon, email != "" && !ZOVConstants.EmailRegex.IsMatch(email), "login.error.invalidEmail"),
            (mismatchedPasswordIcon, isMismatched, "login.error.passwordMismatch"),
            (invalidPasswordIcon, password != "" && retyped != "" && !isMismatched && !passwordPattern.IsMatch(password), "login.error.invalidPassword"),
        ];
        foreach (var (icon, isWrong, _) in faults)
            icon.IsActive = isWrong;
        errorField.Text = Array.Find(faults, static fault => fault.IsWrong).Reason is { } reason ? L.LT(reason) : "";
        (loginButton.Interactable, registerButton.Interactable) = (CanLogIn, CanRegister);
    }

    /// <summary>Says that the next showing is for somebody else than who is signed in.</summary>
    public LoginForm ToChangeUser()
    {
        changingUser = true;
        return this;
    }

    public void ToLoginForm()
    {
        Empty(emailInput, usernameInput, passwordInput, retypePasswordInput);
        SwitchTo(isNewAccount: false, "login.title.log.in");
    }

    public void ToNewAccountForm()
    {
        Empty(emailInput, passwordInput);
        SwitchTo(isNewAccount: true, "login.title.create.account");
    }

    public void Back() => GoBack();

    /// <summary>For Enter in any field.</summary>
    public void Event_LoginOrRegister()
    {
        if (Array.Find([loginButton, registerButton], static button => button.IsUsable) is { } button)
            Send.Submit.To(button.gameObject, new EventData());
    }

    public void ForgotPassword() => Push<friendList.ResetPasswordDialog>().SetEmail(emailInput.Text);

    /// <summary>Until no login is under way any more, nor the lobby behind it.</summary>
    public IEnumerator WaitForLogin()
    {
        while (CurrentLoginCommand is { Completed: false })
            yield return null;

        // The lobby opens a frame after the login.
        do
            yield return null;
        while (IsLobbyOpening);
    }

    private static void Empty(params TextField[] fields) => Array.ForEach(fields, static field => field.Text = "");

    private void FillIn()
    {
        if (changingUser)
            titleLabel?.Text = L.LT("login.title.change.user");
        else
            (emailInput.Text, passwordInput.Text) = (Prefs.RememberedUser, AccountUtils.RememberedPassword);
        registering = changingUser = false;
    }

    private void SwitchTo(bool isNewAccount, string titleKey)
    {
        titleLabel?.Text = L.LT(titleKey);
        formAnimator.SetBool(NewAccount, isNewAccount);
        (loginFormSubmit.enabled, registrationFormSubmit.enabled) = (!isNewAccount, isNewAccount);
        passwordRules?.gameObject.IsActive = isNewAccount;

        // The button that led here has gone, and would take the focus along.
        EventSystem.Current.SelectIfAllowed(emailInput.gameObject);
    }

    /// <summary>Nobody may be asked for a password that goes nowhere.</summary>
    private void SayThatThereIsNoService()
    {
        var cameFrom = returnTo.OrNone() ?? Finder.FindOrThrow<DefaultDialogRenderer>();
        Goto<OkDialog>().WithMessage(L.LT("network.noservices"), "").ThenContinueTo(cameFrom);
    }
}
