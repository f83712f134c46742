/*
 * Paints small scenes and checks single pixels or sums of them. Each test hands Paint a function
 * that tells a Painter what to draw; a ScreenRecorder makes a PNG of 100 by 100 from it, which is
 * decoded into a bitmap. The painter's y points up while GetPixel counts rows from the top, so a
 * height y is found near row 100 - y. Unpainted ground stays transparent, so alpha tells whether
 * something was painted.
 */
using SkiaSharp;
using Stage;
using Stage.Drawing;

namespace Tests;

public class SkiaPainterTests
{
    private static readonly Colour Ink = new(0.1f, 0.1f, 0.2f);

    // Bottom row red and green, top row blue and white.
    private static readonly Sprite Quarters = new(PictureLoader.Shared.FromPixels(
        "quarters", 2, 2, [new(255, 0, 0), new(0, 255, 0), new(0, 0, 255), new(255, 255, 255)]));

    [Test]
    public void Pictures_stand_upright_in_a_space_whose_y_points_up()
    {
        using var picture = Paint(painter => painter.Image(Quarters, new Rect(0, 0, 40, 20)));

        // The picture, 20 high, fills rows 80 to 99: row 98 is in its lower half, 82 in its upper,
        // and 78 just above it.
        Assert.That(picture.GetPixel(2, 98), Is.EqualTo(SKColors.Red));
        Assert.That(picture.GetPixel(38, 98), Is.EqualTo(new SKColor(0, 255, 0)));
        Assert.That(picture.GetPixel(2, 82), Is.EqualTo(SKColors.Blue));
        Assert.That(picture.GetPixel(38, 82), Is.EqualTo(SKColors.White));
        Assert.That(picture.GetPixel(2, 78).Alpha, Is.Zero);
    }

    [Test]
    public void A_sprite_shows_only_its_area_also_when_turned()
    {
        var green = new Sprite(Quarters.Texture, new Rect(1, 0, 1, 1));

        using var picture = Paint(painter =>
        {
            // Turns first and moves afterwards, so the square spins about its own middle at 50,
            // 50.
            painter.Transform = Matrix.Translation(new Vector3(50, 50, 0)) * Matrix.Rotation(Quaternion.FromEuler(0, 0, 45));
            painter.Image(green, new Rect(-20, -20, 40, 40));
        });

        Assert.That(picture.GetPixel(50, 50), Is.EqualTo(new SKColor(0, 255, 0)));
        // Turned, the square of 40 reaches 28 from its middle straight up, so this point 25 away
        // is inside. The next, 18 away both across and down, would be inside only if it weren't
        // turned.
        Assert.That(picture.GetPixel(50, 25), Is.EqualTo(new SKColor(0, 255, 0)));
        Assert.That(picture.GetPixel(32, 32).Alpha, Is.Zero);
    }

    [Test]
    public void A_fading_group_hides_what_it_covers()
    {
        using var picture = Paint(painter =>
        {
            painter.PushGroup(0.5f);
            painter.Panel(new Rect(0, 0, 60, 60), PanelLook.Plain(Colour.Red));
            painter.Panel(new Rect(40, 0, 60, 60), PanelLook.Plain(Colour.Blue));
            painter.Pop();
        });

        // Here the panels overlap. The group fades as one picture, so blue has half its alpha,
        // 128, and no red shines through.
        Assert.That(picture.GetPixel(50, 70), Is.EqualTo(SKColors.Blue.WithAlpha(128)));
    }

    /// <summary>
    /// Square corners, a full circle (half of 80), and a radius far larger than the panel.
    /// </summary>
    [TestCase(0)]
    [TestCase(40)]
    [TestCase(1000)]
    public void A_dashed_line_has_gaps_whatever_the_radius(float radius)
    {
        var look = new PanelLook { Radius = radius, Edges = [new Edge(4, Ink) { Dash = 8 }] };
        using var picture = Paint(painter => painter.Panel(new Rect(10, 10, 80, 80), look));
        using var solid = Paint(painter => painter.Panel(new Rect(10, 10, 80, 80), look with { Edges = [new Edge(4, Ink)] }));

        // Dashes and gaps are about equally long, so roughly half of the solid line's pixels
        // remain.
        Assert.That(Painted(picture) / (double)Painted(solid), Is.EqualTo(0.55).Within(0.1));

        static int Painted(SKBitmap bitmap) => bitmap.Pixels.Count(pixel => pixel.Alpha > 127);
    }

    [Test]
    public void Clips_and_masks_hold_until_their_pop()
    {
        // The left half is transparent and hides, the right half is opaque and shows.
        var mask = new Sprite(PictureLoader.Shared.FromPixels("mask", 2, 1, [default, new(0, 0, 0)]));

        using var picture = Paint(painter =>
        {
            painter.PushClip(new Rect(0, 0, 100, 50), radius: 25);
            painter.PushMask(mask, new Rect(0, 0, 100, 50));
            painter.Panel(new Rect(0, 0, 100, 100), PanelLook.Plain(Ink));
            // The first pop ends the mask, the second the clip. The last panel lies in the masked
            // half and above the clip, so it would be missing if either still held.
            painter.Pop();
            painter.Pop();
            painter.Panel(new Rect(0, 90, 10, 10), PanelLook.Plain(Ink));
        });

        Assert.That(picture.GetPixel(75, 75).Alpha, Is.EqualTo(255), "inside");
        Assert.That(picture.GetPixel(10, 75).Alpha, Is.Zero, "masked");
        Assert.That(picture.GetPixel(98, 98).Alpha, Is.Zero, "round corner");
        Assert.That(picture.GetPixel(75, 25).Alpha, Is.Zero, "clipped");
        Assert.That(picture.GetPixel(5, 5).Alpha, Is.EqualTo(255), "after the clip");
    }

