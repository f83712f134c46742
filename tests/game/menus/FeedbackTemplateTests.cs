/*
 * Drives the feedback form with keys and clicks, and checks what reaches a local server and which
 * text the next form holds. NameServerOutOfReach names an address but takes the network away, so
 * tests that need an answer call Serve before they open the form. Submit ends once the version has
 * been asked for, Send goes on to the second visit, which carries the feedback, and
 * ReadMessageAndWriteAgain closes the message and opens a new form from the settings. StopServer
 * disposes of the server after each test.
 */
using marro.src.account;
using ravirorade.settings;
using Services;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Vesk.json;
using Vesk.utils.ids;
using vorn.src.preferences;
using zyv.core;
using zyv.core.account;
using zyv.core.commands;
using zyv.core.platform.authentication;
using zyv.core.platform.providers;
using zyv.core.ui.prompt.prompters;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>The whole way of a player's words, from the form to a server and back to the settings.</summary>
public sealed class FeedbackTemplateTests : PromptSceneTest
{
    /// <summary>
    /// The quotation marks have to be escaped in the JSON that is sent, which one test compares
    /// letter by letter.
    /// </summary>
    private const string Words = "The \"Hat\" is lovely.";
    private const string Address = "mira@example.org";

    /// <summary>
    /// Null unless a test has called Serve, so Submit and Send may be used only after it.
    /// </summary>
    private LocalServer? server;

    /// <summary>
    /// Prompters without a current prompt give null, which OfType leaves out.
    /// </summary>
    private static List<IPrompt> Prompts => [.. Scenes.FindAll<GenericPrompter>().Select(prompter => prompter.CurrentPrompt).OfType<IPrompt>()];

    private static bool Spins => Prompts.OfType<Spinner>().Any();

    private static string Shown => string.Join(" | ", Open[^1].GetAllBelow<Label>().Select(label => label.Text));

    private static Button SendButton => Scenes.Find<FeedbackPromptBehaviour>()!.sendFeedbackButton;

    /// <summary>
    /// The message comes first and the address second; a form for a player who is logged in has no
    /// second entry.
    /// </summary>
    private static string[] Entries => [.. Open[^1].GetAllBelow<TextField>().Select(input => input.Text)];

    [SetUp]
    public void NameServerOutOfReach()
    {
        Prefs.NotificationURL.SetWithoutSave("https://localhost/");
        Host.Network.Pretended = Reachability.None;
    }

    [TearDown]
    public void StopServer()
    {
        server?.Dispose();
        server = null;
    }

    [TestCase(Words, Address, true)]
    [TestCase("", Address, false)]
    [TestCase(Words, "mira@example", false)]
    public void A_guest_needs_a_text_and_an_address(string text, string address, bool canSend)
    {
        OpenForm();
        Write(text, address);
        // The hint depends on the address alone: without a text the button is off, but no hint
        // appears as long as the address is complete.
        Assert.That((SendButton.Interactable, Shown.Contains("a full address")), Is.EqualTo((canSend, address != Address)));
    }

    [Test]
    public void Where_nothing_can_be_sent_nothing_can_be_written()
    {
        Prefs.NotificationURL.SetWithoutSave("https://gateway.invalid/");
        OpenForm();
        Assert.That(Prompts.OfType<FeedbackPrompt>(), Is.Empty);
        Assert.That(Shown, Does.Contain("no online services"));

        Press(Key.Enter);
        Assert.That(Prompts.OfType<SettingsPrompt>(), Is.Not.Empty);
    }

    [Test]
    public void Without_a_connection_it_says_so_at_once_and_the_next_form_has_the_text()
    {
        var hasSpun = false;
        // Looks after every frame, since a spinner that came and went between two checks would
        // otherwise be missed.
        Host.AroundEachFrame = frame =>
        {
            frame();
            hasSpun |= Spins;
        };
        OpenForm();
        Write(Words, Address);
        Press(Key.Enter);
        Assert.That(Shown, Does.Contain("couldn't be sent").And.Contain("is kept"));
        Assert.That(hasSpun, Is.False);

        ReadMessageAndWriteAgain();
        Assert.That(Entries, Is.EqualTo(new[] { Words, Address }));
    }

