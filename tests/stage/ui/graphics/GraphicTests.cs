/*
 * Tests images and panels by the pixels they leave in a picture. PictureOf sets the screen size,
 * puts the graphic on a black panel in a canvas of 100 by 100 units and decodes what the host
 * painted, so a red value above 0 means that the graphic covers a pixel. The last test needs no
 * picture and compares looks by reference.
 */
using SkiaSharp;
using Stage;
using Stage.Drawing;
using Stage.UI;

namespace Tests;

public sealed class GraphicTests : StageTest
{
    /// <summary>
    /// Twice as wide as high, so that a kept aspect shows in a square, and white, so that it stands
    /// out from the black panel.
    /// </summary>
    private static readonly Sprite Wide = new(PictureLoader.Shared.FromPixels("wide", 2, 1, [new(255, 255, 255), new(255, 255, 255)]));

    /// <param name="expected">The middles of its four quarters, in the order of reading.</param>
    [TestCase(FillDirection.LeftToRight, 0.5f, "x-x-")]
    [TestCase(FillDirection.RightToLeft, 0.5f, "-x-x")]
    [TestCase(FillDirection.BottomToTop, 0.5f, "--xx")]
    [TestCase(FillDirection.TopToBottom, 0.5f, "xx--")]
    [TestCase(FillDirection.Clockwise, 0.75f, "-xxx")]
    [TestCase(FillDirection.CounterClockwise, 0.25f, "x---")]
    [TestCase(FillDirection.Clockwise, 1, "xxxx")]
    public void An_image_fills_in_its_direction(FillDirection direction, float amount, string expected)
    {
        using var picture = PictureOf(1, new SceneObject { new Image(Wide) { FillDirection = direction, FillAmount = amount } });

        // Index 0 to 3 gives (25, 25), (75, 25), (25, 75) and (75, 75). Turning fills start at the
        // top: three quarters clockwise leave the upper left empty.
        var quarters = Enumerable.Range(0, 4).Select(index => picture.GetPixel(25 + index % 2 * 50, 25 + index / 2 * 50).Red > 0 ? 'x' : '-');
        Assert.That(string.Concat(quarters), Is.EqualTo(expected));
    }

    [Test]
    public void An_image_that_keeps_its_aspect_lies_in_the_middle()
    {
        using var picture = PictureOf(1, new SceneObject { new Image(Wide) { KeepsAspect = true } });

        // At full width of 100 the image is 50 high, which leaves 25 rows free above and below.
        Assert.That(Enumerable.Range(0, 100).Where(y => picture.GetPixel(50, y).Red > 0), Is.EqualTo(Enumerable.Range(25, 50)));
    }

    [Test]
    public void An_image_that_covers_keeps_its_aspect_and_is_cut_off_at_the_sides()
    {
        // At a height of 50 this sprite would be 200 wide, with 50 for each of its pixels; the
        // middle 50 that remain show white alone.
        var halves = new Sprite(PictureLoader.Shared.FromPixels("halves", 4, 1, [new(255, 0, 0), new(255, 255, 255), new(255, 255, 255), new(255, 0, 0)]));
        using var picture = PictureOf(1, new SceneObject { Place.Centre(50, 50), new Image(halves) { Covers = true } });

        // Red and white both have red, so this finds the borders of the image; green, which the
        // red ends lack, then tells which part of it is shown.
        Assert.That(Enumerable.Range(0, 100).Where(x => picture.GetPixel(x, 30).Red > 0), Is.EqualTo(Enumerable.Range(25, 50)));
        Assert.That(Enumerable.Range(30, 40).Select(x => picture.GetPixel(x, 70).Green), Has.All.GreaterThan(0), "The outer quarters are cut off.");
    }

    /// <summary>
    /// Thickness is scaled and rounded: at 1.35 the edge of 2.4 becomes 3.24 and thus 3 pixels, the
    /// hairline of 1.2 becomes 1.62 and thus 2. At 0.6 the hairline's 0.72 still gives 1.
    /// </summary>
    [TestCase(0.6f, 1, 1)]
    [TestCase(1, 2, 1)]
    [TestCase(1.35f, 3, 2)]
    [TestCase(2.7f, 6, 3)]
    public void Lines_lie_on_whole_pixels_and_hairlines_are_equally_thick(float scale, int edge, int hairline)
    {
        using var picture = PictureOf(scale, new SceneObject
        {
            Place.Fill(10.3f),
            new Panel(new PanelLook { Edges = [new Edge(2.4f, Colour.White, Inset: -1.2f)] }),
            Enumerable.Range(1, 5).Select(row => new SceneObject { Place.AlongTop(1.2f, row * 12.3f), new Panel() }),
        });

        // Reads the middle column from the top; a grey value, from a line that covers part of a
        // pixel, becomes a question mark.
        var column = string.Concat(Enumerable.Range(0, picture.Height).Select(y => picture.GetPixel(picture.Width / 2, y).Red switch { 0 => ' ', 255 => 'x', _ => '?' }));
        Assert.That(column, Does.Not.Contain("?"));
        Assert.That(
            column.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(line => line.Length),
            Is.EqualTo(new[] { edge, hairline, hairline, hairline, hairline, hairline, edge }));
    }

    [Test]
    public void Copies_share_a_look_so_that_the_painter_prepares_it_once()
    {
        var panel = new Panel(new PanelLook { Fill = Fill.Vertical(Colour.Red, Colour.Blue), Edges = [new Edge(1, Colour.Black)] });
        new SceneObject { panel }.EnterScene();

        // An equal look wouldn't do: the copy must hold the same object.
        Assert.That(panel.Copy().Look, Is.SameAs(panel.Look));
    }

    private SKBitmap PictureOf(float scale, SceneObject shown)
    {
        // The canvas is 100 units wide, so the screen's size sets the scale: 1.35 gives 135
        // pixels. The caller has to dispose of the bitmap.
        Host.Screen.Width = Host.Screen.Height = (int)MathF.Round(100 * scale);
        new SceneObject { new Canvas { ReferenceSize = new Vector2(100, 100) }, new Panel(Colour.Black), shown }.EnterScene();
        return SKBitmap.Decode(Host.TakePicture());
    }
}
