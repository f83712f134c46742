/*
 * Plays games with chosen cards and checks what they add to the stored achievements, the count of
 * wins, the rankings and the player's level. OneRound, PlainWin and Challenge build set-ups that a
 * single round can decide, and Answer plays named cards. PlayUntil then takes whatever is on offer
 * until a given prompt shows, and PlayToTheEnd joins the two and confirms the results. Progress
 * made within a game is held as TurnProgress first, so many tests leave or restart between a feat
 * and the end to see what is kept.
 */
using marro.src.account;
using offlineChallenges;
using Services;
using Stage;
using Stage.Drawing;
using Tricks.Solo;
using tricks.match;
using tricks.vesk;
using tricks.vesk.enums;
using tricks.vesk.networking;
using Vesk.utils.ids;
using vorn.analytics.messages;
using vorn.src.challenges;
using vorn.src.challenges.events;
using vorn.src.preferences;
using zyv.core;
using zyv.core.platform.authentication;
using zyv.core.platform.providers;

namespace Tests.Progress;

/// <summary>Whole games in the real scene, from the rules' praise to what is on the disk.</summary>
public class EarnedAtTheTableTests : MatchTest
{
    /// <summary>
    /// The entry whose progress is the number of games won. It is completed by the hundredth.
    /// </summary>
    private const int WonGames = 1013;

    /// <summary>
    /// Looked up on each use, so that a read after a restart gets the store of the game now
    /// running.
    /// </summary>
    private static OfflineChallenges Store => Finder.FindOrThrow<OfflineChallenges>();

    /// <summary>
    /// Goes by what was complete at the last check and not by raw progress, so a feat that is still
    /// pending doesn't appear here.
    /// </summary>
    private static IEnumerable<int> Earned => Store.Challenges.Where(row => row.LastCheckedProgressCompleted).Select(row => row.ChallengeID);

    private static int Wins => Store.ChallengesByID[WonGames].Progress;

    // The computer takes no trick in most of them, and that is no achievement of the player's.
    [TestCase("K2 K4", "K6 K8", "K2", new[] { 1003 })]
    [TestCase("K1 B1 M1", "K2 B2 M2", "K1 B1", new[] { 1003, 1004 })]
    [TestCase("K3 B3 K10", "K2 B2 B4", "K3 K10 B3 M6", new[] { 1005 })]
    [TestCase("K5 M11 M2", "B2 B4 B8", "K5 M11 M2", new[] { 1006 })]
    [TestCase("B8 M7", "B2 K7", "B8", new[] { 1007 })]
    [TestCase("B8 K9", "B2 K11", "B8", new[] { 1008 })]
    [TestCase("B8 K11", "B2 K4", "B8", new[] { 1009 })]
    public void A_feat_earns_its_achievement_and_no_other(string hand, string computers, string play, int[] earned)
    {
        Game.Start(OneRound(hand, computers));
        PlayToTheEnd(play);

        // The restart makes the check read what was stored, not what was only in memory.
        Game.Restart();
        Assert.That(Earned, Is.EqualTo(earned));
    }

    [Test]
    public void So_do_all_thirteen_tricks()
    {
        // Twelve cards in the order they are played. With K10 added in the deal they make
        // thirteen, and K10, the only one left, is played by PlayUntil.
        const string hand = "M11 K11 K1 M2 M4 M6 M8 M10 K2 K4 K6 K8";
        var setup = TricksTable.Deal($"{hand} K10", "B2 B4 B6 B8 B10 H2 H4 H6 H8 H10 B7 H7 B11", "M1", people: 1, deckType: TricksDeckType.ExtraSuit);
        setup.victoryScore = 1;
        Game.Start(setup);
        PlayToTheEnd(hand);

        Assert.That(Earned, Is.EqualTo([1002]));
    }

    /// <summary>
    /// The plain win brings six points: 15 and 6 make exactly 21, while 16 and 6 make 22 and miss
    /// it. Likewise 99 wins become 100, and 98 only 99.
    /// </summary>
    [TestCase(15, 99, new[] { 1001, WonGames })]
    [TestCase(16, 98, new int[0])]
    public void So_do_exactly_21_points_and_the_hundredth_win(int headStart, int winsBefore, int[] earned)
    {
        // A range from 13 to 13 sets the progress of the entry for won games and leaves the rest
        // alone.
        Store.CheatChallengeProgress(winsBefore, start: 13, end: 13);
        var setup = PlainWin();
        (setup.victoryScore, setup.tricksPlayers![0].startingPoints) = (21, headStart);
        Game.Start(setup);
        PlayToTheEnd();

        Assert.That(Earned, Is.EqualTo(earned));
        Assert.That(Wins, Is.EqualTo(winsBefore + 1));
    }

