/*
 * Checks the summary at the end of a game, from the moment it opens until the player leaves it.
 * Some tests play a short match to its end and reach the summary by PlayUntil. Others stop at a
 * choice and pass made-up results to Show, which executes the results command without any further
 * play. Results builds those entries from the players at the table, so a match must have started
 * first. Timing tests call Animate, and then watch the scene at each step until a change is
 * complete.
 */
using marro.src.account;
using ravirorade.settings;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tricks;
using Tricks.Matches;
using tricks.match;
using tricks.vesk.enums;
using tricks.vesk.networking;
using tricks.vesk.networking.effects;
using vorn.src.challenges.events;
using zyv.core.commands;
using zyv.core.match;

namespace Tests.Results;

[Category("Long")]
public class GameSummaryTests : ResultsTest
{
    [Test]
    public void A_game_that_is_won_loses_its_save_is_celebrated_and_leads_to_the_menus()
    {
        // Three tricks bring Ann 6 points by the Standard chart and 1 for the Treasure, which
        // meets the goal of 7. The computer takes none and gets 6 for a Humble round.
        StartLastRound();

        var summary = PlayUntil<GameSummary>();

        Assert.That(WordsOn(summary), Is.SupersetOf(["Victory", "Ann", "Round 1", "3 tricks", "6 + 1"]).And.No.Member("Defeat"));
        Assert.That((RoundsOf(summary.localPlayerRoundScoreParent), summary.localPlayerTotalPoints.Text), Is.EqualTo(("7", "7")));
        Assert.That((RoundsOf(summary.opponentPlayerRoundScoreParent), summary.opponentPlayerTotalPoints.Text), Is.EqualTo(("6", "6")));
        // The save must be gone while the results are still open and the table still stands, not
        // only after they are confirmed.
        Assert.That((Game.Saves.GetGames().Count, TimesHeard(GameSounds.GameWon), Game.IsAtTable), Is.EqualTo((0, 1, true)));
        Assert.That(WordsOn(Table), Has.Member("Round 1"), "No further round is announced.");

        Game.ConfirmResults();
        Assert.That(Game.IsAtLandingMenu);
    }

    [Test]
    public void A_press_that_was_meant_for_the_table_doesnt_leave_results_that_have_just_opened()
    {
        StartLastRound();
        Animate();
        var summary = PlayUntil<GameSummary>();
        // A click 0.2 seconds after opening must be ignored. The second that follows gives a late
        // reaction time to show itself.
        Host.RunSeconds(0.2f);
        Host.Click(summary.GetBelow<Button>()!.gameObject);
        Host.RunSeconds(1);
        Assert.That(Game.Prompts.OfType<EndOfGamePrompt>().Single().Resolved, Is.False);
    }

    [Test]
    public void The_emptied_table_is_not_seen_between_the_last_rounds_summary_and_this_one()
    {
        StartLastRound();
        var round = PlayUntil<RoundSummary>();
        // Turned on only now, so that the tricks are played without animation but the change
        // between the summaries is not.
        Animate();

        round.Event_Next();

        Game.RunUntil(() =>
        {
            var isOpen = Scenes.Find<GameSummary>()?.Get<CanvasGroup>()!.Alpha == 1;
            // At each check one of the two summaries must cover the table fully. A cross-fade in
            // which both are half transparent would fail.
            Assert.That(isOpen || (round.IsLive() && round.Get<CanvasGroup>()!.Alpha == 1));
            return isOpen;
        });
        // The round's summary may outlive the opening of this one by two frames, but no longer.
        Host.RunFrames(2);
        Assert.That(round.IsLive(), Is.False);
    }

    [Test]
    public void The_table_does_not_show_through_it_while_the_curtain_falls([Values] bool playsOn)
    {
        StartLastRound();
        var summary = PlayUntil<GameSummary>();
        Animate();

        // Held in a local, because the loop has to follow this table until it is gone, whatever
        // stands there afterwards.
        var table = Table;
        if (playsOn)
            summary.Event_PlayOn();
        else
            summary.Event_Next();

        Game.RunUntil(() =>
        {
            // As long as the table lives, the summary must live too and be fully opaque.
            Assert.That(!table.IsLive() || (summary.IsLive() && summary.Get<CanvasGroup>()!.Alpha == 1));
            return !table.IsLive();
        });
    }

