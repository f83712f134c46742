/*
 * Checks the five, which draws the top card of the deck and then has its player put one card of
 * the hand under it. The decree is taken from the deck first, so the second card of a deck text is
 * the one drawn. The special cases are a hand without other cards and an empty deck.
 */
using Networking.selection;
using tricks.vesk;
using tricks.vesk.enums;

namespace Tests.Rounds;

public class WoodcutterChoiceTests
{
    /// <summary>
    /// The drawn M6 may itself be put back. Returning an 11 earns the praise.
    /// </summary>
    [TestCase("M6", "M2 M8 M11", "")]
    [TestCase("M2", "M6 M8 M11", "")]
    [TestCase("M11", "M2 M6 M8", "Ann woodcutter_a_monarch")]
    public void It_draws_the_top_card_and_puts_any_under_the_deck(string returned, string hand, string praise)
    {
        var table = new TricksTable(TricksTable.Deal("K5 M2 M8 M11", "B2 B4 B6 B8", deck: "K2 M6 K4")).Start().Play("K5");
        Assert.That(table.Lines()[^2..], Is.EqualTo(
        [
            "Playmat NonSelectionPromptText = 'ReturnCardToDeckBottom.opponent'",
            "to Ann: ReturnCardToDeckBottom [M2 M6 M8 M11], DragTarget = Deck",
        ]));
        Assert.That(table.Name(table.Offer.HintTargetMap![TargetStrength.Strong]), Is.EqualTo("[Deck]"));

        table.Play(returned);

        Assert.That(Cards.In(table.First.Hand), Is.EqualTo(hand));
        // M6 has left the top, so K4 is next, and the returned card lies at the bottom.
        Assert.That(Cards.In(table.Match.TricksPlaymat.Deck), Does.StartWith("K4 ").And.EndsWith($" {returned}"));
        Assert.That(string.Concat(table.Achievements()), Is.EqualTo(praise));
    }

    [Test]
    public void As_the_last_card_it_draws_and_returns_without_a_question()
    {
        var lines = new TricksTable(TricksTable.Deal("K4 K5", "B2 B4", deck: "K2 M6")).Start().FromNowOn().Play("K4 B2").Lines();

        // The deck has 33 - 4 - 1 = 28 cards, and 27 after the draw, so the returned card goes to
        // index 27. Later lines with M6 belong to the clearing up after the round and are cut off.
        Assert.That(lines.Where(line => line.StartsWith("M6 to")).Take(2), Is.EqualTo(["M6 to Ann.Hand 0", "M6 to Deck 27"]));
        Assert.That(lines, Has.None.Contains(TricksPickerKinds.ReturnCardToDeckBottom));
    }

    [Test]
    public void With_an_empty_deck_it_is_a_plain_card()
    {
        // Three suits of five make 15 cards, which two hands of seven and the decree use up.
        var setup = TricksTable.Deal("K1 K2 K3 K4 K5 B1 B2", "B3 B4 B5 M1 M2 M3 M4", "M5", deckType: TricksDeckType.OnlyOneThroughFive);

        var table = new TricksTable(setup).Start().Play("K5");

        // Six cards are left after K5, so nothing was drawn, and the next question is already the
        // one for the other player's follow card.
        Assert.That((table.Request!.TargetType, table.First.Hand.Children.Count), Is.EqualTo((TricksPickerKinds.PickFollowCard, 6)));
    }
}
