using tricks.match;
using tricks.vesk;
using tricks.vesk.enums;
using zyv.core.match;

namespace Tricks.Matches;

/// <summary>A round's summary is shown before the rules announce the results, so it reads from the table whether they will.</summary>
/// <remarks>The rules' own conditions ask their match, which an online game has on a server.</remarks>
internal static class LastRound
{
    /// <param name="player">In a challenge the person, who has the first seat. In other games both seats win alike.</param>
    public static bool IsScored(EntityComponent player, EntityComponent opponent)
    {
        var (own, opponents) = player.Setup().tricksPlayers is [var first, var second] ? (first.winCondition, second.winCondition) : default;
        return HasWon(player, opponent, own) || HasWon(opponent, player, opponents);
    }

    private static bool HasWon(EntityComponent player, EntityComponent other, TricksWinCondition condition)
    {
        var isAtGoal = player.GetOne<PlayerData>().Points >= player.Setup().victoryScore;
        var rounds = (player.GetAttribute(TricksAttributes.EachRoundResults).Value ?? []).Values;
        return condition switch
        {
            TricksWinCondition.AlsoOpponentEarned0Points => isAtGoal || other.GetAttribute(TricksAttributes.PointsEarnedLastRound).Value == 0,
            TricksWinCondition.AlsoNeedOneHumbleRound => isAtGoal && rounds.Any(static round => AchievedAtLeastOneHumbleRound.IsHumble(round.tricksWon)),
            _ => isAtGoal && rounds.Sum(static round => round.treasuresTaken) >= condition.TreasuresNeeded(),
        };
    }
}
