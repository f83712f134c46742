using SkiaSharp;

namespace Stage.Drawing;

/// <summary>
/// Writes down everything that a picture of the screen shows before any pixel is painted. The record can then be painted
/// on the graphics card, or by all processor cores at once.
/// </summary>
internal sealed class ScreenRecorder
{
    private const int WarmUpSide = 256;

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

    public static void Paint(SKPicture picture, SKImageInfo info, nint pixels, int rowBytes) =>
        Strips.Paint(info, pixels, rowBytes, canvas =>
        {
            canvas.Clear();
            canvas.DrawPicture(picture);
        });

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

    private SKBitmap ToPixels(int width, int height, Action<Painter> tell)
    {
        var bitmap = new SKBitmap(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        using (var picture = Record(width, height, tell))
            Paint(picture, bitmap.Info, bitmap.GetPixels(), bitmap.RowBytes);
        return bitmap;
    }
}
