using tricks.vesk;
using tricks.vesk.enums;

namespace Tests.Challenges;

/// <summary>A challenge is any mix of a score chart, a deck, a condition of victory for the person, and a hand that changes.</summary>
public class ChallengeGamesTests
{
    private static readonly List<TricksRuleSet>[] Rules = [[], [TricksRuleSet.LostInTheWoods], [TricksRuleSet.LostInTheWoodsHeroic]];

    private static readonly Mix[] Mixes =
    [
        .. from chart in Enum.GetValues<TricksScoreChart>()
           from deck in Enum.GetValues<TricksDeckType>()
           from rules in Rules
           from condition in Enum.GetValues<TricksWinCondition>()
           select new Mix(chart, deck, rules, condition),
    ];

    // Eleven shares no factor with the number of any ingredient, so each meets many of the others.
    [Test]
    public void Every_eleventh_mix_plays_to_its_end_and_leaves_the_deck_whole() => Play(step: 11);

    [Test, Explicit("Takes half a minute.")]
    public void So_do_all() => Play(step: 1);

    private static void Play(int step)
    {
        for (var index = 0; index < Mixes.Length; index += step)
        {
            var (chart, deck, rules, condition) = Mixes[index];
            var setup = TricksTable.Setup(seed: 1 + index, people: 1, matchType: "Challenge");
            (setup.scoreChart, setup.DeckType, setup.RuleSet, setup.numCardsToDeal) = (chart, deck, rules, MostCards(chart, deck));
            setup.tricksPlayers![0].winCondition = condition;
            setup.tricksPlayers[1].aiLevel = 1 + index % 3;

            var table = new TricksTable(setup).Start().PlayOn();

            var winner = table.Results!.results!.Single(entry => entry.didWin);
            Assert.That(table.Match.PlayersMap[winner.accountID!].DidWin(), $"Mix {index}");
            Assert.That(table.Match.TricksPlaymat.Deck.Children.Select(card => new StartingCard(card)), Is.EquivalentTo(deck.StartingDeckCards()));
        }
    }

    private static int MostCards(TricksScoreChart chart, TricksDeckType deck) => Math.Min((deck.StartingDeckCards().Count - 1) / 2, chart switch
    {
        TricksScoreChart.Meek => 7,
        TricksScoreChart.MeekHeroic => 5,
        _ => 13,
    });

    private sealed record Mix(TricksScoreChart Chart, TricksDeckType Deck, List<TricksRuleSet> Rules, TricksWinCondition Condition);
}
