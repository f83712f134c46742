/*
 * Changes the person's hand group by group, with one RandomizeCards for each suit or rank in the
 * game, and sorts it at the end. The rule set decides which of the two stays, and the pools leave
 * out what the computer holds.
 */
using tricks.vesk.enums;

namespace tricks.vesk.actions.challenges;

/// <summary>After a trick of a challenge: the person's cards turn into others, though never into one that the computer holds.</summary>
public sealed class RandomizeHand(TricksMatch m) : InstantTricksAction(m)
{
    protected override void Do()
    {
        var person = TricksMatch.Players.Find(player => !player.IsAI);
        var computer = TricksMatch.Players.Find(player => player.IsAI);
        // With two people or two computers one of these is null, and the hand stays as it is.
        if (person is null || computer is null)
            return;

        var suitsStay = TricksMatch.UsingRule(TricksRuleSet.LostInTheWoods);
        if (suitsStay)
        {
            // The pool has only faces of this suit, so a changed card doesn't turn up again in the
            // group of a later suit.
            foreach (var suit in TricksMatch.SuitsInGame)
                Randomize(person, card => card.Suit == suit, () => RandomizeCards.MatchingSuitButNotEnemyHandCards(TricksMatch, suit, computer));
        }
        else
        {
            foreach (var rank in TricksMatch.RanksInGame)
                Randomize(person, card => card.Rank == rank, () => RandomizeCards.MatchingRankButNotEnemyHandCards(TricksMatch, rank, computer));
        }
        RunNow(new SortHand(person, suitsStay, TricksMatch));
    }

    /// <summary>
    /// The group is copied into an array before any card in it changes.
    /// </summary>
    private void Randomize(TricksPlayer person, Func<TricksEntity, bool> isOfGroup, Func<StartingCard?[]> pool) =>
        RunNow(new RandomizeCards([.. person.Hand.Children.OfType<TricksEntity>().Where(isOfGroup)], pool, TricksMatch));
}
