/*
 * Plays through accounts as a player would: menu entries are chosen with Go, forms are filled with
 * Fill, and each step waits for its prompt before the next begins. The helpers come from
 * AccountTest, and the accounts and mails sit in Services, which the tests also change or read
 * directly. The first test is one long chain whose steps build on each other: sign up, restart,
 * new password, sign out, reset, second account. The others take up single rules of the forms, of
 * the feedback draft and of Escape.
 */
using marro.src.account;
using ravirorade.menus.prompts;
using ravirorade.settings;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using vorn.src.preferences;
using zyv.core.platform.providers;

namespace Tests;

/// <summary>A player's whole way with an account, by keys alone.</summary>
public sealed class SigningInTests : AccountTest
{
    [Test]
    public void Keys_alone_lead_from_the_first_account_through_all_that_can_be_done_with_it()
    {
        // Network logging is on so that the search for secrets at the end has the network's
        // entries in Host.Logged to look through.
        BeforeEachStart += static _ => Prefs.NetworkLogging.SetWithoutSave(true);
        Start();
        Go("Settings", "Account", "Create an account");
        // Here and below, addresses and names come with a space, as what was copied often does.
        Fill<CreateAccountPrompt>($"{Email} ", "Mirabelle ", Password, Password);
        Acknowledge("welcome");
        AcceptTerms();
        Await<SettingsPrompt>();
        Assert.That(AccountUtils.IsLoggedIn());
        // The consent reaches the service some time after the prompts have closed, so this waits
        // for it instead of asserting at once. The first account is numbered 1001, the second,
        // further down, 1002.
        Game.RunUntil(() => Services.FindAccount("Mirabelle+1001")!.WantsMarketing == true);

        Restart();
        Game.RunUntil(AccountUtils.IsLoggedIn);
        // Being signed in again must not leave a login form or a second prompt on the screen.
        Assert.That(Prompts, Has.Count.EqualTo(1));

        Go("Settings", "Account", "Change password");
        Fill<ChangePasswordPrompt>(Password, "wheel5", "wheel5");
        Acknowledge("new password");
        Assert.That(Words, Has.Member("Signed in as Mirabelle+1001"));

        Go("Sign out");
        Acknowledge("signed out");
        Await<SettingsPrompt>();
        Assert.That((AccountUtils.IsLoggedIn(), Prefs.RememberAutoLogin.Get().Get()), Is.EqualTo((false, false)));

        Go("Account", "Forgot your password?");
        Fill<ForgotPasswordPrompt>($"{Email} ");
        Acknowledge("is on its way");
        // Takes the one word of the latest mail that starts with "reset", without the full stop
        // that may end its sentence. Single throws if there is no such word or more than one.
        var reset = Services.Mails[^1].Split(' ').Single(static word => word.StartsWith("reset")).TrimEnd('.');
        Fill<LoginPrompt>(reset);
        Await<SettingsPrompt>();
        Assert.That(AccountUtils.IsLoggedIn());

        // This account is made at the service and not through the form, so its terms are still to
        // be accepted after the login.
        Services.AddAccount("corvin@example.org", Password, "Corvin");
        Go("Account", "Use another account");
        Fill<LoginPrompt>("corvin@example.org ", Password);
        AcceptTerms();
        Await<SettingsPrompt>();
        Go("Account");
        Assert.That(Words, Has.Member("Signed in as Corvin+1002"));
        // Comes last, because it searches the files and the log that all the steps above have left
        // behind.
        ExpectNowhere(Password, "wheel5", reset, PlatformProvider.Token!.Signature!);
    }

    [Test]
    public void A_form_complains_of_an_empty_field_only_when_the_player_has_left_it()
    {
        Start();
        Go("Settings", "Account");
        Await<LoginPrompt>();
        Host.RunSeconds(1);
        Assert.That(IsComplaining(), Is.False);
        Host.Press(Key.Tab);
        Host.RunFrames(2);
        Assert.That(IsComplaining());

        // The label may be there while it is invisible, so its text alone proves nothing; it
        // counts from the first trace of alpha.
        static bool IsComplaining() => Scenes.FindAll<Label>().Exists(static label => label is { Text: "Please give a full e-mail address.", Alpha: > 0 });
    }

    /// <summary>Whoever keeps passwords types like that.</summary>
    [Test]
    public void Enter_in_the_moment_of_the_last_letter_sends_the_form()
    {
        AddMira();
        Start();
        Go("Settings", "Account");
        Await<LoginPrompt>();
        // All events go to the host in one call, so the test spends no frame between the last
        // letter and Enter. A form that took over its text a frame later would send an incomplete
        // password.
        Host.Do([Typed(Email), .. Struck(Key.Tab), Typed(Password), .. Struck(Key.Enter)]);
        AcceptTerms();

        static DeviceEvent Typed(string text) => new(DeviceAction.TextTyped) { Text = text };
        static DeviceEvent[] Struck(Key key) => [new(DeviceAction.KeyPressed) { Key = key }, new(DeviceAction.KeyReleased) { Key = key }];
    }

    [Test]
    public void What_a_guest_has_written_to_us_waits_for_the_login_and_not_for_the_next_person([Values] bool isLookedAt)
    {
        AddMira();
        Start();
        Go("Settings", "Send feedback");
        Await<FeedbackPrompt>();
        Host.Type("The Hat is lovely.");
        Host.Press(Key.Tab);
        Host.Type(Email);
        LeaveFeedback();
        Go("Account");
        Fill<LoginPrompt>(Email, Password);
        AcceptTerms();
        Await<SettingsPrompt>();
        if (isLookedAt)
        {
            Assert.That(Feedback(), Is.EqualTo(("The Hat is lovely.", Email)));
            LeaveFeedback();
        }
        Go("Account", "Sign out");
        Acknowledge("signed out");
        Await<SettingsPrompt>();
        Assert.That(Feedback(), Is.EqualTo(("", "")));

        (string?, string?) Feedback()
        {
            Go("Send feedback");
            // The draft gives the address first; the pair is turned round to read as text, then
            // address.
            var (email, text) = Await<FeedbackPrompt>().Draft;
            return (text, email);
        }

        void LeaveFeedback()
        {
            Host.RunFrames(2);
            Await<FeedbackPrompt>().Dismiss();
            Await<SettingsPrompt>();
        }
    }

    [Test]
    public void Escape_leads_back_one_form_at_a_time([Values] bool skipsAnimations)
    {
        Start(skipsAnimations);
        Go("Settings", "Account", "Create an account");
        Await<CreateAccountPrompt>();
        Host.Press(Key.Escape);
        Host.RunSeconds(1);
        Await<LoginPrompt>();
        Host.Press(Key.Escape);
        Host.RunSeconds(1);
        Await<SettingsPrompt>();
    }

    private void ExpectNowhere(params string[] secrets)
    {
        var files = Directory.GetFiles(Game.Folder, "*", SearchOption.AllDirectories).Select(File.ReadAllText).ToList();
        // Without any file the search below would pass and prove nothing.
        Assert.That(files, Is.Not.Empty);
        foreach (var secret in secrets)
            Assert.That(files.Concat(Host.Logged.Select(static entry => entry.Text)), Has.None.Contains(secret));
    }
}
