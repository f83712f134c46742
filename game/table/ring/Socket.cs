using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;

namespace Tricks.Table;

/// <summary>The place of one trick on the ring, until a <see cref="Pip"/> covers it.</summary>
internal sealed class Socket : Component
{
    private static readonly PanelLook Hollow = Paints.Lined(Colour.Black.At(0.45f), Paints.Round, Paints.Line(Palette.Brass, 1.6f));

    public static SceneObject Build() => new("Socket") { Place.Centre(27, 27), new Socket(), Parts.Coat(Hollow) };
}
