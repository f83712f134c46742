/*
 * Guards the copying and the JSON form of a match's set-up. One test sends a filled set-up through
 * TricksClone and then through text and compares the fields; the other changes a copy and checks
 * that the source still gives the same JSON.
 */
using tricks.vesk;
using tricks.vesk.enums;
using Vesk.json;

namespace Tests.Setups;

public class TricksMatchInitDataTests
{
    /// <summary>
    /// Enums and suits are written as numbers here: rank 7 of suit 3 is M7, and rank 1 of suit 2 is
    /// K1. The dealer's flag is called firstDealer in the text but isFirstDealer in code.
    /// </summary>
    private const string Challenge = """
        {"victoryScore":35,"deckStacking":[{"rank":7,"suit":3}],"rulesDescription":"a","rulesDescriptionInGame":"b",
         "scoreChart":5,"DeckType":1,"RuleSet":[1],"numCardsToDeal":7,
         "tricksPlayers":[{"name":"Ann","startingPoints":4,"startingCards":[{"rank":1,"suit":2}],"winCondition":3,"firstDealer":true}]}
        """;

    [Test]
    public void Every_rule_of_a_set_up_survives_a_copy_and_a_text()
    {
        // Clone and text are chained, so a field that either of them drops is missed below.
        var copy = JSON.Deserialize<TricksMatchInitData>(Challenge)!.TricksClone();
        var setup = JSON.Deserialize<TricksMatchInitData>(JSON.ToJSON(copy))!;
        var seat = setup.tricksPlayers!.Single();

        Assert.That(
            (setup.victoryScore, setup.rulesDescription, setup.rulesDescriptionInGame, setup.scoreChart, setup.DeckType, setup.numCardsToDeal),
            Is.EqualTo((35, "a", "b", TricksScoreChart.Meek, TricksDeckType.OnlyOneThroughSeven, 7)));
        Assert.That(setup.RuleSet, Is.EqualTo([TricksRuleSet.LostInTheWoodsHeroic]));
        Assert.That(setup.deckStacking, Is.EqualTo(Cards.Parse("M7")));
        Assert.That(seat.startingCards, Is.EqualTo(Cards.Parse("K1")));
        Assert.That(
            (seat.name, seat.startingPoints, seat.winCondition, seat.isFirstDealer),
            Is.EqualTo(("Ann", 4, TricksWinCondition.AlsoOpponentEarned0Points, true)));
    }

    [Test]
    public void Changing_a_copy_leaves_the_original_as_it_was()
    {
        var setup = JSON.Deserialize<TricksMatchInitData>(Challenge)!;
        var before = JSON.ToJSON(setup);

        var copy = setup.TricksClone();
        // Lists and the nested seat are changed because a shallow copy would share them with the
        // source.
        copy.RuleSet.Clear();
        copy.deckStacking.Clear();
        copy.tricksPlayers![0].startingCards.Clear();
        copy.tricksPlayers[0].startingPoints++;

        Assert.That(JSON.ToJSON(setup), Is.EqualTo(before));
    }
}
