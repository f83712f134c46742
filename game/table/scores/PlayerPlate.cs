using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Look;
using Tricks.Motion;
using Tricks.Skins;

namespace Tricks.Table;

/// <summary>A player's name and points beside the ring, and below a line the tricks of this round; it glows while it is that player's turn.</summary>
internal sealed class PlayerPlate : Element
{
    private const float Width = 286;

    [Authored] private Animator glow = null!;
    [Authored] private Image mark = null!;
    [Authored] private Label playerName = null!;
    [Authored] private Label points = null!;
    [Authored] private Label tricks = null!;
    [Authored] private Label goal = null!;

    /// <summary>Shown as it is written, never read as markup.</summary>
    public Label PlayerName => playerName;

    public Label Points => points;

    /// <summary>Under the line: "3 tricks would pay 6 points".</summary>
    public string Tricks { set => tricks.Text = value; }

    /// <summary>After the points, in two lines: "of 21 points".</summary>
    public string Goal { set => goal.Text = value; }

    /// <summary>Those of its own side, unless two people have changed seats.</summary>
    public TableSide Colours { set => (mark.Sprite, points.Colour) = (value.Mark(), value.Colour()); }

    /// <summary>Plays <see cref="Motions.TurnGlow"/>.</summary>
    public Animator Glow => glow;

    public static SceneObject Build(TableSide side)
    {
        var plate = new PlayerPlate
        {
            glow = new Animator { Controller = Motions.TurnGlow },
            mark = new Image(side.Mark()) { BlocksRays = false },
            playerName = Texts.Fitted("", Letters.Name.In(Palette.Porcelain), Alignment.Left),
            points = Texts.Fitted("0", Letters.Display(38).In(side.Colour()), Alignment.Right),
            tricks = new Label("", Letters.Text(15).In(Palette.Porcelain)) { LineSpacing = 0.85f, BlocksRays = false },
            goal = new Label("", Letters.Text(14).In(Palette.QuietOnLacquer), Alignment.Left) { LineSpacing = 0.75f, BlocksRays = false },
        };
        plate.playerName.IsRaw = true;

        // Where the letters of a very small window take two lines, it grows away from the other plate.
        return new SceneObject($"{side}")
        {
            Place.Centre(Width, 0).WithPivot(0.5f, side == TableSide.You ? 1 : 0), plate, Parts.Coat(Surfaces.Plate),
            new ContentFitter { Height = Fit.Preferred }, new VerticalLayout { Padding = new Border(14, 10, 12, 3), Spacing = 6 },
            new SceneObject("Glow")
            {
                Place.Fill(), new LayoutElement { IgnoresLayout = true }, plate.glow, new Panel(Surfaces.PlateGlow) { BlocksRays = false, Colour = Colour.White.At(0) },
            },
            new SceneObject("Headline")
            {
                LayoutElement.Fixed(height: 46),
                new SceneObject("Mark") { Place.Left(-3, 0, 28, 28), plate.mark },
                new SceneObject("Name") { Place.Fill(30, 0, 106, 0), plate.playerName },
                new SceneObject("Points") { Place.Right(61, 0, 44, 56), plate.points },
                new SceneObject("Goal") { Place.Right(-8, 0, 64, 46), plate.goal },
                new SceneObject("Hairline") { Place.AlongBottom(1), Parts.Coat(PanelLook.Plain(Palette.Brass.At(0.3f))) },
            },
            new SceneObject("Tricks") { plate.tricks },
        };
    }
}
