/*
 * Signs in and registers through the older forms and checks what is remembered, shown and
 * reachable afterwards. Most tests open the form, fill it in by keys, then read a message or
 * accept the terms, and end at a working home screen. Faults are set on a single service before
 * the step that calls it, so the screens on the way there work as usual. SignInOnce prepares the
 * tests in which a restart has to sign in by remembered credentials.
 */
using marro.src.account;
using Services;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using vorn.src.match;
using vorn.src.menus;
using vorn.src.menus.friendList;
using vorn.src.preferences;
using zyv.core.account;

namespace Tests;

public sealed class OlderLoginTests : OlderAccountTest
{
    [Test]
    public void A_new_account_is_signed_in_at_once_and_again_at_the_next_start()
    {
        OpenLogin();
        Press("Create an account", With.Keys);
        // Address and name come with a space, as what was copied often does.
        FillIn($"{Email} ", "Mirabelle ", Password, Password);
        Read<OkDialog>("welcome");
        AcceptTerms();
        AwaitScreen<GameSelectMenu>();
        Assert.That((AccountUtils.IsLoggedIn(), (bool)Prefs.AcceptedEULA), Is.EqualTo((true, true)));
        // Awaited and not asserted, because the consent may reach the service only after the home
        // screen is up.
        Host.RunUntil(() => Services.FindAccount(Email) is { WantsMarketing: true });

        Game.Restart();
        AwaitScreen<GameSelectMenu>();
        Game.RunUntil(AccountUtils.IsLoggedIn);
        // The plus sign follows the name directly, so this also shows that the space typed after
        // "Mirabelle" was dropped.
        Assert.That(Words, Has.Some.Contains("Mirabelle+"));
    }

    [TestCase("clockwork2", "don't match", false)]
    [TestCase(Password, null, true)]
    public void A_login_ends_on_the_home_screen_with_or_without_success(string password, string? complaint, bool isLoggedIn)
    {
        AddMira();
        OpenLogin();
        FillIn($"{Email} ", password);
        if (complaint is null)
            AcceptTerms();
        else
            Read<ErrorDialog>(complaint);

        ExpectHome();
        // One flag decides all three values: success must give (true, true, Email), failure
        // (false, false, ""). Email has no space at its end although one was typed, so the address
        // is remembered trimmed.
        Assert.That((AccountUtils.IsLoggedIn(), (bool)Prefs.RememberAutoLogin, (string)Prefs.RememberedUser), Is.EqualTo((isLoggedIn, isLoggedIn, isLoggedIn ? Email : "")));
    }

    [Test]
    public void Whoever_refuses_the_terms_is_signed_out_and_at_home()
    {
        AddMira();
        OpenLogin();
        FillIn(Email, Password);
        AwaitScreen<EulaRenderer>();
        // Escape on the terms counts as refusing them. The password was right, so the login has to
        // be undone, as the last assertion checks.
        Host.Press(Key.Escape);

        ExpectHome();
        Assert.That((AccountProvider.Find().Initialized, AccountUtils.RememberedPassword), Is.EqualTo((false, "")));
    }

    [TestCase("social")]
    [TestCase("get")]
    public void Neither_friends_nor_notices_that_do_not_come_hold_up_a_login(string service)
    {
        AddMira();
        OpenLogin();
        // Slowed only after the form is open and before it is sent, so that the delay falls into
        // the login itself.
        Services.Break(Fault.Slow, service);
        FillIn(Email, Password);
        var start = Clock.UnscaledTime;
        AwaitScreen<EulaRenderer>();
        // The terms have to appear within five seconds of the form being filled in, although the
        // slowed service hasn't been mended.
        Assert.That(Clock.UnscaledTime - start, Is.LessThan(5));
        AcceptTerms();
        ExpectHome();
        Assert.That((AccountUtils.IsLoggedIn(), (string)Prefs.RememberedUser), Is.EqualTo((true, Email)));
    }

    [Test]
    public void A_login_holds_however_long_the_game_service_takes()
    {
        AddMira();
        OpenLogin();
        // Stays slow through the restart as well, so both the login by hand and the remembered one
        // meet it. The 40 seconds below leave time for a late failure to sign Mira out.
        Services.Break(Fault.Slow, "checkforreconnectablelivegame");
        FillIn(Email, Password);
        AcceptTerms();

        Game.Restart();
        AwaitScreen<GameSelectMenu>();
        Host.RunSeconds(40);
        Assert.That(AccountUtils.IsLoggedIn());
    }

    /// <summary>
    /// A service that refuses and one that answers with garbage get the same message; a slow one
    /// and a cut connection have their own.
    /// </summary>
    [TestCase(Fault.Slow, "Signing in didn't work")]
    [TestCase(Fault.Refusing, "doesn't answer just now")]
    [TestCase(Fault.Cut, "internet connection")]
    [TestCase(Fault.Garbled, "doesn't answer just now")]
    public void A_failed_login_says_why_and_leads_home(Fault fault, string message)
    {
        AddMira();
        OpenLogin();
        Services.Break(fault, "userpassauth");
        FillIn(Email, Password);
        Read<ErrorDialog>(message);
        ExpectHome();
        Assert.That(AccountUtils.IsLoggedIn(), Is.False);
        Game.TakeErrors();
    }

