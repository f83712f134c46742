using SkiaSharp;

namespace Stage.Drawing;

/// <summary>
/// A fingerprint for each tile of the screen, made of all that is painted on it and of its order. Where two pictures have the same
/// one they have the same pixels: so what has changed is found without any component having to tell.
/// </summary>
internal sealed class Tiles(int width, int height)
{
    private const int Side = 64;

    private readonly int columns = TilesFor(width);
    private readonly int[] prints = new int[TilesFor(width) * TilesFor(height)];

    public SKSizeI Size => new(width, height);

    /// <summary>Whatever their fingerprints say.</summary>
    public bool AreAllChanged { get; init; }

    /// <param name="pixels">All that it may touch.</param>
    /// <param name="print">Of everything that decides how it looks.</param>
    public void Mark(SKRect pixels, int print)
    {
        if (!pixels.IntersectsWith(SKRect.Create(width, height)))
            return;
        var (left, right) = (TileAt(pixels.Left, width), TileAt(pixels.Right, width));
        for (var row = TileAt(pixels.Top, height); row <= TileAt(pixels.Bottom, height); row++)
        {
            foreach (ref var tile in prints.AsSpan(row * columns + left, right - left + 1))
                tile = HashCode.Combine(tile, print);
        }
    }

    /// <summary>Neighbours in a row are joined. Without an earlier picture of this size, all has changed.</summary>
    public List<SKRectI> ChangedSince(Tiles? earlier)
    {
        var before = earlier?.Size == Size && !AreAllChanged ? earlier.prints : null;
        var changed = new List<SKRectI>();
        for (var index = 0; index < prints.Length; index++)
        {
            if (before?[index] == prints[index])
                continue;
            var (left, top) = (index % columns * Side, index / columns * Side);
            var tile = new SKRectI(left, top, Math.Min(left + Side, width), Math.Min(top + Side, height));
            if (changed is [.., var last] && last.Top == top && last.Right == left)
                changed[^1] = SKRectI.Union(last, tile);
            else
                changed.Add(tile);
        }
        return changed;
    }

    private static int TilesFor(int pixels) => (pixels + Side - 1) / Side;

    private static int TileAt(float pixel, int pixels) => (int)Math.Clamp(pixel, 0, pixels - 1) / Side;
}