    [Test]
    public void Going_back_by_key_leads_to_the_menus_once_the_results_have_been_in_sight(
        [Values(Means.Keys, Means.Gamepad)] Means means, [Values("after a game", "after a tutorial", "below the settings")] string come)
    {
        StartAtChoice(come == "after a tutorial" ? Tutorial() : Solo());
        Animate();
        if (come == "below the settings")
            CommandUtil.Execute(new RunSettingsFlow(SettingsPromptTab.General));
        CommandUtil.Execute(new TricksGameResultsCommand(Results(didWin: true, rounds: 3)));
        // Time spent beneath the settings does not count as time in sight: after three seconds
        // there, the presses below still must not close the results.
        if (come == "below the settings")
            Host.RunSeconds(3);

        // Somebody wants the settings, or out of them.
        var player = new InputPlayer(Game, means);
        // Six presses 0.05 seconds apart imitate somebody hammering the key. They may close what
        // lies on top, but the results must survive them.
        for (var presses = 0; presses < 6; presses++)
        {
            player.Press(Key.Escape, GamepadButton.East);
            Host.RunSeconds(0.05f);
        }
        Host.RunSeconds(1);
        Assert.That(Game.Prompts, Has.One.InstanceOf<EndOfGamePrompt>());

        // Once the results have been in sight for a while, a single press is enough.
        player.Press(Key.Escape, GamepadButton.East);
        Game.RunUntil(() => Game.IsAtLandingMenu);
    }

    /// <summary>The other player gives up just then.</summary>
    [Test]
    public void Whoever_was_choosing_a_card_by_keys_doesnt_close_it_unread([Values(0.3f, 0.5f)] float pause)
    {
        StartAtChoice(Solo());
        Animate();
        // Starts a choice by keys before the results arrive, so that the next Right and Enter are
        // the rest of a movement already begun.
        Host.Press(Key.Right);
        CommandUtil.Execute(new TricksGameResultsCommand(Results(didWin: true, rounds: 3)));

        Host.RunSeconds(pause);
        Host.Press(Key.Right);
        Host.Press(Key.Enter);
        Host.RunSeconds(1);

        Assert.That(Game.Prompts, Has.One.InstanceOf<EndOfGamePrompt>());
    }

    [TestCase(true, 4, "victory")]
    [TestCase(false, 5, "defeat")]
    [TestCase(true, 12, "twelve-rounds")]
    public void Every_round_is_in_view_in_every_window(bool didWin, int rounds, string picture)
    {
        StartAtChoice(Solo());

        var summary = Show(Results(didWin, rounds));

        Assert.That((summary.victory.gameObject.IsActive, summary.defeat.gameObject.IsActive), Is.EqualTo((didWin, !didWin)));
        Assert.That(TimesHeard(GameSounds.GameLost), Is.EqualTo(didWin ? 0 : 1));
        // Counted before ExpectToFit, which resizes the window and leaves it at 1280 by 800.
        Assert.That(summary.localPlayerRoundScoreParent.Children.Count(IsInView), Is.EqualTo(rounds));
        ExpectToFit(summary, $"end-of-game-{picture}");
    }

    [Test]
    public void A_longer_game_scrolls_to_its_last_round([Values(Means.Clicks, Means.Keys, Means.Gamepad)] Means means)
    {
        StartAtChoice(Solo());
        var summary = Show(Results(didWin: true, rounds: 20));
        var last = summary.localPlayerRoundScoreParent.Children[^1];
        // Proves that twenty rounds are too many for the view. Otherwise the check after scrolling
        // would pass without any scrolling.
        Assert.That(IsInView(last), Is.False);

        var bar = summary.GetBelow<ScrollBar>()!;
        var player = new InputPlayer(Game, means);
        if (means == Means.Clicks)
        {
            // The total serves as the place to drop the handle, which takes the bar far enough to
            // bring the last round into view.
            Host.Drag(bar.Handle!, summary.localPlayerTotalPoints);
        }
        else
        {
            player.Focus(bar);
            for (var step = 0; step < 12; step++)
                player.Press(Key.Right, GamepadButton.Right);
        }
        Host.RunSeconds(1);

        Assert.That(IsInView(last));
        if (means == Means.Keys)
            ExpectToFit(summary, "end-of-game-scrolled");
        // Having moved the bar, the player must still be able to confirm by the same means.
        player.ConfirmSummary();
    }

