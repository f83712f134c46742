/*
 * Estimates the final trick count by adding the tricks already won, the near-certain winners in
 * hand and a share of the remaining cards based on their mean rank. A card already led is settled
 * first, by checking which cards in hand would win or lose against it. Planning calls this once
 * for each goal, and the decree exchange calls it with a substitute hand and decree. An estimate
 * can draw from the match's random generator, so the number and order of calls affect the rest of
 * a seeded game.
 */
using tricks.vesk.actions.turn;
using vesk.archetypes;
using Vesk.entities;

namespace tricks.vesk.ai;

// How many tricks a hand is good for.
public sealed partial class TricksAIProfile
{
    /// <summary>With the tricks that the player has already.</summary>
    /// <param name="altDecreeCard">As if this were the decree card.</param>
    /// <param name="altHandCards">As if this were the hand.</param>
    public int ExpectedTricksThisRound(RoundGoals currentGoal, Entity? altDecreeCard = null, IReadOnlyList<Entity>? altHandCards = null)
    {
        var hand = altHandCards ?? knownInMyHand;
        var decree = altDecreeCard ?? tricksMatch.DecreeCard();
        var won = player.Tricks();
        var sure = SureTricksOf(hand, currentGoal);
        var cardsLeft = hand.Count;
        Entity? thrownAway = null;

        // The trick on the table needs no guess.
        if (tricksMatch.LeadCard() is { } lead)
        {
            // A Victorious player with enough tricks ducks like a Humble one, so the losing card
            // leaves both the count and the mean rank.
            if (currentGoal == RoundGoals.Humble || won >= EnoughTricks)
            {
                thrownAway = FirstToFollow(lead, hand, decree, wins: false);
                if (thrownAway is not null)
                    cardsLeft--;
            }
            else if (FirstToFollow(lead, hand, decree, wins: true) is not null)
            {
                if (WouldSpendSureWinner(lead, hand, decree, currentGoal))
                    sure = Math.Max(0, sure - 1);
                cardsLeft--;
                won++;
            }
        }

        // Sure winners are already counted whole, so only the other cards are weighted. With 2
        // won, 5 cards left, 1 sure and a mean rank of 6, this gives 2 + 1 + 0.5 * 4 = 5.
        var share = HandStrength(hand, thrownAway) * (cardsLeft - sure);
        return (int)Math.Round(won + sure + share, MidpointRounding.ToEven);
    }

    private static int SureTricksOf(IReadOnlyList<Entity> hand, RoundGoals goal)
    {
        var sure = 0;
        for (var index = 0; index < hand.Count; index++)
        {
            var kind = hand[index].GetArchetype();
            if (CardAlmostAlwaysWins(kind))
                sure++;
            // Their powers rid the hand of a winner.
            else if (goal == RoundGoals.Humble && kind is RankCards.Quorl or RankCards.Woodcutter)
                sure--;
        }
        // One Witch and two Woodcutters under a Humble goal come to -1, which counts as 0.
        return Math.Max(0, sure);
    }

    /// <summary>
    /// Takes the first match in hand order, not the cheapest; null means no card gives that result.
    /// </summary>
    private static Entity? FirstToFollow(Entity lead, IReadOnlyList<Entity> hand, Entity? decree, bool wins)
    {
        for (var index = 0; index < hand.Count; index++)
        {
            if (WillFollowWinTrick(lead, hand[index], decree) == wins)
                return hand[index];
        }
        return null;
    }

    private bool WouldSpendSureWinner(Entity lead, IReadOnlyList<Entity> hand, Entity? decree, RoundGoals goal)
    {
        for (var index = 0; index < hand.Count; index++)
        {
            var card = hand[index];
            // The last test draws at random, so it must stay last: it runs only for sure winners
            // that beat the lead, and stops at the first accepted.
            if (CardAlmostAlwaysWins(card.GetArchetype()) && WillFollowWinTrick(lead, card, decree) && IsOkayToPlayCardNow(card, goal))
                return true;
        }
        return false;
    }

    /// <summary>The share of its tricks that a hand will win: a half at a mean rank of 6, four in five at 8.</summary>
    public static double HandStrength(IReadOnlyList<Entity> cards, Entity? except = null)
    {
        var sum = 0.0;
        var count = 0;
        for (var index = 0; index < cards.Count; index++)
        {
            if (cards[index] == except)
                continue;
            sum += HandCardStrength(cards[index]);
            count++;
        }
        // Without the zero check, an empty hand would divide 0 by 0 and turn the estimate into
        // NaN.
        return count == 0 ? 0 : 1 / (Math.Pow(Math.E, (sum / count - 6) * -0.7) + 1);
    }

    public static double HandCardStrength(Entity card) => card.Rank();

    public static bool CardAlmostAlwaysWins(Archetype? archetype) => archetype is RankCards.Witch or RankCards.Monarch;

    public static bool WillLeadWinTrick(Entity lead, Entity follow, Entity? decree) =>
        AssignTrickWinner.DecideWinningAndLosingCard(lead, follow, decree).Winning == lead;

    public static bool WillFollowWinTrick(Entity lead, Entity follow, Entity? decree) => !WillLeadWinTrick(lead, follow, decree);
}
