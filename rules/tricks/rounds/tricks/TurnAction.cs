/*
 * Plays one trick as three steps, each guarded by the playmat's turn moment: the lead, the follow
 * and the assigning of the winner. The steps are separate ifs and not branches of one choice, so a
 * fresh trick runs through all of them, while one taken up midway starts at its own step. Each
 * step advances the moment only when its work is done. ValidFollowCards holds the rule for
 * following and is handed to ChooseAndPlayValidCard as the source of allowed cards.
 */
using tricks.vesk.actions.challenges;
using tricks.vesk.enums;
using Vesk.attributes;
using Vesk.entities;
using Vesk.utils.localization;

namespace tricks.vesk.actions.turn;

/// <summary>
/// One trick: a card leads, a card follows, somebody takes both. It goes on wherever the playmat's moments say that the
/// trick stands.
/// </summary>
public sealed class TurnAction(TricksMatch m) : TricksAction(m)
{
    private static readonly Func<TricksPlayer, IReadOnlyList<Entity>> WholeHand = leader => leader.Hand.Children;

    public override IEnumerable<Action> execute()
    {
        var table = TricksPlaymat;
        // Both players are checked before anything is fired or played, so a failed turn leaves the
        // trick untouched.
        if (table.CurrentLeader() is not { } leader)
        {
            Logging.Debug.LogError("Cannot take turn, missing a leader!");
            Succeeded = false;
            yield break;
        }
        if (leader.Opponent is not { } follower)
        {
            Logging.Debug.LogError("Cannot complete turn, missing a follower!");
            Succeeded = false;
            yield break;
        }

        if (table.TurnMoment() == TricksTurnMoments.PickingLeadCard)
        {
            yield return Fire(TricksEvents.PreLead);
            yield return new ChooseAndPlayValidCard(leader, WholeHand, TricksPrompts.PickLeadCard, TricksPickerKinds.PickLeadCard, TricksMatch);
            yield return Fire(TricksEvents.PostLead);
            TricksMatch.Advance(TricksTurnMoments.PickingLeadCard, TricksTurnMoments.PickingFollowCard);
            // The playing of the card is over and its moment stays None; the call is there for
            // passing to the follower.
            TricksMatch.Advance(TricksPlayCardMoments.None, TricksPlayCardMoments.None, passTo: follower);
        }

        if (table.TurnMoment() == TricksTurnMoments.PickingFollowCard)
        {
            // Without a lead card the follower is not asked, yet the moment moves on, and
            // AssignTrickWinner then puts the incomplete trick aside.
            if (TricksMatch.LeadCard() is { } leadCard)
            {
                var prompt = PromptToFollow(leadCard);
                yield return Fire(TricksEvents.PreFollow);
                yield return new ChooseAndPlayValidCard(follower, ValidFollowCards, prompt, TricksPickerKinds.PickFollowCard, TricksMatch);
                yield return Fire(TricksEvents.PostFollow);
            }
            TricksMatch.Advance(TricksTurnMoments.PickingFollowCard, TricksTurnMoments.AssigningTrickWinner);
        }

        if (table.TurnMoment() == TricksTurnMoments.AssigningTrickWinner)
        {
            yield return new AssignTrickWinner(TricksMatch);
            if (TricksMatch.HandsChange)
                yield return new RandomizeHand(TricksMatch);
            // Read before the advance below, which passes to the new leader and could change it.
            // The comparison is thus with whoever held the turn when the trick ended.
            var holder = table.GetAttributeValue(JYAttributes.PassedToPlayerID, null);
            TricksMatch.Advance(TricksTurnMoments.AssigningTrickWinner, TricksTurnMoments.PickingLeadCard, passTo: table.CurrentLeader());

            // The last trick plays itself, and both want to see all of it.
            if (table.CurrentLeader() is { Hand.Children.Count: 1 } lastLeader && lastLeader.AccountID == holder)
                TricksMatch.HandOverAfresh(lastLeader);
        }
    }

    private LocalizableTextVariables PromptToFollow(TricksEntity leadCard)
    {
        var isMonarch = leadCard.archetype is RankCards.Monarch;
        var prompt = new LocalizableTextVariables(isMonarch ? TricksPrompts.PlayHighestOrOne : TricksPrompts.PickFollowCard);
        // Without an audience there is nobody to read it.
        if (!Match.HasAudience)
            return prompt;

        // The prompt after a Monarch gets no rank, only the suit and its colour.
        var variables = new TextVariables().WithObject("[suit]", leadCard.Suit.ToString()).WithObject("[color]", leadCard.Suit.SuitColor());
        if (!isMonarch)
            variables.WithObject("[rank]", leadCard.Rank);
        return new LocalizableTextVariables(prompt.ID, variables);
    }

    /// <summary>
    /// Whoever has the suit that was led must follow it, and after a Monarch only with the highest card or the Swan.
    /// </summary>
    public static IReadOnlyList<Entity> ValidFollowCards(TricksPlayer follower)
    {
        var hand = follower.Hand.Children;
        if (((TricksMatch)follower.Match).LeadCard() is not { } leadCard)
            return hand;

        // A list of its own, because KeepHighestAndSwan removes from it and the hand must stay
        // whole.
        var following = new List<Entity>(hand.Count);
        foreach (var card in hand)
        {
            if (card.Suit() == leadCard.Suit)
                following.Add(card);
        }
        // Nobody is left without a playable card: who lacks the led suit may play the whole hand,
        // also after a Monarch.
        if (following.Count == 0)
            return hand;
        if (leadCard.archetype is RankCards.Monarch)
            KeepHighestAndSwan(following);
        return following;
    }

    /// <summary>
    /// Needs at least one card, all of one suit. From ranks 1, 4 and 9 it keeps 1 and 9; from 4 and
    /// 9 only the 9; a lone 1 stays as the highest.
    /// </summary>
    private static void KeepHighestAndSwan(List<Entity> cards)
    {
        var highest = cards[0];
        foreach (var card in cards)
        {
            if (card.Rank() > highest.Rank())
                highest = card;
        }
        cards.RemoveAll(card => card != highest && card.Rank() != RankOfSwan);
    }

    private const int RankOfSwan = 1;
}
