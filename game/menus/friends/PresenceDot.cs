using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;

namespace Tricks.Menus;

/// <summary>Says that a player is online. It never says so alone: a heading or a word stands near.</summary>
internal static class PresenceDot
{
    private static readonly PanelLook Look = Paints.Lined(Palette.Hex(0x2f9e74), Paints.Round, Paints.Line(Palette.Porcelain, 2));

    public static SceneObject Build(float size = 14) =>
        new SceneObject("Online") { new RectangleTransform(), Parts.Coat(Look), LayoutElement.Fixed(size, size) }.Sized(size, size);
}
