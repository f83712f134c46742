/*
 * Checks the list of a player's games on the online screen: what its rows say, how a game is
 * resumed, given up or looked at when finished, and that each result counts once for scoreboard
 * and achievements. OpenScreen logs in, runs what has happened meanwhile, and opens the list.
 * Finished games come from FinishGameElsewhere, PlayElsewhere or WinBecauseBobbyGivesUp, which
 * play them on another device under a new account that is also logged in here. A win can reach her
 * through a notice as well as through the list, so many tests compare the stored scoreboard after
 * both. There a win is kept under "2" and a defeat under "1".
 */
using lib.tricks_client.match.prompts.behaviours;
using marro.src.account;
using offlineChallenges;
using ravirorade.data;
using ravirorade.menus.commands;
using ravirorade.menus.prompts;
using Services;
using Stage;
using Stage.UI;
using Tricks.Menus;
using Tricks.Solo;
using tricks.match;
using tricks.menus.commands;
using tricks.vesk.networking;
using Vesk;
using Vesk.attributes;
using Vesk.json;
using Vesk.messages.sequence;
using Vesk.utils.ids;
using vorn.src.challenges.events;
using zyv.core;
using zyv.core.commands;
using zyv.core.notifications;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>The player's own games on the online screen.</summary>
public sealed class OwnGamesTests : OnlineGamesTest
{
    /// <summary>The rows as they are read, from the top.</summary>
    private static string Games => string.Join(", ", Scenes.FindAll<OwnGameRow>()
        .OrderBy(row => row.transform.Index).Select(row => string.Join(' ', row.gameObject.GetAllBelow<Label>().Take(2).Select(label => label.Text))));

    [Test]
    public void A_game_that_waits_is_found_again_at_its_table([Values] With device)
    {
        // Bobby sits down and plays until he has to wait, which is why the row says that it is her
        // turn.
        OpenScreen(() => BeginGame());
        Assert.That(Games, Is.EqualTo("Bobby Your turn"));
        Press("Row", device);
        Game.RunUntil(() => Game.IsAtTable);
        Assert.That(Game.RunToChoice());
    }

    [TestCase(With.Keys)]
    [TestCase(With.Gamepad)]
    public void A_game_is_given_up_after_a_question(With device)
    {
        OpenScreen(() => BeginGame());
        Press("Give up", device);
        Await<ConfirmOrDenyPrompt>();
        Press("Keep the game", device);
        Await<OnlineMatchesPrompt>();
        Assert.That(Games, Is.EqualTo("Bobby Your turn"));

        Press("Give up", device);
        Press("Call it off", device);
        // No trick has been played, so the answer is to call it off, and the row goes without a
        // second question about losing.
        Game.RunUntil(() => Games == "");
        Host.RunSeconds(1);
        Assert.That(Words, Does.Contain("No games under way"));
    }

    [Test]
    public void Of_three_games_the_one_that_was_chosen_is_given_up_or_goes_on()
    {
        OpenScreen(() =>
        {
            // Nobody sits down for the three opponents. The rows are told apart by name alone,
            // which shows whether the right one was hit.
            foreach (var name in (string[])["Corvin", "Dorothea", "Edmund"])
                Services.BeginGame(Services.AddPeer(name).Account, Mirabelle);
        });
        PressBeside("Dorothea", "Give up");
        Press("Call it off");

        // The service has been asked anew by then.
        Host.RunSeconds(60);
        Assert.That(Words, Has.Some.EqualTo("Corvin").And.Some.EqualTo("Edmund").And.None.EqualTo("Dorothea"));

        PressBeside("Edmund", "Row");
        // Waits until either remaining name can be read at the table, so that the wrong game fails
        // in the next line and doesn't end in an endless wait.
        Game.RunUntil(() => Game.IsAtTable && Words.Intersect(["Corvin", "Edmund"]).Any());
        Assert.That(Words, Has.Some.EqualTo("Edmund"));
    }

