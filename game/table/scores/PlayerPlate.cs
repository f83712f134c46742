using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Look;
using Tricks.Motion;
using Tricks.Skins;

namespace Tricks.Table;

/// <summary>A player's name, tricks and points beside the ring; it glows while it is that player's turn.</summary>
internal sealed class PlayerPlate : Element
{
    private const float RoomForPoints = 122;

    [Authored] private Animator glow = null!;
    [Authored] private Image mark = null!;
    [Authored] private Label playerName = null!;
    [Authored] private Label points = null!;
    [Authored] private Label tricks = null!;
    [Authored] private Label goal = null!;

    public static Vector2 Size => new(292, 68);

    /// <summary>Shown as it is written, never read as markup.</summary>
    public Label PlayerName => playerName;

    public Label Points => points;

    /// <summary>Of this round, under the name: "3 tricks".</summary>
    public string Tricks
    {
        get;
        set
        {
            field = value;
            ShowTricks();
        }
    } = "";

    /// <summary>The player isn't at the table.</summary>
    public bool IsAway
    {
        get;
        set
        {
            field = value;
            ShowTricks();
        }
    }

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
            tricks = Texts.Fitted("", Letters.Text(15).In(Palette.Porcelain), Alignment.Left),
            goal = new Label("", Letters.Text(14).In(Palette.QuietOnLacquer), Alignment.Left) { LineSpacing = 0.75f, BlocksRays = false },
        };

        // A long one gets a second line: two that begin alike shall not look the same.
        (plate.playerName.IsRaw, plate.playerName.Wraps, plate.playerName.LineSpacing) = (true, true, 0.8f);
        return new SceneObject($"{side}")
        {
            Place.Centre(Size.X, Size.Y), plate, Parts.Coat(Surfaces.PlateInTable),
            new SceneObject("Glow") { Place.Fill(), plate.glow, new Panel(Surfaces.PlateGlow) { BlocksRays = false, Colour = Colour.White.At(0) } },
            new SceneObject("Mark") { Place.Left(12, 0, 32, 32), plate.mark },
            new SceneObject("Name") { Place.Fill(54, 5, RoomForPoints, 27), plate.playerName },
            new SceneObject("Tricks") { Place.Fill(54, 37, RoomForPoints, 7), plate.tricks },
            new SceneObject("Points") { Place.Right(72, 0, 50, 56), plate.points },
            new SceneObject("Goal") { Place.Right(2, 0, 64, 46), plate.goal },
        };
    }

    private void ShowTricks() => tricks.Text = IsAway ? TableWords.Away(Tricks) : Tricks;
}
