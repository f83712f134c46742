/*
 * Checks the choices that the computer player makes when a card's power asks for one: the exchange
 * with the decree, the card put under the deck and the gift. Each test reaches the question by
 * playing the card with that power, hands the goals to the matching handler and compares the
 * answers over several seeds.
 */
using tricks.vesk.ai;
using tricks.vesk.enums;
using static tricks.vesk.ai.TrickOutcomes;

namespace Tests.Opponent;

public class PowersTests
{
    // For the 6, each of the three lowest cards lifts the estimate from six tricks to seven.
    [TestCase(6, "B1 B2 K2")]
    [TestCase(7, "-")]
    public void It_takes_the_decree_card_only_for_a_better_round(int expectedTricks, string given) => Assert.That(
        new Position("K3 B1 B2 B4 B6 B8 K2 K4 K6 K8 K10 M8 M10", Played: "K3")
            .Choices((profile, request) => profile.HandleMayExchangeWithDecree(request, Win, RoundGoals.Victorious, expectedTricks)),
        Is.EquivalentTo(given.Split()));

    /// <summary>
    /// The deck text names the decree card first and then the card that K5 draws. Hard gives up a
    /// lone M4 to be rid of the suit, but keeps M8 while M is trumps and it wants to win.
    /// </summary>
    [TestCase(Position.Normal, Win, "M6 M4", "K2")]
    [TestCase(Position.Hard, Win, "M6 M4", "M4")]
    [TestCase(Position.Hard, Win, "M6 M8", "K2")]
    [TestCase(Position.Hard, Lose, "M6 M8", "B10")]
    [TestCase(Position.Hard, Lose, "B6 M8", "M8")]
    public void It_puts_back_what_serves_the_trick_least_and_Hard_likes_to_empty_a_suit(int level, TrickOutcomes goal, string deck, string card) =>
        Assert.That(
            new Position("K5 K2 K8 B4 B10", Played: "K5", Deck: deck, Level: level)
                .Choices((profile, request) => profile.HandleReturnCardToDeckBottom(request, goal)),
            Is.EqualTo(new[] { card }));

    /// <summary>
    /// The M cards are trumps here, so M6 counts as 12 and is given before B10, and M2 counts as 4,
    /// which makes B3 the lowest.
    /// </summary>
    [TestCase("M6 B10 B2", Lose, "M6")]
    [TestCase("M2 B3 B10", Win, "B3")]
    public void For_a_gift_trumps_count_double(string hand, TrickOutcomes goal, string card) => Assert.That(
        new Position("K7 K2 K4", hand, "K7", "M8") { DeckType = TricksDeckType.GiftsReplaceTreasures }
            .Choices((profile, request) => profile.HandlePickGift(request, goal)),
        Is.EqualTo(new[] { card }));
}
