using SkiaSharp;

namespace Stage.Drawing;

/// <summary>
/// Paints picture after picture into memory, just as a window without a graphics card does: for tests and measurements of
/// what painting costs.
/// </summary>
public sealed class MemoryWindow(Host host) : IDisposable
{
    private readonly ScreenRecorder recorder = new();
    private readonly ScreenPicture screen = new();
    private SKBitmap? pixels;
    private Tiles? shown;

    /// <summary>What a player would see; none before the first picture.</summary>
    public SKBitmap? Pixels => pixels;

    /// <summary>How many pixels the last <see cref="Refresh"/> has painted.</summary>
    public int PixelsPainted { get; private set; }

    /// <summary>The memory that sprites and panels take as pixels.</summary>
    public long BytesKept => recorder.BytesKept;

    /// <summary>To call after each frame.</summary>
    public void Refresh()
    {
        PixelsPainted = 0;
        var size = new SKSizeI((int)host.ScreenSize.X, (int)host.ScreenSize.Y);
        var isNew = pixels?.Info.Size != size;
        if (!Redraw.TakeRequest() && !isNew)
            return;
        if (isNew)
        {
            pixels?.Dispose();
            pixels = new SKBitmap(new SKImageInfo(size.Width, size.Height, SKImageInfo.PlatformColorType, SKAlphaType.Opaque));
        }

        using var recording = recorder.Record(size.Width, size.Height, screen.Paint);
        PixelsPainted = recording.PaintOver(shown, pixels!.Info, pixels.GetPixels(), pixels.RowBytes).Sum(static strip => strip.Width * strip.Height);
        shown = recording.Tiles;
    }

    /// <summary>Goes on painting until all that is prepared in the background has arrived.</summary>
    public void Settle()
    {
        do
            Refresh();
        while (Redraw.IsRequested);
    }

    /// <summary>As when a window was covered: the next picture is painted whole.</summary>
    public void LosePicture()
    {
        shown = null;
        Redraw.Request();
    }

    public void Dispose()
    {
        recorder.Dispose();
        pixels?.Dispose();
    }
}
