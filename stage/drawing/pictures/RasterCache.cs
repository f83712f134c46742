using SkiaSharp;

namespace Stage.Drawing;

/// <summary>
/// Keeps sprites and shaded panels as pixels in the sizes that the screen needs. What stands still gets its exact size and is crisp;
/// what is turned, seen in perspective or changing its size gets the next of a row of sizes, so that a flying card
/// isn't painted anew in every frame.
/// </summary>
internal sealed class RasterCache
{
    private const int MostBytes = 48 << 20;
    private const int LargestSide = 4096;
    private const int LevelMargin = 2;

    private readonly Dictionary<(object Source, int Width, int Height), Raster> exactOnes = [];
    private readonly Dictionary<(Sprite Sprite, int Level), Raster> levels = [];
    private readonly Dictionary<object, int> lastNewSizes = [];
    private readonly List<Raster> unfinished = [];
    private int pictureNumber;
    private int bytes;

    /// <summary>None while the sprite changes its size from picture to picture.</summary>
    public Raster? Exact(Sprite sprite, int width, int height) => Exact(
        sprite, width, height, margin: 0,
        canvas => Paint(canvas, sprite, width, height, width / sprite.Area.Width, height / sprite.Area.Height));

    /// <param name="source">What is painted, as a key: it looks the same whenever it has this size.</param>
    public Raster? Exact(object source, int width, int height, int margin, Action<SKCanvas> paint)
    {
        if (exactOnes.TryGetValue((source, width, height), out var known))
            return Use(known);
        if (width > LargestSide || height > LargestSide)
            return null;

        var isGrowing = lastNewSizes.TryGetValue(source, out var last) && last < pictureNumber && last >= pictureNumber - 2;
        lastNewSizes[source] = pictureNumber;
        if (isGrowing)
        {
            // One more picture, in the exact size, as soon as it rests.
            Redraw.Request();
            return null;
        }

        var raster = new Raster(width, height, margin, paint);
        exactOnes.Add((source, width, height), raster);
        return Begin(raster);
    }

    /// <param name="pixelsPerUnit">Of the screen, for one unit of the sprite's texture.</param>
    public Raster AtLeast(Sprite sprite, float pixelsPerUnit, out float scale)
    {
        // Half an octave between two sizes; a little less than needed looks better than much more.
        var largest = LargestSide / Math.Max(sprite.Area.Width, sprite.Area.Height);
        var level = (int)MathF.Ceiling(2 * MathF.Log2(Math.Clamp(pixelsPerUnit, 0.01f, largest)) - 0.25f);
        scale = MathF.Pow(2, level / 2f);
        if (levels.TryGetValue((sprite, level), out var known))
            return Use(known);

        var width = Math.Max(1, (int)MathF.Ceiling(sprite.Area.Width * scale));
        var height = Math.Max(1, (int)MathF.Ceiling(sprite.Area.Height * scale));
        var factor = scale;
        var raster = new Raster(width, height, LevelMargin, canvas => Paint(canvas, sprite, width, height, factor, factor));
        levels.Add((sprite, level), raster);
        return Begin(raster);
    }

    /// <summary>To be called before anything painted with these rasters is shown.</summary>
    public void Finish()
    {
        foreach (var raster in unfinished)
            raster.Wait();
        unfinished.Clear();

        if (bytes > MostBytes)
        {
            DropUnused(exactOnes);
            DropUnused(levels);
        }
        pictureNumber++;
    }

    private static void Paint(SKCanvas canvas, Sprite sprite, int width, int height, float scaleX, float scaleY)
    {
        canvas.ClipRect(SKRect.Create(width, height));
        canvas.Scale(scaleX, scaleY);
        ((SkiaTexture)sprite.Texture).Paint(canvas, sprite.Area);
    }

    private void DropUnused<TKey>(Dictionary<TKey, Raster> rasters) where TKey : notnull
    {
        foreach (var (key, raster) in rasters)
        {
            if (raster.LastUse == pictureNumber)
                continue;
            bytes -= raster.Bytes;
            raster.Image.Dispose();
            rasters.Remove(key);
        }
    }

    private Raster Begin(Raster raster)
    {
        bytes += raster.Bytes;
        unfinished.Add(raster);
        return Use(raster);
    }

    private Raster Use(Raster raster)
    {
        raster.LastUse = pictureNumber;
        return raster;
    }
}
