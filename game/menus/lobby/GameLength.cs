using ravirorade.data;
using Stage;
using Stage.UI;
using tricks.menus;
using tricks.vesk;
using Tricks.Skins;
using Vesk.utils.localization;
using zyv.core.data;

namespace Tricks.Menus;

/// <summary>How long a lobby game will be, in words and in points: "Normal, 21 points".</summary>
internal sealed class GameLength : Subscriber<GameOptionsData>
{
    [Authored] private Label points = null!;

    public static SceneObject Build(TextStyle style, Alignment alignment = Alignment.Left)
    {
        var length = new GameLength { points = Texts.Fitted("", style) };
        var name = new TricksLobbyGameLengthRenderer { gameLengthText = Texts.Fitted("", style) };
        return new SceneObject("Length")
        {
            new RectangleTransform(), new HorizontalLayout { Alignment = alignment }, length, name,
            new SceneObject("Name") { name.gameLengthText }, new SceneObject("Points") { length.points },
        };
    }

    /// <summary>The option comes from another player, who might write anything into it.</summary>
    protected override void modelChanged() =>
        points.Text = Model.Options.TryGetValue(TricksGameOptions.VictoryScore, out var option) && int.TryParse(option, out var score) ? L.LT("playonline.points", score)! : "";
}
