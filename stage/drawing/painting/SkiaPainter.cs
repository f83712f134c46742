using System.Numerics;
using SkiaSharp;

namespace Stage.Drawing;

/// <summary>
/// Paints with Skia, the same way for a window, a graphics card and a picture file.
/// </summary>
/// <remarks>Inside, all shapes have y pointing down, so that letters and pictures stand upright; the matrix turns that back.</remarks>
internal sealed partial class SkiaPainter : Painter, IDisposable
{
    private const float ThickestLine = 4;

    private readonly SKCanvas canvas;
    private readonly RasterCache rasters;
    private readonly Matrix4x4 fromTop;
    private readonly SKPaint paint = new();
    private readonly Stack<Layer> layers = [];
    private Matrix transform = Matrix.Identity;
    private Matrix4x4 toPixels;

    public SkiaPainter(SKCanvas canvas, Tiles tiles, RasterCache rasters)
    {
        this.canvas = canvas;
        this.tiles = tiles;
        this.rasters = rasters;
        panels = new PanelBrush(canvas);
        fromTop = Conversions.FromTop(tiles.Size.Height);
        Transform = Matrix.Identity;
    }

    public override Matrix Transform
    {
        get => transform;
        set
        {
            transform = value;
            toPixels = Conversions.Flip * value.ForRowVectors() * fromTop;
            // Depth plays no part in a flat picture, but Skia drops every group under a matrix that squashes it.
            (toPixels.M13, toPixels.M23, toPixels.M43) = (0, 0, 0);
            toPixels.Z = System.Numerics.Vector4.UnitZ;
            // What is turned moves by whole pixels too, and all of it alike: so its rasters serve wherever it lies.
            if (IsFlat && !IsUpright)
                (toPixels.M41, toPixels.M42) = (MathF.Round(toPixels.M41 / toPixels.M44) * toPixels.M44, MathF.Round(toPixels.M42 / toPixels.M44) * toPixels.M44);
            canvas.SetMatrix((SKMatrix44)toPixels);
        }
    }

    internal override int Depth => layers.Count;

    public override void PushClip(Rect area, Corners radius = default)
    {
        canvas.Save();
        if (radius == default)
            canvas.ClipRect(Snapped(area), SKClipOperation.Intersect, antialias: !IsUpright);
        else
            canvas.ClipRoundRect(panels.RoundRect(Snapped(area), radius), SKClipOperation.Intersect, antialias: true);
        layers.Push(new Layer(PrintOf(area.ToSkia(), radius.GetHashCode())));
    }

    public override void PushSector(Rect area, float degrees)
    {
        // Twice as large, so that the arc passes outside the corners.
        var oval = Rect.Around(area.Centre, area.Size * 2).ToSkia();
        using var builder = new SKPathBuilder();
        builder.MoveTo(oval.MidX, oval.MidY);
        builder.ArcTo(oval, -90, degrees, forceMoveTo: false);
        builder.Close();
        using var sector = builder.Detach();
        canvas.Save();
        canvas.ClipPath(sector, SKClipOperation.Intersect, antialias: true);
        layers.Push(new Layer(PrintOf(oval, degrees.GetHashCode())));
    }

    public override void PushGroup(float alpha)
    {
        paint.Reset();
        paint.Color = SKColors.White.WithAlpha((byte)MathF.Round(Math.Clamp(alpha, 0, 1) * 255));
        canvas.SaveLayer(paint);
        layers.Push(new Layer(HashCode.Combine(Surroundings, alpha)));
    }

    public override void PushMask(Sprite shape, Rect area)
    {
        canvas.Save();
        canvas.ClipRect(area.ToSkia(), SKClipOperation.Intersect, antialias: false);
        canvas.SaveLayer();
        layers.Push(new Layer(PrintOf(area.ToSkia(), shape.GetHashCode()), shape, area, transform));
    }

    public override void Pop()
    {
        if (layers.Pop() is { Mask: { } mask } layer)
        {
            KeepOnlyWithin(mask, layer);
            canvas.Restore();
        }
        canvas.Restore();
        canvas.SetMatrix((SKMatrix44)toPixels);
    }

    private void KeepOnlyWithin(Sprite mask, Layer layer)
    {
        var current = transform;
        paint.Reset();
        paint.BlendMode = SKBlendMode.DstIn;
        canvas.SaveLayer(paint);
        Transform = layer.Transform;
        Image(mask, layer.Area);
        canvas.Restore();
        Transform = current;
    }

    /// <summary>Parallel to the screen: it may be turned, but none of it is nearer than the rest.</summary>
    private bool IsFlat => toPixels.M44 > 0 && Math.Abs(toPixels.M14) < 1e-7f && Math.Abs(toPixels.M24) < 1e-7f;

    /// <summary>Neither turned nor seen in perspective: edges can lie exactly between pixels.</summary>
    private bool IsUpright => IsFlat && toPixels is { M12: 0, M21: 0, M11: > 0, M22: > 0 };

    /// <summary>The area with its edges moved to the nearest whole pixels: no grey seams along panels at rest.</summary>
    private SKRect Snapped(Rect area)
    {
        var rect = area.ToSkia();
        if (!IsUpright)
            return rect;
        var pixels = Pixels(rect);
        var (scaleX, scaleY) = (toPixels.M11 / toPixels.M44, toPixels.M22 / toPixels.M44);
        var (offsetX, offsetY) = (toPixels.M41 / toPixels.M44, toPixels.M42 / toPixels.M44);
        return new SKRect(
            (pixels.Left - offsetX) / scaleX, (pixels.Top - offsetY) / scaleY,
            (pixels.Right - offsetX) / scaleX, (pixels.Bottom - offsetY) / scaleY);
    }

    private SKRectI Pixels(SKRect upright)
    {
        var w = toPixels.M44;
        var (left, right) = Whole((upright.Left * toPixels.M11 + toPixels.M41) / w, upright.Width * toPixels.M11 / w);
        var (top, bottom) = Whole((upright.Top * toPixels.M22 + toPixels.M42) / w, upright.Height * toPixels.M22 / w);
        return new SKRectI(left, top, right, bottom);
    }

    /// <summary>Neighbours share their edge. A hairline keeps its thickness instead, wherever it lies, and never vanishes.</summary>
    private static (int From, int To) Whole(float start, float length)
    {
        if (length is <= 0 or >= ThickestLine)
            return (Nearest(start), Nearest(start + length));
        var thickness = Math.Max(1, Nearest(length));
        var from = Nearest(start + (length - thickness) / 2);
        return (from, from + thickness);

        // Halves go one way, also those that are a rounding error short: else equal things would differ by a pixel.
        static int Nearest(float place) => (int)MathF.Floor(place + 0.501f);
    }

    public void Dispose()
    {
        panels.Dispose();
        paint.Dispose();
    }

    private readonly record struct Layer(int Print, Sprite? Mask = null, Rect Area = default, Matrix Transform = default);
}
