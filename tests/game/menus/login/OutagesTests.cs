/*
 * Breaks one endpoint at a time and follows login, registration, password change and password
 * reset through the settings. Begin starts the game, sets the fault and opens the settings; the
 * test then fills in a form as a player would. ExpectOneMessage closes the message, checks which
 * prompt is left and waits for a further minute in which nothing else may appear. Several tests go
 * on to show that what was typed or remembered has survived, by sending the form again or by
 * reading its draft.
 */
using marro.src.account;
using ravirorade.menus.prompts;
using ravirorade.settings;
using Services;
using Stage.Drawing;
using Stage.Input;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>Each way to an account, while its service is slow, refuses, breaks off or answers with somebody's web page.</summary>
public sealed class OutagesTests : AccountTest
{
    [TestCase(Fault.Slow, "Signing in didn't work")]
    [TestCase(Fault.Refusing, "doesn't answer just now")]
    [TestCase(Fault.Cut, "internet connection")]
    [TestCase(Fault.Garbled, "doesn't answer just now")]
    public void A_login_says_why_it_failed_and_keeps_what_was_typed(Fault fault, string message)
    {
        Begin(fault, "userpassauth");
        Go("Account");
        Fill<LoginPrompt>(Email, Password);

        ExpectOneMessage<LoginPrompt>(message);
        Assert.That(AccountUtils.IsLoggedIn(), Is.False);
        Services.Mend();
        // Nothing is typed again: Enter sends what the form has kept.
        Host.Press(Key.Enter);
        AcceptTerms();
        Await<SettingsPrompt>();
    }

    /// <summary>
    /// The choice is made once, but telling the service fails. The login must succeed regardless,
    /// and the choice has to be kept until a later run can deliver it.
    /// </summary>
    [Test]
    public void Whether_the_player_wants_news_is_told_again_at_the_next_login([Values] Fault fault)
    {
        Begin(fault, "setmarketingoptout");
        Go("Account");
        Fill<LoginPrompt>(Email, Password);
        AcceptTerms();
        Await<SettingsPrompt>();
        Host.RunSeconds(31);
        Game.TakeErrors();

        Services.Mend();
        Restart();
        // Stays null at the service until the choice has arrived.
        Game.RunUntil(() => Mirabelle.WantsMarketing is not null);
        Host.RunSeconds(1);
        Restart();
        Game.RunUntil(AccountUtils.IsLoggedIn);
        Host.RunSeconds(1);
        // One visit failed and one came through after the first restart. The second restart must
        // add none, since the choice is delivered by then.
        Assert.That(Services.VisitsTo("setmarketingoptout"), Is.EqualTo(2), "and no more than that");
    }

    [Test]
    public void Who_accepts_the_terms_when_the_login_has_ended_signs_in_again_and_is_asked_no_more()
    {
        Begin();
        Go("Account");
        Fill<LoginPrompt>(Email, Password);
        Await<EulaPrompt>();
        Services.EndLogins();
        // The terms stay open meanwhile; within these seconds the game notices by itself that its
        // login has ended.
        Host.RunUntil(static () => !AccountUtils.IsLoggedIn(), seconds: 11);
        AcceptTerms();

        // Only the password is asked for, and the settings follow at once: the terms accepted a
        // moment ago still count and don't come a second time.
        Fill<LoginPrompt>(Password);
        Await<SettingsPrompt>();
        Game.RunUntil(() => Mirabelle.WantsMarketing is not null);
        Assert.That(Game.TakeErrors(), Is.All.Contains("401"));
    }

    [TestCase(Fault.Slow, "took too long")]
    [TestCase(Fault.Refusing, "can't be made just now")]
    [TestCase(Fault.Cut, "internet connection")]
    [TestCase(Fault.Garbled, "can't be made just now")]
    public void A_registration_thanks_nobody_for_an_account_that_may_not_exist_and_keeps_what_was_typed(Fault fault, string message)
    {
        Begin(fault, "createaccount");
        Go("Account", "Create an account");
        Fill<CreateAccountPrompt>("corvin@example.org", "Corvin", Password, Password);

        ExpectOneMessage<CreateAccountPrompt>(message);
        var form = Await<CreateAccountPrompt>();
        // The address is read from Result, name and password from Draft; all of them must have
        // outlived the failure.
        Assert.That((form.Result.Email, form.Draft), Is.EqualTo(("corvin@example.org", ("Corvin", Password))));
    }

