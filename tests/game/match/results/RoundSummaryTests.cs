/*
 * Checks the summary that stands between two rounds: its words, its count of points, the presses
 * it accepts, and whether it announces a further round. Most tests play a three-trick round until
 * the summary appears, and OwnSide reads the local player's half as one array. The timing tests
 * turn animations on and step through the count. The last tests compare what the summary announces
 * with what the rules of the match say.
 */
using ravirorade.settings;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tricks;
using Tricks.Matches;
using Tricks.Menus;
using tricks.match;
using tricks.vesk.enums;
using tricks.vesk.networking.effects;
using zyv.core.commands;

namespace Tests.Results;

public class RoundSummaryTests : ResultsTest
{
    /// <summary>
    /// Ann takes three tricks and the computer none. The Standard chart calls both Humble, so the
    /// same meaning is expected twice. MeekHeroic calls three tricks Rich and none Humble. A chart
    /// without bands leaves the band empty and explains nothing.
    /// </summary>
    [TestCase(TricksScoreChart.Standard, "Humble", 6, "0–3 tricks are Humble", "0–3 tricks are Humble")]
    [TestCase(TricksScoreChart.MeekHeroic, "Rich", 6, "3–4 tricks are Rich", "0 tricks are Humble")]
    [TestCase(TricksScoreChart.OnlyHumble, "", 6)]
    [TestCase(TricksScoreChart.OnlyHumbleDefeated, "", 6)]
    [TestCase(TricksScoreChart.OnlyVictorious, "", 0)]
    [TestCase(TricksScoreChart.HumbleBonus, "", 12)]
    public void It_tells_what_the_round_brought_by_the_chart_of_the_match(TricksScoreChart chart, string band, int points, params string[] meanings)
    {
        Game.Start(ThreeTricks(chart));

        var summary = PlayUntil<RoundSummary>();

        // The Treasure adds 1 to whatever the chart gives, so 6 points become a total of 7.
        Assert.That(OwnSide(summary), Is.EqualTo(["Ann", band, "3 tricks", $"{points}", "+1", $"{points + 1}"]));
        Assert.That(summary.GetBelow<RoundSide>()!.Points.Text, Is.EqualTo($"{points + 1}"), "As the last summary counts the round.");
        Assert.That(WordsOn(summary), Is.SupersetOf(["Round 1 is over", "Goal: 21 points", "0 tricks", "Next round"]));
        Assert.That(WordsOn(summary).Where(words => words.Contains(" are ")), Is.EqualTo(meanings));
    }

    [Test]
    public void Each_side_finds_its_own_entry_and_names_stay_as_typed()
    {
        StartAtChoice(Solo());
        var (own, opponent) = (Game.Rules.Players[0].AccountID, Game.Rules.Players[1].AccountID);
        // The opponent's entry comes first, so a side that went by position instead of account
        // would show the wrong player. The entries set no total, and the summary shows 0 instead
        // of adding up the 3 Treasures.
        CommandUtil.Execute(new EndOfRoundEffectCommand(new EndOfRoundEffect
        {
            playerEntries =
            [
                new() { accountID = opponent, playerName = "Maximiliane von Hohenzollern-Sigmaringen", tricksWon = 1 },
                new() { accountID = own, playerName = OddName, tricksWon = 12, treasuresTaken = 3 },
            ],
        }));
        Host.RunSeconds(2);

        var summary = Scenes.Find<RoundSummary>()!;
        Assert.That(OwnSide(summary), Is.EqualTo([OddName, "Greedy", "12 tricks", "0", "+3", "0"]));
        Assert.That((summary.opponentPlayerTricksTaken.Text, summary.localPlayerName.IsRaw), Is.EqualTo(("1 trick", true)));
        ExpectToFit(summary, "round-with-odd-names");
    }

    [Test]
    public void The_second_round_of_a_game_fits_every_window()
    {
        Game.Start(Solo(seed: 2));
        PlayUntil<RoundSummary>().Event_Next();
        // Runs on into round 2 first, or PlayUntil could return the summary that is just closing.
        Game.RunToChoice();

        ExpectToFit(PlayUntil<RoundSummary>(), "end-of-round");
    }

    [Test]
    public void Points_count_up_with_ticks_while_the_next_round_waits()
    {
        Game.Start(ThreeTricks());
        Animate();
        var summary = PlayUntil<RoundSummary>();
        // Sounds heard during play are subtracted later, so that only those of the count remain.
        var (ticks, rings) = (TimesHeard(GameSounds.Point), TimesHeard(GameSounds.LastPoint));

        // A set keeps each total once, however many frames it stays. Gaps in the count would show
        // as missing numbers.
        SortedSet<int> totals = [];
        for (var frame = 0; frame < 180; frame++, Host.RunFrames())
            totals.Add(int.Parse(summary.localPlayerTotalPoints.Text));

        Assert.That(totals, Is.EqualTo([1, 2, 3, 4, 5, 6, 7]), "The Treasure was on the plate already.");
        // Each side counts 6 points: five ticks and a closing ring, which makes 10 and 2 for both.
        Assert.That((TimesHeard(GameSounds.Point) - ticks, TimesHeard(GameSounds.LastPoint) - rings), Is.EqualTo((10, 2)));
        // No choice is offered yet, and Ann's three tricks of two cards still lie there, so the
        // next round has not begun.
        Assert.That((Game.Choice, TricksEntities.Find().GetLocalPlayer().GetOne<PlayerData>().TakenTricks.Children.Count), Is.EqualTo(((object?)null, 6)));

        Host.Press(Key.Enter);
        Game.RunUntil(() => Game.Choice is not null);
    }

