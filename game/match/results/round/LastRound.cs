using tricks.match;
using tricks.vesk;
using tricks.vesk.enums;
using zyv.core.match;

namespace Tricks.Matches;

/// <summary>
/// The rules announce the results only when the last round's summary has been shown. Reads from the table whether they will, and also
/// whether that is certain before the round is over: Treasures count at once, but each round is played out.
/// </summary>
/// <remarks>The rules' own conditions ask their match, which an online game has on a server.</remarks>
internal static class LastRound
{
    /// <param name="player">In a challenge the person, who has the first seat. In other games both seats win alike.</param>
    public static bool IsScored(EntityComponent player, EntityComponent opponent)
    {
        var (own, opponents) = player.Setup().tricksPlayers is [var first, var second] ? (first.winCondition, second.winCondition) : default;
        return HasWon(player, opponent, own) || HasWon(opponent, player, opponents);
    }

    public static bool IsCertain => TricksEntities.Find().Players.Any(static player => HasReachedGoal(player, ConditionOf(player)));

    /// <summary>Whether the Treasures of a trick that still lies on the table make it certain.</summary>
    public static bool IsDecidedBy(FinishedTrick trick) =>
        !IsCertain && !trick.Taker.IsLastTrick() && HasReachedGoal(trick.Taker, ConditionOf(trick.Taker), trick.Treasures);

    private static TricksWinCondition ConditionOf(EntityComponent player) =>
        player.Setup().tricksPlayers?.ElementAtOrDefault(PlayerFigures.SeatOf(player))?.winCondition ?? TricksWinCondition.Standard;

    private static bool HasWon(EntityComponent player, EntityComponent other, TricksWinCondition condition) =>
        HasReachedGoal(player, condition)
        || (condition == TricksWinCondition.AlsoOpponentEarned0Points && other.GetAttribute(TricksAttributes.PointsEarnedLastRound).Value == 0);

    /// <param name="treasures">They are about to be counted.</param>
    private static bool HasReachedGoal(EntityComponent player, TricksWinCondition condition, int treasures = 0)
    {
        if (player.GetOne<PlayerData>().Points + treasures < player.Setup().victoryScore)
            return false;
        var rounds = (player.GetAttribute(TricksAttributes.EachRoundResults).Value ?? []).Values;
        return condition == TricksWinCondition.AlsoNeedOneHumbleRound
            ? rounds.Any(static round => AchievedAtLeastOneHumbleRound.IsHumble(round.tricksWon))
            : rounds.Sum(static round => round.treasuresTaken) >= condition.TreasuresNeeded();
    }
}
