/*
 * Writes a drawing as a Windows icon and decodes the file with SkiaSharp, to check the size and
 * placement of the picture it finds.
 */
using SkiaSharp;
using Stage.Drawing;
using Stage.Press;

namespace Tests;

public class WindowsIconTests
{
    [Test]
    public void Another_reader_finds_the_whole_drawing_in_the_file()
    {
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(SKRect.Create(10, 10));
        // Only the lower right quarter is painted. At 256 pixels it starts at 128, so 120 is clear
        // and 255 red; a cropped or shifted drawing fails.
        canvas.DrawRect(5, 5, 5, 5, new SKPaint { Color = SKColors.Red });
        var file = Path.GetTempFileName();

        WindowsIcon.Write(file, new PackedDrawing(recorder.EndRecording(), 10, 10));
        using var largest = SKBitmap.Decode(File.ReadAllBytes(file));
        File.Delete(file);

        Assert.That(largest.Width, Is.EqualTo(256));
        Assert.That(largest.GetPixel(255, 255), Is.EqualTo(SKColors.Red));
        Assert.That(largest.GetPixel(120, 120).Alpha, Is.Zero);
    }
}
