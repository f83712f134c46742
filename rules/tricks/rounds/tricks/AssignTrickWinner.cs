/*
 * Settles a trick once both cards lie on the table. DecideWinningAndLosingCard compares the cards
 * by a single strength number and touches no match state; Do then moves both cards to the winner's
 * pile, counts the trick and its treasures, tells the computer profiles and sets the next leader.
 * TurnAction runs it after checking that there is a leader with an opponent, which Do relies on.
 * The moves are animated only for an audience, but the resulting piles are the same.
 */
using lib.Vesk.actions;
using tricks.vesk.enums;
using Vesk.actions;
using Vesk.attributes;
using Vesk.entities;
using Vesk.messages;
using Vesk.utils.ids;

namespace tricks.vesk.actions.turn;

/// <summary>Gives the finished trick to its winner, with the points for its treasures, and decides who leads the next.</summary>
public sealed class AssignTrickWinner(TricksMatch m) : InstantTricksAction(m)
{
    /// <summary>The highest trump wins, else the highest card of the suit that was led. A Witch alone counts as trump.</summary>
    public static (Entity? Winning, Entity? Losing) DecideWinningAndLosingCard(Entity? leadCard, Entity? followCard, Entity? decreeCard)
    {
        var trump = decreeCard?.Suit() ?? TricksSuits.Invalid;
        var led = leadCard?.Suit() ?? TricksSuits.Invalid;
        // True for exactly one Witch. Two Witches cancel each other out, and each then counts only
        // by its own suit.
        var hasLoneWitch = IsWitch(leadCard) != IsWitch(followCard);

        var lead = StrengthOf(leadCard, trump, led, hasLoneWitch);
        var follow = StrengthOf(followCard, trump, led, hasLoneWitch);
        // The follower must be strictly stronger, so a tie stays with the lead card. If only one
        // card is there, it may win while the losing one is null, which Do treats as a failed
        // trick.
        var winning = follow > lead ? followCard : lead > CannotWin ? leadCard : null;
        return (winning, leadCard != winning ? leadCard : followCard);
    }

    private const int CannotWin = -1;
    private const int AboveEveryPlainCard = 100;

    /// <summary>
    /// Puts trumps and plain cards on one scale, which holds while plain ranks stay below 100. A
    /// trump of rank 2 has strength 102 and beats an 11 of the led suit, which has 11. A card of
    /// neither suit gets -1, whatever its rank.
    /// </summary>
    private static int StrengthOf(Entity? card, TricksSuits trump, TricksSuits led, bool hasLoneWitch)
    {
        if (card is null)
            return CannotWin;
        if (card.Suit() == trump || (hasLoneWitch && IsWitch(card)))
            return AboveEveryPlainCard + card.Rank();
        return card.Suit() == led ? card.Rank() : CannotWin;
    }

    private static bool IsWitch(Entity? card) => card is TricksEntity { archetype: RankCards.Witch };

    protected override void Do()
    {
        var leadCard = TricksMatch.LeadCard();
        var followCard = TricksMatch.FollowCard();
        var (winning, losing) = DecideWinningAndLosingCard(leadCard, followCard, TricksMatch.DecreeCard());
        var leader = TricksPlaymat.CurrentLeader()!;
        var follower = leader.Opponent!;

        if (winning is null || losing is null)
        {
            Logging.Debug.LogError(
                $"Somehow couldn't get a winning and losing card from lead {leadCard?.AsReadableCard()} and follow {followCard?.AsReadableCard()}");
            // Each card that exists goes to the pile of whoever played it, so the table is cleared
            // although no trick is counted.
            PutAside(leadCard, leader, followCard, follower);
            return;
        }

        var (winner, loser) = winning == leadCard ? (leader, follower) : (follower, leader);
        MoveTrick(winning, losing, winner);
        Count(winning, losing, winner);
        // Both profiles learn of both cards, whoever took them.
        foreach (var player in TricksMatch.Players)
            player.aiProfile.recordTakenTrickCards(leadCard!, followCard!);
        // Losing with a Swan earns the lead of the next trick; otherwise the winner leads.
        TricksPlaymat.SetWithNews(TricksAttributes.Leader, (losing.ArchID() == RankCards.Swan.archID ? loser : winner).EntityID);
    }

