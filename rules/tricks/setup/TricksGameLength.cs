/*
 * Gives the points that win a game: 16, 21 or 35 by length, or the number in an online game's
 * options. An option that is missing or no whole number falls back to the 21 of a normal game,
 * while an undefined length throws.
 */
using System.Globalization;

namespace tricks.vesk.enums;

public enum TricksGameLength
{
    Short = 0,
    Normal = 1,
    Long = 2,
}

public static class TricksGameLengthUtils
{
    public static int PointsForGameLength(this TricksGameLength len) => len switch
    {
        TricksGameLength.Short => 16,
        TricksGameLength.Normal => 21,
        TricksGameLength.Long => 35,
        _ => throw new ArgumentOutOfRangeException(nameof(len), len, "There is no such length."),
    };

    /// <summary>Of an online game, whose options come from another player and may hold anything.</summary>
    public static int PointsToWin(this IDictionary<string, string> options) =>
        options.TryGetValue(TricksGameOptions.VictoryScore, out var option) && int.TryParse(option, CultureInfo.InvariantCulture, out var points)
            ? points
            : TricksGameLength.Normal.PointsForGameLength();
}
