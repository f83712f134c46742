using Tricks.Solo;
using tricks.vesk;
using tricks.vesk.enums;
using tricks.vesk.networking;
using Vesk.utils.localization;
using vorn.src.challenges;

namespace Tricks.Matches;

/// <summary>What the last summary says of a challenge: that it is completed and where that leads, or why it was lost, if the totals don't tell.</summary>
internal sealed class ChallengeVerdict(TricksMatchInitData challenge, TricksGameResultsEntry person, TricksGameResultsEntry computer)
{
    /// <summary>The rule of this challenge that has cost the game. None where the points alone have decided.</summary>
    public string? Reason
    {
        get
        {
            if (person.didWin || person.roundScores?.Values is not { Count: > 0 } rounds || challenge.tricksPlayers is not [var own, var opponents])
                return null;
            if (opponents.winCondition == TricksWinCondition.AlsoOpponentEarned0Points && rounds.Last().endOfRoundPoints == 0 && computer.finalScore < challenge.victoryScore)
                return L.LT("match.endofgame.challenge.greedy", rounds.Last().tricksWon);
            if (person.finalScore < challenge.victoryScore)
                return null;

            var (taken, needed) = (rounds.Sum(round => round.treasuresTaken), own.winCondition.TreasuresNeeded());
            if (taken < needed)
                return L.LT("match.endofgame.challenge.treasures", taken, needed);
            return own.winCondition == TricksWinCondition.AlsoNeedOneHumbleRound && !rounds.Any(round => AchievedAtLeastOneHumbleRound.IsHumble(round.tricksWon))
                ? L.LT("match.endofgame.challenge.humble")
                : null;
        }
    }

    public string Words => person.didWin
        ? L.LT("match.endofgame.challenge.won", ChallengeLadder.NameOf(challenge), WhatIsOpen())
        : L.LT("match.endofgame.challenge.lost", ChallengeLadder.NameOf(challenge), Reason ?? "");

    /// <summary>Those that a win of this one opens, as far as they are still to be won.</summary>
    private string WhatIsOpen() => ChallengeLadder.All()
        .Where(next => next.clientMatchOptions!.PrerequisiteScenarios.Contains(challenge.scenarioName!) && !ChallengeUtil.HasCompletedChallenge(next.scenarioName))
        .Select(ChallengeLadder.NameOf).ToList() switch
    {
        [var only] => L.LT("match.endofgame.challenge.opens.one", only),
        [var first, var second] => L.LT("match.endofgame.challenge.opens.two", first, second),
        _ => "",
    };
}
