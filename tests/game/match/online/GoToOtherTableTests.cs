/*
 * Checks whether a player who follows a sign to another online game gets there or keeps her
 * present table. SitDown opens a solo or online table and notes its game in the field here. Begin
 * or BeginChallenge then sets up the other game on the service, and a press on the sign starts the
 * way there, often with a fault or a delay laid on the service's endpoints first. Staying is shown
 * by GameAtTable being equal to here and by a choice that can still be reached, arriving by a game
 * that differs from it.
 */
using marro.src.account;
using ravirorade.match.commands;
using ravirorade.menus.prompts;
using ravirorade.vesk.data;
using Services;
using Stage;
using Stage.Drawing;
using Tricks.Solo;
using Vesk.utils.ids;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;
using zyv.core.notifications;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>Mira sits at a table, and a sign tells her of other online games.</summary>
public sealed class GoToOtherTableTests : OnlineGamesTest
{
    private const string Turn = "Your turn in another game";
    private const string Challenge = "Bobby\nasks you to play";

    /// <summary>
    /// Noted at the end of SitDown, once the table has reached a choice.
    /// </summary>
    private GameID? here;
    /// <summary>
    /// Set by SitDown for an online table only, so a test that uses it must ask for one.
    /// </summary>
    private PeerMatch opposite = null!;

    [Test]
    public void Without_an_answer_she_stays_and_can_go_there_later(
        [Values("a game", "several", "a challenge")] string elsewhere, [Values] bool isOnline, [Values("no network", "refusing", "garbled")] string fault)
    {
        SitDown(isOnline);
        Begin(elsewhere);
        // At a solo table the whole device can go offline. At an online one that would break the
        // present table as well, so there only the two endpoints asked about the other game are
        // cut.
        if (fault == "no network" && !isOnline)
            Host.Network.Pretended = Reachability.None;
        else if (fault == "no network")
            Services.Break(Fault.Cut, "getgames", "isplayerstillactiveingame");
        else
            Services.Break(fault == "refusing" ? Fault.Refusing : Fault.Garbled, "getgames", "isplayerstillactiveingame");
        Go(elsewhere);
        Read(fault == "no network" ? "Please check your internet connection." : "Please try again in a little while.");
        Host.RunSeconds(10);
        Assert.That((GameAtTable, Game.RunToChoice()), Is.EqualTo((here, true)));

        // Undoes both kinds of fault, whichever was used, so that the same sign can be followed
        // again.
        Host.Network.Pretended = Reachability.LocalNetwork;
        Services.Mend();
        Go(elsewhere);
        // With several games waiting the sign leads to a list. With one it leads to the table, and
        // a GameAtTable of null doesn't count as having arrived.
        if (elsewhere == "several")
            Await<OnlineMatchesPrompt>();
        else
            Game.RunUntil(() => GameAtTable is { } table && table != here);
        Game.TakeErrors();
    }

    /// <summary>The seat at an online table belongs to the login, so there she leaves before she signs in.</summary>
    [Test]
    public void With_a_login_that_is_over_she_reads_so_and_signs_in_again([Values] bool isOnline, [Values] bool isPasswordGood)
    {
        SitDown(isOnline);
        Begin("a game");
        // Only now, as Begin has waited for the sign, which needs a login that works.
        Services.EndLogins();
        // Changes the account alone. The credentials saved by SitDown keep the former password, so
        // signing in with them fails.
        if (!isPasswordGood)
            Mirabelle.Password = "wheel5";
        Press(Turn);
        Read("You are no longer signed in.");
        Host.RunSeconds(1);
        // Here the password makes no difference: she is told, keeps her seat and can still play a
        // card.
        if (isOnline)
        {
            Assert.That((GameAtTable, Game.Play(1)), Is.EqualTo((here, 1)));
            Game.TakeErrors();
            return;
        }
        // With good credentials she is signed in without being asked. Otherwise the prompt comes
        // first and takes the new password.
        if (!isPasswordGood)
        {
            Await<LoginPrompt>();
            FillIn("wheel5");
        }
        Press(Turn);
        Game.RunUntil(() => GameAtTable is { } table && table != here);
        Game.TakeErrors();
    }