    [Test]
    public void Each_challenge_of_the_ladder_is_complete_once_it_is_won([ValueSource(typeof(ChallengesTest), nameof(ChallengesTest.All))] int number)
    {
        // The head start decides most in one round. Those that ask for more than points may take a few tries.
        for (var seed = 1; seed <= 100 && Wins == 0; seed++)
        {
            Assert.That(ChallengeUtil.HasCompletedChallenge($"Challenge{number:00}"), Is.False);
            Game.Start(Challenge(number, seed));
            Game.Play(random: new Random(seed));
            Game.ConfirmResults();
        }

        // Achievements may be earned along the way, so only the ladder's entries count here.
        // Challenge 7, for example, has the number 2007.
        Assert.That(Earned.Where(id => id > 2000), Is.EqualTo([2000 + number]));
    }

    [Test]
    public void A_challenge_that_is_won_again_scores_no_more()
    {
        for (var time = 0; time < 2; time++)
        {
            Game.Start(Challenge(2));
            PlayToTheEnd();
        }

        Assert.That((Store.ChallengesByID[2002].Progress, Wins), Is.EqualTo((2, 2)));
    }

    [Test]
    public void A_lost_challenge_stays_open()
    {
        // Here the computer's seat is one point short of the target, so it wins in the player's
        // place.
        Game.Start(Challenge(2, favouredSeat: 1));
        PlayToTheEnd();

        Assert.That((Store.ChallengesByID[2002].Progress, Wins), Is.EqualTo((0, 0)));
    }

    [Test]
    public void What_a_game_has_brought_is_dropped_when_it_is_left([Values] bool resigns)
    {
        var setup = OneRound("K5 M11 M2 M4", "B2 B4 B8 B10", "Challenge");
        setup.scenarioName = "Challenge01";
        Game.Start(setup);
        Answer("K5 M11");
        // Runs on to the next choice so that the trick is settled and its feat counted. It is
        // pending at this point, not yet earned.
        Game.RunToChoice();
        Assert.That(Store.ChallengesByID[1006].TurnProgress, Is.EqualTo(1));

        Game.Leave(resigns);
        Game.Start(PlainWin());
        PlayToTheEnd();

        // The later win shows that nothing was merely delayed: neither the feat nor the ladder's
        // challenge has any progress, only the count of wins.
        Assert.That(Store.Challenges.Where(row => row.Progress > 0).Select(row => row.ChallengeID), Is.EqualTo([WonGames]));
    }

    [Test]
    public void A_break_right_after_the_feat_costs_nothing_nor_does_a_second([Values] bool closesTheProgram)
    {
        var setup = OneRound("K5 M11 M2 M4", "B2 B4 B8 B10");
        Game.Start(setup);
        Answer("K5 M11");
        for (var time = 0; time < 2; time++)
        {
            if (closesTheProgram)
                Game.Restart();
            else
                Game.Leave();
            Game.Start(setup);
            // The same set-up continues the saved game. The value must be 1 after each break: 0
            // would mean the feat was lost, 2 that it was counted again on the way back.
            Assert.That(Store.ChallengesByID[1006].TurnProgress, Is.EqualTo(1));
        }
        PlayToTheEnd();

        Assert.That(Earned, Is.EqualTo([1006]));
    }

    [TestCase("Tutorial")]
    [TestCase("Friend")]
    [TestCase("PassAndPlay")]
    public void Some_kinds_of_game_count_for_nothing(string kind)
    {
        // These are the hands that earn 1007 in an ordinary game, so a sum of zero is due to the
        // kind of game and not to the cards.
        var setup = TricksTable.Deal("B8 M7", "B2 K7", people: kind == "PassAndPlay" ? 2 : 1, matchType: kind);
        setup.victoryScore = 1;
        Game.Start(setup);
        PlayToTheEnd();

        // Adds the pending progress as well, so that nothing is left waiting for a later game
        // either.
        Assert.That(Store.Challenges.Sum(row => row.Progress + row.TurnProgress), Is.Zero);
    }

