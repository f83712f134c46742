using tricks.vesk.enums;
using Vesk.utils.localization;

namespace tricks.menus;

/// <summary>What the length of a game means: "Up to 21 points. Usually about four rounds."</summary>
public static class GameLengthWords
{
    /// <param name="points">They end the game.</param>
    public static string Of(int points)
    {
        var note = Array.Find(Enum.GetValues<TricksGameLength>(), length => length.PointsForGameLength() == points) switch
        {
            TricksGameLength.Short => "configuregame.choice.short.note",
            TricksGameLength.Long => "configuregame.choice.long.note",
            _ => "configuregame.choice.normal.note",
        };
        return L.LT("friends.game.length", points, L.LT(note));
    }
}