    [TestCase(OddName, true, "odd")]
    [TestCase("Maximiliane von Hohenzollern", false, "long")]
    public void Of_two_people_at_one_device_the_winner_is_named(string name, bool sitsNear, string picture)
    {
        StartAtChoice(ForTwo());
        var results = Results(sitsNear, rounds: 3);
        // Only the winner is renamed. That is the local player when sitsNear is true, and the
        // other one when it is false.
        results.results!.Single(entry => entry.didWin).playerName = name;

        var summary = Show(results);

        Assert.That(WordsOn(summary), Is.SupersetOf([name, $"{name} wins"]).And.No.Member("Defeat").And.No.Member("Victory"));
        // A raw label shows the text as typed. In any other, the "<b>" of OddName could be taken
        // for markup.
        Assert.That(summary.gameObject.GetAllBelow<Label>().Where(label => label.Text.Contains(name)).Select(label => label.IsRaw), Is.All.True);
        ExpectToFit(summary, $"end-of-game-{picture}-name");
    }

    [TestCase(0, true, "Play on Medium")]
    [TestCase(2, true, null)]
    [TestCase(0, false, null)]
    public void Who_has_beaten_the_computer_may_go_straight_on_to_its_next_level(int level, bool didWin, string? offer)
    {
        var setup = Solo();
        var computer = setup.tricksPlayers!.Single(static player => !player.isHuman);
        computer.aiLevel = level;
        StartAtChoice(setup);
        var summary = Show(Results(didWin, rounds: 3));
        // Null stands for no offer, and two offers would throw. The offer needs a win and a level
        // above the one beaten, so level 2 gets none.
        Assert.That(WordsOn(summary).SingleOrDefault(static words => words.StartsWith("Play on ")), Is.EqualTo(offer));
        if (offer is null)
            return;

        ExpectToFit(summary, "end-of-game-next-level");
        var table = Table;
        summary.Event_PlayNextLevel();
        // The old match still has a choice pending, so its table must be gone before RunToChoice
        // looks for one in the new match.
        Game.RunUntil(() => !table.IsLive());
        Game.RunToChoice();
        var next = Game.Rules.TricksMatchInitData;
        // The goal carries over and the computer's level rises by one, for example from 0 to 1.
        Assert.That((next.victoryScore, next.tricksPlayers!.Single(static player => !player.isHuman).aiLevel), Is.EqualTo((setup.victoryScore, level + 1)));
    }

    [TestCase(22, 22, false, true)]
    [TestCase(22, 21, false, false)]
    [TestCase(22, 22, true, false)]
    public void Of_equal_totals_it_says_what_has_decided(int own, int opponents, bool isGivenUp, bool says)
    {
        StartAtChoice(Solo());
        // Entry 0 belongs to the opponent and entry 1 to the local player. Save data among the
        // results marks a game that was given up, and that message takes the place of the one on
        // equal totals.
        var results = Results(didWin: true, rounds: 4);
        if (isGivenUp)
            results.saveData = Game.Rules.SaveData;
        (results.results![1].finalScore, results.results[0].finalScore) = (own, opponents);

        var summary = Show(results);

        Assert.That(WordsOn(summary).Exists(words => words.StartsWith("Equal totals")), Is.EqualTo(says));
        Assert.That(WordsOn(summary).Exists(words => words.EndsWith("has given up, and the game is yours.")), Is.EqualTo(isGivenUp));
        if (says)
            ExpectToFit(summary, "end-of-game-tie");
    }

    /// <summary>
    /// The verdicts of lost challenges rest on the made-up rounds. A loser has no Treasures, hence
    /// "0 of 5". In challenge 14 the person takes 8, 9, 5 and then 10 tricks, so no round has 3 or
    /// fewer.
    /// </summary>
    [TestCase(1, true, 2, 12, "<b>Small hours (Normal) is completed.</b> Small hours (Heroic) and Quiet bells (Normal) are open.")]
    [TestCase(3, true, 7, 12, "<b>Small hours (Legendary) is completed.</b>")]
    [TestCase(8, false, 2, 12, "<b>High noon (Heroic) is lost this time.</b> You took 10 tricks, and one greedy round ends the game.")]
    [TestCase(11, false, 4, 20, "<b>Treasure hunt (Heroic) is lost this time.</b>")]
    [TestCase(12, false, 4, 40, "<b>Treasure hunt (Legendary) is lost this time.</b> You had the points, but only 0 of 5 Treasures.")]
    [TestCase(14, false, 4, 40, "<b>The fourth suit (Heroic) is lost this time.</b> You had the points, but no round with 3 tricks or fewer.")]
    public void A_challenge_is_named_with_what_came_of_it(int number, bool didWin, int rounds, int total, string verdict)
    {
        StartAtChoice(Challenge(number));
        var results = Results(didWin, rounds);
        // Rounds are keyed from 1, so the key "rounds" is the last one. It becomes a greedy round
        // of 10 tricks and 0 points. The total is set apart from it and need not match the sum of
        // the rounds.
        var person = results.results![1];
        (person.finalScore, person.roundScores![rounds].tricksWon, person.roundScores[rounds].endOfRoundPoints) = (total, 10, 0);

        var summary = Show(results);

        Assert.That(WordsOn(summary), Has.Member(verdict));
        // No achievement is fired in this test, so the line has to come from completing the
        // challenge.
        Assert.That(WordsOn(summary).Exists(words => words.StartsWith("Achieved: ")), Is.EqualTo(didWin));
        ExpectToFit(summary, $"end-of-challenge-{number}");
    }