    /// <summary>
    /// The tally has to remember all games it has counted and not only the last. One game is
    /// counted at the table, then four calls follow for one, other, one and played. The repeated
    /// two add nothing, so three wins are stored.
    /// </summary>
    [Test]
    public void A_game_counts_once_though_others_have_come_between()
    {
        LogIn();
        TricksGameResultsEntry[] results = [new() { accountID = AccountUtils.GetLocalAccountID(), didWin = true }, new()];
        var (played, one, other) = (new GameID(), new GameID(), new GameID());
        OnlineTally.CountAtTable(played, results);
        foreach (var game in (GameID[])[one, other, one, played])
            OnlineTally.CountAfterwards(game, results, save: null);

        Assert.That(ZYVPlayerPrefs.GetString("Scoreboard#"), Is.EqualTo("""{"match":{"2":3}}"""));
        // Only the two games counted afterwards move this challenge. The one at the table is left
        // out, as its praise comes from the match itself.
        Assert.That(Finder.FindOrThrow<OfflineChallenges>().ChallengesByID[1013].Progress, Is.EqualTo(2), "The rules had praised her for the one at the table.");
    }

    [Test]
    public void The_question_before_a_game_is_given_up_names_the_opponent_and_its_beginning()
    {
        OpenScreen(() =>
        {
            var game = BeginElsewhere(out var herself);
            // The seat is given up when this block ends, so she is at no table when the screen
            // opens.
            using var seat = herself.Play(game, answersAtOnce: false);
            SeatBobby(game);
            // After the first trick, giving up is a loss, and only then does the question name a
            // winner.
            PlayPastFirstTrick(seat);
        });
        // Cuts off the start of the row's text and keeps the time, to be found again in the
        // question. From "To 21, begun Dec 27, 08:03" it keeps "Dec 27, 08:03". Single also
        // demands that just one row says so.
        var beginning = Words.Single(static word => word.StartsWith("To 21, begun "))["To 21, begun ".Length..];
        Press("Give up");
        Await<ConfirmOrDenyPrompt>();
        Assert.That(Words, Has.Some.StartsWith($"Bobby wins your game of {beginning}.\n"));
        Assert.That(Proofreader.Faults(), Is.Empty);
    }

    [Test]
    public void The_list_learns_by_itself_of_a_new_game_and_of_one_that_was_taken_back()
    {
        PeerMatch? given = null;
        OpenScreen(() =>
        {
            given = SeatBobby(Services.BeginGame(Bobby.Account, Mirabelle).GameID);
            Host.RunSeconds(1);
        });
        // Begun while the list is open. Nothing is pressed from here on, so the list has to ask
        // the service again by itself.
        BeginGame();
        Game.RunUntil(() => Games == "Bobby Your turn, Bobby Your turn");
        given!.Resign();
        Game.RunUntil(() => Games == "Bobby Your turn");
    }

    [Test]
    public void The_newest_comes_first()
    {
        OpenScreen(() =>
        {
            var cora = Services.AddPeer("Cora");
            cora.Play(Services.BeginGame(cora.Account, Mirabelle).GameID);
            // Sets the two games clearly apart in time, and with it their order.
            Host.RunSeconds(5);
            BeginGame();
        });
        Assert.That(Games, Is.EqualTo("Bobby Your turn, Cora Your turn"));
    }

    [Test]
    public void A_game_that_was_given_up_says_so_and_leaves_when_that_is_known()
    {
        OpenScreen(() =>
        {
            var game = BeginElsewhere(out var herself);
            using var seat = herself.Play(game, answersAtOnce: false);
            var opposite = SeatBobby(game);
            PlayPastFirstTrick(seat);
            opposite.Resign();
            // Her seat must hear of the end before it is left, so the game is over at the service
            // when the list asks.
            Game.RunUntil(() => seat.Results is not null);
        });
        Press("Finished: see the result");
        Read("Bobby has given up");
        Assert.That(Games, Is.Empty);
        Assert.That(ZYVPlayerPrefs.GetString("Scoreboard#"), Is.EqualTo("""{"match":{"2":1}}"""), "a win");
    }

