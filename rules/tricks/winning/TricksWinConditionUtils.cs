/*
 * Turns a chosen win condition into the rule object that decides whether a player has won, built
 * once from shared parts and joined with And or Or.
 */
using Vesk.winConditions;

namespace tricks.vesk.enums;

public static class TricksWinConditionUtils
{
    private static readonly IWinCondition Standard = StandardWinCondition.Instance;
    /// <summary>
    /// Static fields are set in the order of the text, so Standard has to stand above this one.
    /// TreasuresNeeded reads no field and can already be called here; it gives 3.
    /// </summary>
    private static readonly IWinCondition WithThreeTreasures = Standard.And(new HasTreasureWinCondition(TricksWinCondition.AlsoRequire5Treasures.TreasuresNeeded()));
    private static readonly IWinCondition WithFiveTreasures = Standard.And(new HasTreasureWinCondition(TricksWinCondition.AlsoRequire7Treasures.TreasuresNeeded()));
    /// <summary>
    /// With Or, either half wins alone: enough points, or an opponent whose last round earned 0.
    /// </summary>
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

    /// <summary>
    /// Conditions that count no treasures give 0, and so does an undefined value, for which
    /// Implementation throws.
    /// </summary>
    public static int TreasuresNeeded(this TricksWinCondition winCon) => winCon switch
    {
        TricksWinCondition.AlsoRequire5Treasures => 3,
        TricksWinCondition.AlsoRequire7Treasures => 5,
        _ => 0,
    };
}
