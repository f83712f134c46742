/*
 * Plays matches against a local host and service and disturbs them on purpose: slow, cut, refusing
 * or garbled endpoints, opponents who leave or resign, seats that are not accepted. Most tests sit
 * down through the base class, set a fault, trigger a command and then read the one message that
 * must lead back to the menus. Those that need a special host begin the match without sitting down
 * and point the session at HostThatSays or SlowTable before the join command starts. Expected
 * texts carry the checks, so a change of wording in the game shows up here.
 */
using Networking.game;
using Networking.service;
using offlineChallenges;
using ravirorade.match.behaviours;
using ravirorade.match.commands;
using ravirorade.menus.commands;
using ravirorade.menus.prompts;
using ravirorade.ui;
using ravirorade.utils;
using ravirorade.vesk.data;
using Services;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Tricks.Matches;
using Tricks.Table;
using Services.Wires;
using tricks.match;
using tricks.vesk.enums;
using Vesk.json;
using Vesk.json.events;
using Vesk.messages.sequence;
using Vesk.utils.ids;
using vorn.src.matchMaking.messages;
using zyv.core;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.match;
using zyv.core.match.commands;
using zyv.core.notifications;
using zyv.core.platform.providers;
using zyv.core.ui.match.prompt.prompts;

namespace Tests;

/// <summary>A match on a server goes on through whatever the network does, or ends with one message and can be taken up again.</summary>
public sealed class OnlineMatchTests : OnlineMatchTest
{
    /// <summary>An achievement.</summary>
    private const int WinOnline = 1010;

    /// <summary>
    /// First words of a made-up host. After the greeting the client goes on waiting for a table;
    /// the refusal carries a named error behind its eight digits and makes the client look for
    /// another seat.
    /// </summary>
    private const string Greeting = "90000000";
    private const string Refusal = """00000000{"name":"JoinGameError","value":{}}""";

    [Test]
    public void A_whole_match_is_played_to_its_results()
    {
        SitDown(new() { ["victoryScore"] = "16" });
        Game.Play();
        Assert.That(Opposite.Results, Is.Not.Null);
        // The end must have reached both sides, Bobby's peer above and Mira's own table here.
        Assert.That(Table.gameOver);
        Game.ConfirmResults();
        Assert.That(CountOwnGames(), Is.Zero, "Its results have been seen.");
    }

    [Test]
    public void A_result_that_was_seen_at_the_table_counts_no_second_time_if_the_service_lists_it_on()
    {
        SitDown(new() { ["victoryScore"] = "1" });
        // The service can't be told that the result has been seen, so it goes on listing the
        // finished game. That is what could make it count twice.
        Services.Refuse("resignfromgame", 503);
        Game.Play();
        // Taken after the first counting and compared after the second showing. The check for
        // "match" makes sure that something was counted at all.
        var counted = ZYVPlayerPrefs.GetString("Scoreboard#");
        Assert.That(counted, Does.Contain("match"));
        Game.ConfirmResults();

        Mira.LogIn(Services.TokenOf(Mirabelle));
        Press("Play online");
        Press("Finished: see the result");
        Await<EndOfRoundPrompt>();
        Assert.That(ZYVPlayerPrefs.GetString("Scoreboard#"), Is.EqualTo(counted));

        // Nor on another device, once the service has heard of it: it is told again after a minute.
        Services.Mend();
        Host.RunSeconds(60);
        Game.RunUntil(() => CountOwnGames() == 0);
        Game.TakeErrors();
    }

    [Test]
    public void A_player_who_leaves_and_comes_back_is_asked_the_same()
    {
        SitDown();
        Game.Play(3);
        // Copied, because the choice belongs to the table that is left next.
        var offered = Game.Choice!.AvailableSelections.ToList();

        Game.Leave();
        Assert.That(Game.IsAtLandingMenu);
        Game.Run(new ZOVPlayTurnCommand(Session.GameID!, 0, ZOVMatchTypes.CasualType));

        Assert.That(Game.RunToChoice());
        Assert.That(Game.Choice!.AvailableSelections, Is.EquivalentTo(offered));
        // Play returns how many choices were answered, so three out of three shows that the game
        // goes on and isn't just displayed.
        Assert.That(Game.Play(3), Is.EqualTo(3));
    }