    [Test]
    public void A_win_that_a_notice_has_told_counts_and_leaves_the_list([Values] bool isListInSight)
    {
        // Two wins, since the second must count on the scoreboard although the achievement is told
        // just once, between the two notices.
        WinBecauseBobbyGivesUp(games: 2, isListInSight);
        Read("Bobby has given up");
        Read("Achieved: Out in the world");
        Read("Bobby has given up");
        if (!isListInSight)
            Press("Play online");
        Host.RunSeconds(1);
        Assert.That((Games, Words.Contains("No games under way")), Is.EqualTo(("", true)));
        Assert.That(ZYVPlayerPrefs.GetString("Scoreboard#"), Is.EqualTo("""{"match":{"2":2}}"""));
        Host.RunSeconds(30);
        // Neither the list nor the service may bring a notice back that she has already read.
        Assert.That(Prompts.OfType<FlavoredDismissablePrompt>(), Is.Empty);
    }

    [Test]
    public void A_win_that_another_device_has_told_too_counts_only_there([Values] bool isReadHereAsWell)
    {
        var game = WinBecauseBobbyGivesUp().Single();
        Await<FlavoredDismissablePrompt>();
        // Takes the game off the service's list as another device does once it has told the
        // result. The notice is already open here, but it must not count the win any more, whether
        // she reads it or not.
        Game.Run(new ResignCasualGame(game, notifyOnFailure: false));
        if (isReadHereAsWell)
            Read("Bobby has given up");
        Host.RunSeconds(30);
        Assert.That((Game.IsAtLandingMenu, ZYVPlayerPrefs.GetString("Scoreboard#")), Is.EqualTo((true, "")));
    }

    [Test]
    public void A_win_counts_in_the_list_if_the_service_was_silent_at_its_notice()
    {
        WinBecauseBobbyGivesUp();
        Await<FlavoredDismissablePrompt>();
        // The list of games can't be had while the notice is read, so the win isn't counted yet.
        // The game stays listed, and opening it there counts it.
        Services.Break(Fault.Slow, "getgames");
        Read("Bobby has given up");
        // Waits until the menu can be used again before the service is mended, so that the notice
        // has been dealt with while it was still silent.
        Control("Play online");
        Services.Mend();
        Press("Play online");
        Press("Finished: see the result");
        Read("Achieved: Out in the world");
        Assert.That(ZYVPlayerPrefs.GetString("Scoreboard#"), Is.EqualTo("""{"match":{"2":1}}"""));
    }

    [Test]
    public void A_win_whose_notice_a_table_replaces_is_told_again_in_the_menus()
    {
        WinBecauseBobbyGivesUp();
        Await<FlavoredDismissablePrompt>();
        // The table takes the place of the open notice, which she hasn't closed. So nothing may be
        // counted, and the notice has to come again after she leaves.
        Game.Start(Setups.Solo());
        Assert.That(Game.RunToChoice());
        Assert.That(ZYVPlayerPrefs.GetString("Scoreboard#"), Is.Empty);
        Game.Leave();
        Read("Bobby has given up");
        Read("Achieved: Out in the world");
    }

    [Test]
    public void A_win_that_is_opened_in_the_list_just_as_its_notice_comes_is_told_once()
    {
        WinBecauseBobbyGivesUp(isListInSight: true);
        // The notice's command is already running, but its prompt may not be there yet. Opening
        // the result in that moment sets the two ways against each other.
        Game.RunUntil(static () => CommandRegistry.GetRunningCommands().Any(static command => command is ShowGameResigned));
        // Called directly and not through a press, so that it happens at this point whatever lies
        // over the list.
        Scenes.Find<TricksContinueGamePromptBehaviour>()!.Event_ViewResults(Scenes.FindAll<OwnGameRow>().Single().Data!);
        Read("Bobby has given up");
        Host.RunSeconds(30);
        Assert.That(Prompts.OfType<FlavoredDismissablePrompt>(), Is.Empty);
        Assert.That(ZYVPlayerPrefs.GetString("Scoreboard#"), Is.EqualTo("""{"match":{"2":1}}"""));
    }

    [Test]
    public void A_game_that_is_given_up_just_before_she_opens_it_says_so_too()
    {
        PeerMatch? opposite = null;
        OpenScreen(() =>
        {
            var game = BeginElsewhere(out var herself);
            using var seat = herself.Play(game, answersAtOnce: false);
            opposite = SeatBobby(game);
            PlayPastFirstTrick(seat);
        });
        // Given up only after the list was loaded, so the row she presses may still offer a game
        // that is over.
        opposite!.Resign();
        Game.RunUntil(() => opposite.Results is not null);
        Press("Row");
        Read("Bobby has given up");
        Host.RunSeconds(1);
        Assert.That((Games, Words.Contains("No games under way")), Is.EqualTo(("", true)));
        // Going to a finished table may log errors, which belong to this case.
        Game.TakeErrors();
    }

