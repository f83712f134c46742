/*
 * Tests the table of an online game while further games wait: the button that leads to the next
 * one, the ways back to the menus, and errors that end the match. The setup begins three games
 * between Mirabelle and Bobby, sits down at the first and plays on until a choice is due. Tests
 * then act through the buttons, through messages sent by Services.Tell, or by running commands
 * directly. Several check Clock.Scale and the camera fade, since a jump between games must leave
 * neither altered.
 */
using marro.match.hud;
using marro.matchMaking.commands;
using Networking.game;
using ravirorade.match.commands;
using ravirorade.menus;
using ravirorade.vesk.data;
using Services;
using Stage;
using vorn.src.matchMaking.messages;
using vorn.src.menus;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.match.commands;
using zyv.core.session;
using zyv.core.trellServer;

namespace Tests;

/// <summary>Mira sits at one of her online games, while two others wait for her.</summary>
public sealed class OlderOnlineTableTests : OlderGameTest
{
    private ZYVGameSession current = null!;
    private ZYVGameSession[] others = [];

    [SetUp]
    public void SitDown()
    {
        Open();
        BringBoth();
        current = Begin();
        // These are begun after the current game, and the order counts: the button is expected to
        // lead to others[1], the one begun last.
        others = [Begin(), Begin()];
        var start = new PlayVeskOnlineMatch(current, isRejoin: false, ZOVMatchTypes.CasualType, retries: 0);
        Game.Run(start);
        Assert.That(Game.RunToChoice());
        Host.RunSeconds(1);
    }

    [Test]
    public void The_button_counts_the_games_that_wait_and_leads_to_the_last_of_them()
    {
        Control("Next game");
        // Two games wait; the one at this table is not counted.
        Assert.That(Words, Has.Member("2"));
        SavePicture("older-table-online");

        Press("Next game");
        Game.RunUntil(() => MatchModel.Find().GameID == others[1].GameID && Game.IsAtTable);
        Assert.That(Game.RunToChoice());
        Assert.That((Clock.Scale, MatchModel.Find().GameID), Is.EqualTo((1f, others[1].GameID)));
    }

    [Test]
    public void The_end_of_a_turn_draws_the_eye_to_it()
    {
        // Animations have to run here, as the button's growth beyond its normal size is what the
        // test waits for.
        Host.SkipsAnimations = false;
        var button = Scenes.Find<PlaymatNextGameButton>()!;
        Services.Tell(Mirabelle, current.GameID!, new PBMTurnFinished { GameID = current.GameID });
        Game.RunUntil(() => button.animator.transform.LocalScale.X > 1);
    }

    /// <summary>
    /// Values without arguments runs the test for each member of Fault.
    /// </summary>
    [Test]
    public void A_jump_that_gets_nowhere_ends_in_the_menus_at_the_usual_speed([Values] Fault fault)
    {
        Services.Break(fault, "gamestate");
        Press("Next game");
        AwaitScreen<GameSelectMenu>();
        // A failed jump must put back the speed, lift the black fade and drop the expectation of a
        // rejoin, or the next match would inherit them.
        Assert.That((Clock.Scale, MarroCameraFade.IsBlack(), MatchModel.Find().ExpectingRejoin), Is.EqualTo((1f, false, false)));
        Game.TakeErrors();
    }

    [Test]
    public void It_leads_on_without_a_lobby_to_tell()
    {
        // The session ends first, so the jump has to work without a lobby connection.
        SessionProvider.Find().Terminate(TrellSession.DisconnectReasons.Logout);
        Press("Next game");
        Game.RunUntil(() => MatchModel.Find().GameID == others[1].GameID);
    }

    [Test]
    public void Games_that_have_ended_meanwhile_are_no_goal()
    {
        foreach (var game in others)
        {
            // Bobby resigns from both waiting games, and each result is awaited so that the server
            // has closed the game before the count is renewed.
            using var opposite = Bobby.Play(game.GameID);
            opposite.Resign();
            Game.RunUntil(() => opposite.Results is not null);
        }
        var button = Scenes.Find<PlaymatNextGameButton>()!;
        button.UpdateCount();
        Game.RunUntil(() => !button.animator.gameObject.IsActive);
        // The button is hidden by now and cannot be pressed, so its method is called directly; the
        // player must stay at the table.
        button.GotoNextGameProvider();
        Host.RunSeconds(1);
        Assert.That((Game.IsAtTable, button.GameCount.Text), Is.EqualTo((true, "")));
    }

    [Test]
    public void The_way_to_the_menus_gives_nothing_up()
    {
        Press("To the menus", With.Keys);
        AwaitScreen<GameSelectMenu>();
        Assert.That(Services.IsPlaying(Mirabelle));
    }

    [Test]
    public void A_game_that_lasts_for_days_waits_for_its_player()
    {
        Press("Options", With.Keys);
        Press("Save and leave", With.Keys);
        AwaitScreen<GameSelectMenu>();
        Assert.That(Services.IsPlaying(Mirabelle));
    }

    [TestCase(nameof(LeaveMatchDueToError))]
    [TestCase(nameof(ReloadMatch))]
    [TestCase(nameof(PlaymatTimeout))]
    public void Whoever_is_taken_off_the_table_reads_why_and_gets_a_menu(string way)
    {
        Services.Break(Fault.Refusing, "playturn");
        // Three commands can take a player off the table. The last arm stands for PlaymatTimeout,
        // the only other name among the cases.
        CommandUtil.Execute(way switch
        {
            nameof(LeaveMatchDueToError) => new VeskOnlineMatch().GetLeaveMatchDueToError(),
            nameof(ReloadMatch) => new ReloadMatch(""),
            _ => new PlaymatTimeout(),
        });
        // A "{0}" in the text would mean that a message was shown without its value filled in.
        Assert.That(AwaitScreen<ErrorDialog>().message.Text, Does.Not.Contain("{0}"));
        Press("OK", With.Keys);
        Game.RunUntil(() => !IsInputBlocked && Showing is [GameSelectMenu]);
        Assert.That((Clock.Scale, MarroCameraFade.IsBlack()), Is.EqualTo((1f, false)));
        Game.TakeErrors();
    }

    [Test]
    public void The_player_learns_what_a_resignation_has_cost()
    {
        // The message carries both the change and the new rating, and the notice must show them as
        // sent: -12 and 1188.
        Services.Tell(Mirabelle, current.GameID!, new ResignedFromGame { GameID = current.GameID, EloChange = -12, NewEloRating = 1188 });
        AwaitScreen<HasResignedDialogRenderer>();
        Assert.That(Words, Is.SupersetOf(["Mirabelle", "-12", "1188"]));
        Host.RunSeconds(1);
        SavePicture("older-has-resigned");
        var notice = Scenes.Find<HasResignedDialogRenderer>()!;
        notice.GoToMenus();
        Host.RunFrames(1);
        // The second call comes a frame after the first, as from a double press, and must not
        // disturb the way to the list.
        notice.GoToMenus();
        AwaitScreen<ContinueGameMenu>();
    }

    /// <summary>
    /// The seed is fixed, so the games do not differ from run to run.
    /// </summary>
    private ZYVGameSession Begin() => Services.BeginGame(Mirabelle, Bobby.Account, seed: 7);
}
