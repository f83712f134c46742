using SkiaSharp;

namespace Stage.Drawing;

// Whatever paints has to call Mark: a window repaints only the tiles whose marks differ from those of the last picture.
internal sealed partial class SkiaPainter
{
    // Smoothing and snapping reach a little beyond a shape.
    private const float Fringe = 2;
    private const float SmallestW = 1e-6f;

    private readonly Tiles tiles;

    /// <summary>The fingerprint of all clips, groups and masks that are in force.</summary>
    private int Surroundings => layers.TryPeek(out var layer) ? layer.Print : 0;

    /// <param name="area">All that is touched, in the space that is painted in.</param>
    /// <param name="print">Of all that decides its look, beside the area, the transform and the pushes.</param>
    private void Mark(SKRect area, int print) => tiles.Mark(BoundsOf(area), PrintOf(area, print));

    private int PrintOf(SKRect area, int print) => HashCode.Combine(area, print, toPixels, Surroundings);

    private SKRect BoundsOf(SKRect area)
    {
        var bounds = new SKRect(float.MaxValue, float.MaxValue, float.MinValue, float.MinValue);
        for (var corner = 0; corner < 4; corner++)
        {
            var (x, y) = (corner < 2 ? area.Left : area.Right, corner % 2 == 0 ? area.Top : area.Bottom);
            // What reaches behind the camera can cover any part of the screen.
            if (DistanceOf(x, y) < SmallestW)
                return SKRect.Create(tiles.Size);
            var point = Project(x, y);
            bounds = new SKRect(Math.Min(bounds.Left, point.X), Math.Min(bounds.Top, point.Y), Math.Max(bounds.Right, point.X), Math.Max(bounds.Bottom, point.Y));
        }
        return SKRect.Inflate(bounds, Fringe, Fringe);
    }

    private SKPoint Project(float x, float y)
    {
        var distance = Math.Max(DistanceOf(x, y), SmallestW);
        return new SKPoint((x * toPixels.M11 + y * toPixels.M21 + toPixels.M41) / distance, (x * toPixels.M12 + y * toPixels.M22 + toPixels.M42) / distance);
    }

    private float DistanceOf(float x, float y) => x * toPixels.M14 + y * toPixels.M24 + toPixels.M44;
}
