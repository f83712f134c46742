using SkiaSharp;

namespace Stage.Drawing;

/// <summary>
/// Writes down everything that a picture of the screen shows before any pixel is painted. The record can then be painted
/// on the graphics card, or by all processor cores at once.
/// </summary>
/// <param name="isForStills">Each picture stands alone, and is worth waiting for until all of it is crisp.</param>
internal sealed class ScreenRecorder(bool isForStills = false) : IDisposable
{
    private const int WarmUpSide = 256;

    private readonly RasterCache rasters = new(isForStills);

    public long BytesKept => rasters.Bytes;

    public Recording Record(int width, int height, Action<Painter> tell)
    {
        using var recorder = new SKPictureRecorder();
        var tiles = new Tiles(width, height);
        using (var painter = new SkiaPainter(recorder.BeginRecording(SKRect.Create(width, height), true), tiles, rasters))
            tell(painter);
        var picture = recorder.EndRecording();
        rasters.Finish();
        return new Recording(picture, tiles);
    }

    /// <summary>Loads and compiles what painting needs, so that another thread can do it while the window opens.</summary>
    public static void WarmUp() => new ScreenRecorder().ToPixels(WarmUpSide, WarmUpSide, static painter =>
    {
        painter.PushClip(new Rect(0, 0, WarmUpSide, WarmUpSide));
        painter.Panel(new Rect(0, 0, WarmUpSide, WarmUpSide), PanelLook.Plain(Fill.Vertical(Colour.White, Colour.Black)));
        painter.Pop();
    }).Dispose();

    public byte[] ToPng(int width, int height, Action<Painter> tell)
    {
        using var bitmap = ToPixels(width, height, tell);
        using var png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }

    public void Dispose() => rasters.Dispose();

    private SKBitmap ToPixels(int width, int height, Action<Painter> tell)
    {
        var bitmap = new SKBitmap(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        using (var recording = Record(width, height, tell))
            recording.PaintOver(null, bitmap.Info, bitmap.GetPixels(), bitmap.RowBytes);
        return bitmap;
    }
}
