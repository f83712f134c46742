/*
 * Puts LoginIfNeeded through its two modes, the asking one (onlyAuto: false) and the silent one
 * (onlyAuto: true), and checks who ends up logged in, what stays remembered and which prompts are
 * left. A test prepares its player through TypePassword, which fills in the form, or through
 * Remember, which saves credentials behind the game's back. It then starts commands with Begin,
 * which doesn't wait and so lets two overlap, or with Run, which waits for the end. Faults are set
 * on the service between these steps, and their place decides which login meets them. The outcome
 * is read from shared state: AccountUtils, Prefs and PlatformProvider.Token.
 */
using marro.src.account;
using offlineChallenges;
using ravirorade.menus;
using ravirorade.menus.commands;
using ravirorade.menus.prompts;
using Services;
using Stage.Drawing;
using Stage.Input;
using Tricks.Solo;
using tricks.match;
using tricks.vesk;
using vorn.src.challenges;
using vorn.src.challenges.events;
using vorn.src.preferences;
using zyv.core;
using zyv.core.account;
using zyv.core.commands;
using zyv.core.platform.providers;

namespace Tests;

/// <summary>How whatever happens online gets its player, and what is left when it doesn't.</summary>
public sealed class LoginIfNeededTests : AccountTest
{
    /// <summary>
    /// Looked up at each use, so that after a restart a test asks the provider registered then and
    /// not one it kept from before.
    /// </summary>
    private static PlatformProvider Platform => Finder.FindOrThrow<PlatformProvider>();

    private static OfflineChallenges Challenges => Finder.FindOrThrow<OfflineChallenges>();

    /// <summary>
    /// Goes by the stored user name alone. The flag for automatic login is a separate preference,
    /// which is why the test of refusals checks both.
    /// </summary>
    private static bool IsRemembered => Prefs.RememberedUser != "";

    [Test]
    public void The_second_login_of_a_run_asks_nothing_and_the_first_of_the_next_run_is_silent()
    {
        TypePassword();
        AcceptTerms();
        // No prompt is answered from here on, so if this second login asked for anything, Run
        // would wait in vain.
        Assert.That(Run(new LoginIfNeeded(onlyAuto: false)).Status().Succeeded);

        Restart();
        Game.RunUntil(AccountUtils.IsLoggedIn);
        Game.RunUntil(() => Platform.Connected);
        // The one prompt is the landing menu itself.
        Assert.That(Prompts, Has.Count.EqualTo(1));
    }

    [Test]
    public void A_password_that_another_program_keeps_out_of_reach_is_not_sent_as_none_and_serves_later()
    {
        Remember();
        FileStream? holder = null;
        var secret = Path.Combine(Host.Folders.Persistent, "secret");
        // The file is locked between the two runs, before the new one can read it. FileShare.None
        // makes other attempts to open it fail for as long as the handle lives, so the test keeps
        // the handle to let go of it later.
        Restart(meanwhile: () => holder = File.Open(secret, FileMode.Open, FileAccess.ReadWrite, FileShare.None));
        Press("Play online");
        Await<LoginPrompt>();
        // The address is still known; only the password could not be read.
        Assert.That(Words, Has.Some.EqualTo(Email));
        Host.Press(Key.Escape);
        Await<LandingPrompt>();
        Assert.That(Game.TakeErrors(), Has.Exactly(1).Items.And.All.Contain("out of reach"));

        // The menu tries it about once a minute.
        holder!.Dispose();
        Host.RunUntil(AccountUtils.IsLoggedIn, seconds: 90);
    }

