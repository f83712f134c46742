using Vesk.winConditions;

namespace tricks.vesk.enums;

public static class TricksWinConditionUtils
{
    private static readonly IWinCondition Standard = StandardWinCondition.Instance;
    private static readonly IWinCondition WithThreeTreasures = Standard.And(new HasTreasureWinCondition(3));
    private static readonly IWinCondition WithFiveTreasures = Standard.And(new HasTreasureWinCondition(5));
    private static readonly IWinCondition OrOpponentWithoutPoints = Standard.Or(OpponentEarned0PointsLastRound.Instance);
    private static readonly IWinCondition WithHumbleRound = Standard.And(AchievedAtLeastOneHumbleRound.Instance);

    public static IWinCondition Implementation(this TricksWinCondition winCon) => winCon switch
    {
        TricksWinCondition.Standard => Standard,
        TricksWinCondition.AlsoRequire5Treasures => WithThreeTreasures,
        TricksWinCondition.AlsoRequire7Treasures => WithFiveTreasures,
        TricksWinCondition.AlsoOpponentEarned0Points => OrOpponentWithoutPoints,
        TricksWinCondition.AlsoNeedOneHumbleRound => WithHumbleRound,
        _ => throw new ArgumentOutOfRangeException(nameof(winCon), winCon, "There is no such condition."),
    };
}
