/*
 * Plays online games that finish while Mira's client is cut off, slowed, closed or still on its
 * way to the table, and checks what she reads, what is stored as her score and what the service
 * still lists. A test sits her down, breaks some services, lets Bobby resign or a second device
 * play on, then mends the line and waits for the message. ReadVictory and ReadSummary both finish
 * in AssertDone, which lets time pass at the landing menu so that a second telling would show. The
 * faults are set before the game ends wherever the news must not reach the table over a live line.
 */
using marro;
using marro.src.account;
using ravirorade.match.commands;
using ravirorade.menus.commands;
using ravirorade.vesk.data;
using Services;
using Stage;
using tricks.match;
using Vesk;
using zyv.core;
using zyv.core.commands;
using zyv.core.notifications;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>A game ends while its player is away, or on the way to its table. They see the result at once, and it counts once.</summary>
public sealed class MissedResultTests : OnlineMatchTest
{
    /// <summary>
    /// The line break belongs to the expected text. At the table's own results the same sentence
    /// runs on with a space instead.
    /// </summary>
    private const string GivenUp = "Bobby has given up,\nand the game is yours.";

    /// <summary>
    /// Read anew from the stored preferences at each use, so an assertion sees what has been
    /// counted up to that moment.
    /// </summary>
    private static string Scores => ZYVPlayerPrefs.GetString("Scoreboard#");

    /// <summary>By the service's list.</summary>
    private IReadOnlyList<SaveMetaData> MissedGames
    {
        // Runs a new request to its end at each read, so the service must be reachable and the
        // player signed in by then. The tests mend the line before they look.
        get
        {
            var list = new GetReconnectableGames(ClientVersion.Client);
            Game.Run(list);
            return list.Games;
        }
    }

    /// <summary>
    /// The break lasts 17, 50 or 90 seconds. With hasChosen her answer is given after the line has
    /// gone, so the result must also get past a card still unconfirmed; without it the choice stays
    /// open.
    /// </summary>
    [TestCase(17, true)]
    [TestCase(50, false)]
    [TestCase(90, true)]
    public void Whose_friend_gives_up_during_a_break_reads_it_once_the_line_is_back(int seconds, bool hasChosen)
    {
        SitDownPastFirstTrick();
        Lose();
        if (hasChosen)
            Game.Answer(Game.Choice!.AvailableSelections[0]);
        Opposite.Resign();
        Host.RunSeconds(seconds);
        Services.Mend();
        ReadVictory();
    }

    [Test]
    public void Whom_a_notice_of_it_has_reached_first_reads_it_only_once()
    {
        SitDownPastFirstTrick();
        // Fails just these two services, so that notices can still come in while the table is out
        // of reach.
        Lose("match", "isplayerstillactiveingame");
        Game.RunUntil(() => !Services.Awaits(Mirabelle));
        Opposite.Resign();
        // The notice must be there before the line is mended; otherwise the test would pass
        // without a first telling that could be doubled.
        Game.RunUntil(() => Finder.FindOrThrow<Notifications>().All.Count > 0);
        Host.RunSeconds(17);
        Services.Mend();
        ReadVictory();
    }

    [Test]
    public void Who_gives_up_as_well_before_the_line_is_back_reads_who_was_first()
    {
        SitDownPastFirstTrick();
        Press("Settings");
        Press("Give up");
        // The question is opened while the line still holds, so that the second press of the same
        // words further down answers it.
        Await<ConfirmOrDenyPrompt>();
        // Only the table's line goes. Her own resignation can still reach the service, three
        // seconds after Bobby's, and the earlier one decides: she reads a victory.
        Lose("match");
        Opposite.Resign();
        Host.RunSeconds(3);
        Press("Give up");
        ReadVictory();
    }

    /// <summary>
    /// NUnit runs this with both values: Bobby resigns either before her failed attempt or after
    /// it. In both cases her attempt must change nothing, and the victory is shown once the
    /// services are back.
    /// </summary>
    [Test]
    public void Who_wanted_to_give_up_without_a_line_stays_and_sees_it_once_that_is_back([Values] bool isDoneBefore)
    {
        SitDownPastFirstTrick();
        Press("Settings");
        Press("Give up");
        Await<ConfirmOrDenyPrompt>();
        Lose();
        Host.RunSeconds(3);
        if (isDoneBefore)
            Opposite.Resign();
        Press("Give up");
        Read("The game is still on your list.");
        if (!isDoneBefore)
            Opposite.Resign();
        Services.Mend();
        Game.RunUntil(() => Words.Contains("Victory"));
        Game.TakeErrors();
    }

    [Test]
    public void Who_gives_up_in_the_same_moment_reads_who_was_first()
    {
        SitDownPastFirstTrick();
        Opposite.Resign();
        // Polls the service in real time and doesn't run the game meanwhile, so the client gets no
        // frames in which to take in Bobby's resignation before it sends its own.
        Assert.That(SpinWait.SpinUntil(() => !Services.IsPlaying(Bobby.Account), TimeSpan.FromSeconds(20)));
        CommandUtil.Execute(new ZOVExitMatch(resign: true));
        ReadVictory();
    }