    [Test]
    public void What_other_tables_would_show_is_passed_over()
    {
        SitDown();
        // The start and the stop of the sequence share one ID, so that they form a matching pair.
        var (game, turn) = (Session.GameID!, new SequenceID());
        NetworkMessageEvent[] messages =
        [
            new PBMTurnFinished { GameID = game }, new ResignedFromGame { GameID = game },
            new SequenceMessage(turn, new StartSequence { GameID = game, SequenceID = turn, Name = "StartTurn" }),
            new SequenceMessage(turn, new StopSequence { GameID = game, SequenceID = turn }),
        ];
        // All of them name the running game, and some would mean its end or a new turn if the
        // table acted on them.
        foreach (var message in messages)
            Services.Tell(Mirabelle, game, message);
        Assert.That(Game.Play(3), Is.EqualTo(3));
    }

    [Test]
    public void The_table_knows_whether_the_opponent_is_there()
    {
        SitDown();
        var presence = Scenes.Find<PlayerOnlineStatusMonitor>()!;
        Opposite.Leave();
        // Bobby returns through a second connection, so the change to online is seen by a table
        // that already stood.
        using var back = Bobby.Play(Session.GameID);
        Game.RunUntil(IsThere);
        back.Leave();
        Game.RunUntil(() => !IsThere());

        // Whatever status isn't Online counts as absent, an unknown one included.
        bool IsThere() => presence.GetStatus(new AccountID(Bobby.Account.ID)) == PlayerOnlineStatusMonitor.Status.Online;
    }

    [Test]
    public void Nobody_waits_in_vain_for_an_opponent_who_has_left()
    {
        SitDown();
        // Passes time with Bobby present first, so that a false "away" would show before he really
        // goes.
        Host.RunSeconds(6);
        Assert.That(Words, Has.None.Contain("away"), "Bobby sat there first.");

        Opposite.Leave();
        Game.RunUntil(() => Words.Any(word => word.EndsWith(" tricks, away")));
        Assert.That(Words, Has.Some.StartsWith("Bobby isn't here. "));
        // While the move is Mira's, the text just says that he isn't here. Only after her card,
        // when it is his turn, does it add that she may leave.
        Game.Answer(Game.Choice!.AvailableSelections.First());
        Game.RunUntil(() => Words.Contains("Bobby isn't here. You may leave: the game waits"));

        // He holds back his answer; otherwise his turn could be over before its text is read.
        using var back = Bobby.Play(Session.GameID, answersAtOnce: false);
        Game.RunUntil(() => Words.Contains("It's Bobby's turn"));
        Assert.That(Words, Has.None.Contain("away"));
    }

    [Test]
    public void Who_resigns_tells_the_opponent_and_reads_that_it_is_done()
    {
        SitDown();
        // Gets past the first trick, so that giving up counts as such and the game isn't simply
        // called off.
        Game.Play(3);
        CommandUtil.Execute(new ZOVExitMatch(resign: true));
        ReadAndReturnToMenu("You have given up this game.");
        Game.RunUntil(() => Opposite.Results is not null);
    }

    /// <summary>
    /// Three runs: with 200 nothing is refused and the resignation gets through, while 404 and 503
    /// make it fail and must leave the game on the list.
    /// </summary>
    [Test]
    public void Who_resigns_on_a_dead_connection_is_heard_all_the_same_or_reads_that_it_failed([Values(200, 404, 503)] int answer)
    {
        SitDown();
        Services.Break(Fault.Slow, "match");
        if (answer != 200)
            Services.Refuse("resignfromgame", answer);
        // The table has to notice the silence first. The resignation then depends on
        // resignfromgame, whose answer the test has set.
        Game.RunUntil(() => !Table.IsInTouch);

        CommandUtil.Execute(new ZOVExitMatch(resign: true));
        if (answer == 200)
            Game.RunUntil(() => Opposite.Results is not null && Game.IsAtLandingMenu);
        else
            ReadAndReturnToMenu("The game is still on your list.");
    }

    [Test]
    public void Who_resigns_is_told_the_truth_if_an_earlier_request_was_heard_without_an_answer()
    {
        SitDown();
        Game.Play(3);
        Services.Break(Fault.Cut, "match");
        Game.RunUntil(() => !Table.IsInTouch);
        // Three seconds of delay keep the first request unanswered while the second is sent. The
        // game is then already given up when the second is heard, and the player must still read
        // success.
        Services.Slowness = TimeSpan.FromSeconds(3);
        Services.Break(Fault.Slow, "resignfromgame");

        CommandUtil.Execute(new ResignCasualGame(Session.GameID!, notifyOnFailure: false));
        CommandUtil.Execute(new ZOVExitMatch(resign: true));
        ReadAndReturnToMenu("You have given up this game.");
    }

    [Test]
    public void Who_resigns_while_nobody_answers_may_stop_waiting()
    {
        SitDown();
        // No answer comes however long the test runs, so only the button can end the waiting.
        Services.Slowness = Timeout.InfiniteTimeSpan;
        Services.Break(Fault.Slow, "match", "resignfromgame");
        Game.RunUntil(() => !Table.IsInTouch);
        CommandUtil.Execute(new ZOVExitMatch(resign: true));
        Press("Stop waiting");
        ReadAndReturnToMenu("Your answer may not have got through.");
    }

