using SkiaSharp;

namespace Stage.Drawing;

/// <summary>Paints on all processor cores at once: each takes some rows of the picture.</summary>
internal static class Strips
{
    // More than there are cores: some strips have much more to paint than others.
    private const int MostStrips = 16;
    private const int SmallestStrip = 128 * 1024;

    /// <param name="paint">Called once for each strip, on any thread, with the same canvas coordinates for all.</param>
    public static void Paint(SKImageInfo info, nint pixels, int rowBytes, Action<SKCanvas> paint)
    {
        var strips = Math.Clamp(info.BytesSize / SmallestStrip, 1, Math.Min(MostStrips, info.Height));
        if (strips == 1)
            PaintRows(0, info.Height);
        else
            Parallel.For(0, strips, strip => PaintRows(info.Height * strip / strips, info.Height * (strip + 1) / strips));

        void PaintRows(int top, int bottom)
        {
            using var surface = SKSurface.Create(info.WithSize(info.Width, bottom - top), pixels + top * rowBytes, rowBytes);
            surface.Canvas.Translate(0, -top);
            paint(surface.Canvas);
        }
    }
}
