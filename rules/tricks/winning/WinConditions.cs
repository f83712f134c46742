using Vesk.entities;
using Vesk.winConditions;

namespace tricks.vesk.enums;

/// <summary>Enough points for the game.</summary>
public sealed class StandardWinCondition : IWinCondition
{
    public static readonly StandardWinCondition Instance = new();

    public override bool DidWin(PlayerEntity player) =>
        player is TricksPlayer { Match: TricksMatch match } own && own.Points() >= match.TricksMatchInitData.victoryScore;
}

/// <summary>So many treasures taken in all finished rounds.</summary>
public sealed class HasTreasureWinCondition(int requiredTreasures) : IWinCondition
{
    public override bool DidWin(PlayerEntity player) =>
        player is TricksPlayer own && own.EachRoundResults().Values.Sum(round => round.treasuresTaken) >= requiredTreasures;
}

/// <summary>The last round brought the opponent nothing.</summary>
public sealed class OpponentEarned0PointsLastRound : IWinCondition
{
    public static readonly OpponentEarned0PointsLastRound Instance = new();

    // Before the first round has been scored nobody has earned nothing.
    public override bool DidWin(PlayerEntity player) =>
        player is TricksPlayer { Opponent: { } opponent } && opponent.GetAttributeValue(TricksAttributes.PointsEarnedLastRound, 1) == 0;
}

/// <summary>At least one round with fewer than four tricks.</summary>
public sealed class AchievedAtLeastOneHumbleRound : IWinCondition
{
    public static readonly AchievedAtLeastOneHumbleRound Instance = new();

    public override bool DidWin(PlayerEntity player) =>
        player is TricksPlayer own && own.EachRoundResults().Values.Any(round => IsHumble(round.tricksWon));

    public static bool IsHumble(int tricks) => tricks < 4;
}