    [Test]
    public void A_finished_game_shows_its_summary_once()
    {
        Account player = null!;
        // The game is played under a new account. It is kept, because the same account has to be
        // logged in again after the summary.
        OpenScreen(() => player = FinishGameElsewhere().Player);
        Press("Finished: see the result");
        Await<EndOfRoundPrompt>();
        Game.DismissPrompts();
        Await<EndOfGamePrompt>();
        Press("Back to the menu");
        Game.RunUntil(() => Game.IsAtLandingMenu);
        // With another account the list would be empty in any case and would prove nothing.
        Mira.LogIn(Services.TokenOf(player));
        Press("Play online");
        Await<OnlineMatchesPrompt>();
        Host.RunSeconds(1);
        Assert.That(Games, Is.Empty);
    }

    [Test]
    public void Who_was_away_at_the_end_sees_it_from_their_own_side_and_it_counts_once([Values] bool isHers, [Values] bool wins)
    {
        var player = Mirabelle;
        OpenScreen(() =>
        {
            bool hasWon;
            // The outcome can't be chosen, so games are played until one ends as wanted. Each has
            // its own new account, so the earlier ones don't show up in the list of the last.
            do
            {
                (player, var results) = FinishGameElsewhere(isHers);
                hasWon = results.results!.Single(entry => entry.accountID == new AccountID(player.ID)).didWin;
            }
            while (hasWon != wins);
        });

        // The service doesn't hear that she has seen it, and lists it again.
        Services.Refuse("resignfromgame", 503);
        // The first look counts the game. As the service keeps listing it, the second shows the
        // same summary, but must neither tell the achievement again nor change the scoreboard.
        for (var look = 0; look < 2; look++)
        {
            Press("Finished: see the result");
            Await<EndOfRoundPrompt>();
            Game.DismissPrompts();
            Await<EndOfGamePrompt>();
            Assert.That(Words, Is.SupersetOf(wins ? ["Victory", "2 points for the rankings"] : (string[])["Defeat", "1 point for the rankings"]).And.Contain("Play online"));
            Assert.That(Words.Any(static words => words.StartsWith("Achieved:") && words.Contains("Out in the world")), Is.EqualTo(wins && look == 0));
            // Both faces have to be there whoever opened the game, so a mix-up of the sides is
            // noticed.
            Assert.That(Scenes.FindAll<Image>().Select(static image => image.Sprite), Is.SupersetOf([Portraits.Small("Mirabella"), Portraits.Small("Bobby")]));
            Press("Back to the menu");
            Game.RunUntil(() => Game.IsAtLandingMenu);
            Mira.LogIn(Services.TokenOf(player));
            Press("Play online");
            Await<OnlineMatchesPrompt>();
            Assert.That(ZYVPlayerPrefs.GetString("Scoreboard#"), Is.EqualTo(wins ? """{"match":{"2":1}}""" : """{"match":{"1":1}}"""));
            Game.TakeErrors();
        }
    }

    [TestCase(true, false)]
    [TestCase(false, false)]
    [TestCase(true, true)]
    public void Who_was_away_at_the_end_has_earned_all_that_they_would_have_at_the_table(bool wins, bool isGivenUp)
    {
        List<string> praise = [];
        OpenScreen(() =>
        {
            // Repeats until the outcome is the wanted one and something besides the "win_" feats
            // was earned. Without that, the test would compare little more than the victory
            // itself.
            do
                praise = PlayElsewhere(isGivenUp);
            while (praise.Contains("win_any_game") != wins || praise.All(static feat => feat.StartsWith("win_")));
        });

        Press("Finished: see the result");
        if (isGivenUp)
            Await<FlavoredDismissablePrompt>();
        else
        {
            Await<EndOfRoundPrompt>();
            Game.DismissPrompts();
            Await<EndOfGamePrompt>();
        }

        var rows = Finder.FindOrThrow<OfflineChallenges>().Challenges;
        // Plays the praise from the table into the challenges once more. This moves TurnProgress,
        // while Progress already holds what the finished game has brought. If both agree in all
        // rows, nothing was lost or counted twice.
        foreach (var feat in praise)
        {
            foreach (var row in rows)
                row.Process(new GeneralEvent(feat, AccountUtils.GetLocalAccountID()));
        }
        Assert.That(rows.Select(static row => (row.ChallengeID, row.Progress)), Is.EqualTo(rows.Select(static row => (row.ChallengeID, row.TurnProgress))));
        Host.RunSeconds(2);
        Assert.That(Words, Has.Some.Contains("Achieved: "));
        Assert.That(Proofreader.Faults(), Is.Empty);
    }

