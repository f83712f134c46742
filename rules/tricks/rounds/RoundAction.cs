/*
 * Plays a round as a chain of actions steered by the turn moment stored on the playmat. Dealing
 * ends by moving StartRound to PickingLeadCard, then one TurnAction follows another until the
 * hands are empty, and EndRound leads to scoring, achievements, clean-up and shuffle. The moment
 * is tested afresh before each stage, so a new round falls through all three and a resumed one
 * enters where it stood. The last step sets StartRound again for the next round.
 */
using lib.Vesk.actions;
using tricks.vesk.actions.turn;
using tricks.vesk.enums;
using Vesk.actions;
using Vesk.attributes;

namespace tricks.vesk.actions.round;

/// <summary>One round, from the deal to the shuffle. It goes on wherever the playmat says that the round stands.</summary>
public sealed class RoundAction(TricksMatch m) : TricksAction(m)
{
    public override IEnumerable<Action> execute()
    {
        var table = TricksPlaymat;
        if (table.TurnMoment() == TricksTurnMoments.StartRound)
        {
            yield return new SwapDealer(TricksMatch);
            if (TricksMatch.FirstPlayerExcept(table.CurrentDealer()) is { } leader)
                yield return new SetLeader(leader, TricksMatch);
            yield return new DealForRound(TricksMatch);
            yield return Fire(TricksEvents.PostRoundDealt);
            // The turn moment moves on before control does, because the second Advance may save
            // the game: saved while still at StartRound, the round would be dealt again on
            // resuming.
            TricksMatch.Advance(TricksTurnMoments.StartRound, TricksTurnMoments.PickingLeadCard);
            TricksMatch.HandOverAfresh(table.CurrentLeader());
            TricksMatch.Advance(TricksPlayCardMoments.None, TricksPlayCardMoments.Start, passTo: table.CurrentLeader());
        }

        if (table.TurnMoment().IsDuringTurn())
        {
            while (CardsRemain() && !Match.forceGameOver)
            {
                var trick = new TurnAction(TricksMatch);
                yield return trick;
                if (!trick.Succeeded)
                    throw new InvalidOperationException("The round can't go on: nobody is there to play the next trick.");
            }
            // Does nothing unless the moment is PickingLeadCard. A game forced over in the midst
            // of a trick, say at PickingFollowCard, keeps its moment and leaves below without
            // scoring.
            TricksMatch.Advance(TricksTurnMoments.PickingLeadCard, TricksTurnMoments.EndRound);
        }

        if (table.TurnMoment() != TricksTurnMoments.EndRound)
            yield break;

        yield return Fire(TricksEvents.PreEndOfRoundScoring);
        yield return new EndOfRoundScoring(TricksMatch);
        // These read the trick counts and look up the results by the current round number, so they
        // must come before ForgetRound and before the number goes up.
        foreach (var achievements in RoundOverAchievementEvents())
            yield return achievements;
        yield return Fire(TricksEvents.PostRound);

        ForgetRound();
        yield return new ReshuffleDeck(TricksMatch);
        table.SetWithNews(JYAttributes.OnTurn, table.RawTurnNumber() + 1);
        table.SetWithNews(TricksAttributes.RoundNumber, table.RoundNumber() + 1);
        TricksMatch.Advance(TricksTurnMoments.EndRound, TricksTurnMoments.StartRound);
    }

    /// <summary>Whether a trick is still to be played, or the playing of a card to be finished.</summary>
    private bool CardsRemain()
    {
        foreach (var player in TricksMatch.Players)
        {
            if (player.Hand.Children.Count > 0)
                return true;
        }
        // The last card may have left the hand while its playing isn't finished, so empty hands
        // alone don't end the loop.
        return TricksPlaymat.PlayCardMoment() != TricksPlayCardMoments.None;
    }

    private void ForgetRound()
    {
        var players = TricksMatch.Players;
        foreach (var player in players)
            player.aiProfile.clearKnownsForNextRound();
        foreach (var player in players)
            player.SetWithNews(TricksAttributes.Tricks, 0);
        foreach (var player in players)
            player.SetWithNews(TricksAttributes.QuorlSwapsMadeThisRound, 0);
        // New lists: the results of the round keep the old ones.
        foreach (var player in players)
            player.SetWithNews(TricksAttributes.CardsPlayedThisRound, []);
    }

    private IEnumerable<Action> RoundOverAchievementEvents()
    {
        // Nobody would hear of them.
        if (!Match.HasAudience)
            yield break;

        foreach (var player in TricksMatch.Players)
        {
            if (RoundAchievements.EarnedBy(player) is { Count: > 0 } earned)
                yield return new GeneralAchievementEvent(Match, player.AccountID, earned);
        }
    }
}
