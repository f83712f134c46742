/*
 * Checks that painting a recording over an earlier picture gives the same pixels as painting it
 * afresh. A ScreenRecorder turns painter calls into a Recording, whose Tiles describe what it
 * shows; PaintOver compares them with the tiles already in the bitmap and returns the strips it
 * painted. The tests keep two bitmaps, window for painting over and whole for painting from
 * nothing.
 */
using SkiaSharp;
using Stage;
using Stage.Drawing;

namespace Tests;

/// <summary>A window paints each picture over the last one, and only where they differ.</summary>
public class RepaintingTests
{
    private const int Side = 400;

    private static readonly Rect Area = new(150, 150, 100, 100);
    private static readonly PanelLook Plain = PanelLook.Plain(Colour.Red);
    /// <summary>
    /// Offset and blur carry the shadow well beyond the panel, so repainting the panel's own area
    /// wouldn't be enough.
    /// </summary>
    private static readonly PanelLook Shadowed = Plain with { Shadows = [new Shadow(Colour.Blue, 30, new Vector2(20, -20))] };
    /// <summary>
    /// One green pixel beside a transparent one, so that it also works as a mask that lets half
    /// through.
    /// </summary>
    private static readonly Sprite Dot = new(PictureLoader.Shared.FromPixels("dot", 2, 1, [new(0, 255, 0), default]));

    /// <summary>Each paints one way for 0 and another for 1.</summary>
    private static readonly Dictionary<string, Action<Painter, int>> Changes = new()
    {
        ["a panel moves with its shadow"] = (painter, step) => painter.Panel(Area.MovedBy(new Vector2(step * 70, 0)), Shadowed),
        ["a panel goes"] = (painter, step) => painter.Panel(Area, Shadowed, Colour.White with { A = 1 - step }),
        ["two swap places in the order"] = (painter, step) =>
        {
            // Both steps paint the same two panels in the same place, and the later one covers the
            // other: green on top for 0, red for 1.
            painter.Panel(Area, step == 0 ? Plain : PanelLook.Plain(Colour.Green));
            painter.Panel(Area, step == 1 ? Plain : PanelLook.Plain(Colour.Green));
        },
        ["a sprite is tinted"] = (painter, step) => painter.Image(Dot, Area, new ImageLook(step == 0 ? Colour.White : Colour.Red)),
        ["a sprite dissolves"] = (painter, step) => painter.Image(Dot, Area, ImageLook.Plain with { Dissolve = step / 2f }),
        ["a sprite loses its backing"] = (painter, step) =>
            painter.Image(Dot, new Rect(200, 200, 4, 2), ImageLook.Plain with { Backing = step == 0 ? Shadowed : null }),
        ["the space turns"] = (painter, step) =>
        {
            painter.Transform = Matrix.Rotation(Quaternion.FromEuler(0, 0, step * 20));
            painter.Panel(Area, Plain);
        },
        ["a word changes"] = (painter, step) =>
            painter.Text(Typesetter.Shared.Layout(step == 0 ? "Ågy" : "i", new TextStyle("Open Sans", 90)), new Vector2(100, 300)),
        ["a spark turns"] = (painter, step) => painter.Spark(new Spark(SparkShape.Star, Area.Centre, 200, Colour.White) { Degrees = step * 45 }),
        ["a clip shrinks"] = (painter, step) => Within(painter, () => painter.PushClip(Area.Grown(-30 * step))),
        ["a sector opens"] = (painter, step) => Within(painter, () => painter.PushSector(Area, 90 + 90 * step)),
        ["a group fades"] = (painter, step) => Within(painter, () => painter.PushGroup(0.9f - step / 2f)),
        ["a mask moves"] = (painter, step) => Within(painter, () => painter.PushMask(Dot, Area.MovedBy(new Vector2(step * 70, 0)))),
    };