    [TestCase("Bobby", "Bobby has called it off.")]
    [TestCase("Mira, on another device", "You have no part in this game any more.")]
    public void Whoever_takes_it_back_in_that_second_is_told_of(string who, string words)
    {
        SitDown(isOnline: false);
        var game = BeginChallenge();
        Press(Challenge);
        Await<ChallengePrompt>();
        // Six seconds of slowness open a gap between the press and the answer, and the resignation
        // falls into it. Without the delay she could be at the other table before it is made.
        Delay();
        Press("Play now");
        (who == "Bobby" ? SeatBobby(game) : SeatPhone(game)).Resign();
        Read(words);
        Host.RunSeconds(10);
        Assert.That((GameAtTable, Game.RunToChoice()), Is.EqualTo((here, true)));
        Assert.That(Words, Has.None.EqualTo(Challenge));
    }

    /// <summary>That there is no such game is certain by then, and only the reason isn't.</summary>
    [Test]
    public void Whoever_waits_no_longer_for_the_reason_why_it_is_gone_stays()
    {
        SitDown(isOnline: false);
        var game = BeginChallenge();
        Press(Challenge);
        Await<ChallengePrompt>();
        // Given up before the press, so the game is already gone when she asks. Only the second
        // question, for the reason, is slow, and she breaks off the wait for that one.
        SeatBobby(game).Resign();
        Services.Break(Fault.Slow, "isplayerstillactiveingame");
        Press("Play now");
        Press("Stop waiting");
        Host.RunSeconds(10);
        Assert.That((GameAtTable, Game.RunToChoice()), Is.EqualTo((here, true)));
    }

    /// <summary>Whose achievements can't be counted in the midst of another game.</summary>
    [Test]
    public void For_a_victory_that_waits_there_she_leaves_the_table([Values] bool isOnline)
    {
        SitDown(isOnline);
        EndOther(isPastFirstTrick: true);
        Read("Bobby has given up,");
        Game.RunUntil(() => Game.IsAtLandingMenu);
        Host.RunSeconds(30);
        // The stored text is compared as it stands, so a change in the layout of this JSON fails
        // the test too.
        Assert.That((Game.IsAtLandingMenu, ZYVPlayerPrefs.GetString("Scoreboard#")), Is.EqualTo((true, """{"match":{"2":1}}""")));
        Game.TakeErrors();
    }

    /// <summary>
    /// The counterpart to the victory: given up before the first trick is over, the game counts as
    /// called off, and there is nothing to leave the table for.
    /// </summary>
    [Test]
    public void For_a_game_that_was_called_off_she_stays([Values] bool isOnline)
    {
        SitDown(isOnline);
        EndOther(isPastFirstTrick: false);
        Read("Bobby would rather not play now.");
        Host.RunSeconds(10);
        Assert.That((GameAtTable, Game.RunToChoice()), Is.EqualTo((here, true)));
    }

    /// <summary>
    /// Two of the cases, "ends" and "closes the window", take her away from the table, and the
    /// challenge must then be offered again by the last line. The other two return early: she stays
    /// where she is, and the sign must still be there.
    /// </summary>
    [TestCase("ends")]
    [TestCase("is laid anew")]
    [TestCase("stops waiting")]
    [TestCase("closes the window")]
    public void What_happens_while_the_service_thinks_comes_first(string happens)
    {
        SitDown(isOnline: true);
        Game.Play(3);
        Game.RunToChoice();
        Begin("a challenge");
        Press(Challenge);
        Await<ChallengePrompt>();
        Delay();
        Press("Play now");
        // One of the six seconds of delay passes, so the answer is still under way when the event
        // comes.
        Host.RunSeconds(1);
        switch (happens)
        {
            case "ends":
                opposite.Resign();
                Game.RunUntil(() => Words.Contains("Victory"));
                Host.RunSeconds(20);
                Press("Back to the menu");
                break;
            case "is laid anew":
                CommandUtil.Execute(new ZOVReloadMatch());
                // Twenty seconds outlast the delay, so a late answer that still led her away would
                // show.
                Host.RunSeconds(20);
                Assert.That((GameAtTable, Game.RunToChoice()), Is.EqualTo((here, true)));
                Control(Challenge);
                return;
            case "stops waiting":
                Press("Stop waiting");
                Host.RunSeconds(20);
                Assert.That((GameAtTable, Game.RunToChoice()), Is.EqualTo((here, true)));
                Control(Challenge);
                return;
            case "closes the window":
                Restart();
                // After the restart the notifications have to be requested anew, as SitDown did
                // before.
                Finder.FindOrThrow<Notifications>().Request();
                break;
        }
        Await<ChallengePrompt>();
    }

