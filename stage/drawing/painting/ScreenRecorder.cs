using SkiaSharp;

namespace Stage.Drawing;

/// <summary>
/// Writes down everything that a picture of the screen shows before any pixel is painted. The record can then be painted
/// on the graphics card, or by all processor cores at once.
/// </summary>
/// <param name="isForStills">Each picture stands alone, and is worth waiting for until all of it is crisp.</param>
internal sealed class ScreenRecorder(bool isForStills = false) : IDisposable
{
    /// <summary>Packing a picture tightly takes longer than painting it, and tests compare thousands. In spite of its name, NoFilters takes twice as long.</summary>
    private static readonly SKPngEncoderOptions QuickPng = new(SKPngEncoderFilterFlags.None, zLibLevel: 1);

    private const int WarmUpSide = 256;

    /// <summary>What is no longer shown may take three quarters of what the screen takes: enough for the cards that have just moved, or for a sheet.</summary>
    private const int SpareBytesPerPixel = 3;

    private readonly RasterCache rasters = new(isForStills);
    private SKSizeI lastSize;
    private bool isResized;
    private bool owesWholePicture;

    public long BytesKept => rasters.Bytes;

    public Recording Record(int width, int height, Action<Painter> tell)
    {
        using var recorder = new SKPictureRecorder();
        var tiles = new Tiles(width, height) { AreAllChanged = owesWholePicture };
        using (var painter = new SkiaPainter(recorder.BeginRecording(SKRect.Create(width, height), true), tiles, rasters))
            tell(painter);
        var picture = recorder.EndRecording();
        rasters.Finish(mostSpare: (long)width * height * SpareBytesPerPixel);
        if (!isForStills)
            FollowSize(tiles.Size);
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
        using var pixels = bitmap.PeekPixels();
        using var png = pixels.Encode(QuickPng)!;
        return png.ToArray();
    }

    public void Dispose() => rasters.Dispose();

    /// <summary>
    /// After a change of size the crisp pixels arrive tile by tile, and a curve is smoothed a little differently where a tile's edge
    /// cuts it. So when the last have come, one more picture is painted whole.
    /// </summary>
    private void FollowSize(SKSizeI size)
    {
        owesWholePicture = isResized && size == lastSize && !Redraw.IsRequested;
        if (owesWholePicture)
        {
            isResized = false;
            Redraw.Request();
        }
        isResized |= size != lastSize && !lastSize.IsEmpty;
        lastSize = size;
    }

    private SKBitmap ToPixels(int width, int height, Action<Painter> tell)
    {
        var bitmap = new SKBitmap(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        using (var recording = Record(width, height, tell))
            recording.PaintOver(null, bitmap.Info, bitmap.GetPixels(), bitmap.RowBytes);
        return bitmap;
    }
}