    [Test]
    public void A_card_that_nobody_confirms_is_said_to_be_on_its_way()
    {
        SitDown();
        Services.Slowness = TimeSpan.FromSeconds(5);
        Services.Break(Fault.Slow, "match");
        var sent = Game.Choice!.AvailableSelections[0];
        Game.Answer(sent);
        // At 2.8 seconds the confirmation, delayed by five, can't have come yet, so the card must
        // be marked and the text must say that it is on its way.
        Host.RunSeconds(2.8f);
        Assert.That(Words, Does.Contain("Connecting…"));
        Assert.That(MarkedCards(), Is.EqualTo([sent]));

        Services.Mend();
        Assert.That(Game.RunToChoice());
        Assert.That(MarkedCards(), Is.Empty);

        // Takes the cards drawn as chosen and turns them into entity IDs, so that they can be
        // compared with the selection that was sent.
        static IEnumerable<EntityID> MarkedCards() => Scenes.FindAll<CardView>().Where(static card => card.Look.State == CardState.Chosen).Select(static card => card.EntityId()!);
    }

    [Test]
    public void Nobody_is_called_to_a_turn_that_was_made_after_a_break()
    {
        SitDown();
        // Kept to prove below that the same table recovers after the break and no new one is laid.
        var table = Table;
        // With Bobby away, Mira's card leaves the turn with him, and the break can begin while he
        // has yet to move.
        Opposite.Leave();
        Game.Answer(Game.Choice!.AvailableSelections[0]);
        Game.RunUntil(() => Words.Contains("It's Bobby's turn"));
        Services.Break(Fault.Cut, "match");
        Services.Break(Fault.Refusing, "match");
        // He comes back for five seconds while Mira is cut off and makes his move, so it becomes
        // her turn without her table hearing of it.
        using var back = Bobby.Play(Session.GameID);
        Host.RunSeconds(5);
        back.Leave();

        Services.Mend();
        Assert.That(Game.RunToChoice());
        Assert.That(Table, Is.SameAs(table));
        // Answers until no choice is left and the turn lies with the absent Bobby again. From then
        // on a call to her next card would be wrong.
        while (Game.Choice is not null)
        {
            Game.Answer(Game.Choice.AvailableSelections[0]);
            Host.RunSeconds(10);
        }
        Assert.That(Words, Does.Contain("Bobby isn't here. You may leave: the game waits"));
        Game.Leave();
        Finder.FindOrThrow<Notifications>().Request();
        // Time for a late notice about the turn she has already made.
        Host.RunSeconds(30);
        Assert.That(Words, Has.None.Contain("is waiting for your next card"));
    }

    [Test]
    public void Who_is_on_the_way_out_isnt_led_back_to_the_table()
    {
        SitDown();
        // The resignation fails and the line to the table is gone, so two reasons for a message
        // come together.
        Services.Refuse("resignfromgame", 503);
        Services.Break(Fault.Cut, "match");
        Game.RunUntil(() => !Table.IsInTouch);
        CommandUtil.Execute(new ZOVExitMatch(resign: true));
        Await<FlavoredDismissablePrompt>();
        // A minute in which a reconnecting table could add a second message or pull the player
        // back. Exactly one prompt may stand.
        Host.RunSeconds(60);
        Assert.That(Prompts.OfType<FlavoredDismissablePrompt>().Count(), Is.EqualTo(1));
        ReadAndReturnToMenu("The game is still on your list.");
    }

    [Test]
    public void Who_lets_a_live_match_wait_for_too_long_is_taken_off_the_table()
    {
        SitDown(new() { ["matchType"] = ZOVMatchTypes.LiveType });
        // Waits in steps of a minute, at most fifteen, and stops as soon as the message is there.
        // If none comes, the reading below fails.
        for (var minute = 0; minute < 15 && Prompts.OfType<FlavoredDismissablePrompt>().Any() is false; minute++)
            Host.RunSeconds(60);
        ReadAndReturnToMenu("You were away for a long time,");
        // The match is over for Bobby too, so he isn't left waiting.
        Assert.That(Opposite.Results, Is.Not.Null);
    }

