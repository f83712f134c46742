using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Look;
using Tricks.Motion;
using Tricks.Skins;

namespace Tricks.Table;

/// <summary>A player's name and points beside the ring; it glows while it is that player's turn.</summary>
internal sealed class PlayerPlate : Element
{
    private const float Height = 74;

    [Authored] private Animator glow = null!;
    [Authored] private Image mark = null!;
    [Authored] private Label playerName = null!;
    [Authored] private Label points = null!;
    [Authored] private Label tricks = null!;
    [Authored] private Label goal = null!;

    /// <summary>Shown as it is written, never read as markup.</summary>
    public Label PlayerName => playerName;

    public Label Points => points;

    /// <summary>Under the name: "3 tricks".</summary>
    public string Tricks { set => tricks.Text = value; }

    /// <summary>Under the points: "of 21 points".</summary>
    public string Goal { set => goal.Text = value; }

    /// <summary>Those of its own side, unless two people have changed seats.</summary>
    public TableSide Colours { set => (mark.Sprite, points.Colour) = (value.Mark(), value.Colour()); }

    /// <summary>Plays <see cref="Motions.TurnGlow"/>.</summary>
    public Animator Glow => glow;

    public static SceneObject Build(TableSide side)
    {
        var note = Letters.Text(14).In(Palette.QuietOnLacquer);
        var plate = new PlayerPlate
        {
            glow = new Animator { Controller = Motions.TurnGlow },
            mark = new Image(side.Mark()) { BlocksRays = false },
            playerName = Texts.Fitted("", Letters.Name.In(Palette.Porcelain), Alignment.Left),
            points = Texts.Fitted("0", Letters.Display(38).In(side.Colour()), Alignment.Right),
            tricks = Texts.Fitted("", note, Alignment.Left),
            goal = Texts.Fitted("", note, Alignment.Right),
        };
        plate.playerName.IsRaw = true;
        return new SceneObject($"{side}")
        {
            Place.Centre(214, Height), plate, Parts.Coat(Surfaces.Plate),
            new SceneObject("Glow") { Place.Fill(), plate.glow, new Panel(Surfaces.PlateGlow) { BlocksRays = false, Colour = Colour.White.At(0) } },
            new SceneObject("Headline")
            {
                Place.Centre(184, 48, y: -10),
                new SceneObject("Mark") { Place.Left(-3, 0, 28, 28), plate.mark },
                new SceneObject("Name") { Place.Fill(30, 0, 48, 0), plate.playerName },
                new SceneObject("Points") { Place.Right(2, 1, 42, 56), plate.points },
            },
            new SceneObject("Tricks") { Place.BottomLeft(16, 7, 78, 24), plate.tricks },
            new SceneObject("Goal") { Place.BottomRight(17, 7, 102, 24), plate.goal },
        };
    }
}
