/*
 * Checks which card the computer player leads or follows with, and how much randomness it uses for
 * that. Some tests ask the profile directly at a reached table, others let Choices gather the
 * answers over several seeds. The goals are passed in, so these tests do not depend on how a plan
 * is chosen. The last test pins the number of random draws, because the profile shares the
 * generator of the match, and one draw more or less would change everything random that follows.
 */
using tricks.vesk.ai;
using static tricks.vesk.ai.RoundGoals;
using static tricks.vesk.ai.TrickOutcomes;

namespace Tests.Opponent;

public class PlayingTests
{
    /// <summary>With thirteen cards in the other hand, every unseen card is suspected there.</summary>
    private const string FullHand = "B2 B4 B7 B8 B11 K2 K4 K8 K10 M2 M3 M8 M11";

    /// <summary>
    /// The last column lists the cards that should be held back, not those to lead. The same hand
    /// gives another list for another goal.
    /// </summary>
    [TestCase(FullHand, Victorious, "B7 B11 K2 K4 M2 M11")]
    [TestCase(FullHand, Humble, "B7 K2 K4 M2 M3")]
    [TestCase("B1 B9 B11 K1 K11 M1 M11 B7 B8 B10 K7 K8 M8", Victorious, "K11 K7 M1")]
    [TestCase("K3 K8 K10", Victorious, "")]
    [TestCase("K3 K8 K10", Humble, "")]
    [TestCase("K3 K2 K4", Humble, "K3")]
    public void Hard_knows_which_leads_had_better_wait(string hand, RoundGoals goal, string waiting)
    {
        var ann = new Position(hand).Reach().First;

        var unwise = ann.Hand.Children.Where(card => !ann.aiProfile.IsOkayToPlayCardNow(card, goal));

        // Without RemoveEmptyEntries, a case in which no card has to wait would expect one blank
        // text instead of no cards.
        Assert.That(unwise.Select(Cards.Text), Is.EquivalentTo(waiting.Split(' ', StringSplitOptions.RemoveEmptyEntries)));
    }

    /// <summary>
    /// For this hand and goal the Hard level holds back B7, B11 and K2; Normal notices the danger
    /// for B7 alone, and a Novice not even that.
    /// </summary>
    [TestCase(Position.Novice, "B7", 0)]
    [TestCase(Position.Normal, "B7", 0.55)]
    [TestCase(Position.Normal, "B11", 0)]
    [TestCase(Position.Normal, "K2", 0)]
    public void Weaker_levels_see_fewer_dangers_and_not_always(int level, string card, double share)
    {
        var table = new Position(FullHand, Level: level).Reach();

        var warnings = Enumerable.Range(0, 1000).Count(_ => !table.First.aiProfile.IsOkayToPlayCardNow(table.Card(card), Victorious));

        // The tolerance is a tenth of the share, so 0.55 may vary by 0.055, while a share of 0
        // allows no warning in a thousand tries.
        Assert.That(warnings / 1000.0, Is.EqualTo(share).Within(share / 10));
    }

    [Test]
    public void It_leads_any_card_that_need_not_wait_or_cannot_fail()
    {
        // These are the seven cards of the hand that need not wait for this goal, and M11, which
        // had better wait but cannot be beaten. Many seeds are needed because the lead is picked
        // at random among them, and every one of the eight has to turn up.
        var leads = new Position(FullHand).Choices((profile, request) => profile.HandlePickLeadCard(request, Win, Victorious), seeds: 80);

        Assert.That(leads, Is.EquivalentTo("B2 B4 B8 K8 K10 M3 M8 M11".Split()));
    }

    /// <summary>
    /// One single card is expected over all seeds, so chance must not influence these answers. In
    /// the last case K7 would be the highest loser, but it is a Treasure, so K2 goes instead.
    /// </summary>
    [TestCase("K2 K6 K10 K11", Win, Victorious, "K11", TestName = "Wins high while it may become greedy")]
    [TestCase("K2 K6 K10 K11", Win, Humble, "K10", TestName = "Otherwise wins as cheaply as it can")]
    [TestCase("K2 K6 K10 K11", Lose, Humble, "K6", TestName = "Loses with its highest loser")]
    [TestCase("K2 K6 K10 K11", Lose, Victorious, "K2", TestName = "Ducks low while it still wants tricks")]
    [TestCase("K2 K6 M10 M11", Win, Victorious, "K2", TestName = "Throws low where it can't win")]
    [TestCase("B8 B10 M2 M4", Win, Victorious, "M4", TestName = "Trumps when it can't follow")]
    [TestCase("B8 B9 M10 M11", Win, Victorious, "B9", TestName = "Saves its trumps where a Witch wins")]
    [TestCase("K2 K7 B8 B10", Lose, Humble, "K2", TestName = "Gives no Treasure away")]
    public void Following_an_eight_of_Keys(string hand, TrickOutcomes trickGoal, RoundGoals roundGoal, string card) => Assert.That(
        new Position("K8 B2 B4 B6", hand, "K8").Choices((profile, request) => profile.HandlePickFollowCard(request, trickGoal, roundGoal)),
        Is.EqualTo(new[] { card }));

    [TestCase(false, "B8")]
    [TestCase(true, "M2")]
    public void Late_in_the_round_the_rank_counts_more_than_the_suit(bool isBackHalf, string cheapest)
    {
        var bob = new Position("K8 B2", "M2 B8", "K8").Reach().Second;

        // MinBy finds the card that the profile values least. M is trumps here, so B8 is cheaper
        // than M2 at first, but in the back half the low rank of M2 makes it the cheaper one.
        var card = bob.Hand.Children.MinBy(card => bob.aiProfile.CardValueForGoalScore(Win, Humble, true, isBackHalf, card).Value)!;

        Assert.That(Cards.Text(card), Is.EqualTo(cheapest));
    }

    // One for the chance of a random answer. A lead: one for each of the ten unseen cards that beat the Monarch of Keys.
    // A follow: one for the first sure winner of the estimate, and one for each card on offer.
    [TestCase("M11 M10 K11", "B2 B4 B6", "", 11)]
    [TestCase("K4 B2 B4", "K2 K9 K11", "K4", 5)]
    public void A_decision_draws_from_the_generator_of_the_rules_exactly_so_often(string ann, string bob, string played, int draws)
    {
        var table = new Position(ann, bob, played).Reach();
        // Seeding again after the position is reached leaves the draws for dealing and earlier
        // play out of the count.
        table.Match.SeedRandom(7);

        table.Asked!.aiProfile.MakeChoice(table.Request!, new(table.Match, table.Asked, table.Request!));

        var twin = new Random(7);
        var sequence = Enumerable.Range(0, 100).Select(_ => twin.NextDouble()).ToList();
        // A generator with the same seed repeats the same numbers, so the position of the next
        // number in the twin's sequence equals the number of draws already made. Beyond a hundred
        // draws IndexOf would return -1 and the test would fail.
        Assert.That(sequence.IndexOf(table.Match.Random.NextDouble()), Is.EqualTo(draws));
    }
}
