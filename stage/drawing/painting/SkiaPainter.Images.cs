using System.Numerics;
using SkiaSharp;

namespace Stage.Drawing;

internal sealed partial class SkiaPainter
{
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);
    private static readonly SKSamplingOptions PixelByPixel = new(SKFilterMode.Nearest);

    public override void Image(Sprite sprite, Rect area, in ImageLook look)
    {
        if (look.Tint.A <= 0 || look.Dissolve >= 1 || area.Width <= 0 || area.Height <= 0)
            return;

        if (look.Dissolve > 0)
            canvas.SaveLayer(area.ToSkia(), null);
        using (var tint = TintOf(look.Tint))
        {
            paint.Reset();
            paint.IsAntialias = true;
            paint.ColorFilter = tint;
            paint.Color = SKColors.White.WithAlpha((byte)MathF.Round(Math.Min(1, look.Tint.A) * 255));
            if (sprite.Border != default)
                NinePieces(sprite, area);
            else
                Whole(sprite, area.ToSkia());
        }
        if (look.Dissolve > 0)
        {
            DissolvePattern.EatAway(canvas, area.ToSkia(), look.Dissolve);
            canvas.Restore();
        }
    }

    private void Whole(Sprite sprite, SKRect area)
    {
        if (IsUpright)
        {
            var pixels = Pixels(area);
            if (pixels.Width <= 0 || pixels.Height <= 0)
                return;
            if (rasters.Exact(sprite, pixels.Width, pixels.Height) is { } exact)
            {
                PutPixels(exact, pixels.Left, pixels.Top);
                return;
            }
        }

        var units = sprite.Area.Width * sprite.Area.Height;
        var raster = rasters.AtLeast(sprite, MathF.Sqrt(PixelsCovered(area) / units), out var scale);
        var marginX = raster.Margin * area.Width / (sprite.Area.Width * scale);
        var marginY = raster.Margin * area.Height / (sprite.Area.Height * scale);
        var target = SKRect.Create(
            area.Left - marginX,
            area.Top - marginY,
            raster.Image.Width * area.Width / (sprite.Area.Width * scale),
            raster.Image.Height * area.Height / (sprite.Area.Height * scale));
        canvas.DrawImage(raster.Image, target, Smooth, paint);
    }

    private void PutPixels(Raster raster, int left, int top)
    {
        canvas.ResetMatrix();
        canvas.DrawImage(raster.Image, left - raster.Margin, top - raster.Margin, PixelByPixel, paint);
        canvas.SetMatrix((SKMatrix44)toPixels);
    }

    /// <summary>The border keeps its size in the units that are painted in, so the raster is drawn in its own pixels.</summary>
    private void NinePieces(Sprite sprite, Rect area)
    {
        var raster = rasters.AtLeast(sprite, MathF.Sqrt(PixelsCovered(SKRect.Create(1, 1))), out var scale);
        var (border, margin, image) = (sprite.Border, raster.Margin, raster.Image);
        var centre = new SKRectI(
            margin + (int)MathF.Round(border.Left * scale),
            margin + (int)MathF.Round(border.Top * scale),
            image.Width - margin - (int)MathF.Round(border.Right * scale),
            image.Height - margin - (int)MathF.Round(border.Bottom * scale));
        var target = Snapped(area);
        canvas.Save();
        canvas.Scale(1 / scale);
        canvas.DrawImageNinePatch(
            image,
            centre,
            new SKRect(
                target.Left * scale - margin, target.Top * scale - margin,
                target.Right * scale + margin, target.Bottom * scale + margin),
            SKFilterMode.Linear,
            paint);
        canvas.Restore();
    }

    /// <summary>The size of the area's picture on the screen.</summary>
    private float PixelsCovered(SKRect area)
    {
        var (a, b) = (Project(area.Left, area.Top), Project(area.Right, area.Top));
        var (c, d) = (Project(area.Right, area.Bottom), Project(area.Left, area.Bottom));
        var (across, down) = (c - a, d - b);
        return Math.Abs(across.X * down.Y - across.Y * down.X) / 2;
    }

    private System.Numerics.Vector2 Project(float x, float y)
    {
        var point = System.Numerics.Vector4.Transform(new System.Numerics.Vector4(x, y, 0, 1), toPixels);
        return new System.Numerics.Vector2(point.X, point.Y) / Math.Max(point.W, 1e-6f);
    }

    private static SKColorFilter? TintOf(Colour tint) =>
        tint is { R: 1, G: 1, B: 1 } ? null : SKColorFilter.CreateBlendMode((tint with { A = 1 }).ToSkia(), SKBlendMode.Modulate);
}