    /// <summary>Half a trick counts for nobody. The other player leads next: somebody without cards can't.</summary>
    private void PutAside(Entity? leadCard, TricksPlayer leader, Entity? followCard, TricksPlayer follower)
    {
        leadCard?.MoveWithNews(leader.TakenTricks);
        followCard?.MoveWithNews(follower.TakenTricks);
        TricksPlaymat.SetWithNews(TricksAttributes.Leader, follower.EntityID);
    }

    private void MoveTrick(Entity winning, Entity losing, TricksPlayer winner)
    {
        // Both branches move the losing card first, so the order in the pile does not depend on
        // whether somebody watches.
        if (!Match.HasAudience)
        {
            losing.MoveTo(winner.TakenTricks);
            winning.MoveTo(winner.TakenTricks);
            return;
        }

        var sequence = new SequenceHelper(TricksSequenceNames.AssignTricksWinner, Match);
        // The overrides must be set before any move: they read the winning card's parent, which is
        // still its place on the table. The losing card moves while the sequence is open, and the
        // winning one only after it has stopped.
        applyAnimationOverrides(sequence, losing, winning);
        RunNow(sequence.Start());
        if (IsWitch(winning) && !IsWitch(losing) && TransformationInto(TricksMatch.DecreeCard()?.Suit) is { } transformation)
            ShowAt(winning, new PlayFXAt(transformation, Match));
        ShowAt(winner.PlayArea, new PlayFXAt(TricksFXNames.TakeTrick, Match).WithAttribute(CoreAttributes.VFXTags, [winning.Suit().ToString()]));
        losing.MoveWithNews(winner.TakenTricks);
        RunNow(sequence.Stop());
        winning.MoveWithNews(winner.TakenTricks);
    }

    /// <summary>Lets the losing card fly to the winning one before both are taken.</summary>
    public static void applyAnimationOverrides(SequenceHelper sequence, Entity losingCard, Entity winningCard) =>
        sequence.Has(CoreAttributes.AnimationDestinationOverrides, new Dictionary<EntityID, EntityID>
        {
            [losingCard.EntityID] = winningCard.Parent!.EntityID,
        });

    /// <summary>
    /// Null, also when there is no decree card, means that no transformation is shown.
    /// </summary>
    private static string? TransformationInto(TricksSuits? trump) => trump switch
    {
        TricksSuits.Bells => TricksFXNames.TransformedBells,
        TricksSuits.Keys => TricksFXNames.TransformedKeys,
        TricksSuits.Moons => TricksFXNames.TransformedMoons,
        _ => null,
    };

    /// <summary>
    /// Treasures pay at once, one point each and whoever played them: a trick with two adds 2
    /// points now, besides what the number of tricks brings at the end of the round.
    /// </summary>
    private void Count(Entity winning, Entity losing, TricksPlayer winner)
    {
        winner.SetWithNews(TricksAttributes.Tricks, winner.Tricks() + 1);

        var treasures = (IsTreasure(winning) ? 1 : 0) + (IsTreasure(losing) ? 1 : 0);
        if (treasures > 0)
        {
            winner.SetWithNews(TricksAttributes.Points, winner.Points() + treasures);
            winner.SetWithNews(
                TricksAttributes.TreasuresEarnedThisGame, winner.GetAttributeValue(TricksAttributes.TreasuresEarnedThisGame, 0) + treasures);
        }
        if (treasures == 2)
            RunNow(new GeneralAchievementEvent(Match, winner.AccountID, "two_treasure_trick"));
        if (IsWitch(winning) && losing.ArchID() == RankCards.Monarch.archID)
            RunNow(new GeneralAchievementEvent(Match, winner.AccountID, "witch_defeat_monarch"));
    }

    private static bool IsTreasure(Entity card) => card.ArchID() == RankCards.Treasure.archID;
}