    [Test]
    public void A_guests_feedback_arrives_with_the_facts_of_the_device_and_is_then_forgotten()
    {
        Serve(visit => visit.Answer(200, "7.1"));
        var post = Send(Address);
        // The version is asked for first. Its answer, 7.1, comes back in the body of the second
        // visit as serverVersion.
        Assert.That(server!.Visits[0].Target, Is.EqualTo("/game/version?client=tricks"));
        Assert.That((post.Target, post.Headers["X-API-Key"]), Is.EqualTo(("/notes/submitfeedback?client=tricks", (string)Prefs.FeedbackNotificationAPIKey)));
        // The expected JSON is broken over two lines to be readable; removing the line endings
        // makes it the single line that is sent.
        Assert.That(post.Body, Is.EqualTo($$"""
            {"text":"The \"Hat\" is lovely.","model":"Computer","os":{{JSON.ToJSON(Host.Device.System)}},"version":"1.2.3","serverVersion":"7.1",
            "deviceID":"{{DeviceUniqueIdentifier.ID}}","feedbackType":"Feedback","email":"{{Address}}"}
            """.ReplaceLineEndings("")));

        AwaitMessage();
        Assert.That(Shown, Does.Contain("Thank you"));
        ReadMessageAndWriteAgain();
        // After a success both entries are empty, whereas a failure keeps them.
        Assert.That(Entries, Is.EqualTo(new[] { "", "" }));
    }

    [Test]
    public void A_player_who_is_logged_in_is_asked_for_no_address()
    {
        var account = LogIn();
        Prefs.RememberedUser.Set("ada@example.org");
        Prefs.RememberedScreenname.Set("Ada");
        Serve(visit => visit.Answer(200));

        // Only the end of the body is compared, where name, account and address stand. The address
        // comes from the remembered user, as none was typed.
        Assert.That(Send(address: null).Body, Does.EndWith($$""","screenName":"Ada","accountID":"{{account}}","email":"ada@example.org"}"""));
        Assert.That(server!.Visits[0].Headers["zyv_platform_token"], Does.Contain("signed"));
    }

    [Test]
    public void Whose_login_ends_over_the_form_is_asked_for_an_address_after_all()
    {
        LogIn();
        OpenForm();
        Write(Words, address: null);
        AccountUtils.ClearProviders();
        Settle();
        Assert.That(Shown, Does.Contain("a full address"));
        // Types nothing into the message and goes on to the address, so the button can only be
        // usable if the earlier text outlasted the end of the login.
        Write("", Address);
        Assert.That(SendButton.Interactable);

        // The game signs the player in again by itself.
        LogIn();
        Settle();
        Assert.That(Entries, Is.EqualTo(new[] { Words, Address }));
    }

    [TestCase("loses the connection", Words)]
    [TestCase("signs out", "")]
    public void What_a_player_could_not_send_outlasts_the_connection_but_is_not_shown_to_the_next(string end, string text)
    {
        LogIn();
        Prefs.RememberedUser.Set("ada@example.org");
        OpenForm();
        Write(Words, address: null);
        Host.Click(SendButton);
        // Signing out also clears the credentials, which a lost connection does not. That
        // difference decides whether the next form still has the text.
        if (end == "signs out")
            AccountUtils.ClearCredentials();
        AccountUtils.ClearProviders();
        ReadMessageAndWriteAgain();
        // The second entry is empty in both cases: the remembered address must not appear in a
        // form for a guest.
        Assert.That(Entries, Is.EqualTo(new[] { text, "" }));
    }

    [Test]
    public void A_silent_server_gets_two_seconds_for_its_version_and_ten_for_the_feedback_which_has_then_failed()
    {
        Serve(visit => visit.Stall());
        Submit(Address);
        Host.RunSeconds(1);
        Assert.That(Spins);
        // After 2.1 seconds in all, the wait for the version is over. The feedback is sent
        // regardless, with "unknown" as the server's version.
        Host.RunSeconds(1.1f);
        Host.RunUntil(() => server!.Visits.Count == 2);
        Assert.That(server!.Visits[1].Body, Does.Contain("\"serverVersion\":\"unknown\""));

        // Counted from the second request: it is still running after 9.5 seconds and has failed
        // after 11, so the limit lies in between.
        Host.RunSeconds(9.5f);
        Assert.That(Spins);
        Host.RunSeconds(1.5f);
        Assert.That((Spins, Shown.Contains("couldn't be sent")), Is.EqualTo((false, true)));
        // The server must see both connections closed, so a request that has timed out is really
        // ended and not just ignored.
        Arrivals.WaitUntil(() => server.Visits.All(visit => visit.HasHungUp));
        ReadMessageAndWriteAgain();
        Assert.That(Entries, Is.EqualTo(new[] { Words, Address }));
    }

    [Test]
    public void Arrows_go_through_the_lines_of_the_text_and_leave_it_only_from_its_end()
    {
        OpenForm();
        var text = Selected;
        Host.Type("one");
        // Two line breaks leave the cursor on the third line. Two steps up and two down stay
        // within the text, and only one more step down leads on to the address.
        Press(Key.Enter, Key.Enter, Key.Up, Key.Up, Key.Down, Key.Down);
        Assert.That(Selected, Is.SameAs(text));
        Press(Key.Down);
        Host.Type("two");
        Assert.That(Entries, Is.EqualTo(new[] { "one\n\n", "two" }));
    }

