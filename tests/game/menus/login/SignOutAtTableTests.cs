/*
 * Signs players out, or in as somebody else, while they sit at an online table, and checks who is
 * logged in, whether the table is left and what becomes of the game. SitDownForGood seats
 * Mirabelle with a remembered login; the tests then go through Settings and Account, often by way
 * of AskForAnother and SignIn. An ordinary game goes on at the service and can be found again,
 * while a live one has to be given up first. When a game has just ended, its result is shown
 * before anything else happens.
 */
using marro.src.account;
using ravirorade.menus;
using ravirorade.menus.prompts;
using ravirorade.settings;
using Services;
using Stage;
using Stage.Drawing;
using tricks.match;
using vorn.src.preferences;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>The next person at a device never sits where the one before sat.</summary>
public sealed class SignOutAtTableTests : OnlineMatchTest
{
    private const string CorvinsEmail = "corvin@example.org";

    [Test]
    public void Who_signs_out_leaves_the_table_and_finds_the_game_again([Values] bool isOffline)
    {
        SitDownForGood();
        Press("Settings");
        Press("Account");
        // Cut only after the account page is open, so that the sign-out itself is what has to
        // manage without the service.
        if (isOffline)
            Host.Network.Pretended = Reachability.None;
        Press("Sign out");

        Read("Your game waits for you under Play online.");
        Await<SettingsPrompt>();
        Host.RunSeconds(10);
        Assert.That((Game.IsInMenus, AccountUtils.IsLoggedIn(), Services.Awaits(Mirabelle)), Is.EqualTo((true, false, false)));
        // She has left the table, not the game: the service still counts her as playing, and so
        // she finds it in the list below.
        Assert.That(Services.IsPlaying(Mirabelle));

        Host.Network.Pretended = Reachability.LocalNetwork;
        Press("Account");
        SignIn(Email);
        Await<SettingsPrompt>();
        Press("Done");
        Press("Play online");
        Press("Row");
        Game.RunUntil(() => Game.IsAtTable);
        Assert.That(Game.RunToChoice());
        Game.TakeErrors();
    }

    [Test]
    public void Who_signs_in_as_another_leaves_the_table_of_the_one_before()
    {
        SitDownForGood();
        Services.AddAccount(CorvinsEmail, Password, "Corvin");
        AskForAnother();
        SignIn(CorvinsEmail);

        Read("Its game waits");
        AcceptTerms();
        Await<SettingsPrompt>();
        Press("Account");
        Host.RunSeconds(10);
        // Ten seconds have passed with the new account, and nothing of the former player's games
        // may show in its menus.
        Assert.That(ContinueGamesBadge.HasGames, Is.False, "It was Mira's turn.");
        Assert.That(Words, Has.Member("Signed in as Corvin+1003"));
        Assert.That((Game.IsInMenus, Services.Awaits(Mirabelle), Services.IsPlaying(Mirabelle)), Is.EqualTo((true, false, true)));
    }

    [Test]
    public void Who_gives_up_signing_in_as_another_still_sits_there()
    {
        SitDownForGood();
        AskForAnother();
        Press("back");
        Await<AccountActionsPrompt>();
        Press("Done");
        Press("Back to the game");

        // Opening the form and leaving it must change nothing: the login, the saved password and
        // the seat all stay.
        Assert.That((AccountUtils.IsLoggedIn(), AccountUtils.RememberedPassword), Is.EqualTo((true, Password)));
        Assert.That(Game.Play(3), Is.EqualTo(3));
    }

    [TestCase("Sign out")]
    [TestCase("Use another account")]
    public void A_live_game_is_given_up_only_if_the_player_says_so(string wish)
    {
        SitDownForGood(new() { ["matchType"] = "Live" });
        Services.AddAccount(CorvinsEmail, Password, "Corvin");
        // Some cards have to be played first. Before that, leaving is offered as "Call it off" and
        // not as "Give up".
        Game.Play(3);
        Game.RunToChoice();
        Press("Settings");
        Press("Account");

        Wish();
        Press("Keep playing");
        Await<AccountActionsPrompt>();
        // "Keep playing" takes the wish back completely, even if another account's password has
        // been typed by then.
        Assert.That((AccountUtils.IsLoggedIn(), AccountUtils.RememberedPassword, Game.IsAtTable), Is.EqualTo((true, Password, true)));

        Wish();
        Press("Give up");
        Read("You have given up this game.");
        if (wish == "Sign out")
            Read("You are signed out.");
        else
            AcceptTerms();
        Await<SettingsPrompt>();
        // Unlike an ordinary game, this one is over at the service too and can't be resumed.
        Assert.That((Game.IsInMenus, Services.IsPlaying(Mirabelle)), Is.EqualTo((true, false)));

        void Wish()
        {
            Press(wish);
            // For another account the form comes first. The question about the live game follows
            // only when it has been filled in.
            if (wish != "Sign out")
                SignIn(CorvinsEmail);
        }
    }

