using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Look;
using Tricks.Motion;
using Tricks.Skins;

namespace Tricks.Table;

/// <summary>The place of one trick on the ring. Empty, it tells what the round is worth to a player who stops there.</summary>
internal sealed class Socket : Component
{
    private static readonly PanelLook Hollow = Paints.Lined(Palette.Hex(0x06171d), Paints.Round, Paints.Line(Palette.Brass, 1.6f));
    private static readonly PanelLook NextRing = Paints.Lined(null, Paints.Round, Paints.Line(Palette.BrassLight, 2, inside: -3.4f));
    private static readonly Colour QuietPoints = Palette.Hex(0xcdae6c);

    [Authored] private Label points = null!;
    [Authored] private Panel nextRing = null!;
    [Authored] private Image mark = null!;

    public int Points { set => points.Text = $"{value}"; }

    /// <summary>The player's next trick goes here.</summary>
    public bool IsNext
    {
        get => nextRing.enabled;
        set => (nextRing.enabled, points.Colour) = (value, value ? Palette.BrassLight : QuietPoints);
    }

    /// <summary>The mark pops when it appears.</summary>
    public TableSide? TakenBy
    {
        get;
        set
        {
            field = value;
            mark.Sprite = value?.Mark();
            mark.gameObject.IsActive = value is not null;
        }
    }

    public static SceneObject Build()
    {
        var socket = new Socket
        {
            points = new Label("", Letters.Display(15).In(QuietPoints), Alignment.Centre) { Wraps = false, BlocksRays = false },
            nextRing = new Panel(NextRing) { BlocksRays = false, enabled = false },
            mark = new Image { BlocksRays = false },
        };
        return new SceneObject("Socket")
        {
            Place.Centre(27, 27), socket, Parts.Coat(Hollow), socket.nextRing, socket.points,
            new SceneObject("Mark", active: false) { Place.Centre(32, 32), socket.mark, new Animator { Controller = Motions.SocketPop } },
        };
    }
}
