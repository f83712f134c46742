using Stage;
using Stage.UI;
using Tricks.Skins;

namespace Tricks.Look;

/// <summary>The lacquer with the clock engraved, below every screen of the game. It is midnight blue, unless a match is played on another tray.</summary>
internal static class Ground
{
    public static PanelLook MidnightBlue { get; } = Lacquer(Palette.TableCentre, Palette.Table, Palette.TableEdge);

    /// <summary>As if a lamp hung over its middle.</summary>
    public static PanelLook Lacquer(Colour centre, Colour middle, Colour edge) => PanelLook.Plain(Fill.Radial(
        new Vector2(0.5f, 0.6f), 0.75f, new ColourStop(0, centre), new ColourStop(0.5f, middle), new ColourStop(1, edge)));

    /// <summary>Lacquer and engraving are one picture: as two, they would take another screen of pixels, to keep and to paint.</summary>
    /// <param name="middle">What the engraving runs round, as shares of the window's width and height from its bottom left; else the window's middle.</param>
    /// <param name="offset">From there to what it runs round.</param>
    /// <param name="lacquer">Midnight blue, if none is given.</param>
    /// <param name="corners">What lies in them. Three wheels, if nothing is given.</param>
    public static SceneObject Build(Vector2? middle = null, Vector2 offset = default, PanelLook? lacquer = null, SceneObject[]? corners = null) => new SceneObject("Ground")
    {
        new EngravedLacquer { Middle = middle ?? Vector2.One / 2, Offset = offset, Lacquer = lacquer ?? MidnightBlue },
    }.With(corners ?? Wheels());

    private static SceneObject[] Wheels() =>
    [
        Wheel(332, new Rect(138, 108, 194, 224), Place.BottomLeft),
        Wheel(418, new Rect(0, 201, 227, 217), Place.BottomRight),
        Wheel(266, new Rect(0, 0, 123, 121), Place.TopRight),
    ];

    /// <param name="seen">What reaches into the window, from the wheel's bottom left. Whole wheels would take three times the pixels.</param>
    private static SceneObject Wheel(float side, Rect seen, Func<float, float, float, float, RectangleTransform> corner)
    {
        var wheel = Art.Of("table/faint-wheel").Texture;
        var scale = wheel.Width / side;
        var part = new Sprite(wheel, new Rect(seen.Corner * scale, seen.Size * scale));
        return new SceneObject("Wheel") { corner(0, 0, seen.Width, seen.Height), new Image(part) { BlocksRays = false } };
    }

    /// <summary>The part of the engraving that the window shows, with the lacquer as its backing.</summary>
    private sealed class EngravedLacquer : Graphic
    {
        private Sprite? shown;

        [Authored]
        public Vector2 Middle { get; init; }

        [Authored]
        public Vector2 Offset { get; init; }

        [Authored]
        public PanelLook Lacquer { get; init; } = null!;

        protected override void Paint(Painter painter)
        {
            var (engraving, area) = (shown?.Texture ?? Art.Of("table/engraving").Texture, Rectangle.Area);
            var part = new Rect(new Vector2(engraving.Width, engraving.Height) / 2 - area.Size * Middle - Offset, area.Size);
            if (shown?.Area != part)
                shown = new Sprite(engraving, part);
            painter.Image(shown, area, new ImageLook(Colour) { Backing = Lacquer });
        }
    }
}