    [Test]
    public void A_live_match_is_not_said_to_wait_when_the_opponent_leaves()
    {
        BeginMatch(new() { ["matchType"] = ZOVMatchTypes.LiveType });
        // Goes to the table by hand because SitDown passes the casual type.
        Game.Run(new PlayVeskOnlineMatch(Session, isRejoin: false, ZOVMatchTypes.LiveType, retries: 0));
        Assert.That(Game.RunToChoice());
        Opposite.Leave();
        Game.Answer(Game.Choice!.AvailableSelections.First());
        Game.RunUntil(() => Words.Any(static word => word.StartsWith("Bobby isn't here")));
        // Looks for a word equal to this whole text, so the longer sentence about a waiting game
        // wouldn't satisfy it.
        Assert.That(Words, Does.Contain("Bobby isn't here"));
    }

    [Test]
    public void Whose_opponent_resigns_reads_why_the_game_is_won()
    {
        SitDown();
        Game.Play(3);
        Opposite.Resign();
        Game.RunUntil(() => Words.Contains("Victory"));
        Assert.That(Words, Is.SupersetOf(["Bobby has given up, and the game is yours.", "2 points for the rankings"]));

        Press("Play online");
        Await<OnlineMatchesPrompt>();
    }

    /// <summary>
    /// The seed settles the result, and the two cases also differ in who asks for the rematch.
    /// </summary>
    [TestCase(1, "Defeat", false)]
    [TestCase(2, "Victory", true)]
    public void From_the_results_two_friends_go_on_to_one_table_and_a_game_of_the_same_length(int seed, string outcome, bool doesFriendAsk)
    {
        // Logs Mira in and seats Bobby; the game that this test plays is begun separately below
        // with its own options.
        BeginMatch();
        Services.Befriend(Mirabelle, Bobby.Account);
        Dictionary<string, string> options = new() { ["FriendGame"] = "True", ["victoryScore"] = "1" };
        // An older game from the same friend with the same options. It must not be taken for the
        // rematch.
        var oldChallenge = Services.BeginGame(Bobby.Account, Mirabelle, options).GameID;
        var played = Services.BeginGame(Mirabelle, Bobby.Account, options, seed);
        using var friend = Bobby.Play(played.GameID);
        Game.Run(new PlayVeskOnlineMatch(played, isRejoin: false, ZOVMatchTypes.CasualType, retries: 0));
        Game.Play();
        Assert.That(Words, Does.Contain(outcome), "The seed decides that.");
        // The achievement depends on the outcome, so it must stay open after the defeat.
        Assert.That(Finder.FindOrThrow<OfflineChallenges>().ChallengesByID[WinOnline].Completed, Is.EqualTo(outcome == "Victory"));
        Assert.That(Words.Any(static words => words.StartsWith("Achieved:") && words.Contains("Out in the world")), Is.EqualTo(outcome == "Victory"));

        Host.RunSeconds(6);
        Assert.That(Words, Does.Contain("Ask for a rematch"));
        // The friend's game is begun only now, with the results already open, and its ID is kept
        // to compare with the table reached later. If Mira asks, there is none yet, and next stays
        // null.
        var next = doesFriendAsk ? Services.BeginGame(Bobby.Account, Mirabelle, options).GameID : null;
        if (doesFriendAsk)
        {
            Pictures.Keep("rematch-not-asked", Host);
            Game.RunUntil(() => Words.Contains("Bobby has asked for a rematch."));
            Pictures.Keep("rematch-asked", Host);
            Host.Press(Key.Enter);
        }
        else
        {
            Press("Ask for a rematch");
        }
        // Waits for a table with a game other than the one just played; between two tables there
        // may be none at all.
        Game.RunUntil(() => GameAtTable is { } game && game != played.GameID);
        // If the friend asked, the new table is his game and the pair is (true, 1). If Mira asked,
        // next is null, the comparison gives false and the pair is (false, 1). The 1 shows that
        // the length was carried over.
        Assert.That((GameAtTable == next, MatchOptions.TryFind()!.Options.PointsToWin()), Is.EqualTo((doesFriendAsk, 1)));
        Assert.That(GameAtTable, Is.Not.EqualTo(oldChallenge));
        using var again = Bobby.Play(GameAtTable);
        // Either side may lead, so one of them being asked for a card is enough.
        Game.RunUntil(() => Game.Choice is not null || Services.Awaits(Bobby.Account));
    }

    [Test]
    public void Who_is_no_friend_any_more_is_asked_for_a_rematch_in_vain_and_the_results_stay()
    {
        // The game is marked as one between friends, but Befriend isn't called, so the request has
        // to fail.
        BeginMatch(new() { ["FriendGame"] = "True", ["victoryScore"] = "1" });
        Game.Run(new PlayVeskOnlineMatch(Session, isRejoin: false, ZOVMatchTypes.CasualType, retries: 0));
        Game.Play();
        Press("Ask for a rematch");
        Await<FlavoredDismissablePrompt>();
        Assert.That(Words, Does.Contain("You two are no longer friends."));
        Press("OK");
        Press("Back to the menu");
        Game.RunUntil(() => Game.IsAtLandingMenu);
    }

