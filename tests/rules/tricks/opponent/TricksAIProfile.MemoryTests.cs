/*
 * Checks what the computer player may conclude about the other hand from the cards it has seen,
 * and the probability it works with. The played text drives the table to a position, and the first
 * player's profile is then asked which cards it suspects. A Novice draws fewer conclusions than
 * the Hard level, and a new round wipes out what was learnt.
 */
using tricks.vesk.ai;

namespace Tests.Opponent;

public class MemoryTests
{
    [TestCase(Position.Hard, "B2 K2", "B8 K2 K8 M4", "K8 M4", TestName = "Who doesn't follow a suit has none")]
    [TestCase(Position.Hard, "B2 K2 B4 K5 K8", "B2 B8 K2 K5 K8", "B8 K8", TestName = "After a Woodcutter the suit may be back")]
    [TestCase(Position.Novice, "B2 K2", "B2 B4 B8 K2 M6", "B2 B8 K2", TestName = "A Novice knows only what lies open")]
    [TestCase(Position.Hard, "B5 M8", "M8 M10", "M10", TestName = "What it put under the deck stays there")]
    public void What_the_other_player_may_hold(int level, string played, string cards, string possible)
    {
        var table = new Position("B2 B4 B5 B6", "K2 K3 K5 K8", played, "M6 M8", level).Reach();

        var suspects = table.First.aiProfile.PossibleEnemyHandCards.Select(Cards.Text);

        // Intersect keeps the order of its first sequence, so the expected cards must be written
        // in the order of the cards asked about. Suspects outside that list are not checked.
        Assert.That(cards.Split().Intersect(suspects), Is.EqualTo(possible.Split()));
    }

    /// <summary>
    /// Giving K8 for M6 makes K the trump suit, so K3 takes the trick from B2 and the second player
    /// leads the next card, M6 or K5.
    /// </summary>
    [TestCase(Position.Hard, "B2 K3 K8", true)]
    [TestCase(Position.Hard, "B2 K3 -", false)]
    [TestCase(Position.Novice, "B2 K3 K8", false)]
    [TestCase(Position.Hard, "B2 K3 K8 M6", false, Description = "Played since")]
    [TestCase(Position.Hard, "B2 K3 K8 K5 K2", false, Description = "Perhaps under the deck by now")]
    public void It_remembers_who_took_the_decree_card(int level, string played, bool suspected)
    {
        var table = new Position("B2 B4 B5 B6", "K2 K3 K5 K8", played, "M6 M8", level).Reach();

        Assert.That(table.First.aiProfile.SuspectEnemyHandHas(card => Cards.Text(card) == "M6"), Is.EqualTo(suspected));
    }

    [TestCase("B2 B4", "B2 K2")]
    [TestCase("B5 B4", "B5 M8 K2", Description = "Not even of what it put under the deck")]
    public void A_new_round_begins_without_memories(string hand, string played)
    {
        var table = new Position(hand, "K2 K4", played, "M6 M8").Reach();

        Assert.That(table.Match.RoundNumber(), Is.EqualTo(2));
        // Nothing but its own two cards and the decree card can be ruled out, which leaves 30
        // suspects.
        Assert.That(table.First.aiProfile.PossibleEnemyHandCards, Has.Count.EqualTo(33 - 2 - 1));
    }

    /// <summary>
    /// One minus the chance of drawing none: for 2 wanted among 4 cards and 2 drawn, 1 - 1/6 = 5/6.
    /// Drawing more cards than there are gives 1, and no cards at all give 0 instead of a division
    /// by zero.
    /// </summary>
    [TestCase(1, 6, 3, 0.5)]
    [TestCase(1, 7, 3, 3 / 7.0)]
    [TestCase(2, 4, 2, 5 / 6.0)]
    [TestCase(3, 9, 0, 0)]
    [TestCase(1, 2, 3, 1, Description = "After a gift")]
    [TestCase(0, 0, 3, 0)]
    public void The_chance_of_at_least_one(int wanted, int cards, int drawn, double chance) =>
        Assert.That(TricksAIProfile.NoReplacementAtLeastOneChance(wanted, cards, drawn), Is.EqualTo(chance).Within(1e-12));
}
