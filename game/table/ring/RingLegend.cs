using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;

namespace Tricks.Table;

/// <summary>A few quiet words beside the ring's lowest sockets, without which its numbers are a riddle.</summary>
internal static class RingLegend
{
    public static SceneObject Build() => new SceneObject("Legend")
    {
        Place.Centre(156, 76),
        new Label("table.legend", Letters.Text(14).In(Palette.QuietOnLacquer), Alignment.Left) { LineSpacing = 0.8f, BlocksRays = false },
    }.Localized();
}