    [Test]
    public void Who_stops_waiting_before_the_friend_is_asked_for_a_rematch_stays_with_the_results()
    {
        BeginMatch(new() { ["FriendGame"] = "True", ["victoryScore"] = "1" });
        Services.Befriend(Mirabelle, Bobby.Account);
        Game.Run(new PlayVeskOnlineMatch(Session, isRejoin: false, ZOVMatchTypes.CasualType, retries: 0));
        Game.Play();
        // The list of games is slowed because it is fetched before the friend is asked. Stopping
        // within these five seconds must prevent the request.
        Services.Slowness = TimeSpan.FromSeconds(5);
        Services.Break(Fault.Slow, "getgames");
        Press("Ask for a rematch");
        Press("Stop waiting");
        Host.RunSeconds(15);
        // After 15 seconds the delayed answer has long come. Mira must be in no new game, and the
        // results must still be open.
        Assert.That((Services.IsPlaying(Mirabelle), Prompts.OfType<EndOfGamePrompt>().Any()), Is.EqualTo((false, true)));
    }

    /// <summary>"Error" is the key of a text.</summary>
    [Test]
    public void An_opponent_keeps_the_very_name_at_the_table_and_in_all_results()
    {
        Start();
        BringBoth();
        var opponent = Services.AddPeer("Error");
        var game = Services.BeginGame(Mirabelle, opponent.Account, new() { ["victoryScore"] = "1" }, seed: 1);
        using var opposite = opponent.Play(game.GameID);
        // Gathers the texts from the whole match, since the name could be replaced in any one of
        // its prompts.
        HashSet<string> read = [];
        Game.Run(new PlayVeskOnlineMatch(game, isRejoin: false, ZOVMatchTypes.CasualType, retries: 0));
        // Reads before it dismisses; the other way round, the words of the prompts would be lost.
        Game.WhileWaiting = game =>
        {
            read.UnionWith(Words);
            game.DismissPrompts();
        };
        Game.Play();
        read.UnionWith(Words);
        Assert.That(read, Does.Contain("Error"));
        // That text would show that the name had been looked up as a key.
        Assert.That(read.Where(static words => words.Contains("Something went wrong")), Is.Empty);
    }

    [Test]
    public void A_game_that_ends_in_its_first_trick_is_won_by_nobody()
    {
        SitDown();
        // No card has been played before this, unlike in the tests that expect a victory.
        Opposite.Resign();
        ReadAndReturnToMenu("Bobby would rather not play now.");
    }

    [Test]
    public void Whose_opponent_resigns_while_the_round_is_summed_up_reads_it_at_once_and_sees_no_other_deal()
    {
        SitDown();
        // Animations run here, so that the summary stays long enough for the resignation to fall
        // into it.
        Host.SkipsAnimations = false;
        var summary = PlayToSummary();

        Opposite.Resign();
        Game.RunUntil(() => Words.Contains("Bobby has given up"));
        Host.RunSeconds(10);
        Press("See the result");
        // Ends as well when the summary goes without a victory, so that the assertion below
        // reports it and not a timeout.
        Game.RunUntil(() => !summary.IsLive() || Words.Contains("Victory"));
        Assert.That(Words, Does.Contain("Victory"), "The summary has covered the table until then.");
        Assert.That(Words, Does.Contain("Bobby has given up, and the game is yours."));
    }

    [Test]
    public void Who_gives_up_on_another_device_meanwhile_doesnt_read_it_of_the_opponent()
    {
        SitDown();
        PlayToSummary();
        // Sent straight to the service while the summary covers the table, which has to find out
        // by itself who gave up.
        Game.Run(new ResignCasualGame(Session.GameID!, notifyOnFailure: false));
        Game.RunUntil(() => Words.Contains("See the result"));
        Assert.That(Words, Does.Not.Contain("Bobby has given up"));
        Press("See the result");
        ReadAndReturnToMenu("You have given up this game.");
    }

    [Test]
    public void A_table_that_has_lost_touch_is_laid_anew_at_the_same_choice()
    {
        SitDown();
        Game.Play(3);
        var offered = Game.Choice!.AvailableSelections.ToList();
        var lost = Table;

        Game.Run(new ZOVReloadMatch());

        Assert.That(Game.RunToChoice());
        // Another table object, unlike after a short break, but with the same choice.
        Assert.That(Table, Is.Not.SameAs(lost));
        Assert.That(Game.Choice!.AvailableSelections, Is.EquivalentTo(offered));
        Assert.That(Game.Play(3), Is.EqualTo(3));
    }