    /// <summary>Of two cards, the second plays itself.</summary>
    [Test]
    public void Who_gives_up_after_the_last_card_sees_how_the_game_was_lost()
    {
        // A single point ends the game, and this seed deals a hand that Mira loses, as the summary
        // is asked for at the end.
        SitDown(new() { ["victoryScore"] = "1" }, seed: 4);
        var hand = TricksEntities.Find().GetPlayerPile(0, "Hand")!;
        // RunToChoice comes first because it leads to the choice that the body answers. With three
        // cards in hand she plays one; with two the loop stops and leaves that choice open for the
        // slow line.
        while (Game.RunToChoice() && hand.Children.Count > 2)
            Game.Answer(Game.Choice!.AvailableSelections[0]);
        // Half a second of delay keeps the card on its way when the resignation follows directly
        // after it. The game is then decided by the card, so the summary has to appear and not the
        // text for giving up.
        Services.Slowness = TimeSpan.FromSeconds(0.5);
        Services.Break(Fault.Slow, "match");
        Game.Answer(Game.Choice!.AvailableSelections[0]);
        CommandUtil.Execute(new ZOVExitMatch(resign: true));
        ReadSummary("Defeat");
    }

    /// <summary>It would else be heard when the line is back, and end a game that has gone on elsewhere.</summary>
    [Test]
    public void Who_gives_up_without_a_line_keeps_the_game()
    {
        SitDownPastFirstTrick();
        // All services now answer after 25 seconds, and the table's line is cut on top of that, so
        // neither way gives the resignation a timely answer.
        Services.Slowness = TimeSpan.FromSeconds(25);
        Services.Break(Fault.Slow);
        Services.Break(Fault.Cut, "match");
        Host.RunSeconds(1);
        CommandUtil.Execute(new ZOVExitMatch(resign: true));
        Read("The game is still on your list.");
        Services.Mend();
        // Waits well past the 25 seconds, so that a resignation still under way would have been
        // heard before the service is asked whether she plays.
        Host.RunSeconds(60);
        Assert.That(Services.IsPlaying(Mirabelle));
        Game.TakeErrors();
    }

    [Test]
    public void Who_gave_up_on_another_device_reads_so_at_the_table_and_gets_no_points()
    {
        SitDownPastFirstTrick();
        // Goes straight to the service and past the table, which therefore learns of it as if it
        // had happened on another device.
        Game.Run(new ResignCasualGame(Session.GameID!, notifyOnFailure: false));
        Read("You have given up this game.");
        AssertDone();
        Assert.That(Scores, Is.Empty);
    }

    [Test]
    public void Another_game_with_the_same_friend_is_told_of_afterwards()
    {
        SitDownPastFirstTrick();
        using var other = Bobby.Play(Services.BeginGame(Bobby.Account, Mirabelle, seed: 7).GameID);
        // The second game must be known before the line goes, so that its question and the missed
        // result compete for the screen. The result has to come first.
        Game.RunUntil(() => Finder.FindOrThrow<Notifications>() is { Initialized: true, All.Count: > 0 });
        Lose();
        Opposite.Resign();
        Host.RunSeconds(17);
        Services.Mend();
        Read(GivenUp);
        Await<ConfirmOrDenyPrompt>();
        Assert.That(Words, Does.Contain("Your game begins"));
        Press("Play now");
        Game.RunUntil(() => GameAtTable == other.GameID);
        Game.TakeErrors();
    }

    [Test]
    public void Whose_game_was_played_to_its_end_elsewhere_sees_the_summary_without_the_menus_in_between()
    {
        SitDown(new() { ["victoryScore"] = "1" });
        Lose();
        // A second peer under Mira's own account plays the same game to its end while her table is
        // cut off. It leaves the table before the line is mended.
        using (var elsewhere = Services.AddPeer(Mirabelle).Play(Session.GameID))
            Game.RunUntil(() => elsewhere.Results is not null);
        Host.RunSeconds(20);
        Services.Mend();
        // The assertion runs at each poll, so even a short stop in the menus fails the test and
        // not just a wrong end.
        Game.RunUntil(() =>
        {
            Assert.That(Game.IsInMenus, Is.False);
            return Prompts.OfType<EndOfRoundPrompt>().Any();
        });
        ReadSummary();
    }

    /// <summary>From a card in the list, a question or a link.</summary>
    [TestCase("playturn")]
    [TestCase("createplayersession")]
    [TestCase("match")]
    public void Whose_friend_gives_up_while_they_return_reads_it_too(string slowStep)
    {
        SitDownPastFirstTrick();
        Game.Leave();
        Services.Slowness = TimeSpan.FromSeconds(3);
        Services.Break(Fault.Slow, slowStep);
        // Execute returns before the command is done, unlike Game.Run. Bobby thus resigns after
        // one second, while the chosen step still has two of its three seconds to go.
        CommandUtil.Execute(new EnterOnlineGame(new ZOVPlayTurnCommand(Session.GameID!, 0, ZOVMatchTypes.CasualType)));
        Host.RunSeconds(1);
        Opposite.Resign();
        ReadVictory();
    }

