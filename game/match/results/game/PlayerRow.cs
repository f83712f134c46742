using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using Tricks.Table;
using zyv.core.match;

namespace Tricks.Matches;

/// <summary>What stands still of a player's row in the last summary: who it is on the left, and the total on the right.</summary>
internal sealed class PlayerRow : Component
{
    public const float Height = 94;

    private const float NameWidth = 146;

    private static readonly PanelLook Winning = Paints.Lined(Palette.Chosen, 16, Paints.Line(Palette.BrassDark, 1.4f));

    [Authored] public Label PlayerName = null!;
    [Authored] public Label Total = null!;

    [Authored] private Image portrait = null!;
    [Authored] private Panel ground = null!;

    public static SceneObject Build(TableSide side)
    {
        var row = new PlayerRow
        {
            PlayerName = Texts.Fitted("", Letters.Display(26), Alignment.Left),
            Total = Texts.Fitted("", Letters.Display(54).In(side.ColourOnPorcelain())),
            portrait = new Image { BlocksRays = false },
            ground = Parts.Coat(Winning),
        };
        row.PlayerName.IsRaw = true;
        return new SceneObject($"{side}")
        {
            new RectangleTransform(), row, row.ground,
            new SceneObject("Portrait") { Place.Left(16, 0, 76, 76), row.portrait },
            new SceneObject("Mark") { Place.Left(101, 0, 30, 30), new Image(side.Mark()) { BlocksRays = false } },
            new SceneObject("Name") { Place.Left(137, 0, NameWidth, 72), row.PlayerName },
            new SceneObject("Total") { Place.Right(12, 0, 108, 80).WithPivot(0.5f, 0.5f), row.Total },
        };
    }

    /// <summary>The winner's row is lit: the totals don't always tell who that is.</summary>
    public void Show(EntityComponent player, bool didWin)
    {
        (portrait.Sprite, ground.enabled) = (PlayerFigures.Portrait(player), didWin);
        PlayerName.WrapIfLong(NameWidth);
    }
}