    [TestCase("Back to the table")]
    [TestCase("Not now")]
    public void Who_reads_that_touch_was_lost_is_one_press_away_from_the_table(string answer)
    {
        SitDown();
        var (lost, offered) = (Table, Game.Choice!.AvailableSelections.ToList());
        Services.Break(Fault.Slow, "match");
        // Long enough for the client to stop trying and to ask the player.
        Host.RunSeconds(50);
        Assert.That(Words, Has.One.Contains("You have lost touch with the game."));
        Assert.That(Proofreader.Faults(), Is.Empty);
        Pictures.Keep("lost-table", Host);

        // Mended before the answer, so that the way back to the table can succeed.
        Services.Mend();
        Press(answer);
        if (answer == "Not now")
        {
            Game.RunUntil(() => Game.IsAtLandingMenu);
            return;
        }
        // The table may be missing while the scenes change, so the pattern passes over null before
        // it compares.
        Game.RunUntil(() => Table is { } table && table != lost);
        Assert.That(Game.RunToChoice());
        Assert.That(Game.Choice!.AvailableSelections, Is.EquivalentTo(offered));
        Assert.That(Game.Play(3), Is.EqualTo(3));
    }

    /// <summary>
    /// The message follows from the step and the fault together. Without an answer from the
    /// service, cut or slow, the player is sent to check the connection; refused or garbled answers
    /// ask for patience; trouble at the host itself speaks of the table.
    /// </summary>
    [TestCase(Fault.Refusing, "playturn", "Please try again in a little while.\nThe game waits under Play online.")]
    [TestCase(Fault.Slow, "playturn", "Please check your internet connection.")]
    [TestCase(Fault.Cut, "playturn", "Please check your internet connection.")]
    [TestCase(Fault.Garbled, "playturn", "Please try again in a little while.")]
    [TestCase(Fault.Refusing, "createplayersession", "Please try again in a little while.")]
    [TestCase(Fault.Cut, "createplayersession", "Please check your internet connection.")]
    [TestCase(Fault.Garbled, "createplayersession", "Please try again in a little while.")]
    [TestCase(Fault.Refusing, "match", "The table can't be reached just now.")]
    [TestCase(Fault.Slow, "match", "The table can't be reached just now.\nThe game waits under Play online.")]
    [TestCase(Fault.Cut, "match", "The table can't be reached just now.")]
    [TestCase(Fault.Garbled, "match", "The game couldn't be started.")]
    public void A_reload_that_fails_ends_in_the_menus_with_one_message(Fault fault, string endpoint, string told)
    {
        SitDown();
        Services.Break(fault, endpoint);
        CommandUtil.Execute(new ZOVReloadMatch());
        // The game still goes on in all these cases, so the message offers the way back and is
        // declined here.
        ReadAndReturnToMenu(told, "Not now");
    }

    [TestCase("createplayersession")]
    [TestCase("match")]
    public void The_way_to_the_table_outlasts_a_short_break(string endpoint)
    {
        BeginMatch();
        Services.Break(Fault.Cut, endpoint);
        var start = new PlayVeskOnlineMatch(Session, isRejoin: false, ZOVMatchTypes.CasualType, retries: 0);
        CommandUtil.Execute(start);
        Host.RunSeconds(6);
        // After six seconds of cut lines the command must still be trying: neither completed nor
        // with a message on the screen.
        Assert.That((start.Completed, Prompts.OfType<FlavoredDismissablePrompt>().Any()), Is.EqualTo((false, false)));

        Services.Mend();
        Game.RunUntil(() => start.Completed);
        Assert.That(Game.RunToChoice());
        Game.TakeErrors();
    }

    [Test]
    public void A_game_that_has_ended_meanwhile_is_told_as_such()
    {
        SitDown();
        // The 404 means that the game is gone, so the message has just an OK and offers no return.
        Services.Refuse("playturn", 404);
        CommandUtil.Execute(new ZOVReloadMatch());
        ReadAndReturnToMenu("It has come to an end.");
        Assert.That(Host.Logged.Select(entry => entry.Text), Has.One.EqualTo("PlayCommand failed, returning to Menu."));
    }

    [Test]
    public void The_way_for_any_game_reaches_the_host_too()
    {
        BeginMatch();
        var join = new JoinOnlineMatchCommand(Session, isRejoin: false, "Default", retries: 4);
        Game.Run(join);
        Assert.That(join.Status().Succeeded, $"{join.Status()}");
        Assert.That(Game.TakeErrors(), Has.One.Contains(nameof(MatchProvider)), "Ours has none.");
    }