    [Test]
    public void Who_follows_a_link_to_it_sees_the_summary([Values] bool isAtStart)
    {
        SitDown(new() { ["victoryScore"] = "1" });
        Game.Leave();
        using (var elsewhere = Services.AddPeer(Mirabelle).Play(Session.GameID))
            Game.RunUntil(() => elsewhere.Results is not null);
        // The link comes either with the command line, which must be set before the restart that
        // reads it, or to the game already running.
        if (isAtStart)
        {
            CommandLine = ["--link", Link];
            Game.Restart();
        }
        else
            Scenes.Find<GameInit>()!.Instance_LinkActivated(Link);
        ReadSummary();
    }

    /// <summary>
    /// The words pick the fault in the switch, and hasResult says whether the service must still
    /// list the game afterwards. The last case falls to the default branch, where giving up from
    /// elsewhere takes the game off the list.
    /// </summary>
    [TestCase("is down", true)]
    [TestCase("hangs up", true)]
    [TestCase("takes too long", true)]
    [TestCase("no longer knows the player", true)]
    [TestCase("has shown it on another device", false)]
    public void If_the_service_gives_no_result_the_message_tells_where_it_would_be(string service, bool hasResult)
    {
        SitDownPastFirstTrick();
        Lose();
        Opposite.Resign();
        Host.RunSeconds(17);
        Services.Mend();
        switch (service)
        {
            case "is down":
                Services.Break(Fault.Refusing, "getgames");
                break;
            case "hangs up":
                Services.Break(Fault.Cut, "getgames");
                break;
            case "takes too long":
                Services.Slowness = TimeSpan.FromSeconds(25);
                Services.Break(Fault.Slow, "getgames");
                break;
            case "no longer knows the player":
                Services.Refuse("getgames", 401);
                break;
            default:
                Game.Run(new ResignCasualGame(Session.GameID!, notifyOnFailure: false));
                break;
        }
        Read("It has come to an end.");
        Services.Mend();
        Mira.LogIn(Services.TokenOf(Mirabelle));
        // An unseen result stays on the list and isn't counted: a case with hasResult expects (1,
        // ""), the other one (0, "").
        Assert.That((MissedGames.Count, Scores), Is.EqualTo((hasResult ? 1 : 0, "")));
        Game.TakeErrors();
    }

    [Test]
    public void Who_signs_out_meanwhile_neither_sees_nor_loses_it()
    {
        SitDownPastFirstTrick();
        Lose();
        Opposite.Resign();
        Host.RunSeconds(17);
        Services.Mend();
        // The request for the result takes four seconds and the sign-out comes about one second
        // into it, so the answer arrives for a player who has gone.
        Services.Slowness = TimeSpan.FromSeconds(4);
        Services.Break(Fault.Slow, "getgames");
        Game.RunUntil(() => Scenes.ActiveName == SceneNames.EmptyScene);
        Host.RunSeconds(1);
        AccountUtils.ClearProviders();
        Read("It has come to an end.");
        Services.Mend();
        Mira.LogIn(Services.TokenOf(Mirabelle));
        Assert.That((MissedGames.Count, Scores), Is.EqualTo((1, "")));
        Game.TakeErrors();
    }

    private void SitDownPastFirstTrick()
    {
        SitDown();
        Finder.FindOrThrow<Notifications>().Request();
        // Three answers lead beyond the first trick. A game that ends within it is won by nobody,
        // and no victory could be read.
        Game.Play(3);
        Assert.That(Game.RunToChoice());
    }

    /// <param name="services">None for all.</param>
    private void Lose(params string[] services)
    {
        // First the line drops, then whoever tries again is refused, so the client stays cut off
        // until Services.Mend.
        Services.Break(Fault.Cut, services);
        Services.Break(Fault.Refusing, services);
    }

    private void ReadVictory()
    {
        Read(GivenUp);
        AssertDone();
        // Compares the whole stored text after AssertDone has let time pass, so a result counted
        // twice fails here.
        Assert.That(Scores, Is.EqualTo("""{"match":{"2":1}}"""));
    }

    /// <summary>
    /// The round's prompt has to be dismissed before the one for the game appears. Callers leave
    /// outcome out where they don't settle who wins.
    /// </summary>
    private void ReadSummary(string? outcome = null)
    {
        Await<EndOfRoundPrompt>();
        Game.DismissPrompts();
        Await<EndOfGamePrompt>();
        Assert.That(Words, Has.Some.EndsWith("for the rankings"));
        if (outcome is not null)
            Assert.That(Words, Does.Contain(outcome));
        Press("Back to the menu");
        AssertDone();
    }

    /// <summary>And nothing tells of it again.</summary>
    private void AssertDone()
    {
        Game.RunUntil(() => Game.IsAtLandingMenu);
        // Gives a repeated message or a return to the table half a minute to turn up. The menu
        // must still be there, and the service must list nothing more.
        Host.RunSeconds(30);
        Assert.That(Game.IsAtLandingMenu);
        Assert.That(MissedGames, Is.Empty);
        Game.TakeErrors();
    }
}
