using SkiaSharp;

namespace Stage.Drawing;

internal sealed partial class SkiaPainter
{
    private const int SmallestKeptGradient = 64 * 64;

    // Beyond this, a plain fill is quicker than a copy, and the shadow is a small part of the work.
    private const int LargestKeptForShadow = 256 * 256;

    private readonly PanelBrush panels;

    public override void Panel(Rect area, PanelLook look, Colour tint)
    {
        if (tint.A <= 0 || area.Width <= 0 || area.Height <= 0)
            return;
        if (!PaintKeptPanel(area.ToSkia(), look, tint))
            panels.Paint(Snapped(area), look, tint, IsUpright ? toPixels.M11 / toPixels.M44 : 0);
    }

    /// <summary>
    /// A gradient over a large area, or a soft shadow under each row of a list, takes the processor many milliseconds; copying
    /// the pixels takes one. So such panels are painted once for each size.
    /// </summary>
    private bool PaintKeptPanel(SKRect area, PanelLook look, Colour tint)
    {
        var pixels = IsUpright ? Pixels(area) : default;
        return pixels is { Width: > 0, Height: > 0 } && IsWorthKeeping(look, pixels.Width * pixels.Height) && PaintKeptPanel(pixels, look, tint);
    }

    private static bool IsWorthKeeping(PanelLook look, int pixelCount)
    {
        if (look.Fill is { Kind: not FillKind.Solid } && pixelCount >= SmallestKeptGradient)
            return true;
        for (var i = 0; i < look.Shadows.Count; i++)
        {
            if (look.Shadows[i].Blur > 0)
                return pixelCount <= LargestKeptForShadow;
        }
        return false;
    }

    private bool PaintKeptPanel(SKRectI pixels, PanelLook look, Colour tint)
    {
        var scale = toPixels.M11 / toPixels.M44;
        var margin = (int)MathF.Ceiling(look.Reach * scale) + (look.Reach > 0 ? 1 : 0);
        var raster = rasters.Exact((look, scale), pixels.Width, pixels.Height, margin, canvas =>
        {
            using var brush = new PanelBrush(canvas);
            canvas.Scale(scale);
            brush.Paint(SKRect.Create(pixels.Width / scale, pixels.Height / scale), look, Colour.White, scale);
        });
        if (raster is null)
            return false;

        using var filter = TintOf(tint);
        paint.Reset();
        paint.ColorFilter = filter;
        paint.Color = SKColors.White.WithAlpha((byte)MathF.Round(Math.Min(1, tint.A) * 255));
        PutPixels(raster, pixels.Left, pixels.Top);
        return true;
    }
}
