using SkiaSharp;

namespace Stage.Drawing;

internal sealed partial class SkiaPainter
{
    // Of what is wider or higher than this, only the part on the screen is kept.
    private const float MostScreens = 1.25f;

    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);
    private static readonly SKSamplingOptions PixelByPixel = new(SKFilterMode.Nearest);

    public override void Image(Sprite sprite, Rect area, in ImageLook look)
    {
        if (look.Tint.A <= 0 || look.Dissolve >= 1 || area.Width <= 0 || area.Height <= 0)
            return;

        var motif = Motif.Of(sprite, sprite.Border == default ? InQuality(look.Backing) : null);
        var bounds = ToArea(motif, area.ToSkia()).MapRect(motif.Bounds);
        if (look.Dissolve > 0)
            canvas.SaveLayer(bounds, null);
        using (TakeTint(look.Tint))
        {
            var (raster, isStretched) = sprite.Border != default ? (NinePieces(motif, area), true) : Whole(motif, area.ToSkia());
            Mark(bounds, HashCode.Combine(raster?.Number, isStretched, look));
        }
        if (look.Dissolve > 0)
        {
            DissolvePattern.EatAway(canvas, bounds, look.Dissolve);
            canvas.Restore();
        }
    }

    public override void Prepare(Sprite drawing, Rect area, PanelLook? backing)
    {
        var motif = Motif.Of(drawing, InQuality(backing));
        if (PixelsCovered(area.ToSkia()) is > 0.25f and var pixels)
            rasters.KeepReady(motif, PixelsPerUnit(motif, pixels));
    }

    private static float PixelsPerUnit(in Motif motif, float pixelsCovered) => MathF.Sqrt(pixelsCovered / (motif.Size.Width * motif.Size.Height));

    private static SKMatrix ToArea(in Motif motif, SKRect area) =>
        SKMatrix.CreateScaleTranslation(area.Width / motif.Size.Width, area.Height / motif.Size.Height, area.Left, area.Top);

    /// <returns>What was painted, if anything, and how: the very raster that was stretched may be the exact one a picture later.</returns>
    private (Raster? Raster, bool IsStretched) Whole(in Motif motif, SKRect area)
    {
        var pixels = PixelsCovered(area);
        if (!(pixels > 0.25f))
            return default;

        Raster? exact = null;
        if (TryFindPose(motif, area, out var pose, out var start))
        {
            if (pose.Pixels == 0 || pose.Seen is { IsEmpty: true })
                return default;
            exact = rasters.Exact(motif, pose);
            // One more picture, to make it crisp as soon as it rests.
            if (exact is null)
                Redraw.Request();
        }

        var raster = rasters.OrStandIn(exact ?? rasters.Near(motif, PixelsPerUnit(motif, pixels)));
        if (raster == exact)
        {
            PutPixels(raster, start);
            return (raster, false);
        }
        canvas.Save();
        canvas.Concat(ToArea(motif, area).PreConcat(raster.ToMotif));
        canvas.DrawImage(raster.Image, 0, 0, Smooth, paint);
        canvas.Restore();
        return (raster, true);
    }

    /// <returns>False where exact pixels are not worth it: in perspective, and for turned pictures that are pixels themselves.</returns>
    private bool TryFindPose(in Motif motif, SKRect area, out Pose pose, out SKPointI start)
    {
        (pose, start) = (default, default);
        if (IsUpright)
        {
            var pixels = Pixels(area);
            (pose, start) = (Pose.Upright(pixels.Width, pixels.Height), pixels.Location);
        }
        else if (IsFlat && motif.IsDrawing)
        {
            var corner = Project(area.Left, area.Top);
            start = SKPointI.Round(corner);
            pose = new Pose(Eighths(Project(area.Right, area.Top) - corner), Eighths(Project(area.Left, area.Bottom) - corner), Eighths(corner - (SKPoint)start));
        }
        else
        {
            return false;
        }

        var (all, screen) = (pose.PixelsOf(motif), SKRectI.Create(new SKPointI(-start.X, -start.Y), tiles.Size));
        if (all.Width > screen.Width * MostScreens || all.Height > screen.Height * MostScreens)
            pose = pose with { Seen = SKRectI.Intersect(all, screen) };
        return true;

        // Finer than the eye sees, and coarser than rounding errors.
        static SKPoint Eighths(SKPoint way) => new(MathF.Round(way.X * 8) / 8, MathF.Round(way.Y * 8) / 8);
    }

    private void PutPixels(Raster raster, SKPointI start)
    {
        canvas.ResetMatrix();
        canvas.DrawImage(raster.Image, start.X + raster.Corner.X, start.Y + raster.Corner.Y, PixelByPixel, paint);
        canvas.SetMatrix((SKMatrix44)toPixels);
    }

    /// <summary>The border keeps its size in the units that are painted in, so the raster is drawn in its own pixels.</summary>
    private Raster NinePieces(in Motif motif, Rect area)
    {
        // It stays stretched when it rests, so it leans to the finer size.
        var raster = rasters.Awaited(rasters.Near(motif, 1.09f * MathF.Sqrt(PixelsCovered(SKRect.Create(1, 1)))));
        var (border, margin, image) = (motif.Sprite!.Border, Raster.Margin, raster.Image);
        var scale = raster.Pose.Across.X / motif.Size.Width;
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
        return raster;
    }

    /// <summary>The size of the area's picture on the screen.</summary>
    private float PixelsCovered(SKRect area)
    {
        var (a, b) = (Project(area.Left, area.Top), Project(area.Right, area.Top));
        var (c, d) = (Project(area.Right, area.Bottom), Project(area.Left, area.Bottom));
        var (across, down) = (c - a, d - b);
        return Math.Abs(across.X * down.Y - across.Y * down.X) / 2;
    }

    /// <summary>Makes the paint ready for a raster, whose clear margin smooths its edges.</summary>
    /// <returns>To be disposed after painting.</returns>
    private SKColorFilter? TakeTint(Colour tint)
    {
        var filter = tint is { R: 1, G: 1, B: 1 } ? null : SKColorFilter.CreateBlendMode((tint with { A = 1 }).ToSkia(), SKBlendMode.Modulate);
        paint.Reset();
        paint.ColorFilter = filter;
        paint.Color = SKColors.White.WithAlpha((byte)MathF.Round(Math.Min(1, tint.A) * 255));
        return filter;
    }
}
