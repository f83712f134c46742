using Stage;
using Stage.UI;

namespace Tricks.Look;

/// <summary>The midnight-blue lacquer with the clock engraved, below every screen of the game.</summary>
internal static class Ground
{
    private static readonly PanelLook Lacquer = PanelLook.Plain(Fill.Radial(
        new Vector2(0.5f, 0.6f),
        0.75f,
        new ColourStop(0, Palette.TableCentre),
        new ColourStop(0.5f, Palette.Table),
        new ColourStop(1, Palette.TableEdge)));

    /// <param name="middle">What the engraving runs round: the ring or the clock. Without it, the middle of the window.</param>
    public static SceneObject Build(RectangleTransform? middle = null) => new("Ground")
    {
        new Panel(Lacquer),
        new SceneObject("Middle") { middle ?? Place.Centre(0, 0), Engraving() },
        Drawing("table/faint-wheel", Place.BottomLeft(-138, -108, 332, 332)),
        Drawing("table/faint-wheel", Place.BottomRight(-191, -201, 418, 418)),
        Drawing("table/faint-wheel", Place.TopRight(-143, -145, 266, 266)),
    };

    public static SceneObject Engraving() => Drawing("table/engraving", Place.Centre(2000, 1200));

    private static SceneObject Drawing(string name, RectangleTransform place) =>
        new(name) { place, new Image(Art.Of(name)) { IsStencil = true, Colour = Palette.Brass, BlocksRays = false } };
}