    [Test]
    public void A_seat_that_the_host_has_forgotten_is_replaced_behind_the_curtain()
    {
        BeginMatch();
        // The host hasn't given out this seat. The player must notice nothing of it and still get
        // to a table that can be played.
        Game.Run(new PlayVeskOnlineMatch(new ZYVPlayerSession { PlayerSessionId = "forgotten", GameSession = Session }, ZOVMatchTypes.CasualType));
        Assert.That(Game.RunToChoice());
        Assert.That(Game.Play(3), Is.EqualTo(3));
    }

    /// <summary>
    /// With hangsUp the host closes after its refusal, without it the line stays open; the number
    /// of tries must be the same.
    /// </summary>
    [Test]
    public void A_host_that_refuses_every_seat_is_left_after_three_further_tries([Values] bool hangsUp)
    {
        BeginMatch();
        using var host = HostThatSays(Refusal, hangsUp);
        // The service hands out a seat at the refusing host on each request. The session is turned
        // into JSON only here, after HostThatSays has changed its port, or the seat would lead to
        // the real host.
        Services.Refuse("createplayersession", 200, JSON.ToJSON(new ZYVPlayerSession { PlayerSessionId = "seat", GameSession = Session }));

        CommandUtil.Execute(new PlayVeskOnlineMatch(Session, isRejoin: false, ZOVMatchTypes.CasualType, retries: 0));

        ReadAndReturnToMenu("You have lost touch with the game.", "Not now");
        // The first try and three more make four visits.
        Assert.That(host.Visits, Has.Count.EqualTo(4));
    }

    /// <summary>
    /// A host without a table leaves the reason to the service. A 404 is final and offers an OK,
    /// while a 503 says nothing about the game, so the player can still go back to it.
    /// </summary>
    [TestCase(Refusal, "createplayersession", 404, "It has come to an end.")]
    [TestCase(Greeting, "isplayerstillactiveingame", 404, "You have no part in this game any more.")]
    [TestCase(Greeting, "isplayerstillactiveingame", 503, "The online services can't be reached.")]
    public void Where_a_host_lays_no_table_the_player_reads_what_the_service_knows(string firstWord, string question, int answer, string told)
    {
        BeginMatch();
        using var host = HostThatSays(firstWord);
        Services.Refuse(question, answer);
        CommandUtil.Execute(new PlayVeskOnlineMatch(new ZYVPlayerSession { PlayerSessionId = "seat", GameSession = Session }, ZOVMatchTypes.CasualType));
        ReadAndReturnToMenu(told, answer == 404 ? "OK" : "Not now");
    }

    [TestCase(404, "You have no part in this game any more.")]
    [TestCase(200, "The game couldn't be started.")]
    public void Who_has_waited_in_vain_reads_what_the_service_knows_at_the_end(int answer, string told)
    {
        BeginMatch();
        using var host = HostThatSays(Greeting);
        CommandUtil.Execute(new PlayVeskOnlineMatch(new ZYVPlayerSession { PlayerSessionId = "seat", GameSession = Session }, ZOVMatchTypes.CasualType));
        Game.RunUntil(() => Scenes.ActiveName == SceneNames.Playmat);
        // The service's answer changes only after 27 seconds of waiting, so the text can come only
        // from asking it late, not from a question at the start.
        Host.RunSeconds(27);
        Services.Refuse("isplayerstillactiveingame", answer);
        ReadAndReturnToMenu(told, answer == 404 ? "OK" : "Not now");
    }

    /// <summary>As when many come back after a restart.</summary>
    [Test]
    public void A_host_that_takes_its_time_is_awaited_though_the_service_fails_to_say_whether_the_player_is_expected()
    {
        BeginMatch();
        Services.Reroute("match", new SlowTable());
        // A 500 says neither yes nor no about the player's place, so it must not end the waiting
        // for a host that has already greeted.
        Services.Refuse("isplayerstillactiveingame", 500);
        CommandUtil.Execute(new PlayVeskOnlineMatch(Session, isRejoin: false, ZOVMatchTypes.CasualType, retries: 0));
        Game.RunUntil(() => Game.IsAtTable);
        Assert.That(Game.RunToChoice());
        Game.TakeErrors();
    }

    [Test]
    public void Where_the_service_no_longer_knows_the_player_the_message_leads_to_the_login_form()
    {
        BeginMatch();
        using var host = HostThatSays(Greeting);
        // A 401 concerns the login and not the game, so after the message the login form has to
        // open.
        Services.Refuse("isplayerstillactiveingame", 401);
        CommandUtil.Execute(new PlayVeskOnlineMatch(new ZYVPlayerSession { PlayerSessionId = "seat", GameSession = Session }, ZOVMatchTypes.CasualType));
        Await<FlavoredDismissablePrompt>();
        Assert.That(Words, Has.Some.Contains("Please sign in again"));
        Press("OK");
        Await<LoginPrompt>();
        Game.TakeErrors();
    }

