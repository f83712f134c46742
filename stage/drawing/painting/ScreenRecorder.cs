using SkiaSharp;

namespace Stage.Drawing;

/// <summary>
/// Writes down everything that a picture of the screen shows before any pixel is painted. The record can then be painted
/// on the graphics card, or by all processor cores at once.
/// </summary>
internal sealed class ScreenRecorder
{
    // More than there are cores: some strips have much more to paint than others.
    private const int Strips = 16;

    private readonly RasterCache rasters = new();

    public SKPicture Record(int width, int height, Action<Painter> tell)
    {
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(SKRect.Create(width, height), true);
        using (var painter = new SkiaPainter(canvas, height, rasters))
            tell(painter);
        var picture = recorder.EndRecording();
        rasters.Finish();
        return picture;
    }

    public static void PaintInStrips(SKPicture picture, SKImageInfo info, nint pixels, int rowBytes) =>
        Parallel.For(0, Strips, strip =>
        {
            var top = info.Height * strip / Strips;
            var height = info.Height * (strip + 1) / Strips - top;
            if (height == 0)
                return;
            using var surface = SKSurface.Create(info.WithSize(info.Width, height), pixels + top * rowBytes, rowBytes);
            surface.Canvas.Translate(0, -top);
            surface.Canvas.DrawPicture(picture);
        });

    public byte[] ToPng(int width, int height, Action<Painter> tell)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        bitmap.Erase(SKColors.Transparent);
        using (var picture = Record(width, height, tell))
            PaintInStrips(picture, bitmap.Info, bitmap.GetPixels(), bitmap.RowBytes);
        using var png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }
}
