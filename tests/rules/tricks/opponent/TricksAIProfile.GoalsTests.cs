/*
 * Checks how the computer player's profile estimates its tricks, turns them into a plan and values
 * the outcome of a round. A Position describes the hands, the cards already played and the
 * settings; Reach turns it into a table whose First or Second player carries the profile under
 * test. The plans contain the expected number of tricks, so a change to the estimate can fail the
 * tests of the plans as well.
 */
using tricks.vesk;
using tricks.vesk.ai;
using tricks.vesk.enums;
using static tricks.vesk.ai.RoundGoals;
using static tricks.vesk.ai.TrickOutcomes;

namespace Tests.Opponent;

public class GoalsTests
{
    private const string Strong = "B8 B9 B10 B11 K8 K9 K10 K11 M7 M8 M9 M10 M11";

    /// <summary>Three winners, and three powers to be rid of them.</summary>
    private const string Weak = "B9 K9 B11 B3 K3 B5 B1 K1 M1 B2 K2 M2 B4";

    /// <summary>
    /// The estimates 1.5 and 2.5 both have to come out as 2, so a half goes to the even neighbour,
    /// as Math.Round does by default. The last two cases show that the same hand is estimated
    /// differently for another goal.
    /// </summary>
    [TestCase("K2 K6 K10", Victorious, 2, Description = "1.5")]
    [TestCase("K2 K4 K6 K8 K10", Victorious, 2, Description = "2.5")]
    [TestCase("K9 K2 K6 K7", Victorious, 2, Description = "A sure one and 1.5")]
    [TestCase("K9 K3 B3", Victorious, 2)]
    [TestCase("K9 K3 B3", Humble, 1)]
    public void Tricks_are_estimated_from_sure_winners_and_the_mean_rank(string hand, RoundGoals goal, int tricks) =>
        Assert.That(new Position(hand).Reach().First.aiProfile.ExpectedTricksThisRound(goal), Is.EqualTo(tricks));

    /// <summary>
    /// K6 has been led, so the follower knows whether it can take this trick. In the last case K11
    /// beats K6 and is also a sure winner, yet the total stays 1.
    /// </summary>
    [TestCase("K2 K10 B10 B4", Humble, 2)]
    [TestCase("K2 K10 B10 B4", Victorious, 3)]
    [TestCase("K11 K1 B1 M1", Victorious, 1, Description = "The sure winner isn't counted twice")]
    public void A_follower_counts_the_trick_on_the_table_as_decided(string hand, RoundGoals goal, int tricks) =>
        Assert.That(new Position("K6 M2 M4 M8", hand, "K6").Reach().Second.aiProfile.ExpectedTricksThisRound(goal), Is.EqualTo(tricks));

    /// <summary>
    /// The second and third hands differ in M7 against M8 alone, which lifts the estimate from 6 to
    /// 7 and so marks the boundary. Twelve tricks earn nothing on the Standard and DarkWoods
    /// charts, so there the strong hand tries to lose tricks, while OnlyDefeatedVictorious pays 9
    /// for them.
    /// </summary>
    [TestCase(Weak, TricksScoreChart.Standard, Humble, Lose, 3)]
    [TestCase("B1 B2 B4 B6 B8 K2 K4 K6 K8 K10 M7 M10 B10", TricksScoreChart.Standard, Victorious, Win, 6)]
    [TestCase("B1 B2 B4 B6 B8 K2 K4 K6 K8 K10 M8 M10 B10", TricksScoreChart.Standard, Victorious, Win, 7)]
    [TestCase(Strong, TricksScoreChart.Standard, Victorious, Lose, 12)]
    [TestCase(Strong, TricksScoreChart.DarkWoods, Humble, Lose, 12)]
    [TestCase(Strong, TricksScoreChart.OnlyDefeatedVictorious, Victorious, Win, 12)]
    public void The_goals_follow_the_hand_and_the_chart(string hand, TricksScoreChart chart, RoundGoals round, TrickOutcomes trick, int tricks) =>
        Assert.That(new Position(hand) { Chart = chart }.Reach().First.aiProfile.ChooseGoals(), Is.EqualTo(new Plan(round, trick, tricks)));

    /// <summary>
    /// The profile carries its earlier plan from one call of ChooseGoals to the next. Without an
    /// earlier call, the tie goes to Victorious.
    /// </summary>
    [TestCase(true, Humble)]
    [TestCase(false, Victorious)]
    public void Where_both_goals_are_worth_the_same_it_keeps_the_one_it_had(bool plannedBefore, RoundGoals goal)
    {
        var table = new Position(Weak).Reach();
        if (plannedBefore)
            table.First.aiProfile.ChooseGoals();

        table.Play("B2 B8");
        // The game is lost either way.
        table.Second.SetAttribute(TricksAttributes.Points, 100);

        Assert.That(table.First.aiProfile.ChooseGoals().RoundGoal, Is.EqualTo(goal));
    }

    /// <summary>
    /// The other player gets the remaining tricks of thirteen: 5 tricks earn 2 and leave 8 worth 6,
    /// hence -4. With 15 points, 7 tricks make 21 and win the game, hence 1000. In the last case 26
    /// stands against 21, and the value is that lead of 5.
    /// </summary>
    [TestCase(0, 0, 3, 6)]
    [TestCase(0, 0, 5, -4)]
    [TestCase(15, 0, 7, 1000)]
    [TestCase(0, 15, 5, -1000)]
    [TestCase(20, 18, 7, 5)]
    public void A_round_is_worth_its_points_unless_it_decides_the_game(int myPoints, int theirPoints, int tricks, int worth)
    {
        var table = new Position(Weak).Reach();
        table.First.SetAttribute(TricksAttributes.Points, myPoints);
        table.Second.SetAttribute(TricksAttributes.Points, theirPoints);

        Assert.That(table.First.aiProfile.RoundOutcomeValue(tricks), Is.EqualTo(worth));
    }

    /// <summary>
    /// The number of tricks is held between 0 and the seven cards of the hand. Twelve therefore
    /// counts as 7, which earns 0 against 6 on the Meek chart, and -1 counts as 0, which earns 6
    /// against 0.
    /// </summary>
    [TestCase(4, 3)]
    [TestCase(12, -6)]
    [TestCase(-1, 6)]
    public void A_short_round_has_only_as_many_tricks_as_cards(int tricks, int worth) => Assert.That(
        new Position("K2 K4 K6 K8 K10 M2 M4") { Chart = TricksScoreChart.Meek }.Reach().First.aiProfile.RoundOutcomeValue(tricks),
        Is.EqualTo(worth));
}