    [Test]
    public void The_corners_of_nine_pieces_keep_their_size()
    {
        var pixels = new ByteColour[30 * 30];
        // A blue middle of 10 by 10 within a red frame 10 wide.
        for (var index = 0; index < pixels.Length; index++)
            pixels[index] = index % 30 is >= 10 and < 20 && index / 30 is >= 10 and < 20 ? new(0, 0, 255) : new(255, 0, 0);
        var frame = new Sprite(PictureLoader.Shared.FromPixels("frame", 30, 30, pixels)) { Border = new Border(10) };

        using var picture = Paint(painter => painter.Image(frame, new Rect(0, 0, 100, 100)));

        Assert.That(picture.GetPixel(7, 50), Is.EqualTo(SKColors.Red));
        // With a frame still 10 wide, 13 is already blue. Stretched as a whole, the frame would be
        // 33 wide and this pixel red.
        Assert.That(picture.GetPixel(13, 13), Is.EqualTo(SKColors.Blue));
        Assert.That(picture.GetPixel(87, 87), Is.EqualTo(SKColors.Blue));
        Assert.That(picture.GetPixel(93, 50), Is.EqualTo(SKColors.Red));
    }

    [Test]
    public void Of_a_large_picture_shown_small_every_pixel_counts()
    {
        var stripes = new ByteColour[400 * 400];
        // The width is even, so each row starts with black and the stripes run upright, one pixel
        // wide.
        for (var index = 0; index < stripes.Length; index++)
            stripes[index] = index % 2 == 0 ? new(0, 0, 0) : new(255, 255, 255);

        using var picture = Paint(painter => painter.Image(new Sprite(PictureLoader.Shared.FromPixels("stripes", 400, 400, stripes)), new Rect(0, 0, 30, 30)));

        // Each pixel covers about 13 stripes and must come out near their mean of 127.5; picking
        // single source pixels would give 0 or 255. The outermost columns are left out, as they
        // may blend with the ground.
        Assert.That(Enumerable.Range(1, 28).Select(x => (int)picture.GetPixel(x, 85).Red), Is.All.InRange(120, 135));
    }

    [Test]
    public void A_dissolving_picture_loses_half_its_pixels_at_half_the_amount()
    {
        using var picture = Paint(painter =>
            painter.Image(Quarters, new Rect(0, 0, 100, 100), ImageLook.Plain with { Dissolve = 0.5f }));

        Assert.That(picture.Pixels.Average(pixel => pixel.Alpha / 255.0), Is.EqualTo(0.5).Within(0.06));
    }

    [Test]
    public void Text_is_painted_where_it_was_laid_out()
    {
        var style = new TextStyle("Open Sans", 40) { Colour = Ink, Weight = FontWeight.Bold };
        var text = Typesetter.Shared.Layout("I", style);
        // The middle of the stem: half the width across and half a capital's height above the
        // baseline.
        var middle = text.PlaceOf(0) + new Vector2(text.Size.X / 2, Typesetter.Shared.MetricsOf(style).CapHeight / 2);

        using var picture = Paint(painter => painter.Text(text, new Vector2(30, 90)));

        Assert.That(picture.GetPixel((int)(30 + middle.X), (int)(100 - (90 + middle.Y))).Alpha, Is.EqualTo(255));
        // Row 12 is just below the 90 at which the layout begins, and still above the letter.
        Assert.That(picture.GetPixel((int)(30 + middle.X), 12).Alpha, Is.Zero);
    }

    [Test]
    public void Small_dark_letters_have_the_weight_of_their_outlines()
    {
        // Large letters have hardly any soft pixels, so they show what the outlines cover.
        Assert.That(InkFor(size: 14), Is.EqualTo(InkFor(size: 90)).Within(8).Percent);

        static double InkFor(float size)
        {
            var text = Typesetter.Shared.Layout("g", new TextStyle("Open Sans", size) { Colour = Ink });
            using var picture = Paint(painter => painter.Text(text, new Vector2(10, 100 + size / 4)));
            // Ink grows with the square of the size, so dividing by it makes 14 and 90 comparable.
            return picture.Pixels.Sum(pixel => pixel.Alpha) / (size * size);
        }
    }

    [Test]
    public void Painted_plainly_a_panel_keeps_its_lower_edge_and_loses_its_soft_shadow([Values] bool isPlain)
    {
        var look = PanelLook.Plain(Ink) with { Shadows = [new Shadow(Ink, Blur: 6, new Vector2(20, 0)), new Shadow(Ink, Blur: 0, new Vector2(0, -10))] };

        using var picture = Paint(painter =>
        {
            painter.IsPlain = isPlain;
            painter.Panel(new Rect(30, 30, 40, 40), look);
        });

        // The panel spans 30 to 70. The first pixel, at height 25, is reached by the hard shadow
        // 10 below; the second, at 80 across, by the soft one 20 to the right, which plain
        // painting leaves out.
        Assert.That((picture.GetPixel(50, 75).Alpha > 0, picture.GetPixel(80, 50).Alpha > 0), Is.EqualTo((true, !isPlain)));
    }

    /// <summary>
    /// The caller owns the bitmap and disposes of it.
    /// </summary>
    private static SKBitmap Paint(Action<Painter> tell) => SKBitmap.Decode(new ScreenRecorder(isForStills: true).ToPng(100, 100, tell));
}
