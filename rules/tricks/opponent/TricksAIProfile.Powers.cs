using Networking.selection.messages;
using tricks.vesk.enums;
using Vesk.entities;

namespace tricks.vesk.ai;

// Which card to part with for a Quorl, a Woodcutter or a Gift.
public sealed partial class TricksAIProfile
{
    /// <summary>Exchanges only where the round then promises more.</summary>
    public void HandleMayExchangeWithDecree(
        SelectionWithTargetsRequired request, TrickOutcomes trickGoal, RoundGoals roundGoal, int currentExpectedTricks)
    {
        var decree = tricksMatch.DecreeCard()!;
        var currentValue = RoundOutcomeValue(currentExpectedTricks);
        var unwantedSuit = GetRidOfSuit(trickGoal);
        var hand = new List<Entity>(knownInMyHand.Count);
        Write(SelectionWithTargetsFunctionSortedOption(request, ExchangeScore, ascending: true) ?? PassSelectionWithTargets(request));

        int? ExchangeScore(Entity card)
        {
            hand.Clear();
            hand.AddRange(knownInMyHand);
            hand.Remove(card);
            hand.Add(decree);
            var value = RoundOutcomeValue(ExpectedTricksThisRound(roundGoal, card, hand));
            return value > currentValue ? -10 * value + (card.Suit() == unwantedSuit ? 0 : 1) : null;
        }
    }

    /// <summary>The lowest card goes when the player wants tricks, otherwise the highest.</summary>
    public void HandleReturnCardToDeckBottom(SelectionWithTargetsRequired request, TrickOutcomes trickGoal)
    {
        var unwantedSuit = GetRidOfSuit(trickGoal);
        WriteLowest(request, GetRidOfCardScore);

        int GetRidOfCardScore(Entity card) =>
            (trickGoal == TrickOutcomes.Win ? card.Rank() : HighestRank + 1 - card.Rank()) + (card.Suit() == unwantedSuit ? 0 : 3);
    }

    /// <summary>The weakest card goes when the player wants tricks, otherwise the strongest. Trumps count double.</summary>
    public void HandlePickGift(SelectionWithTargetsRequired request, TrickOutcomes trickGoal)
    {
        var trump = tricksMatch.DecreeCard()?.Suit;
        WriteLowest(request, GiftCardScore);

        int GiftCardScore(Entity card) => card.Rank() * (card.Suit() == trump ? 2 : 1) * (trickGoal == TrickOutcomes.Win ? 1 : -1);
    }

    /// <summary>The shortest suit of the hand: when it is trump for a player who wants to win, else for one who wants to lose.</summary>
    public TricksSuits GetRidOfSuit(TrickOutcomes trickGoal)
    {
        if (!constants.GetsRidOfSuits || knownInMyHand.Count == 0)
            return TricksSuits.Invalid;

        var shortest = knownInMyHand.CountBy(card => card.Suit()).MinBy(suit => suit.Value).Key;
        var isTrump = shortest == tricksMatch.DecreeCard()?.Suit;
        return isTrump == (trickGoal == TrickOutcomes.Win) ? shortest : TricksSuits.Invalid;
    }
}