    /// <summary>
    /// The login stays remembered for 404, 408, 429, 502 and 504, which share one message, and is
    /// forgotten for 401, 403, 426 and 500. The two cases of 403 differ only in the text of the
    /// answer: "Account is banned." makes the message speak of a closed account, an empty answer
    /// asks for a new sign-in.
    /// </summary>
    [TestCase(401, "confirm your address", false)]
    [TestCase(403, "Please sign in again", false)]
    [TestCase(403, "has been closed", false, "Account is banned.")]
    [TestCase(404, "doesn't answer just now", true)]
    [TestCase(408, "doesn't answer just now", true)]
    [TestCase(426, "too old", false)]
    [TestCase(429, "doesn't answer just now", true)]
    [TestCase(500, "didn't work", false)]
    [TestCase(502, "doesn't answer just now", true)]
    [TestCase(504, "doesn't answer just now", true)]
    public void A_refusal_is_told_once_and_mostly_forgets_the_password(int status, string words, bool isRemembered, string answer = "")
    {
        Remember();
        Services.Refuse("userpassauth", status, answer);

        var login = Begin(new LoginIfNeeded(onlyAuto: false));
        Acknowledge(words);
        // For this status the form returns after the message, and the command isn't complete until
        // that is closed too. Closing it must not replace the result: the code checked below is
        // still the one the service gave.
        if (status == LoginFailure.WrongPassword)
        {
            Await<LoginPrompt>();
            Host.Press(Key.Escape);
        }
        Game.RunUntil(() => login.Completed);

        Assert.That((login.Status().Code, IsRemembered, Prefs.RememberAutoLogin.Get().Get()), Is.EqualTo((status, isRemembered, isRemembered)));
        Game.TakeErrors();
    }

    /// <summary>
    /// An empty string skips its step. The first case waits until the login gives up and reads why,
    /// the second breaks it off with "Stop waiting" and has no message to read, the third gets an
    /// unreadable answer.
    /// </summary>
    [TestCase(Fault.Slow, "", "Signing in didn't work")]
    [TestCase(Fault.Slow, "Stop waiting", "")]
    [TestCase(Fault.Garbled, "", "doesn't answer just now")]
    public void A_service_that_never_answers_costs_no_remembered_password(Fault fault, string press, string message)
    {
        Remember();
        Services.Break(fault, "userpassauth");
        Press("Play online");
        if (press != "")
            Press(press);
        if (message != "")
            Read(message);
        // A late message would show up in this time; only after it does a lone LandingPrompt prove
        // that nothing more came.
        Host.RunSeconds(2);
        Assert.That((Prompts is [LandingPrompt], IsRemembered), Is.EqualTo((true, true)));

        Services.Mend();
        // No form is filled in this time, so the login can only succeed with the password that was
        // remembered.
        Press("Play online");
        Game.RunUntil(AccountUtils.IsLoggedIn);
        Game.TakeErrors();
    }

    /// <summary>
    /// [Values] without arguments runs the test once for each value of Fault.
    /// </summary>
    [Test]
    public void A_silent_login_that_fails_shows_nothing_and_is_tried_again([Values] Fault fault)
    {
        Remember();
        Services.Break(fault, "userpassauth");

        Run(new LoginIfNeeded(onlyAuto: true));

        Assert.That((Prompts is [LandingPrompt], AccountUtils.IsLoggedIn(), Prefs.RememberAutoLogin.Get().Get()), Is.EqualTo((true, false, true)));

        Services.Mend();
        // This one may ask, but nothing here would answer it: it has to get in with the saved
        // password, which the failed silent try must have left alone.
        Begin(new LoginIfNeeded(onlyAuto: false));
        Game.RunUntil(AccountUtils.IsLoggedIn);
        Game.TakeErrors();
    }

    /// <summary>As after a match in another name, when the first menu opens and the account is restored.</summary>
    [Test]
    public void Two_silent_logins_at_once_are_one_try()
    {
        Remember();

        // The menu would try as well, now or a moment later.
        Stage.Scenes.Find<KeepSignedIn>()!.DestroyNow();
        // A slow answer keeps the first login under way while the second begins. With a quick one
        // they might merely follow each other.
        Services.Break(Fault.Slow, "userpassauth");
        var (one, other) = (Begin(new LoginIfNeeded(onlyAuto: true)), Begin(new LoginIfNeeded(onlyAuto: true)));
        Game.RunUntil(() => one.Completed && other.Completed);

        // A single visit shows that the second command shared the request of the first and sent
        // none of its own.
        Assert.That(Services.VisitsTo("userpassauth"), Is.EqualTo(1));
    }

