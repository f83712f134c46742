/*
 * Checks when the first menu logs the remembered player in without being asked, and when it must
 * hold back. Nearly every test begins with SignIn, which makes the account, logs in through the
 * form and notes the number of logins so far; Logins counts from there. A test then breaks, slows
 * or refuses a service, usually restarts the game or clears its providers to lose the login, and
 * lets time pass. Attempts follow each other at intervals of about a minute, which explains most
 * of the waiting times.
 */
using System.Collections;
using marro.src.account;
using offlineChallenges;
using ravirorade.match.commands;
using ravirorade.menus.commands;
using ravirorade.menus.prompts;
using ravirorade.menus.prompts.behaviours;
using ravirorade.settings;
using Services;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Vesk.utils.ids;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.platform.providers;

namespace Tests;

/// <summary>The first menu signs the remembered player in, again and again but never in a hurry, and leaves the last word to the player.</summary>
public sealed class KeepSignedInTests : AccountTest
{
    private const string CorvinsEmail = "corvin@example.org";

    /// <summary>
    /// Set at the end of SignIn. Without it the login through the form would count among the silent
    /// ones.
    /// </summary>
    private int loginsBefore;

    private static OfflineChallenges Store => Finder.FindOrThrow<OfflineChallenges>();

    /// <summary>All that the service was asked for since <see cref="SignIn"/>.</summary>
    private int Logins => Services.VisitsTo("userpassauth") - loginsBefore;

    [Test]
    public void A_service_that_refuses_fresh_logins_gets_one_a_minute()
    {
        SignIn();
        // The login itself works, but the next service turns it down, so the game has reason to
        // log in again at once. In 170 seconds there is room for tries at about 0, 60 and 120,
        // which makes three.
        Services.Refuse("getgames", 401);
        Host.RunSeconds(170);

        Assert.That(Logins, Is.EqualTo(3));
        Game.TakeErrors();
    }

    /// <summary>
    /// Without a network no login is tried, however long it lasts. A refusal comes at once and
    /// leaves room for three tries in 170 seconds; a slow service uses up time in each try, so two
    /// fit.
    /// </summary>
    [TestCase(null, 10, 0)]
    [TestCase(null, 300, 0)]
    [TestCase(Fault.Cut, 50, 1)]
    [TestCase(Fault.Refusing, 170, 3)]
    [TestCase(Fault.Slow, 170, 2)]
    public void Who_starts_during_an_outage_is_signed_in_soon_after_it(Fault? fault, float seconds, int tries)
    {
        SignIn();
        if (fault is { } broken)
            Services.Break(broken, "userpassauth");
        else
            BeforeEachStart += static host => host.Network.Pretended = Reachability.None;
        Restart();
        Host.RunSeconds(seconds);
        Assert.That((AccountUtils.IsLoggedIn(), Logins), Is.EqualTo((false, tries)));

        Services.Mend();
        Host.Network.Pretended = Reachability.LocalNetwork;
        Game.RunUntil(AccountUtils.IsLoggedIn);
        Assert.That(Prompts, Has.Count.EqualTo(1));
        Game.TakeErrors();
    }

    [Test]
    public void A_login_that_took_long_is_not_thrown_away_for_what_is_asked_after_it()
    {
        SignIn();
        // The login takes 25 seconds and what is asked after it is just as slow. The count of one
        // shows that the login was kept, not begun again.
        Services.Slowness = TimeSpan.FromSeconds(25);
        Services.Break(Fault.Slow);
        Restart();
        Host.RunSeconds(90);

        Assert.That((AccountUtils.IsLoggedIn(), Logins), Is.EqualTo((true, 1)));
    }

    [Test]
    public void The_way_online_waits_ten_seconds_for_each_service_that_a_login_can_do_without()
    {
        SignIn();
        Services.Break(Fault.Slow, "progress", "checkforreconnectablelivegame");
        // Forgets the login, so that the way online has to go through a new one.
        AccountUtils.ClearProviders();
        Press("Play online");

        // Two slow services at ten seconds each make 20, and one second is left for the rest.
        Host.RunUntil(static () => Prompts[^1] is OnlineMatchesPrompt, seconds: 21);
    }