    /// <summary>
    /// NUnit needs a static source. The keys serve as arguments because they make readable test
    /// names.
    /// </summary>
    private static IEnumerable<string> Names => Changes.Keys;

    [TestCaseSource(nameof(Names))]
    public void No_stale_pixel_stays_and_what_is_far_away_is_left_alone(string change)
    {
        var recorder = new ScreenRecorder(isForStills: true);
        using var before = recorder.Record(Side, Side, painter => Changes[change](painter, 0));
        using var after = recorder.Record(Side, Side, painter => Changes[change](painter, 1));
        using SKBitmap window = new(Side, Side), whole = new(Side, Side);

        Paint(before, null, window);
        // Window still holds the first picture here, and before.Tiles has to describe exactly
        // that; otherwise changed places would be passed over.
        var repainted = Paint(after, before.Tiles, window);
        Paint(after, null, whole);

        Assert.That(Pictures.PixelsThatDiffer(window, whole), Is.Zero, () => Pictures.Both(window, whole));
        // At least one pixel was painted, and at most 152,000 of the 160,000, so painting
        // everything each time would fail.
        Assert.That(repainted.Sum(strip => strip.Width * strip.Height), Is.InRange(1, Side * Side * 0.95));
    }

    [Test]
    public void A_sprite_that_has_grown_to_one_of_the_usual_sizes_still_gets_crisp_at_rest()
    {
        using var recorder = new ScreenRecorder();
        using SKBitmap window = new(Side, Side), whole = new(Side, Side);
        Tiles? shown = null;

        // The sprite of 2 by 1 grows to 8 by 4 and then rests for one picture. Its place at 100.4
        // is off the pixel grid. Pixels are compared after the last round, when it must look as if
        // painted afresh.
        foreach (var scale in (int[])[1, 4, 4])
        {
            var area = new Rect(100.4f, 100.4f, scale * Dot.Area.Width, scale * Dot.Area.Height);
            using var recording = recorder.Record(Side, Side, painter => painter.Image(Dot, area, ImageLook.Plain));
            Paint(recording, shown, window);
            Paint(recording, null, whole);
            // The recording is disposed of at the end of the round, but its tiles are compared in
            // the next, so they must outlive it.
            shown = recording.Tiles;
        }

        Assert.That(Pictures.PixelsThatDiffer(window, whole), Is.Zero, () => Pictures.Both(window, whole));
    }

    [Test]
    public void A_panel_that_has_grown_is_painted_again_when_its_pixels_are_kept()
    {
        using var recorder = new ScreenRecorder();
        var shaded = PanelLook.Plain(Fill.Vertical(Colour.Red, Colour.Blue));
        // The recorder remembers earlier recordings, so the order of the four calls below matters.
        Recording Record(Rect area) => recorder.Record(Side, Side, painter => painter.Panel(area, shaded));

        using Recording small = Record(Area), direct = Record(Area.Grown(21)), kept = Record(Area.Grown(21)), atRest = Record(Area.Grown(21));

        // Both show the same panel, yet the tiles must differ: the first time at a new size it is
        // painted directly, the next time from kept pixels, which needn't match to the last bit.
        // After that nothing changes any more.
        Assert.That(kept.Tiles.ChangedSince(direct.Tiles), Is.Not.Empty);
        Assert.That(atRest.Tiles.ChangedSince(kept.Tiles), Is.Empty);
    }

    /// <summary>
    /// Without shown tiles the whole picture is painted. The result is the strips that were
    /// touched.
    /// </summary>
    private static List<SKRectI> Paint(Recording recording, Tiles? shown, SKBitmap pixels) =>
        recording.PaintOver(shown, pixels.Info, pixels.GetPixels(), pixels.RowBytes);

    /// <summary>
    /// Pops once, so push has to open exactly one level.
    /// </summary>
    private static void Within(Painter painter, Action push)
    {
        push();
        painter.Panel(Area, Plain);
        painter.Pop();
    }
}