    [TestCase("Friend", 0, """{"match":{"2":1}}""")]
    [TestCase("Casual", 1, """{"match":{"1":1}}""")]
    [TestCase("Solo", 0, "")]
    public void Only_games_against_others_count_for_the_rankings_and_a_win_counts_more(string kind, int winner, string waiting)
    {
        var setup = OneRound("B8 B10", "K2 K4", kind);
        // Both sides make six points. For winner 1 the second seat starts with 7 and the target
        // rises from 1 to 8, so it ends at 13 against 6. For winner 0 nothing changes and the
        // first seat wins the tie.
        setup.tricksPlayers![1].startingPoints = winner * 7;
        setup.victoryScore += winner * 7;
        Game.Start(setup);
        PlayToTheEnd();

        Assert.That(ZYVPlayerPrefs.GetString("Scoreboard#"), Is.EqualTo(waiting));
    }

    [Test]
    public void A_look_at_the_results_of_an_earlier_game_is_no_second_win()
    {
        TricksGameResults stored = null!;
        var setup = PlainWin();
        setup.players[0].accountID = AccountUtils.GetLocalAccountID();
        Game.Start(setup);
        // Replaces the step that clears up after a game with one that keeps its results, which the
        // command below then shows again.
        Game.Rules.SetCleanupGame((_, results) => Task.FromResult(stored = results!));
        PlayToTheEnd();

        Game.Run(new TricksViewGameResultsCommand(stored));
        PlayToTheEnd();

        Assert.That(Wins, Is.EqualTo(1));
    }

    [TestCase(typeof(EndOfRoundPrompt))]
    [TestCase(typeof(EndOfGamePrompt))]
    public void A_win_outlasts_a_program_that_dies_at_either_summary(Type summary)
    {
        Game.Start(Challenge(2));
        PlayUntil(summary);

        // Whatever an orderly end would still write is lost.
        var file = Path.Combine(Stage.Folders.In(Game.Folder).Persistent, "preferences.json");
        // Copied while the summary is still open and put back during the restart, which undoes
        // anything written on closing. A missing file counts as empty preferences.
        var onDisk = File.Exists(file) ? File.ReadAllText(file) : "{}";
        Game.Restart(meanwhile: () => File.WriteAllText(file, onDisk));
        // If the save survived, the game is finished again and must still give one win, not two.
        // If it is gone, the win must already have been on the disk.
        if (Game.Saves.GetGames().Count > 0)
        {
            Game.Start(Challenge(2));
            PlayToTheEnd();
        }

        Assert.That((ChallengeUtil.HasCompletedChallenge("Challenge02"), Wins), Is.EqualTo((true, 1)));
    }

    /// <summary>The store takes so many for those of another device, which need no showing.</summary>
    [Test]
    public void Six_at_once_are_named_and_reported_as_fewer_are([Values] bool inChallenge)
    {
        using var collector = new Collector();
        Game.Start(inChallenge ? Challenge(2) : PlainWin());
        Game.RunToChoice();
        // Fires the feats directly, since no single hand would bring all six.
        Praise("blackjack", "play_all_swans", "quorl_swap_twice", "woodcutter_a_monarch", "two_treasure_trick", "witch_defeat_monarch");

        PlayUntil(typeof(EndOfGamePrompt));

        var earned = Game.Prompts.OfType<EndOfGamePrompt>().Single().Earned.Select(static row => row.ChallengeID).ToList();
        Assert.That(earned, Is.Unique.And.SupersetOf(new[] { 1001, 1004, 1005, 1006, 1007, 1008 }));
        Assert.That(earned.Contains(2002), Is.EqualTo(inChallenge));
        // Only achievements, numbered below 2000, are reported. The ladder's 2002 is shown to the
        // player but left out of this count.
        Assert.That(collector.Reports.OfType<AnalyticsChallengeComplete>().Count(), Is.EqualTo(earned.Count(static id => id < 2000)));
    }