    /// <summary>
    /// A text in "txt" is shown as it is. Without one, a 409 gets general advice to try another
    /// address. A 503 reads like an outage, although its body has an error number too.
    /// </summary>
    [TestCase(409, """{"error":17,"txt":"This address is taken.","loc":"a.key.without.words"}""", "This address is taken.")]
    [TestCase(409, """{"error":17,"loc":"a.key.without.words"}""", "try another address")]
    [TestCase(503, """{"error":1010020}""", "can't be made just now")]
    public void A_refused_registration_is_no_outage_and_an_outage_no_refusal(int status, string reason, string words)
    {
        Begin();
        Services.Refuse("createaccount", status, reason);
        Go("Account", "Create an account");
        Fill<CreateAccountPrompt>("corvin@example.org", "Corvin", Password, Password);

        ExpectOneMessage<CreateAccountPrompt>(words);
    }

    [Test]
    public void A_password_that_was_changed_on_another_device_is_no_typing_error()
    {
        Begin();
        Go("Account");
        Fill<LoginPrompt>(Email, Password);
        AcceptTerms();
        // Changed at the service only. The Password typed below matches what the device remembers
        // and is refused even so, which is why the message must not speak of a typing error.
        Mirabelle.Password = "wheel4";
        Go("Account", "Change password");
        Fill<ChangePasswordPrompt>(Password, "wheel5", "wheel5");

        ExpectOneMessage<ChangePasswordPrompt>("no longer works");

        // Who then gives the new password as the old one must be able to read what is wanted, also in the smallest window.
        (Host.Screen.Width, Host.Screen.Height) = (960, 600);
        Host.Type("wheel4");
        Host.Press(Key.Tab);
        Host.RunSeconds(0.5f);
        Assert.That(Words, Has.Some.Contains("this device remembers"));
        Assert.That(Proofreader.Faults(), Is.Empty);
    }

    [Test]
    public void A_password_change_blames_no_password_that_never_arrived([Values] Fault fault)
    {
        Begin();
        Go("Account");
        Fill<LoginPrompt>(Email, Password);
        AcceptTerms();
        Services.Break(fault, "changepassword");
        Go("Account", "Change password");
        Fill<ChangePasswordPrompt>(Password, "wheel5", "wheel5");

        ExpectOneMessage<ChangePasswordPrompt>("internet connection");
        Assert.That(Await<ChangePasswordPrompt>().Draft, Is.EqualTo("wheel5"));
        // The change never went through, so the old password has to stay remembered; the new one
        // would fail at the next login.
        Assert.That(AccountUtils.RememberedPassword, Is.EqualTo(Password));
    }

    [Test]
    public void A_password_change_blames_no_password_for_a_login_that_has_ended()
    {
        Begin();
        Go("Account");
        Fill<LoginPrompt>(Email, Password);
        AcceptTerms();
        // Both passwords are fine here. It is the login that is refused, and the message has to
        // say so.
        Services.EndLogins();
        Go("Account", "Change password");
        Fill<ChangePasswordPrompt>(Password, "wheel5", "wheel5");

        ExpectOneMessage<ChangePasswordPrompt>("no longer signed in");
    }

    [Test]
    public void A_reset_that_gets_no_answer_promises_no_mail([Values] Fault fault)
    {
        Begin(fault, "recoverpassword");
        Go("Account", "Forgot your password?");
        Fill<ForgotPasswordPrompt>(Email);

        // The player is back at the login form and reads of the connection, not of a mail on its
        // way.
        ExpectOneMessage<LoginPrompt>("internet connection");
    }

    /// <summary>In the settings.</summary>
    private void Begin(Fault? fault = null, params string[] endpoints)
    {
        AddMira();
        Start();
        // Set after Start, so that the game comes up undisturbed. Without a fault the endpoints
        // are ignored.
        if (fault is { } broken)
            Services.Break(broken, endpoints);
        Go("Settings");
    }

    private void ExpectOneMessage<TNext>(string words) where TNext : class, IPrompt
    {
        Acknowledge(words);
        Await<TNext>();
        // A minute outlasts retries and time limits that might bring a second message. Afterwards
        // TNext must be the last prompt and no spinner may be left.
        Host.RunSeconds(60);
        Assert.That((Prompts[^1] is TNext, Prompts.OfType<Spinner>().Any()), Is.EqualTo((true, false)));
        Game.TakeErrors();
    }
}