    [TestCase(1, Description = "the person's head start")]
    [TestCase(2, Description = "the computer's")]
    [TestCase(10, Description = "Gifts")]
    public void The_columns_of_a_challenge_add_up_to_its_totals(int number)
    {
        Game.Start(Challenge(number));

        var summary = PlayUntil<GameSummary>();

        // Compares what a reader would add up with the total shown. Head starts and Gifts
        // therefore have to appear in some column and not only in the total.
        Assert.That((SumOf(summary.localPlayerRoundScoreParent), SumOf(summary.opponentPlayerRoundScoreParent)),
            Is.EqualTo((summary.localPlayerTotalPoints.Text, summary.opponentPlayerTotalPoints.Text)));
        ExpectToFit(summary, $"end-of-played-challenge-{number}");

        // Empty labels leave double spaces in the joined text. Splitting drops them, as int.Parse
        // would throw on an empty string.
        static string SumOf(Transform row) => $"{RoundsOf(row).Split(' ', StringSplitOptions.RemoveEmptyEntries).Sum(int.Parse)}";
    }

    [TestCase(22, Description = "beside the note on equal totals")]
    [TestCase(21)]
    public void Two_achievements_say_what_they_were_for(int opponents)
    {
        StartAtChoice(Solo());
        // Fired before the results are shown, so that the summary finds them. Two achievements are
        // few enough to be explained; from three on, the test below expects only names.
        new GeneralEvent("witch_defeat_monarch", AccountUtils.GetLocalAccountID()).Fire();
        new GeneralEvent("last_trick_monarch", AccountUtils.GetLocalAccountID()).Fire();
        var results = Results(didWin: true, rounds: 4);
        (results.results![1].finalScore, results.results[0].finalScore) = (22, opponents);

        var summary = Show(results);

        Assert.That(WordsOn(summary), Has.Member(
            "Achieved: Spellbound – Win a trick with a Witch against a Monarch.\nThe last word – Play a Monarch as your last card of a round."));
        ExpectAchievementsAboveButtons(summary);
        ExpectToFit(summary, $"end-of-game-2-achievements-{opponents}");
    }

    [TestCase(3)]
    [TestCase(6)]
    public void All_achievements_of_the_game_are_named_and_so_is_a_new_level_with_its_table(int earned)
    {
        StartAtChoice(Solo());
        string[] feats = ["blackjack", "lose_all_tricks", "play_all_swans", "quorl_swap_twice", "woodcutter_a_monarch", "two_treasure_trick"];
        foreach (var feat in feats.Take(earned))
            new GeneralEvent(feat, AccountUtils.GetLocalAccountID()).Fire();

        var summary = Show(Results(didWin: true, rounds: 3));

        // Kept in the same order as the feats above, since both lists are cut to the first
        // "earned" entries.
        string[] names = ["Twenty-one", "Empty-handed", "Swan song", "Second thoughts", "Timber!", "Double haul"];
        Assert.That(WordsOn(summary), Is.SupersetOf([$"Achieved: {string.Join(", ", names.Take(earned))}", "Level 2", "Winter garden"]));
        ExpectAchievementsAboveButtons(summary);
        ExpectToFit(summary, $"end-of-game-{earned}-achievements");
    }

    [Test]
    public void A_match_that_was_given_up_shows_nothing_and_keeps_its_save()
    {
        StartAtChoice(Solo());
        // Set before the results command runs, which must then open no prompt and leave the save
        // in place, unlike a game that was played to its end.
        MatchOptions.TryFind()!.Resigned = true;

        Game.Run(new TricksGameResultsCommand(Results(didWin: false, rounds: 1)));

        Assert.That((Game.Prompts.Count(), Game.Saves.GetGames().Count), Is.EqualTo((0, 1)));
    }