    [TestCase(Fault.Slow, "took too long")]
    [TestCase(Fault.Refusing, "can't be made just now")]
    [TestCase(Fault.Cut, "internet connection")]
    [TestCase(Fault.Garbled, "can't be made just now")]
    public void A_failed_registration_says_why_and_can_be_sent_again(Fault fault, string message)
    {
        OpenLogin();
        Press("Create an account", With.Keys);
        Services.Break(fault, "createaccount");
        FillIn(Email, "Mirabelle", Password, Password);
        Read<ErrorDialog>(message);

        var form = AwaitScreen<LoginForm>();
        // The button has to become usable again, or the registration couldn't be sent a second
        // time. The address must still be in its field.
        Game.RunUntil(() => form.registerButton.IsUsable);
        Assert.That(form.emailInput.Text, Is.EqualTo(Email));
        Game.TakeErrors();
    }

    [Test]
    public void An_account_that_waits_for_its_owner_is_no_failure()
    {
        OpenLogin();
        Press("Create an account", With.Keys);
        // The service answers with an error status, yet the message has to say that the account is
        // made. The test therefore reads an ErrorDialog with good news and expects the login form
        // after it.
        Services.Refuse("createaccount", 409, """{"error":303,"txt":"Look at your mail.","loc":"mail","url":"https://example.org"}""");
        FillIn(Email, "Mirabelle", Password, Password);
        Read<ErrorDialog>("Your account is made.");
        AwaitScreen<LoginForm>();
        Game.TakeErrors();
    }

    [Test]
    public void A_remembered_password_is_filled_in_but_never_shown()
    {
        Open();
        // Saved only after the home screen is up, so that the start itself couldn't sign in by
        // these credentials.
        AccountUtils.SaveCredentials(Email, Password, "Mirabelle", "1001");
        Prefs.RememberAutoLogin.Set(false);
        Press("settings");
        Press("Sign in");
        var form = AwaitScreen<LoginForm>();
        Assert.That((form.emailInput.Text, form.passwordInput.Text, form.passwordInput.IsMasked), Is.EqualTo((Email, Password, true)));
        // Inactive children are searched too, so even a hidden button in the password field, which
        // might unmask it, makes the test fail.
        Assert.That(form.passwordInput.gameObject.GetBelow<Button>(includeInactive: true), Is.Null);
    }

    [Test]
    public void Whoever_signs_in_by_hand_stays_signed_in_when_the_remembered_login_comes_to_its_end()
    {
        SignInOnce();
        // Holds up the remembered login of the coming restart, so that it is still under way when
        // Mira signs in by hand.
        Services.Break(Fault.Slow, "userpassauth");
        Game.Restart();
        AwaitScreen<GameSelectMenu>();
        Press("friends");
        AwaitScreen<LoginForm>();
        // Has to come before the form is sent, or the login by hand would be held up as well.
        Services.Mend();
        FillIn("", Password);
        AwaitScreen<FriendListMenu>();
        // Long enough for the remembered login to come to its end. If that late result signed Mira
        // out or opened a message, the assertion below would see it.
        Host.RunSeconds(60);
        Assert.That((AccountUtils.IsLoggedIn(), Showing), Is.EqualTo((true, new[] { AwaitScreen<FriendListMenu>() })));
    }

    [Test]
    public void A_remembered_login_leads_on_although_the_lobby_is_closed()
    {
        SignInOnce();
        // Slow here means four seconds: the remembered login comes late but still succeeds, and
        // only the lobby refuses. The friend list must therefore open, with one message about the
        // other players.
        Services.Slowness = TimeSpan.FromSeconds(4);
        Services.Break(Fault.Slow, "userpassauth");
        Services.Break(Fault.Refusing, "lobby");
        Game.Restart();
        AwaitScreen<GameSelectMenu>();
        Press("friends");
        Read<ErrorDialog>("other players are out of reach");
        Assert.That(Showing, Has.Count.EqualTo(1).And.All.InstanceOf<FriendListMenu>());
        Game.TakeErrors();
    }

    [Test]
    public void Without_services_nobody_is_asked_for_a_password()
    {
        // Applied at each start, so it has to be added before Open.
        BeforeEachStart += static _ => Prefs.PlatformAuthURL.SetWithoutSave("https://gateway.invalid");
        Open();
        Press("settings");
        Press("Sign in");
        Read<OkDialog>("no online services");
        AwaitScreen<OptionsMenuRenderer>();
    }

    /// <summary>
    /// Leaves the game with a login that was completed and remembered, terms included. A following
    /// Game.Restart can then sign in without the form.
    /// </summary>
    private void SignInOnce()
    {
        AddMira();
        OpenLogin();
        FillIn(Email, Password);
        AcceptTerms();
        AwaitScreen<GameSelectMenu>();
    }
}