    [Test]
    public void Escape_leads_back_to_the_settings_but_first_ends_the_typing_of_a_message([Values("", Words)] string written)
    {
        OpenForm();
        // Once something is typed, the first Escape only ends the typing and the form stays; an
        // untouched form closes at the first.
        if (written != "")
        {
            Host.Type(written);
            Press(Key.Escape);
            Settle();
            Assert.That(Prompts.OfType<FeedbackPrompt>(), Is.Not.Empty);
        }
        Press(Key.Escape);
        Settle();
        Assert.That(Prompts.OfType<SettingsPrompt>(), Is.Not.Empty);
    }

    /// <summary>The scene may end under it, too: a table is laid anew after a long break.</summary>
    [Test]
    public void What_was_written_is_there_again_though_nobody_has_sent_it()
    {
        OpenForm();
        Write(Words, Address);
        // Dismisses the form without an answer, so the text can only come from a draft that was
        // kept.
        Prompts.OfType<FeedbackPrompt>().Single().Dismiss();
        Settle();
        Prompts.OfType<SettingsPrompt>().Single().Dismiss();
        Settle();
        OpenForm();
        Assert.That(Entries, Is.EqualTo(new[] { Words, Address }));
    }

    [Explicit("Leaves artifacts/pictures/feedback-full-*.png, to be looked at.")]
    [TestCase(1024, 640)]
    [TestCase(1280, 800)]
    public void Pictures_of_a_letter_that_is_too_long(int width, int height)
    {
        (Host.Screen.Width, Host.Screen.Height) = (width, height);
        OpenForm();
        // Makes 22,000 characters, pasted first into the message and then into the address.
        Host.Clipboard.Text = string.Concat(Enumerable.Repeat("A letter without end. ", 1000));
        Host.Press(Key.Control, Key.V);
        Settle();
        Pictures.Keep($"feedback-full-{width}", Host);
        Host.Press(Key.Tab);
        Host.Press(Key.Control, Key.V);
        Settle();
        Pictures.Keep($"feedback-full-address-{width}", Host);
    }

    /// <summary>
    /// Sets the token as well as the account, and gives each call a new account id.
    /// </summary>
    private static AccountID LogIn()
    {
        var account = new AccountID(Guid.NewGuid());
        PlatformProvider.SetToken(new PlatformToken { Signature = "signed" });
        AccountProvider.Find().Initialize(new SerializableAccount { AccountID = account });
        return account;
    }

    /// <summary>
    /// The script answers every request, for the version as for the feedback. Both addresses point
    /// to the same server, and the paths /game/ and /notes/ tell the requests apart.
    /// </summary>
    private void Serve(Func<Visit, Task> script)
    {
        server = new LocalServer(script);
        Host.WatchNetwork();
        Host.Network.Pretended = Reachability.LocalNetwork;
        (ClientVersion.Client, ClientVersion.Version) = ("tricks", "1.2.3");
        Prefs.GameURL.SetWithoutSave(server.Url + "/game/");
        Prefs.NotificationURL.SetWithoutSave(server.Url + "/notes/");
    }

    private void OpenForm()
    {
        CommandUtil.Execute(new RunFeedbackFlow());
        Settle();
    }

    /// <summary>
    /// Types into whatever has the focus, so the form must just have been opened or its message be
    /// selected. Null skips the address, for forms that do not ask for one.
    /// </summary>
    private void Write(string text, string? address)
    {
        Host.Type(text);
        if (address is not null)
        {
            Host.Press(Key.Tab);
            Host.Type(address);
        }
        Settle();
    }

    /// <summary>Ends when the version has been asked for.</summary>
    private void Submit(string? address)
    {
        OpenForm();
        Write(Words, address);
        Host.Click(SendButton);
        // The spinner is awaited first, so that a form which refused to send fails here and not at
        // the server.
        Host.RunUntil(() => Spins);
        Host.RunUntil(() => server!.Visits.Count > 0);
    }

    private Visit Send(string? address)
    {
        Submit(address);
        Host.RunUntil(() => server!.Visits.Count == 2);
        return server!.Visits[1];
    }

    private void AwaitMessage()
    {
        // A spinner that is resolved may still be on its way out, so the wait is for its result
        // and not for its absence. The time after it lets the message come in.
        Host.RunUntil(() => Prompts.OfType<Spinner>().All(spinner => spinner.Resolved));
        Host.RunSeconds(1.5f);
    }

    private void ReadMessageAndWriteAgain()
    {
        Settle();
        // The click closes the message, which leads back to the settings; a second later their
        // "Send feedback" can be clicked.
        Host.Click(Control<Button>());
        Host.RunSeconds(1);
        Host.Click(Open[^1].GetAllBelow<Label>().Single(label => label.Text == "Send feedback"));
        Host.RunSeconds(1);
    }
}
