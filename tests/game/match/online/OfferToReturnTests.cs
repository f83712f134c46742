/*
 * Makes the way back to a running table fail and checks the question that then offers another try
 * in the menus. Lose plays a few cards, remembers the open choice, breaks the named endpoints and
 * reloads the match until the question stands. Each test then answers it, signs out, follows a
 * link or ends the game, and Return proves that the same choice is offered again at the table.
 */
using marro;
using marro.src.account;
using ravirorade.match.commands;
using ravirorade.menus.prompts;
using ravirorade.settings;
using Services;
using Stage;
using Vesk.json;
using Vesk.messages;
using Vesk.utils.ids;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;
using zyv.core.notifications;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>The way to a table has failed and led to the menus, but the game goes on.</summary>
public sealed class OfferToReturnTests : OnlineMatchTest
{
    /// <summary>
    /// Set by Lose from the choice open before the reload and compared by Return, which therefore
    /// needs Lose to have run first.
    /// </summary>
    private List<EntityID> offered = null!;

    [TestCase("playturn", "The game can't be opened.")]
    [TestCase("match", "The table can't be reached just now.")]
    public void The_player_can_try_again_until_there_is_a_table(string endpoint, string reason)
    {
        Lose(endpoint);
        // The endpoint refuses until it is mended, so the question must come back with its reason
        // after each of three presses.
        for (var times = 0; times < 3; times++)
        {
            Assert.That(Words, Has.Some.Contains(reason));
            Press("Back to the table");
            Host.RunSeconds(1);
            Await<ConfirmOrDenyPrompt>();
        }
        Services.Mend();
        Return();
    }

    [Test]
    public void So_can_one_who_has_been_signed_out_on_the_way()
    {
        // The sign-in is refused along with the table, so once the login is cleared the way back
        // fails at an earlier step and with a reason of its own.
        Lose("match", "userpassauth");
        AccountUtils.ClearProviders();
        Press("Back to the table");
        Read("The sign-in service doesn't answer just now.");
        Services.Mend();
        Return();
    }

    [Test]
    public void Who_was_signed_in_by_a_link_needs_no_password_for_that()
    {
        Lose("match");
        // Removes just the stored name and password. The login itself stays, and the return must
        // manage with that.
        AccountUtils.ClearCredentials();
        Services.Mend();
        Return();
    }

    [Test]
    public void Whom_a_link_has_led_to_a_table_meanwhile_is_not_asked_there()
    {
        Lose("match");
        AccountUtils.ClearCredentials();
        AccountUtils.ClearProviders();
        Press("Back to the table");
        Await<LoginPrompt>();
        Services.Mend();
        Scenes.Find<GameInit>()!.Instance_LinkActivated(Link);
        Game.RunUntil(() => Game.IsAtTable);
        Assert.That(Game.RunToChoice());
        // Leaves time for a login form or question from the abandoned attempt to appear over the
        // table.
        Host.RunSeconds(2);
        Assert.That(Prompts, Is.Empty);
        Game.TakeErrors();
    }

    [Test]
    public void Not_now_also_answers_the_notice_that_the_game_waits()
    {
        Lose("match");
        // The notice names the same game as the question. One "Not now" must do for both, so five
        // seconds later the menu is still free.
        Services.Notify(Mirabelle, JSON.ToJSON(new PBMTurnReady { GameID = Session.GameID, GameOptions = new() { ["matchType"] = "Casual" }, TurnNumber = 3 }));
        Finder.FindOrThrow<Notifications>().Request();
        Host.RunSeconds(2);
        Press("Not now");
        Host.RunSeconds(5);
        Assert.That(Game.IsAtLandingMenu);
        Game.TakeErrors();
    }

    /// <summary>
    /// Runs once with the question answered and once with it left open; the news must get through
    /// either way.
    /// </summary>
    [Test]
    public void Who_has_won_meanwhile_hears_of_it([Values] bool answers)
    {
        Lose("match");
        Services.Mend();
        Bobby.Play(Session.GameID).Resign();
        Finder.FindOrThrow<Notifications>().Request();
        Host.RunSeconds(1);
        if (answers)
            Press("Not now");
        Read("Bobby has given up,\nand the game is yours.");
        Game.TakeErrors();
    }

    private void Lose(params string[] endpoints)
    {
        SitDown();
        // Stored credentials and accepted terms let the way back run without forms in between.
        // Tests that need the form clear them again.
        AccountUtils.SaveCredentials(Email, Password, "Mirabelle", "1001");
        Prefs.AcceptedEULA.Set(true);
        Game.Play(3);
        // Copied before the reload, which replaces the table and its choice.
        offered = [.. Game.Choice!.AvailableSelections];
        Services.Break(Fault.Refusing, endpoints);
        CommandUtil.Execute(new ZOVReloadMatch());
        Await<ConfirmOrDenyPrompt>();
    }

    private void Return()
    {
        Press("Back to the table");
        Game.RunUntil(() => Game.IsAtTable);
        Assert.That(Game.RunToChoice());
        // Compares without regard to order: the same selections must be there, in whatever
        // sequence.
        Assert.That(Game.Choice!.AvailableSelections, Is.EquivalentTo(offered));
        Game.TakeErrors();
    }
}