    [Test]
    public void The_celebration_ends_in_a_picture_that_needs_no_more_painting()
    {
        StartAtChoice(Solo());
        Animate();
        Show(Results(didWin: true, rounds: 4));
        Host.RunSeconds(1);

        // Takes and drops any wish left over from the celebration, so that the check below sees
        // only the second that follows.
        Host.TakeWishToDraw();
        Host.RunSeconds(1);

        Assert.That(Host.TakeWishToDraw(), Is.False);
    }

    [Test]
    [Explicit("Only makes pictures.")]
    public void Film_the_end_of_a_game_that_is_won()
    {
        StartLastRound();
        Animate();

        var round = PlayUntil<RoundSummary>();
        Shoot("end-of-round", 2);
        round.Event_Next();
        var game = PlayUntil<GameSummary>();
        Shoot("victory", 2.4f);
        game.Event_Next();
        Shoot("leaving", 0.6f);
    }

    /// <summary>They are no part of them.</summary>
    private static void ExpectAchievementsAboveButtons(GameSummary summary)
    {
        var button = LabelOf("Play again").GetAbove<Button>()!.gameObject.Get<RectangleTransform>()!;
        // Screen heights grow upwards, so this is the gap between the lower edge of the text and
        // the upper edge of the button.
        Assert.That(LabelOf("Achieved").Rectangle.ScreenArea.Bottom - button.ScreenArea.Top, Is.GreaterThan(10));

        // Throws if no label, or more than one, starts with these words.
        Label LabelOf(string words) => summary.gameObject.GetAllBelow<Label>().Single(label => label.Text.StartsWith(words));
    }

    /// <summary>
    /// Takes the first label below each child of the row, which holds the points of that round, and
    /// joins them: "7" after one round.
    /// </summary>
    private static string RoundsOf(Transform row) => string.Join(' ', row.Children.Select(round => round.GetBelow<Label>()!.Text));

    /// <summary>
    /// Goes by the centre alone, so a round that is cut off at its edge still counts as in view.
    /// </summary>
    private static bool IsInView(Transform round) =>
        round.GetAbove<ScrollView>()!.Viewport.ScreenArea.Contains(((RectangleTransform)round).ScreenArea.Centre);

    /// <summary>
    /// Repeats four rounds of tricks, in which the two players' numbers add up to 13. Round 1 takes
    /// index 1 and round 4 index 0. With four rounds the local winner takes 8, 9, 5 and 6 tricks
    /// for 6 + 6 + 2 + 3 points, and 1 + 2 + 3 + 0 Treasures, 23 in all. The opponent gets 2 + 1 +
    /// 6 + 6, which is 15.
    /// </summary>
    private static TricksGameResults Results(bool didWin, int rounds)
    {
        var entities = TricksEntities.Find();
        // Callers pick entries by index, so the order of opponent first, local player second must
        // stay.
        return new() { results = [Entry(entities.GetOpponentPlayer(), !didWin, [7, 5, 4, 8]), Entry(entities.GetLocalPlayer(), didWin, [6, 8, 9, 5])] };

        TricksGameResultsEntry Entry(EntityComponent player, bool isWinner, int[] tricks)
        {
            var scores = Enumerable.Range(1, rounds).ToDictionary(round => round, round => new EndOfRoundEffectEntry
            {
                tricksWon = tricks[round % 4],
                endOfRoundPoints = TricksScoreChartUtils.StandardPointsPerTricks(tricks[round % 4]),
                treasuresTaken = isWinner ? round % 4 : 0,
            });
            return new()
            {
                accountID = player.OwningPlayerID, playerName = player.GetOne<PlayerData>().Name, didWin = isWinner, roundScores = scores,
                finalScore = scores.Values.Sum(round => round.endOfRoundPoints + round.treasuresTaken),
            };
        }
    }

    /// <summary>
    /// Needs a running match whose players Results has read. The three seconds let the summary open
    /// and come to rest before it is returned.
    /// </summary>
    private GameSummary Show(TricksGameResults results)
    {
        CommandUtil.Execute(new TricksGameResultsCommand(results));
        Host.RunSeconds(3);
        return Scenes.Find<GameSummary>()!;
    }
}