    [Test]
    public void A_login_that_ends_while_the_host_thinks_costs_no_seat()
    {
        BeginMatch();
        Services.Slowness = TimeSpan.FromSeconds(3);
        Services.Break(Fault.Slow, "match");
        CommandUtil.Execute(new PlayVeskOnlineMatch(Session, isRejoin: false, ZOVMatchTypes.CasualType, retries: 0));
        Game.RunUntil(() => Scenes.ActiveName == SceneNames.Playmat);
        Host.RunSeconds(1);
        // The seat has been taken by now and the host needs three seconds to answer. The table
        // must come up without the login being needed again.
        PlatformProvider.ClearToken();
        Assert.That(Game.RunToChoice());
    }

    [Test]
    public void An_address_that_is_none_is_told_in_words()
    {
        BeginMatch();
        (Session.IPAddress, Session.GameProperties) = ("no host at all", []);
        // Put into JSON after the address has been spoilt, so that the seat from the service leads
        // to it just as the session in the command does.
        Services.Refuse("createplayersession", 200, JSON.ToJSON(new ZYVPlayerSession { PlayerSessionId = "seat", GameSession = Session }));
        CommandUtil.Execute(new PlayVeskOnlineMatch(Session, isRejoin: false, ZOVMatchTypes.CasualType, retries: 0));
        ReadAndReturnToMenu("The game couldn't be started.");
    }

    /// <summary>In the place of the real one.</summary>
    private LocalServer HostThatSays(string frame, bool hangsUp = false)
    {
        // Answers each visit with the one frame. With hangsUp the handler ends right after it;
        // otherwise it keeps listening, so the client sees an open line on which nothing more
        // comes.
        var host = new LocalServer(async visit =>
        {
            var socket = await visit.Upgrade();
            await socket.Say(frame);
            if (!hangsUp)
                await visit.Listen(socket);
        });
        // Points the shared session at this host, so call it after BeginMatch and before the
        // session is sent anywhere. The caller disposes of the host.
        Session.Port = new Uri(host.Url).Port;
        return host;
    }

    private RoundSummary PlayToSummary()
    {
        while (true)
        {
            Game.RunUntil(() => Game.Choice is not null || Scenes.Find<RoundSummary>() is not null);
            // Looked for before the choice is used: if the summary ended the wait, there may be no
            // choice to answer.
            if (Scenes.Find<RoundSummary>() is { } summary)
                return summary;
            Game.Answer(Game.Choice!.AvailableSelections.First());
        }
    }

    /// <summary>By the service's list.</summary>
    private int CountOwnGames()
    {
        var list = new GetReconnectableGames(ZOVConstants.PlatformClient);
        Game.Run(list);
        // A failed request must not pass for an empty list, since callers check for zero.
        Assert.That(list.Status().Succeeded);
        return list.Games.Count;
    }

    /// <param name="answer">Who can go back to the game is asked.</param>
    private void ReadAndReturnToMenu(string told, string answer = "OK")
    {
        Control(answer);
        Assert.That(Words, Has.One.Contains(told));
        // The button tells the two kinds of message apart: with "OK" there must be no way back to
        // the table, with another answer there must be one.
        Assert.That(Words.Contains("Back to the table"), Is.EqualTo(answer != "OK"));
        Assert.That(Proofreader.Faults(), Is.Empty);
        Press(answer);
        Game.RunUntil(() => Game.IsAtLandingMenu);
        Game.TakeErrors();
    }

    /// <summary>On which a greeting comes at once.</summary>
    private sealed class SlowTable : IRoad
    {
        /// <summary>
        /// Remembers across frames that the greeting is out, so it is sent once for the whole
        /// connection.
        /// </summary>
        private bool hasGreeted;

        /// <summary>
        /// The first frame yields two: the greeting at once and the frame itself after 14 seconds.
        /// Later ones yield only themselves, delayed likewise. The client thus knows that the host
        /// lives long before a table comes.
        /// </summary>
        public IEnumerable<(string Frame, TimeSpan Delay)> ToPlayer(string frame)
        {
            if (!hasGreeted)
                yield return (Greeting, TimeSpan.Zero);
            hasGreeted = true;
            yield return (frame, TimeSpan.FromSeconds(14));
        }

        /// <summary>
        /// What the player sends passes unchanged and without delay; only the host seems slow.
        /// </summary>
        public IEnumerable<(string Frame, TimeSpan Delay)> ToServices(string frame) => [(frame, TimeSpan.Zero)];
    }
}