    [Test]
    public void Whoever_gives_up_reads_no_message()
    {
        AddMira();
        Start();
        var login = Begin(new LoginIfNeeded(onlyAuto: false));
        Await<LoginPrompt>();
        Host.Press(Key.Escape);
        Game.RunUntil(() => login.Completed);

        Assert.That((login.Status().Code, Prompts.Count), Is.EqualTo((LoginIfNeeded.Canceled, 1)));
    }

    [Test]
    public void Whoever_refuses_the_terms_is_logged_out_everywhere()
    {
        TypePassword();
        Await<EulaPrompt>();
        // The connection must stand before the terms are refused, or its absence at the end would
        // not show that it was taken down.
        Game.RunUntil(() => Platform.Connected);
        Host.Press(Key.Escape);
        Acknowledge("signed out");
        Host.RunSeconds(2);

        Assert.That((AccountUtils.IsLoggedIn(), IsRemembered, Platform.Connected), Is.EqualTo((false, false, false)));
    }

    [Test]
    public void A_wrong_password_or_closed_terms_lead_back_to_the_form_which_still_has_what_was_right()
    {
        AddMira();
        Start();
        // One command lasts through all three rounds of the form and completes only once the terms
        // are accepted.
        var login = Begin(new LoginIfNeeded(onlyAuto: false));
        Fill<LoginPrompt>(Email, "wrong4me");
        Acknowledge("don't match");
        // Only the password is given, so the address of the first try must still stand in the
        // form.
        Fill<LoginPrompt>(Password);
        Await<EulaPrompt>();
        Host.Press(Key.Escape);
        Acknowledge("signed out");
        Await<LoginPrompt>();
        // Enter alone sends the form again: after closed terms, address and password must both
        // have stayed.
        Host.Press(Key.Enter);
        AcceptTerms();
        Game.RunUntil(() => login.Completed);

        Assert.That((login.Status().Succeeded, AccountUtils.IsLoggedIn()), Is.EqualTo((true, true)));
    }

    [Test]
    public void Who_comes_while_a_silent_login_asks_about_the_terms_waits_without_a_curtain_over_them()
    {
        Remember();
        // Silent means without a form, not without the terms. The first command stops at them, and
        // AcceptTerms must be able to reach them although the second is waiting as well.
        var (silent, second) = (Begin(new LoginIfNeeded(onlyAuto: true)), Begin(new LoginIfNeeded(onlyAuto: false)));
        AcceptTerms();
        Game.RunUntil(() => silent.Completed && second.Completed);

        Assert.That((second.Status().Succeeded, AccountUtils.IsLoggedIn()), Is.EqualTo((true, true)));
    }

    [Test]
    public void A_token_that_comes_after_the_time_limit_logs_nobody_in()
    {
        // The answer takes 35 seconds, longer than the login waits for it. The message therefore
        // comes first, and the 20 seconds after it give the late token time to arrive.
        Services.Slowness = TimeSpan.FromSeconds(35);
        Services.Break(Fault.Slow, "userpassauth");
        TypePassword();
        Acknowledge("didn't work");
        Host.RunSeconds(20);

        // The cast gives the null a type; a tuple with a bare null has none that EqualTo could
        // take.
        Assert.That((PlatformProvider.Token, AccountUtils.IsLoggedIn()), Is.EqualTo(((object?)null, false)));
        Game.TakeErrors();
    }