    [Test]
    public void Achievements_that_a_login_could_not_have_are_there_after_another_look_at_the_first_menu()
    {
        SignIn();
        Store.CheatChallengeProgress(progress: 1, start: 1, end: 1);
        Store.TryToSyncProgressWithServer();
        Game.RunUntil(static () => !Store.IsSyncing);
        // Removes the progress kept on the device for this account. After the restart it can come
        // from the service alone, which refuses at first, hence the 0 below.
        ZYVPlayerPrefs.DeleteKey(ZYVPlayerPrefs.GetString(OfflineChallenges.LastAccountKey) + OfflineChallenges.ProgressPrefKey);
        Services.Refuse("progress", 503);
        Restart();
        Host.RunSeconds(5);
        Assert.That((AccountUtils.IsLoggedIn(), Store.Challenges[0].Progress), Is.EqualTo((true, 0)));

        Services.Mend();
        // Leaving the first menu and coming back is what sets off the new look. Logins stays at 1,
        // so the progress is fetched with the login that is there.
        Go("Play", "back");
        Await<LandingPrompt>();
        Game.RunUntil(static () => Store.Challenges[0].LastCheckedProgress == 1);
        Host.RunSeconds(1);
        Assert.That((Store.Challenges[0].Progress, Logins), Is.EqualTo((1, 1)));
        Game.TakeErrors();
    }

    [Test]
    public void Achievements_on_their_way_to_the_service_count_once_though_it_names_them_already()
    {
        SignIn();
        Store.CheatChallengeProgress(progress: 1, start: 1, end: 1);
        Store.TryToSyncProgressWithServer();
        Game.RunUntil(static () => !Store.IsSyncing);
        // Recreates the moment in which the service has the progress but the device hasn't heard
        // so: checked up to 1, synced up to 0.
        Store.Challenges[0].Load(progress: 1, lastChecked: 1, lastSynced: 0);
        Services.Break(Fault.Slow, "progress");
        Store.TryToSyncProgressWithServer();
        Host.RunSeconds(1);
        // The sync already sent stays slow, while the new login gets its answers quickly. The
        // service's 1 and the 1 still on its way must not add up to 2.
        Services.Mend();
        AccountUtils.ClearProviders();
        Host.RunSeconds(5);

        Assert.That((AccountUtils.IsLoggedIn(), Store.IsSyncing, Store.Challenges[0].Progress), Is.EqualTo((true, true, 1)));
    }

    [Test]
    public void Who_signs_out_while_a_silent_login_is_halfway_stays_signed_out()
    {
        SignIn();
        // The login itself succeeds and what follows it hangs, so the player signs out in between.
        // The rest of that login must not bring the account back.
        BeSlow("progress");
        Restart();
        Game.RunUntil(AccountUtils.IsLoggedIn);
        Go("Settings", "Account", "Sign out");
        Acknowledge("signed out");
        Host.RunSeconds(90);

        Assert.That((AccountUtils.IsLoggedIn(), Prefs.RememberedUser.Get().Get()), Is.EqualTo((false, "")));
    }

    [Test]
    public void The_account_menu_waits_for_a_silent_login_and_asks_for_no_password()
    {
        SignIn();
        BeSlow("userpassauth");
        Restart();
        Go("Settings", "Account");

        Await<AccountActionsPrompt>();
    }

    [Test]
    public void Whoever_signs_in_as_another_meanwhile_gets_that_account()
    {
        SignIn();
        Services.AddAccount(CorvinsEmail, Password, "Corvin");
        BeSlow("userpassauth");
        Restart();
        Go("Settings", "Account", "Stop waiting");
        Await<LoginPrompt>();
        // The form of a remembered player needs no more than a password, so the address is
        // replaced here before FillIn types the password.
        Scenes.Find<LoginPromptBehaviour>()!.emailField.Text = CorvinsEmail;
        FillIn(Password);
        AcceptTerms();
        Await<SettingsPrompt>();

        // Both the current login and the remembered name have to be Corvin's, although a login for
        // Mira was under way.
        Assert.That((PlatformProvider.Token?.Username, Prefs.RememberedUser.Get().Get()), Is.EqualTo((CorvinsEmail, CorvinsEmail)));
    }

