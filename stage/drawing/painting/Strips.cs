using SkiaSharp;

namespace Stage.Drawing;

/// <summary>Paints on all processor cores at once: each takes some rows of the picture.</summary>
internal static class Strips
{
    // More than there are cores: some strips have much more to paint than others.
    private const int MostStrips = 16;

    // For less than this, waking another core costs more than it saves.
    private const int FewestPixels = 192 * 1024;

    // A whole picture is shapes and gradients, not copies of pixels: there each core is worth waking for less.
    private const int FewestPixelsOfWhole = 64 * 1024;

    /// <summary>A whole picture, cut into strips.</summary>
    public static SKRectI[] Of(SKImageInfo info)
    {
        var pixels = info.Width * info.Height;
        var count = pixels <= FewestPixels ? 1 : Math.Min(pixels / FewestPixelsOfWhole, Math.Min(MostStrips, info.Height));
        return [.. Enumerable.Range(0, count).Select(strip => new SKRectI(0, info.Height * strip / count, info.Width, info.Height * (strip + 1) / count))];
    }

    /// <param name="paint">Called once for each strip, on any thread, with the same canvas coordinates for all.</param>
    public static void Paint(SKImageInfo info, nint pixels, int rowBytes, IReadOnlyList<SKRectI> strips, Action<SKCanvas> paint)
    {
        if (strips.Count > 1 && strips.Sum(static strip => strip.Width * strip.Height) > FewestPixels)
        {
            Parallel.ForEach(strips, PaintStrip);
            return;
        }
        foreach (var strip in strips)
            PaintStrip(strip);

        void PaintStrip(SKRectI strip)
        {
            using var surface = SKSurface.Create(info.WithSize(strip.Size), pixels + strip.Top * rowBytes + strip.Left * info.BytesPerPixel, rowBytes);
            surface.Canvas.Translate(-strip.Left, -strip.Top);
            paint(surface.Canvas);
        }
    }
}
