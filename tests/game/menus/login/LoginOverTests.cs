/*
 * Ends or refuses logins at the service while the device still believes in them, and checks what
 * the player reads and where they land. BeginRemembered starts a match, at the table or away from
 * it, and saves the credentials, so that the game could sign in again by itself. A test then
 * changes the service's side, through EndLogins, a new Mirabelle.Password or a refusal of
 * "getgames", and heads for a game. Where the remembered password no longer works, SignIn types
 * the new one.
 */
using marro.src.account;
using ravirorade.match.commands;
using ravirorade.menus;
using ravirorade.menus.commands;
using ravirorade.menus.prompts;
using ravirorade.vesk.data;
using Services;
using Stage;
using Stage.UI;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;
using zyv.core.notifications;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>The services no longer accept a login. The player hears of it on the way to a game, and not of a typing error.</summary>
public sealed class LoginOverTests : OnlineMatchTest
{
    /// <summary>
    /// Given to the account at the service only. The device goes on remembering Password, which is
    /// then refused.
    /// </summary>
    private const string OtherPassword = "wheel5";

    /// <summary>
    /// Four ways and two states of the password make eight cases. With a good password the message
    /// is enough and no form comes; with a bad one the player has to fill it in.
    /// </summary>
    [Test]
    public void On_the_way_to_a_game_the_player_signs_in_again([Values("a game", "the list", "the lobby", "the table")] string way, [Values] bool isPasswordGood)
    {
        BeginRemembered(atTable: way == "the table");
        if (way is "a game" or "the list")
        {
            Press("Play online");
            Control("Row");
        }

        // At its next look for games, the first menu would notice it by itself.
        if (way == "the lobby")
        {
            foreach (var badge in Scenes.FindAll<ContinueGamesBadge>())
                badge.enabled = false;
        }
        Services.EndLogins();
        if (!isPasswordGood)
            Mirabelle.Password = OtherPassword;

        // "the list" has no branch: the list is open already and notices the ended login when it
        // next looks for games.
        if (way == "a game")
            CommandUtil.Execute(new EnterOnlineGame(new ZOVPlayTurnCommand(Session.GameID!, 0, ZOVMatchTypes.CasualType)));
        else if (way == "the lobby")
            Press("Play online");
        else if (way == "the table")
            CommandUtil.Execute(new ZOVReloadMatch());
        Read("You are no longer signed in.");
        if (!isPasswordGood)
            SignIn();

        // From the table the player is taken back to the first menu and has to open the list; the
        // other ways lead on to it.
        if (way == "the table")
            Press("Play online");
        Await<OnlineMatchesPrompt>();
        Press("Row");
        Game.RunUntil(() => Game.IsAtTable);
        Assert.That(Game.RunToChoice());
        Game.TakeErrors();
    }

    [Test]
    public void Whoever_comes_back_with_an_old_password_is_blamed_for_no_typing_error()
    {
        BeginRemembered(atTable: false);
        Mirabelle.Password = OtherPassword;
        Restart();
        // The login from memory has time to fail here. It must do so unseen, as the message is
        // read only after "Play online" is pressed.
        Host.RunSeconds(5);
        Press("Play online");
        Read("no longer works. Please sign in again.");
        SignIn();
        Await<OnlineMatchesPrompt>();
        // The password typed last has replaced the old one, so the next run can use it.
        Assert.That(AccountUtils.RememberedPassword, Is.EqualTo(OtherPassword));
        Game.TakeErrors();
    }

    /// <summary>It may not know the newest logins yet.</summary>
    [Test]
    public void A_right_password_is_not_refused_without_a_word_while_the_game_service_says_no([Values] bool isTyped)
    {
        BeginRemembered(atTable: false);
        // Without saved credentials the form has to come; with them the game signs in by itself.
        if (isTyped)
            AccountUtils.ClearCredentials();
        // Only the list of games is refused. The login itself succeeds, so the password is right
        // and yet the player gets a 401.
        Services.Refuse("getgames", 401);
        Restart();
        Press("Play online");
        if (isTyped)
        {
            Await<LoginPrompt>();
            FillIn(Email, Password);
        }
        Read("You are no longer signed in.");
        Game.TakeErrors();
    }

    /// <summary>There the games on this device wait.</summary>
    [Test]
    public void Who_is_refused_again_and_again_gets_back_to_the_first_menu()
    {
        BeginRemembered(atTable: false);
        Services.Refuse("getgames", 401);
        Press("Play online");
        Read("You are no longer signed in.");
        // The second message follows the new login, which "getgames" refuses as well. After that
        // the game gives up and doesn't ask a third time.
        Read("You are no longer signed in.");
        Game.RunUntil(() => Game.IsAtLandingMenu);
        Game.TakeErrors();
    }

    [Test]
    public void Who_stays_in_the_first_menu_is_signed_in_again_without_a_word_and_hears_of_a_challenge()
    {
        Start();
        BringBoth();
        Remember();
        Finder.FindOrThrow<Notifications>().Request();
        Host.RunSeconds(1);
        Services.EndLogins();
        // Begun after the logins have ended: the challenge can only reach her if the game has
        // signed in again, and no form is filled in for that.
        Services.BeginGame(Bobby.Account, Mirabelle, new() { ["gameType"] = "FriendChallenge", ["FriendGame"] = "True" });
        Await<ChallengePrompt>();
        Game.TakeErrors();
    }

    /// <summary>The list of her games does so every ten seconds. It outlasts the login until the menus have changed.</summary>
    [Test]
    public void Who_leaves_the_online_screen_just_before_it_looks_again_reads_nothing_of_that()
    {
        BeginRemembered(atTable: false);
        Press("Play online");
        Control("Row");
        // A quarter of a second before the list looks again, so that this falls into the way back.
        Host.RunSeconds(9.75f);
        Services.Break(Fault.Slow, "userpassauth");
        // With animations the change of menus takes time, and the list is still there when its ten
        // seconds are over.
        Host.SkipsAnimations = false;
        Press("back");
        Host.RunSeconds(2);
        Assert.That(Game.IsAtLandingMenu);
    }

    /// <summary>Her address stands there already.</summary>
    private void SignIn()
    {
        Await<LoginPrompt>();
        Assert.That(Scenes.FindAll<TextField>().Select(field => field.Text), Has.Member(Email));
        FillIn(OtherPassword);
    }

    private void BeginRemembered(bool atTable)
    {
        if (atTable)
            SitDown();
        else
            BeginMatch();
        Remember();
    }

    private static void Remember()
    {
        AccountUtils.SaveCredentials(Email, Password, "Mirabelle", "1001");
        // Accepted beforehand, because no test here answers the terms and they would stand in the
        // way after a login.
        Prefs.AcceptedEULA.Set(true);
    }
}
