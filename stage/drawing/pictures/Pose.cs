using SkiaSharp;

namespace Stage.Drawing;

/// <summary>How a <see cref="Motif"/> lies on the screen, wherever that is: moved by whole pixels, it keeps its pose.</summary>
/// <param name="Across">Its upper edge, in pixels.</param>
/// <param name="Down">Its left edge.</param>
/// <param name="Start">Where within a pixel the two meet.</param>
internal readonly record struct Pose(SKPoint Across, SKPoint Down, SKPoint Start = default)
{
    /// <summary>Of something larger than the screen, the only pixels that are needed; counted from the start.</summary>
    public SKRectI? Seen { get; init; }

    public bool IsUpright => Across is { X: > 0, Y: 0 } && Down is { X: 0, Y: > 0 } && Start == default;

    public float Pixels => Math.Abs(Across.X * Down.Y - Across.Y * Down.X);

    public static Pose Upright(int width, int height) => new(new SKPoint(width, 0), new SKPoint(0, height));

    public SKMatrix ToPixels(SKSize size) =>
        new(Across.X / size.Width, Down.X / size.Height, Start.X, Across.Y / size.Width, Down.Y / size.Height, Start.Y, 0, 0, 1);

    /// <summary>A rounding error adds no row of pixels.</summary>
    public SKRectI PixelsOf(in Motif motif) =>
        Seen ?? SKRectI.Ceiling(SKRect.Inflate(ToPixels(motif.Size).MapRect(motif.Bounds), -0.01f, -0.01f), outwards: true);
}
