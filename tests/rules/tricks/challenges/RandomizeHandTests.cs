using tricks.vesk;
using tricks.vesk.actions.challenges;
using tricks.vesk.enums;
using Vesk.entities;
using static tricks.vesk.enums.TricksRuleSet;

namespace Tests.Challenges;

public class RandomizeHandTests
{
    [TestCase(LostInTheWoods)]
    [TestCase(LostInTheWoodsHeroic)]
    [TestCase(LostInTheWoodsHeroic, LostInTheWoods)]
    public void After_each_trick_the_hand_keeps_its_suits_or_its_ranks_and_changes_the_other(params TricksRuleSet[] rules)
    {
        var suitsStay = rules.Contains(LostInTheWoods);
        var (cards, changed) = (0, 0);
        for (var seed = 1; seed <= 10; seed++)
        {
            var table = Begin(seed, rules);
            var (person, computer) = (table.First.Hand, table.Second.Hand);
            while (table.Request is not null)
            {
                var (round, trick) = (table.Match.RoundNumber(), table.Match.TurnNumber());
                var before = person.Children.Concat(computer.Children).ToDictionary(card => card, card => new StartingCard(card));
                var (held, computerHeld) = (person.Children.ToList(), computer.Children.ToList());

                table.PlayAny();
                if (table.Match.RoundNumber() != round || table.Match.TurnNumber() == trick)
                    continue;

                var kept = held.Intersect(person.Children).ToList();
                Assert.That(kept.All(card => suitsStay ? card.Suit() == before[card].suit : card.Rank() == before[card].rank));
                Assert.That(computerHeld.Intersect(computer.Children).All(card => before[card].Matches(card)));
                Assert.That(Cards.In(person), Is.EqualTo(Cards.Text(person.Children.GroupBy(card => card.Suit()).SelectMany(ByRank))));
                cards += kept.Count;
                changed += kept.Count(card => !before[card].Matches(card));
            }
        }
        Assert.That(changed, Is.GreaterThan(cards * 2 / 3));

        static IEnumerable<Entity> ByRank(IEnumerable<Entity> suit) => suit.OrderBy(card => card.Rank());
    }

    [Test]
    public void Every_rule_set_plays_to_the_end_with_every_deck_and_leaves_it_whole([Values] TricksRuleSet rule, [Values] TricksDeckType deck)
    {
        for (var seed = 1; seed <= 6; seed++)
        {
            var table = Begin(seed, [rule], deck).PlayOn();

            Assert.That(table.Results, Is.Not.Null);
            Assert.That(table.Match.TricksPlaymat.Deck.Children.Select(card => new StartingCard(card)), Is.EquivalentTo(deck.StartingDeckCards()));
            Assert.That(Cards.In(Begin(seed, [rule], deck).PlayOn().Match.TricksPlaymat.Deck), Is.EqualTo(Cards.In(table.Match.TricksPlaymat.Deck)));
        }
    }

    [Test]
    public void Between_two_people_nothing_changes()
    {
        var setup = TricksTable.Deal("K2 K4 K6", "B2 B4 B6");
        setup.RuleSet = [LostInTheWoods];

        Assert.That(Cards.In(new TricksTable(setup).Start().Play("K2 B2").First.Hand), Is.EqualTo("K4 K6"));
    }

    [Test]
    public void No_card_turns_into_one_of_the_other_hand()
    {
        var table = new TricksTable(TricksTable.Deal("K1 B1 B2", "K2 K4 M4", "M2", deckType: TricksDeckType.OnlyOneThroughFive)).Start();

        Assert.That(RandomizeCards.MatchingSuitButNotEnemyHandCards(table.Match, TricksSuits.Keys, table.Second), Is.EqualTo(Cards.Parse("K1 K3 K5")));
        Assert.That(RandomizeCards.MatchingRankButNotEnemyHandCards(table.Match, 4, table.Second), Is.EqualTo(Cards.Parse("B4")));
    }

    [TestCase("K2 K4", "K4 K2", TestName = "Each card gets another face, and no two the same")]
    [TestCase("K2", "K2 K2", TestName = "A pool that has run out is filled again")]
    [TestCase("", "K2 K4", TestName = "Without a pool the cards stay")]
    public void Two_cards_are_randomized(string pool, string hand)
    {
        for (var seed = 1; seed <= 8; seed++)
        {
            var table = new TricksTable(TricksTable.Deal("K2 K4", "B2 B4")).Start();
            table.Match.SeedRandom(seed);

            TricksEntity[] cards = [.. table.First.Hand.Children.Cast<TricksEntity>()];
            table.Match.Run("cheats", new RandomizeCards(cards, () => [.. Cards.Parse(pool), null], table.Match));

            Assert.That(Cards.In(table.First.Hand), Is.EqualTo(hand));
        }
    }

    private static TricksTable Begin(int seed, TricksRuleSet[] rules, TricksDeckType deck = TricksDeckType.Standard)
    {
        var setup = TricksTable.Setup(seed, people: 1, matchType: "Challenge");
        setup.tricksPlayers![1].aiLevel = 3;
        (setup.RuleSet, setup.DeckType) = ([.. rules], deck);
        setup.numCardsToDeal = Math.Min(13, deck.StartingDeckCards().Count / 2 - 1);
        return new TricksTable(setup).Start();
    }
}