    [Test]
    public void Who_cannot_even_give_up_a_live_game_is_signed_out_all_the_same([Values] bool isFirstTrick)
    {
        SitDownForGood(new() { ["matchType"] = "Live" });
        if (!isFirstTrick)
            Game.Play(3);
        Game.RunToChoice();
        Press("Settings");
        Press("Account");
        Press("Sign out");
        // Cut between the question and the answer, so giving up can't reach the service. The
        // player must be signed out in spite of that.
        Host.Network.Pretended = Reachability.None;
        Press(isFirstTrick ? "Call it off" : "Give up");

        if (!isFirstTrick)
            Read("You have given up this game.");
        Read("You are signed out.");
        Assert.That((Game.IsInMenus, AccountUtils.IsLoggedIn()), Is.EqualTo((true, false)));
        Game.TakeErrors();
    }

    [Test]
    public void Who_signs_out_as_the_game_ends_sees_the_result_first()
    {
        SitDownForGood();
        Game.Play(3);
        Press("Settings");
        Press("Account");
        // The opponent resigns while the settings are open, so the game ends beneath them and the
        // sign-out meets a finished table.
        Opposite.Resign();
        Game.RunUntil(() => Table.gameOver);
        Press("Sign out");

        Read("You are signed out.");
        Assert.That(AccountUtils.IsLoggedIn(), Is.False);
        // The finished table is still there behind the settings; signing out has not thrown the
        // player into the menus.
        Press("Back to the game");
        Assert.That(Words, Has.Member("Victory").And.Some.StartsWith("Achieved: "));
        Press("Back to the menu");
        Await<LandingPrompt>();
        // Time in which the menus might log the former player in again; the sign-out has to last.
        Host.RunSeconds(10);
        Assert.That(AccountUtils.IsLoggedIn(), Is.False);
    }

    [Test]
    public void Who_signs_in_as_another_as_the_game_ends_sees_the_result_first_and_then_the_terms()
    {
        SitDownForGood();
        Services.AddAccount(CorvinsEmail, Password, "Corvin");
        Game.Play(3);
        AskForAnother();
        Opposite.Resign();
        Game.RunUntil(() => Table.gameOver);
        SignIn(CorvinsEmail);

        // The terms of the new account wait until the result has been seen. They come only on the
        // way back to the menu.
        Press("Back to the game");
        Assert.That(Words, Has.Member("Victory"));
        Press("Back to the menu");
        AcceptTerms();
        Await<LandingPrompt>();
        // The cast takes the text out of the preference; otherwise the tuple would hold the
        // preference itself and not a string.
        Assert.That((AccountUtils.IsLoggedIn(), (string)Prefs.RememberedScreenname), Is.EqualTo((true, "Corvin")));
    }

    [Test]
    public void Over_the_results_nobody_is_asked_for_another_account()
    {
        SitDownForGood();
        Game.Play(3);
        Press("Settings");
        Press("Account");
        Opposite.Resign();
        // Waits for the prompt with the results, not just for gameOver as the tests above do. From
        // here on, another account is refused before any form appears.
        Game.RunUntil(() => Prompts.OfType<EndOfGamePrompt>().Any());
        Press("Use another account");
        Read("This game is over.");
        Await<AccountActionsPrompt>();
    }

    [Test]
    public void Who_signs_in_with_a_live_game_of_their_own_goes_on_with_that()
    {
        SitDownForGood();
        var corvin = Services.AddAccount(CorvinsEmail, Password, "Corvin");
        var game = Services.BeginGame(corvin, Bobby.Account, new() { ["matchType"] = "Live" }).GameID!;
        // Keeps the opponent at the new table until the end of the test, so that the game can
        // reach a choice.
        using var opposite = Bobby.Play(game);
        AskForAnother();
        SignIn(CorvinsEmail);
        Read("Its game waits");

        // The new account is led straight to its own live game, and the settings it came from must
        // be gone.
        Game.RunUntil(() => Table?.GameSession?.GameID == game);
        Assert.That(Game.RunToChoice());
        Assert.That((Prompts.OfType<SettingsPrompt>().Any(), Services.Awaits(Mirabelle)), Is.EqualTo((false, false)));
    }

    private void AcceptTerms()
    {
        Await<EulaPrompt>();
        Press("I accept the terms of use");
        Press("Continue");
    }

    /// <summary>
    /// Leaves the form open; the caller fills it in or goes back.
    /// </summary>
    private void AskForAnother()
    {
        Press("Settings");
        Press("Account");
        Press("Use another account");
        Await<LoginPrompt>();
    }

    private void SignIn(string email)
    {
        Await<LoginPrompt>();
        FillIn(email, Password);
    }

    /// <summary>Mira's device remembers her.</summary>
    private void SitDownForGood(Dictionary<string, string>? options = null)
    {
        SitDown(options);
        AccountUtils.SaveCredentials(Email, Password, "Mirabelle", "1001");
        // Accepted for the player who sits down, so that she isn't asked when she signs in again.
        Prefs.AcceptedEULA.Set(true);
        // Set last, so that seating her is still quick while the changes of menu under test take
        // their time.
        Host.SkipsAnimations = false;
    }
}