    [Test]
    public void A_match_waits_for_no_login_and_the_menus_try_again_after_it()
    {
        TypePassword();
        AcceptTerms();
        Services.Slowness = TimeSpan.FromSeconds(20);
        // Set before the restart, so that the login of the new run is the one that meets the slow
        // service.
        Services.Break(Fault.Slow, "userpassauth");
        Restart();
        Game.Start(Setups.Solo());
        var player = AccountUtils.GetLocalAccountID();
        Game.Play(3);
        // Longer than the 20 seconds of the answer: even when that is due, the match keeps the
        // account ID it began with.
        Host.RunSeconds(25);
        Assert.That((AccountUtils.IsLoggedIn(), AccountUtils.GetLocalAccountID()), Is.EqualTo((false, player)));

        Services.Mend();
        Go("Settings", "Save and leave");
        Game.RunUntil(AccountUtils.IsLoggedIn);
    }

    [Test]
    public void Nor_does_the_next_match_which_begins_as_soon_as_the_menus_are_back()
    {
        TypePassword();
        AcceptTerms();
        Game.Start(Setups.Solo());
        Game.Leave();
        Services.Slowness = TimeSpan.FromSeconds(20);
        Services.Break(Fault.Slow, "userpassauth");
        Restart();

        // The cast is needed because a collection expression has no type of its own and foreach
        // gives it none. The second match begins right after Game.Leave, so a login tried in the
        // menus between them is still waiting for its slow answer.
        foreach (var setup in (TricksMatchInitData[])[Setups.Solo(), ChallengeLadder.All().First()])
        {
            Game.Start(setup);
            var player = AccountUtils.GetLocalAccountID();
            Host.RunSeconds(25);
            Assert.That((AccountUtils.IsLoggedIn(), AccountUtils.GetLocalAccountID()), Is.EqualTo((false, player)), setup.scenarioName);
            Game.Leave();
        }
    }

    /// <summary>
    /// The cases give whether the player is logged in before the game, the password typed during it
    /// (null signs out instead) and whether they are logged in at its end. A wrong password leaves
    /// them logged out, and the game must count even so.
    /// </summary>
    [TestCase(false, Password, true)]
    [TestCase(false, "wrong4me", false)]
    [TestCase(true, null, false)]
    public void A_game_counts_though_its_player_has_logged_in_or_out_meanwhile(bool wasLoggedIn, string? password, bool isLoggedIn)
    {
        AddMira();
        Start();
        if (wasLoggedIn)
        {
            LogInFromSettings(Password);
            Go("Done");
        }
        var challenge = ChallengeLadder.All().ElementAt(1);
        challenge.randomSeed = 1;
        // One point short of victory, so that the match is soon won: with a victoryScore of 50 the
        // player would begin at 49.
        challenge.tricksPlayers![0].startingPoints = challenge.victoryScore - 1;
        Game.Start(challenge);
        Game.Play(3);
        // Fired under the account ID of this moment, before logging in or out can change it.
        // Challenge 1006 must still show it after the game.
        new GeneralEvent("woodcutter_a_monarch", AccountUtils.GetLocalAccountID()).Fire();

        if (password is not null)
            LogInFromSettings(password);
        else
            Go("Settings", "Account", "Sign out", "OK");
        Go("Back to the game");
        Game.Play();

        Await<EndOfGamePrompt>();
        Assert.That(ChallengeUtil.HasCompletedChallenge(challenge.scenarioName));
        Assert.That(Challenges.ChallengesByID[1006].Progress, Is.EqualTo(1), "a feat of before");
        Go("Back to the menu");
        Await<LandingPrompt>();
        var account = isLoggedIn ? PlatformProvider.Token!.ToSerializableAccount().AccountID : AccountUtils.GetPlayerAccountID(0);
        Assert.That((AccountUtils.IsLoggedIn(), AccountUtils.GetLocalAccountID()), Is.EqualTo((isLoggedIn, account)));
    }

