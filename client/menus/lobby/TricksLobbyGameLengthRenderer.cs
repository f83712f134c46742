using System.Globalization;
using ravirorade.data;
using Stage;
using Stage.UI;
using tricks.vesk;
using tricks.vesk.enums;
using Vesk.utils.localization;
using zyv.core.data;

namespace tricks.menus;

/// <summary>Names the length of a lobby game, which its options know by the score alone. A score without a name changes nothing.</summary>
public sealed class TricksLobbyGameLengthRenderer : Subscriber<GameOptionsData>
{
    [Authored] internal Label gameLengthText = null!;

    protected override void modelChanged()
    {
        if (int.TryParse(Model.Options.TryGetValue(TricksGameOptions.VictoryScore, out var option) ? option : null, CultureInfo.InvariantCulture, out var score))
            gameLengthText.Text = NameOf(score) is { } key ? L.LT(key)! : gameLengthText.Text;
    }

    private static string? NameOf(int score)
    {
        foreach (var length in Enum.GetValues<TricksGameLength>())
        {
            if (length.PointsForGameLength() == score)
                return $"configuregame.option.gamelength.{length.ToString().ToLowerInvariant()}";
        }
        return null;
    }
}
