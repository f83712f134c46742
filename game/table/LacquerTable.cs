/*
 * Paints the table's background afresh from the current window size: a ground that fills the
 * window, then the engraving, three wheels, the ring and the wordmark on top. Put draws each
 * sprite around a middle point and skips one that didn't load, so a missing picture leaves the
 * rest intact. No layout is kept between paintings.
 */
using Stage;

namespace Tricks.Table;

/// <summary>
/// The midnight-blue table with the brass clock inlaid, as large as the window: spare width becomes table.
/// </summary>
internal sealed class LacquerTable : Component, IOverlay, IOnActivated, IOnDeactivated
{
    private const float DesignHeight = 800;
    private const float DesignWidth = 1280;

    private static readonly PanelLook Ground = PanelLook.Plain(Fill.Radial(
        new Vector2(0.5f, 0.6f),
        0.75f,
        new ColourStop(0, new ByteColour(0x1d, 0x55, 0x60)),
        new ColourStop(0.5f, new ByteColour(0x12, 0x3b, 0x44)),
        new ColourStop(1, new ByteColour(0x07, 0x18, 0x20))));

    private readonly Sprite? engraving = Assets.Load<Sprite>("table/engraving");
    private readonly Sprite? wheel = Assets.Load<Sprite>("table/faint-wheel");
    private readonly Sprite? ring = Assets.Load<Sprite>("table/ring");
    private readonly Sprite? wordmark = Assets.Load<Sprite>("wordmark");

    public int SortingOrder => -1;

    public void Paint(Painter painter)
    {
        var screen = Host.Current.ScreenSize;
        // The smaller ratio keeps the whole design in view: a window of 1600 by 800 gives 1, not
        // 1.25, and the spare 320 show only ground and wheels.
        var scale = Math.Min(screen.X / DesignWidth, screen.Y / DesignHeight);
        var middle = new Vector2(screen.X * 0.5f, screen.Y * 0.5f);

        painter.Panel(new Rect(Vector2.Zero, screen), Ground);
        Put(painter, engraving, middle, scale);
        // The wheels' offsets grow with the scale and start from the window's corners, not from
        // the design's, so they stay at the corners at any width.
        Put(painter, wheel, new Vector2(28, -58) * scale, scale);
        Put(painter, wheel, new Vector2(screen.X - 18 * scale, -8 * scale), scale * 1.26f);
        Put(painter, wheel, new Vector2(screen.X + 10 * scale, screen.Y + 12 * scale), scale * 0.8f);
        Put(painter, ring, middle, scale);
        // Makes the wordmark 300 design units wide whatever the picture's own width: one of 600 is
        // halved. The fallback only keeps the division valid when there is no sprite to draw.
        Put(painter, wordmark, middle, scale * 300 / (wordmark?.Area.Width ?? 300));
    }

    void IOnActivated.OnActivated() => Redraw.Request();

    void IOnDeactivated.OnDeactivated() => Redraw.Request();

    private static void Put(Painter painter, Sprite? sprite, Vector2 middle, float scale)
    {
        if (sprite is not null)
            painter.Image(sprite, Rect.Around(middle, sprite.Area.Size * scale));
    }
}