    /// <summary>The notice of it may have come while she sat at the first table.</summary>
    [Test]
    public void Nobody_hears_afterwards_that_the_game_begins_where_she_has_played()
    {
        SitDown(isOnline: false);
        Begin("a game");
        // The notice must be there before she goes. Otherwise the test could pass without one that
        // has to be dropped.
        Game.RunUntil(() => Finder.FindOrThrow<Notifications>().All.Count > 0);
        Press(Turn);
        Game.RunUntil(() => GameAtTable is { } table && table != here);
        Assert.That(Game.RunToChoice());
        Game.Leave();
        Host.RunSeconds(30);
        Assert.That(Game.IsAtLandingMenu);
    }

    private void SitDown(bool isOnline)
    {
        LogIn();
        // These let her be signed in again without a prompt once a login is over.
        AccountUtils.SaveCredentials(Email, Password, Mirabelle.ScreenName, Mirabelle.ScreenNameID);
        Prefs.AcceptedEULA.Set(true);
        Finder.FindOrThrow<Notifications>().Request();
        if (isOnline)
        {
            opposite = SeatBobby(Services.BeginGame(Mirabelle, Bobby.Account, seed: 7).GameID);
            Game.Run(new ZOVPlayTurnCommand(opposite.GameID, 0, ZOVMatchTypes.CasualType));
        }
        else
        {
            Game.Start(Setups.Solo());
        }
        Assert.That(Game.RunToChoice());
        here = GameAtTable;
    }

    /// <summary>
    /// A game is begun once, or twice for "several", and the sign must have appeared before a test
    /// lays any fault on the service.
    /// </summary>
    private void Begin(string elsewhere)
    {
        if (elsewhere == "a challenge")
            BeginChallenge();
        else
            BeginGame();
        if (elsewhere == "several")
            BeginGame();
        Control(elsewhere == "a challenge" ? Challenge : Turn);
        Host.RunSeconds(6);
    }

    /// <summary>Bobby gives up the other game, and she goes there before the sign has gone.</summary>
    private void EndOther(bool isPastFirstTrick)
    {
        var game = Services.BeginGame(Bobby.Account, Mirabelle, seed: 7).GameID;
        using (var phone = SeatPhone(game))
        {
            var bobby = SeatBobby(game);
            if (isPastFirstTrick)
                PlayPastFirstTrick(phone);
            // The sign is fetched before the resignation and pressed after it, when it might no
            // longer be found by its words. Waiting for the results makes sure that the game is
            // over by then.
            var sign = Control(Turn);
            bobby.Resign();
            Game.RunUntil(() => bobby.Results is not null);
            Press(sign);
        }
    }

    private GameID BeginChallenge() =>
        Services.BeginGame(Bobby.Account, Mirabelle, new() { ["gameType"] = "FriendChallenge", ["FriendGame"] = "True" }, seed: 7).GameID!;

    private void Delay()
    {
        // Tests that must see a late answer come to nothing wait longer than this, 10 or 20
        // seconds.
        Services.Slowness = TimeSpan.FromSeconds(6);
        Services.Break(Fault.Slow, "getgames", "isplayerstillactiveingame");
    }

    private void Go(string elsewhere)
    {
        Press(elsewhere == "a challenge" ? Challenge : Turn);
        if (elsewhere != "a challenge")
            return;
        // A challenge asks before it leads anywhere, while the sign for a turn needs one press.
        Await<ChallengePrompt>();
        Press("Play now");
    }
}