    /// <summary>
    /// The first column says how many entries are complete beforehand. With 1 the feat brings no
    /// new level and nothing is told; with 2 it lifts the player to level 2, and with 7 to level 3.
    /// </summary>
    [TestCase(1, 1, null, 1)]
    [TestCase(2, 1, 2, 2)]
    [TestCase(7, 1, 3, 3)]
    public void A_new_level_is_told_to_the_player_and_the_challenge_service_and_lays_its_tray(int before, int trayBefore, int? told, int tray)
    {
        const string ann = "00000000-0000-0000-0000-00000000000a";
        using var service = new LocalServer(static visit => visit.Answer(200));
        Game.Host.Network.Pretended = Reachability.LocalNetwork;
        Game.Host.WatchNetwork();
        Prefs.ChallengeURL.SetWithoutSave($"{service.Url}/");
        PlatformProvider.SetToken(new PlatformToken { AccountID = ann, Username = "Ann", Signature = "signed" });
        Store.SwitchAccount(new AccountID(ann));
        // Fills as many entries as the case asks for, starting after the one for won games: 7
        // gives 14 to 20.
        Store.CheatChallengeProgress(int.MaxValue, start: 14, end: 13 + before);
        // Without this the entries just filled would count as news at the end of the game, along
        // with the feat.
        Store.MarkAllProgressAsChecked();
        Prefs.SetLastAccountInt(Challenges.TrayKey, trayBefore);
        Game.Start(PlainWin());
        Game.RunToChoice();
        Praise("blackjack");

        PlayUntil(typeof(EndOfGamePrompt));
        Game.RunUntil(() => service.Visits.Count > 0);

        Assert.That(Game.Prompts.OfType<EndOfGamePrompt>().Single().NewLevel?.Level, Is.EqualTo(told));
        Assert.That(Store.GetLevel(), Is.EqualTo(tray));
        // The doubled brace in the text stands for one, so the body must hold "level":2} for tray
        // 2. The closing brace keeps 2 from matching 20.
        Assert.That(service.Visits[0].Body, Does.Contain($"\"level\":{tray}}}"));
    }

    private static void Praise(params string[] feats)
    {
        foreach (var feat in feats)
            new GeneralEvent(feat, AccountUtils.GetLocalAccountID()).Fire();
    }

    private static TricksMatchInitData OneRound(string hand, string computers, string? kind = null)
    {
        // With a target of one point, the first round to bring any points ends the game.
        var setup = TricksTable.Deal(hand, computers, deck: "M6 M8", people: 1, kind);
        setup.victoryScore = 1;
        return setup;
    }

    /// <summary>Six points each, and the first seat wins.</summary>
    private static TricksMatchInitData PlainWin() => OneRound("B8 B10", "K2 K4");

    /// <param name="favouredSeat">Lacks only one point from the start.</param>
    private static TricksMatchInitData Challenge(int number, int seed = 1, int favouredSeat = 0)
    {
        // Challenges are numbered from 1, the ladder's elements from 0.
        var setup = ChallengeLadder.All().ElementAt(number - 1);
        setup.randomSeed = seed;
        setup.tricksPlayers![favouredSeat].startingPoints = setup.victoryScore - 1;
        return setup;
    }

    private void Answer(string cards)
    {
        foreach (var card in cards.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            Game.RunToChoice();
            // Single throws when the card is not on offer, so a hand or an order that breaks the
            // rules fails at that card instead of playing another.
            Game.Answer(Game.Choice!.AvailableSelections.Single(id => Cards.Text(Game.Rules.Entities[id]) == card));
        }
    }

    /// <summary>Those cards, then any, and on to the menus.</summary>
    private void PlayToTheEnd(string cards = "")
    {
        Answer(cards);
        PlayUntil(typeof(EndOfGamePrompt));
        Game.ConfirmResults();
    }

    /// <summary>
    /// The condition itself plays the game: each time it is asked, it closes prompts and takes the
    /// first selection on offer. The wanted prompt is looked for first, or it would be dismissed
    /// with the others.
    /// </summary>
    private void PlayUntil(Type prompt) => Game.RunUntil(() =>
    {
        if (Game.Prompts.Any(prompt.IsInstanceOfType))
            return true;
        Game.DismissPrompts();
        if (Game.Choice is { } choice)
            Game.Answer(choice.AvailableSelections[0]);
        return false;
    });
}