    [Test]
    public void Six_achievements_that_came_in_one_game_are_told_afterwards_with_their_level()
    {
        LogIn();
        // The results come with the saved state of the game, which is altered below before they
        // are viewed.
        var (_, results) = FinishGameElsewhere();
        var player = AccountUtils.GetLocalAccountID();
        var praise = new MutableAttributes();
        praise.SetAttribute(JYAttributes.CurrentTurnPlayer.Factory(player));
        praise.SetAttribute(JYAttributes.GeneralEvents.Factory(
            ["blackjack", "play_all_swans", "quorl_swap_twice", "woodcutter_a_monarch", "two_treasure_trick", "witch_defeat_monarch"]));
        // The praise is put among her display actions, where viewing a finished game looks for
        // what she has earned at the end.
        results.saveData!.playerStates![player].displayActions!.Add(new SequenceMessage(null, new StartSequence { Attributes = praise.AsReadOnly }));

        Game.Run(new ViewFinishedGame(results.GameID!, results));
        Await<EndOfRoundPrompt>();
        Game.DismissPrompts();

        var summary = Await<EndOfGamePrompt>();
        // More may have been earned in the real game, so the six need only be among them, but none
        // may be listed twice.
        Assert.That(summary.Earned.Select(static row => row.ChallengeID), Is.Unique.And.SupersetOf(new[] { 1001, 1004, 1005, 1006, 1007, 1008 }));
        // The summary must show the level that the challenges give after all of them are counted,
        // and it has to have risen above the first.
        Assert.That(summary.NewLevel?.Level, Is.EqualTo(Finder.FindOrThrow<OfflineChallenges>().GetLevel()).And.GreaterThan(1));
    }

    [Test]
    public void The_longest_name_can_be_read_in_the_smallest_window_and_is_never_markup()
    {
        // Has to be registered before OpenScreen, which logs in.
        BeforeEachStart += static host => (host.Screen.Width, host.Screen.Height) = (960, 600);
        OpenScreen(() =>
        {
            // Plain accounts are enough, as nobody sits down. One opponent has opened the game and
            // the other was invited, so both ways of naming an opponent are covered.
            Services.BeginGame(Services.AddAccount("w@example.org", "abc123", "WilhelminaAmaliaMathilde"), Mirabelle);
            Services.BeginGame(Mirabelle, Services.AddAccount("i@example.org", "abc123", "<b>Ida</b>"));
        });
        Assert.That(Games, Does.Contain("WilhelminaAmaliaMathilde").And.Contain("<b>Ida</b>"));
        Assert.That(Proofreader.Faults(), Is.Empty);
        // A label that isn't raw would take the name for markup and show it in bold without its
        // brackets.
        Assert.That(Scenes.FindAll<Label>().Where(label => label.Text.Contains("Ida")).Select(label => label.IsRaw), Is.All.True);

        // Replaces the real rows, because their beginning depends on the clock and this one is
        // fixed.
        Await<OnlineMatchesPrompt>().PromptData.GetOne<ReconnectableGamesData>().UpdateWith([InItsLastRound("WilhelminaAmaliaMathilde")]);
        Host.RunFrames(2);
        Assert.That(Words, Does.Contain("To 21, begun Dec 27, 08:03").And.Contain("Your opponent's turn"));
        Assert.That(Proofreader.Faults(), Is.Empty);
    }

