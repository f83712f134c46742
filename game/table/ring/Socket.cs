using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;

namespace Tricks.Table;

/// <summary>The place of one trick on the ring. Until a <see cref="Pip"/> covers it, it tells what the round is worth to a player who stops there.</summary>
internal sealed class Socket : Component
{
    private static readonly PanelLook Hollow = Paints.Lined(Palette.Hex(0x06171d), Paints.Round, Paints.Line(Palette.Brass, 1.6f));
    private static readonly Colour QuietPoints = Palette.Hex(0xcdae6c);

    [Authored] private Label points = null!;

    public int Points { set => points.Text = $"{value}"; }

    public static SceneObject Build()
    {
        var socket = new Socket { points = new Label("", Letters.Display(15).In(QuietPoints), Alignment.Centre) { Wraps = false, BlocksRays = false } };
        return new SceneObject("Socket") { Place.Centre(27, 27), socket, Parts.Coat(Hollow), socket.points };
    }
}
