using Stage;
using Stage.UI;
using Tricks.Skins;

namespace Tricks.Look;

/// <summary>The midnight-blue lacquer with the clock engraved, below every screen of the game.</summary>
internal static class Ground
{
    private const string EngravingName = "table/engraving";

    private static readonly PanelLook Lacquer = PanelLook.Plain(Fill.Radial(
        new Vector2(0.5f, 0.6f),
        0.75f,
        new ColourStop(0, Palette.TableCentre),
        new ColourStop(0.5f, Palette.Table),
        new ColourStop(1, Palette.TableEdge)));

    /// <param name="middle">What the engraving runs round: the ring or the clock. Without it, the middle of the window.</param>
    public static SceneObject Build(RectangleTransform? middle = null) =>
        new SceneObject("Ground") { new Panel(Lacquer), new SceneObject("Middle") { middle ?? Place.Centre(0, 0), Engraving() } }.With(Wheels());

    /// <summary>Looks the same, but its engraving can't move or fade. That spares a whole screen of pixels, to keep and to paint.</summary>
    /// <param name="middle">As shares of the window's width and height, from its bottom left.</param>
    public static SceneObject InOnePiece(Vector2 middle) => new SceneObject("Ground") { new EngravedLacquer { Middle = middle } }.With(Wheels());

    public static SceneObject Engraving() => Drawing(EngravingName, Place.Centre(2000, 1200));

    private static SceneObject[] Wheels() =>
    [
        Drawing("table/faint-wheel", Place.BottomLeft(-138, -108, 332, 332)),
        Drawing("table/faint-wheel", Place.BottomRight(-191, -201, 418, 418)),
        Drawing("table/faint-wheel", Place.TopRight(-143, -145, 266, 266)),
    ];

    private static SceneObject Drawing(string name, RectangleTransform place) => new(name) { place, new Image(Art.Of(name)) { BlocksRays = false } };

    /// <summary>The part of the engraving that the window shows, with the lacquer as its backing.</summary>
    private sealed class EngravedLacquer : Graphic
    {
        private Sprite? shown;

        [Authored]
        public Vector2 Middle { get; init; }

        protected override void Paint(Painter painter)
        {
            var (engraving, area) = (shown?.Texture ?? Art.Of(EngravingName).Texture, Rectangle.Area);
            var part = new Rect(new Vector2(engraving.Width, engraving.Height) / 2 - area.Size * Middle, area.Size);
            if (shown?.Area != part)
                shown = new Sprite(engraving, part);
            painter.Image(shown, area, new ImageLook(Colour) { Backing = Lacquer });
        }
    }
}
