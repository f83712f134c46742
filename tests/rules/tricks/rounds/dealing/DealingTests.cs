/*
 * Checks how cards are dealt, drawn and sorted into a hand, and how wished cards are set aside for
 * a round. The actions for drawing and sorting are run directly on a table that waits for its
 * first choice, so no trick has changed the hand yet. Card order is compared as text, so the place
 * of each card matters as well as its presence.
 */
using tricks.vesk.actions;
using Vesk;
using Vesk.actions;

namespace Tests.Rounds;

public class DealingTests
{
    /// <summary>
    /// B and M have three cards each in the first case, and the tie goes to B. In the second case
    /// the two M cards come before the single B11 and K2.
    /// </summary>
    [TestCase("M2 K4 M1 B8 B2 K1 M11 B4", "B2 B4 B8 M1 M2 M11 K1 K4")]
    [TestCase("B11 M4 K2 M2", "M2 M4 B11 K2")]
    public void A_hand_is_dealt_longest_suit_first_and_low_cards_before_high_ones(string cards, string hand) =>
        Assert.That(Cards.In(HandOf(cards).First.Hand), Is.EqualTo(hand));

    /// <summary>
    /// A suit that the hand already has keeps its place, even if it is no longer the right one by
    /// length. K1 finds no K and goes to the end.
    /// </summary>
    [TestCase("M2 M4 M9 B2", "M5", "M2 M4 M5 M9 B2")]
    [TestCase("M2 M4 M9 B2", "M1", "M1 M2 M4 M9 B2")]
    [TestCase("M2 M4 M9 B2", "M11", "M2 M4 M9 M11 B2")]
    [TestCase("M2 M4 M9 B2", "B1", "M2 M4 M9 B1 B2")]
    [TestCase("M2 M4 M9 B2", "K1", "M2 M4 M9 B2 K1")]
    public void A_drawn_card_goes_among_its_suit_or_to_the_end(string cards, string drawn, string hand)
    {
        var table = HandOf(cards);

        table.Match.Run(MatchThread.CHEATS_THREAD, new DrawCardToHandSorted(table.First, table.Match).Targeting(table.Card(drawn)));

        Assert.That(Cards.In(table.First.Hand), Is.EqualTo(hand));
    }

    [TestCase(true, "K2 K8 B1 B4 B5")]
    [TestCase(false, "B1 B4 B5 K2 K8")]
    public void A_hand_is_sorted_in_one_movement(bool suitsStay, string hand)
    {
        const string cards = "K8 K2 B5 B1 B4";
        var table = HandOf(cards).FromNowOn();
        // Moving each card to the hand again undoes the sorting of the deal and leaves the order
        // of the text. That puts K first, which is what suitsStay has to preserve.
        foreach (var card in cards.Split())
            table.Card(card).MoveTo(table.First.Hand);

        table.Match.Run(MatchThread.CHEATS_THREAD, new SortHand(table.First, suitsStay, table.Match));

        Assert.That(Cards.In(table.First.Hand), Is.EqualTo(hand));
        // Every card is moved to the end once, in its final order, so the target is always index 4
        // of the five cards.
        Assert.That(table.Lines(), Is.EqualTo(["begin SortHand", .. hand.Split().Select(card => $"{card} to Ann.Hand 4"), "end SortHand"]));
    }

    [Test]
    public void Wished_cards_are_filled_up_and_a_wish_that_the_deck_lacks_is_logged()
    {
        var setup = TricksTable.Setup(people: 2);
        // H1 is not in the standard deck. That wish is skipped with a logged error, and the hand
        // is still filled up to thirteen cards.
        setup.tricksPlayers![0].startingCards = Cards.Parse("K1 H1 M11");

        var table = new TricksTable(setup).Start();

        Assert.That(Cards.In(table.First.Hand).Split(), Has.Length.EqualTo(13).And.Contain("K1").And.Contain("M11"));
        // 33 cards less two hands of thirteen and the decree card.
        Assert.That(table.Match.TricksPlaymat.Deck.Children, Has.Count.EqualTo(6));
        Assert.That(LoggedErrors.Take(), Has.One.Contains("No matching card found in the deck for desired card 1 of Hat"));
    }

    [Test]
    public void Wishes_hold_for_the_first_round_only()
    {
        // The first wished deck card becomes the decree, and the others lie on top of the deck in
        // their order.
        var table = new TricksTable(TricksTable.Deal("K2 K4", "K6 K8", deck: "M2 M4 M6")).Start();
        var mat = table.Match.TricksPlaymat;
        Assert.That($"{Cards.In(mat.Decree)}, {Cards.In(mat.Deck)}", Does.StartWith("M2, M4 M6 "));

        // This ends the round, since the last card of each hand is played without a question.
        table.Play("K2 K6");

        Assert.That(Cards.In(table.First.Hand), Is.Not.EqualTo("K2 K4"));
        Assert.That(Cards.In(mat.Deck), Does.Not.StartWith("M4 M6 "));
    }

    private static TricksTable HandOf(string cards)
    {
        var setup = TricksTable.Deal(cards, "", deck: "");
        return new TricksTable(setup).Start();
    }
}
