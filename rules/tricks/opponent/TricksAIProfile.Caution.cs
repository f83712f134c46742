using tricks.vesk.enums;
using Vesk.entities;

namespace tricks.vesk.ai;

// Which cards had better wait.
public sealed partial class TricksAIProfile
{
    private const int RankOfSwan = 1;
    private const int RankOfTreasure = 7;
    private const int RankOfWitch = 9;
    private const int HighestRank = 11;

    /// <summary>With so many cards in hand it is too early for a Humble player to know which must go.</summary>
    private const int EarlyHand = 8;

    /// <summary>Draws once: weaker opponents don't always stop to think.</summary>
    public bool IsOkayToPlayCardNow(Entity card, RoundGoals currentGoal) => !StopsToThink() || IsWise(card, currentGoal);

    private bool StopsToThink() => Happens(constants.ConsidersOkayToPlayChance);

    /// <summary>Draws nothing, so its verdict holds for a whole decision.</summary>
    private bool IsWise(Entity card, RoundGoals goal)
    {
        var lead = tricksMatch.LeadCard();
        return card.GetArchetype() switch
        {
            RankCards.Monarch when lead is null && constants.ConsidersOkayToPlayMonarch =>
                goal == RoundGoals.Humble || IsMonarchSafe(card.Suit()),
            RankCards.Quorl when constants.ConsidersOkayToPlayQuorl => IsDecreeWorthTaking(goal),
            RankCards.Treasure when constants.ConsidersOkayToPlayTreasure => lead is null
                ? !SuspectsRanks(card.Suit(), RankOfTreasure + 1, HighestRank)
                : WillFollowWinTrick(lead, card, tricksMatch.DecreeCard()),
            // A low lead lets the other player bring a Treasure home.
            _ when lead is null && card.Rank() < RankOfTreasure && constants.ConsidersOkayToPlayIntoTreasure =>
                !SuspectsRanks(card.Suit(), RankOfTreasure, RankOfTreasure),
            _ => true,
        };
    }

    /// <summary>The Swan of its suit would take the lead away, and a Witch would beat it unless it is trump.</summary>
    private bool IsMonarchSafe(TricksSuits suit)
    {
        if (SuspectsRanks(suit, RankOfSwan, RankOfSwan))
            return false;
        if (suit == tricksMatch.DecreeCard()?.Suit)
            return true;

        var mayPlayAnySuit = !PossibleEnemyHandCards.Exists(card => card.Suit == suit);
        return !SuspectEnemyHandHas(card => card.Rank == RankOfWitch && (mayPlayAnySuit || card.Suit == suit));
    }

    /// <summary>Whether the hand holds a card that serves the goal worse than the decree card would.</summary>
    private bool IsDecreeWorthTaking(RoundGoals goal)
    {
        var hand = knownInMyHand;
        var lowest = hand.Count == 0 ? 0 : HighestRank;
        var highest = 0;
        for (var index = 0; index < hand.Count; index++)
        {
            lowest = Math.Min(lowest, hand[index].Rank());
            highest = Math.Max(highest, hand[index].Rank());
        }

        var decreeRank = tricksMatch.DecreeCard()?.Rank ?? 0;
        return goal == RoundGoals.Victorious ? lowest < decreeRank : hand.Count < EarlyHand && highest > decreeRank;
    }

    private bool SuspectsRanks(TricksSuits suit, int lowest, int highest) =>
        SuspectEnemyHandHas(card => card.Suit == suit && card.Rank >= lowest && card.Rank <= highest);
}