    [Test]
    public void A_press_finishes_the_count_and_only_a_later_one_goes_on()
    {
        Game.Start(ThreeTricks());
        Animate();
        var summary = PlayUntil<RoundSummary>();
        Host.RunSeconds(0.7f);
        var prompt = Game.Prompts.OfType<EndOfRoundPrompt>().Single();
        Host.Press(Key.Down);

        Host.Press(Key.Enter);
        // Two frames are too short for a second decision. The first Enter completes the count to
        // 7, and the one that follows at once must not close the summary.
        Host.RunFrames(2);
        Host.Press(Key.Enter);
        Assert.That((summary.localPlayerTotalPoints.Text, prompt.Resolved), Is.EqualTo(("7", false)));

        Host.RunSeconds(0.7f);
        Host.Press(Key.Enter);
        Assert.That(prompt.Resolved);
    }

    [Test]
    public void The_gear_answers_whoever_was_about_to_press_it_when_the_round_ended()
    {
        Game.Start(ThreeTricks());
        Animate();
        var gear = PlayUntil<RoundSummary>().GetBelow<SettingsButton>()!;
        // At 0.2 seconds the button that leads on may still be deaf, but the gear has to answer
        // already.
        Host.RunSeconds(0.2f);
        Host.Click(gear.gameObject);
        Game.RunUntil(() => Game.Prompts.OfType<SettingsPrompt>().Any());
    }

    [Test]
    public void The_last_round_promises_no_other()
    {
        StartLastRound();

        Assert.That(PlayUntil<RoundSummary>().GetBelow<Button>()!.GetBelow<Label>()!.Text, Is.EqualTo("See the result"));
    }

    /// <summary>
    /// Ann has 7 points, one Treasure and a Humble round, so a goal of 7 ends the game unless five
    /// Treasures are needed too. The last two cases differ only in the chart: Standard gives her 6
    /// points for the round, OnlyVictorious 0. Her 0 meets the computer's condition and ends the
    /// game, though nobody is near 21.
    /// </summary>
    [TestCase(TricksWinCondition.Standard, TricksWinCondition.Standard, 7, true)]
    [TestCase(TricksWinCondition.Standard, TricksWinCondition.Standard, 21, false)]
    [TestCase(TricksWinCondition.AlsoRequire5Treasures, TricksWinCondition.Standard, 7, false)]
    [TestCase(TricksWinCondition.AlsoNeedOneHumbleRound, TricksWinCondition.Standard, 7, true)]
    [TestCase(TricksWinCondition.Standard, TricksWinCondition.AlsoOpponentEarned0Points, 21, false)]
    [TestCase(TricksWinCondition.Standard, TricksWinCondition.AlsoOpponentEarned0Points, 21, true, TricksScoreChart.OnlyVictorious)]
    public void A_challenge_ends_by_its_own_rule(TricksWinCondition own, TricksWinCondition computers, int goal, bool isOver, TricksScoreChart chart = TricksScoreChart.Standard)
    {
        var setup = ThreeTricks(chart);
        (setup.gameType, setup.victoryScore, setup.tricksPlayers![0].winCondition, setup.tricksPlayers[1].winCondition) = ("Challenge", goal, own, computers);
        Game.Start(setup);

        Assert.That(WordsOn(PlayUntil<RoundSummary>()), Is.SupersetOf(isOver ? (string[])["The last round is over", "See the result"] : ["Round 1 is over", "Next round"]));
        Assert.That(Game.Rules.IsGameOver(), Is.EqualTo(isOver));
    }

    [TestCaseSource(typeof(ChallengesTest), nameof(ChallengesTest.All))]
    public void It_announces_the_end_of_each_challenge_as_the_rules_do(int number)
    {
        // All but in reach from the start, the goal leaves the decision to what else the challenge asks for.
        var setup = Challenge(number);
        setup.tricksPlayers![0].startingPoints = setup.victoryScore - 1;
        Game.Start(setup);

        for (var isOver = false; !isOver; Game.RunToChoice())
        {
            var summary = PlayUntil<RoundSummary>();
            // Read while the summary is open, since going on may change the state. The two must
            // agree after each round, not just the last.
            isOver = Game.Rules.IsGameOver();
            Assert.That(summary.IsLastOfGame, Is.EqualTo(isOver));
            summary.Event_Next();
        }
    }

    /// <summary>
    /// The order is name, band, tricks, points, Treasures, total. It reads the labels as they are
    /// now, so a running count has to be finished first.
    /// </summary>
    private static string[] OwnSide(EndOfRoundPromptBehaviour summary) =>
    [
        summary.localPlayerName.Text, summary.localPlayerResultsDescription.Text, summary.localPlayerTricksTaken.Text,
        summary.localPlayerRoundPoints.Text, summary.localPlayerTreasuresTaken.Text, summary.localPlayerTotalPoints.Text,
    ];
}