    [Test]
    public void Progress_follows_its_player_to_another_device_though_another_logs_in_while_it_is_sent()
    {
        TypePassword();
        AcceptTerms();
        Game.RunUntil(AccountUtils.IsLoggedIn);
        var mira = ZYVPlayerPrefs.GetString(OfflineChallenges.LastAccountKey);
        // Sending takes 9 seconds, so the progress is still on its way when the other account logs
        // in and 5 seconds pass.
        Services.Slowness = TimeSpan.FromSeconds(9);
        Services.Break(Fault.Slow, "progress");
        Challenges.CheatChallengeProgress(progress: 1, start: 1, end: 1);
        Challenges.TryToSyncProgressWithServer();

        Services.AddAccount("corvin@example.org", Password, "Corvin");
        AccountUtils.ClearProviders();
        var next = Begin(new ZOVLogin("corvin@example.org", Password));
        Host.RunSeconds(5);
        Services.Mend();
        Game.RunUntil(() => next.Completed && !Challenges.IsSyncing);
        // The progress belongs to the first account and must not turn up under the one that logged
        // in meanwhile.
        Assert.That(Challenges.Challenges[0].Progress, Is.Zero);

        // Without the local copy this device is like a new one: the 1 read below has to come from
        // the service.
        ZYVPlayerPrefs.DeleteKey(mira + OfflineChallenges.ProgressPrefKey);
        Run(new ZOVLogin(Email, Password));
        Assert.That(Challenges.Challenges[0].Progress, Is.EqualTo(1));
    }

    [TestCase("corvin@example.org", true)]
    [TestCase(Email, false)]
    public void Back_in_the_menus_the_remembered_player_is_logged_in_again_unless_that_still_holds(string playedAs, bool changesToken)
    {
        TypePassword();
        AcceptTerms();
        // Renaming the token makes it look as if the match had been played under that account.
        // With the remembered address the token still fits and is kept; with another it has to be
        // replaced.
        PlatformProvider.Token!.Username = playedAs;
        var token = PlatformProvider.Token;

        // Begun before the change of scene, so that it is already under way when the menus come
        // back.
        var restoring = Begin(new RestoreAccountOnReturnToScene(SceneNames.Menus));
        Game.Run(new ChangeScene(SceneNames.Menus, forced: true));
        Game.RunUntil(() => restoring.Completed);

        Assert.That((PlatformProvider.Token?.Username, PlatformProvider.Token != token), Is.EqualTo((Email, changesToken)));
    }

    /// <summary>The landing menu's own login has no part in this.</summary>
    private void Remember()
    {
        AddMira();
        Start();
        // Saved only after Start, so the game came up with nothing to log in with.
        AccountUtils.SaveCredentials(Email, Password, "Mirabelle", "1001");
    }

    /// <summary>
    /// Expects the terms after the right password. After any other it expects the refusal, then
    /// closes the form that returns, so the caller goes on from the settings either way.
    /// </summary>
    private void LogInFromSettings(string password)
    {
        Go("Settings", "Account");
        Fill<LoginPrompt>(Email, password);
        if (password == Password)
            AcceptTerms();
        else
        {
            Acknowledge("don't match");
            Await<LoginPrompt>();
            Host.Press(Key.Escape);
        }
    }

    /// <summary>
    /// Returns while the command is still running: the terms come next, and the caller has to
    /// answer them.
    /// </summary>
    private LoginIfNeeded TypePassword()
    {
        AddMira();
        Start();
        var login = Begin(new LoginIfNeeded(onlyAuto: false));
        Fill<LoginPrompt>(Email, Password);
        return login;
    }

    /// <summary>
    /// Only for commands that need no answer from the player, because nothing can be pressed while
    /// this waits.
    /// </summary>
    private T Run<T>(T command) where T : Command
    {
        Begin(command);
        Game.RunUntil(() => command.Completed);
        return command;
    }

    private static T Begin<T>(T command) where T : Command
    {
        CommandUtil.Execute(command);
        return command;
    }
}
