using Networking.selection.messages;
using Vesk.entities;
using Vesk.entities.ai;

namespace tricks.vesk.ai;

// Which card to lead, and which to follow with.
public sealed partial class TricksAIProfile
{
    public void HandlePickLeadCard(SelectionWithTargetsRequired request, TrickOutcomes trickGoal, RoundGoals roundGoal)
    {
        var answers = PossibleEnemyHandCards;
        WriteLowest(request, card => LeadCardScore(card, answers, trickGoal, roundGoal));
    }

    /// <summary>For a card that had better wait, the answers that would spoil the trick. Those surely held count thrice.</summary>
    private int LeadCardScore(Entity card, List<TricksEntity> answers, TrickOutcomes trickGoal, RoundGoals roundGoal)
    {
        var decree = tricksMatch.DecreeCard();
        bool? isWise = null;
        var score = 0;
        foreach (var answer in answers)
        {
            if (WillLeadWinTrick(card, answer, decree) == (trickGoal == TrickOutcomes.Win))
                continue;
            // IsOkayToPlayCardNow for each answer: the draw every time, the verdict only once.
            if (StopsToThink() && !(isWise ??= IsWise(card, roundGoal)))
                score += knownInEnemyHand.Cards.Contains(answer) ? 3 : 1;
        }
        return score;
    }

    public void HandlePickFollowCard(SelectionWithTargetsRequired request, TrickOutcomes trickGoal, RoundGoals roundGoal)
    {
        var isBackHalfOfRound = 2 * TricksPlayed > TotalTricks;
        WriteLowest(request, card => FollowCardScore(card, trickGoal, roundGoal, isBackHalfOfRound));
    }

    private int FollowCardScore(Entity card, TrickOutcomes trickGoal, RoundGoals roundGoal, bool isBackHalfOfRound)
    {
        var reachesGoal = WillFollowWinTrick(tricksMatch.LeadCard()!, card, tricksMatch.DecreeCard()) == (trickGoal == TrickOutcomes.Win);
        return IntervalScore.Prefer(reachesGoal)
            .ThenByIntervalScore(CardValueForGoalScore(trickGoal, roundGoal, reachesGoal, isBackHalfOfRound, card))
            .Value;
    }

    /// <summary>How much the player would miss the card later.</summary>
    /// <param name="goodOutcome">Whether the trick goes as planned with it.</param>
    public IntervalScore CardValueForGoalScore(
        TrickOutcomes trickGoal, RoundGoals roundGoal, bool goodOutcome, bool isBackHalfOfRound, Entity card)
    {
        var okay = IntervalScore.Prefer(IsOkayToPlayCardNow(card, roundGoal));

        // Who wants tricks saves trumps; who doesn't sheds them.
        var isTrump = card.Suit() == tricksMatch.DecreeCard()?.Suit;
        var suit = IntervalScore.Prefer(isTrump == (trickGoal == TrickOutcomes.Lose));

        var shedsHighCards = goodOutcome && (trickGoal, roundGoal) switch
        {
            (TrickOutcomes.Lose, RoundGoals.Humble) => true,
            (TrickOutcomes.Win, RoundGoals.Victorious) => MightBeGreedy(player),
            _ => false,
        };
        var rank = new IntervalScore(shedsHighCards ? HighestRank - card.Rank() : card.Rank() - 1, 0, HighestRank - 1);

        return okay.ThenByIntervalScore(isBackHalfOfRound ? rank.ThenByIntervalScore(suit) : suit.ThenByIntervalScore(rank));
    }
}