    [Test]
    public void Nobody_is_signed_in_beneath_an_open_form_nor_right_after_it()
    {
        SignIn();
        Services.Break(Fault.Cut, "userpassauth");
        Restart();
        Host.RunSeconds(5);
        Go("Settings", "Account");
        Await<LoginPrompt>();
        // From here a login would succeed, so it is the open form that holds it back for 90
        // seconds, and then a pause after closing for at least another 30.
        Services.Mend();
        Host.RunSeconds(90);
        Host.Press(Key.Escape);
        Await<SettingsPrompt>();
        Host.RunSeconds(30);
        Assert.That((AccountUtils.IsLoggedIn(), Logins), Is.EqualTo((false, 1)));

        Game.RunUntil(AccountUtils.IsLoggedIn);
    }

    /// <summary>
    /// A remembered player types just the password, a new one the address as well. A failed attempt
    /// in the form must not make the game remember somebody it didn't know.
    /// </summary>
    [TestCase(Fault.Refusing, "doesn't answer just now", true, Password)]
    [TestCase(Fault.Slow, "Signing in didn't work", true, Password)]
    [TestCase(Fault.Refusing, "doesn't answer just now", false, Email, Password)]
    public void Who_gives_up_during_an_outage_is_signed_in_after_it_only_if_remembered_before(
        Fault fault, string message, bool isRemembered, params string[] typed)
    {
        if (isRemembered)
            SignIn();
        else
            AddMira();
        Services.Break(fault, "userpassauth");
        if (isRemembered)
            Restart();
        else
            Start();
        Go("Settings", "Account");
        Fill<LoginPrompt>(typed);
        Acknowledge(message);
        Await<LoginPrompt>();
        Go("back");
        Await<SettingsPrompt>();
        Services.Mend();
        // More than the minute between two tries, so a remembered player gets at least one after
        // the service is back.
        Host.RunSeconds(90);

        Assert.That(AccountUtils.IsLoggedIn(), Is.EqualTo(isRemembered));
        Game.TakeErrors();
    }

    [Test]
    public void A_match_that_begins_keeps_its_player()
    {
        SignIn();
        CommandUtil.Execute(new EndlessStart());
        // Takes the login away while a match is starting. At the first menu this would bring a
        // silent login, but here none may come.
        AccountUtils.ClearProviders();
        Host.RunSeconds(5);

        Assert.That(Logins, Is.Zero);
    }

    /// <summary>
    /// Ends at the first menu, where the silent login works, with the account remembered. The count
    /// is taken last for Logins.
    /// </summary>
    private void SignIn()
    {
        AddMira();
        Start();
        Go("Settings", "Account");
        Fill<LoginPrompt>(Email, Password);
        AcceptTerms();
        Await<SettingsPrompt>();
        Go("Done");
        Await<LandingPrompt>();
        loginsBefore = Services.VisitsTo("userpassauth");
    }

    private void BeSlow(string endpoint)
    {
        Services.Slowness = TimeSpan.FromSeconds(10);
        Services.Break(Fault.Slow, endpoint);
    }

    /// <summary>
    /// A match that stays at its beginning for as long as the test runs. The steps after that
    /// throw, so that reaching one would be noticed.
    /// </summary>
    private sealed class EndlessStart : PlayMatchCommand
    {
        public override GameID GameID { get; } = new(Guid.NewGuid());

        protected override IEnumerator establishMatchContext()
        {
            // Yields on every round to hand control back; without that the loop would hang the
            // game.
            while (true)
                yield return null;
        }

        protected override string? GetChosenMap() => null;

        protected override IEnumerator setupSessionRelay() => throw new NotSupportedException();

        protected override DataComposition createGameData() => throw new NotSupportedException();
    }
}
