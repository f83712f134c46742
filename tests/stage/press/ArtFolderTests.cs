/*
 * Writes SVG files into a temporary folder, reads them with ArtFolder and checks the drawings or
 * the error that come out. Good drawings also go through a DrawingPack file and are painted to
 * bitmaps, so reading, packing and opening are tested as one path. Each test has its own folder,
 * removed afterwards.
 */
using SkiaSharp;
using Stage.Drawing;
using Stage.Press;

namespace Tests;

public class ArtFolderTests
{
    private string folder = "";

    [SetUp]
    public void MakeFolder() => folder = Directory.CreateTempSubdirectory("art").FullName;

    [TearDown]
    public void RemoveFolder() => Directory.Delete(folder, recursive: true);

    [Test]
    public void Files_and_symbols_of_sheets_come_back_from_the_pack_by_name()
    {
        Save("cards/back.svg", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 5 7"><rect width="5" height="7" fill="#ff0000"/></svg>""");
        // The gear's view box starts at 10, 10 and its fill is defined outside the symbol. Its
        // corners turn blue only if the origin is moved and the gradient is still found.
        Save("icons.svg", """
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 99 99">
              <defs><linearGradient id="g"><stop stop-color="#0000ff"/></linearGradient></defs>
              <symbol id="gear" viewBox="10 10 24 24"><rect x="10" y="10" width="24" height="24" fill="url(#g)"/></symbol>
              <symbol id="star" viewBox="0 0 12 12"><rect width="12" height="12" fill="#00ff00"/></symbol>
            </svg>
            """);
        var file = Path.Combine(folder, "drawings.pack");

        DrawingPack.Write(file, ArtFolder.Read(folder));
        var pack = DrawingPack.Open(file);

        Assert.That(pack.Names, Is.EquivalentTo(["cards/back", "icons/gear", "icons/star"]));
        Assert.That(CornersOf(pack.Find("cards/back")!), Is.All.EqualTo(SKColors.Red));
        Assert.That(CornersOf(pack.Find("icons/gear")!), Is.All.EqualTo(SKColors.Blue));
        Assert.That(CornersOf(pack.Find("icons/star")!), Is.All.EqualTo(new SKColor(0, 255, 0)));
        Assert.That(pack.Find("icons/none"), Is.Null);
    }

    /// <summary>
    /// The first text is broken XML; the second is sound XML that lacks the view box a drawing
    /// needs, and its width is no substitute.
    /// </summary>
    [TestCase("<svg", "Unexpected end of file")]
    [TestCase("""<svg xmlns="http://www.w3.org/2000/svg" width="10"/>""", "viewBox")]
    public void A_bad_drawing_is_named_with_its_fault(string text, string fault)
    {
        Save("bad.svg", text);

        var thrown = Assert.Throws<ArtException>(() => ArtFolder.Read(folder))!;

        Assert.That(thrown.File, Does.EndWith("bad.svg"));
        Assert.That(thrown.Message, Does.Contain(fault));
    }

    private void Save(string name, string text)
    {
        // The name may contain folders, as in cards/back.svg, which must exist before the file is
        // written.
        var path = Path.Combine(folder, name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    /// <summary>
    /// Paints at the drawing's own size and takes the first and the last pixel, so a drawing that
    /// is shifted or too small shows at one of them.
    /// </summary>
    private static SKColor[] CornersOf(PackedDrawing drawing)
    {
        using var bitmap = new SKBitmap((int)drawing.Width, (int)drawing.Height);
        using var canvas = new SKCanvas(bitmap);
        canvas.DrawPicture(drawing.Picture);
        return [bitmap.GetPixel(0, 0), bitmap.GetPixel(bitmap.Width - 1, bitmap.Height - 1)];
    }
}