    /// <summary>As the service tells of it while the opponent is to play.</summary>
    private static SaveMetaData InItsLastRound(string opponent)
    {
        var id = new AccountID();
        // Taken as local time, so that the row reads 08:03 in whatever time zone the test runs.
        var begun = new DateTimeOffset(new DateTime(2026, 12, 27, 8, 3, 0, DateTimeKind.Local));
        return new()
        {
            gameID = new GameID(), turnNumber = 39, createdAt = begun.ToUnixTimeMilliseconds(), activePlayer = id,
            names = [new() { accountID = AccountUtils.GetLocalAccountID(), username = "Mirabelle" }, new() { accountID = id, username = opponent }],
        };
    }

    /// <param name="isGivenUp">By Bobby, as soon as she has earned something.</param>
    /// <returns>What she was praised for.</returns>
    private List<string> PlayElsewhere(bool isGivenUp)
    {
        // A game that Bobby is to give up mustn't end before that, so it goes to 999 points. The
        // other one is over after a single point.
        var game = BeginElsewhere(out var herself, new() { ["victoryScore"] = isGivenUp ? "999" : "1" });
        using var seat = herself.Play(game, answersAtOnce: false);
        var opposite = SeatBobby(game);
        PlayPastFirstTrick(seat);
        Game.RunUntil(() =>
        {
            // Praise comes before the next question. Once there is any, an answer might reach the host only after Bobby has given up.
            var isAsked = seat.Request is not null;
            // Ends at once when the game is over, and otherwise on the first praise if Bobby is to
            // give up. She hasn't answered the open question then.
            if (seat.Results is not null || (isGivenUp && seat.PraiseFor(AccountUtils.GetLocalAccountID()).Count > 0))
                return true;
            // Uses what was seen before the praise was looked up. A question that comes in between
            // waits for the next round, when its praise is checked first.
            if (isAsked)
                seat.Answer();
            return false;
        });
        if (isGivenUp)
            opposite.Resign();
        Game.RunUntil(() => seat.Results is not null);
        // Read only after the end, so that the feats for winning are included.
        return seat.PraiseFor(AccountUtils.GetLocalAccountID());
    }

    /// <summary>While she is away from the table. A notice is about to tell her.</summary>
    private List<GameID> WinBecauseBobbyGivesUp(int games = 1, bool isListInSight = false)
    {
        LogIn();
        List<PeerMatch> opposites = [];
        // One account for all games, so that the wins add up on the same scoreboard and in the
        // same list.
        var herself = Services.AddPeer("Mirabella");
        Mira.LogIn(Services.TokenOf(herself.Account));
        while (opposites.Count < games)
        {
            var game = Services.BeginGame(Bobby.Account, herself.Account, seed: 7).GameID;
            // Left at the end of each round, so she is at none of the tables when Bobby resigns.
            // PlayPastFirstTrick comes before that, since otherwise he would only call the game
            // off.
            using var seat = herself.Play(game, answersAtOnce: false);
            opposites.Add(SeatBobby(game));
            PlayPastFirstTrick(seat);
        }
        if (isListInSight)
        {
            Press("Play online");
            Await<OnlineMatchesPrompt>();
        }
        Host.RunSeconds(1);
        foreach (var opposite in opposites)
        {
            opposite.Resign();
            Game.RunUntil(() => opposite.Results is not null);
        }
        // If the list is open, it has to show all wins as finished before the first notice comes.
        // Tests that open one from there depend on it.
        if (isListInSight)
            Game.RunUntil(() => Words.Count(static word => word == "Finished: see the result") == games);
        // Asked for last, so that no notice covers the screen while the games are still being
        // prepared.
        Finder.FindOrThrow<Notifications>().Request();
        return opposites.ConvertAll(static opposite => opposite.GameID);
    }

    /// <param name="beforehand">What has happened since the player was last here.</param>
    private void OpenScreen(Action beforehand)
    {
        // Logs in first, because what follows may change to another account, and that one must be
        // in use when the list opens.
        LogIn();
        beforehand();
        Press("Play online");
        Await<OnlineMatchesPrompt>();
        // Needs at least one game from beforehand. Without a row this would wait for something
        // that doesn't come.
        Game.RunUntil(() => Scenes.FindAll<OwnGameRow>().Count > 0);
        Host.RunFrames(2);
    }
}
