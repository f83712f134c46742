using SkiaSharp;

namespace Stage.Drawing;

internal sealed partial class SkiaPainter
{
    private const int SmallestKeptPanel = 64 * 64;

    private readonly PanelBrush panels;

    public override void Panel(Rect area, PanelLook look, Colour tint)
    {
        if (tint.A <= 0 || area.Width <= 0 || area.Height <= 0)
            return;
        if (!PaintKeptPanel(area.ToSkia(), look, tint))
            panels.Paint(Snapped(area), look, tint, IsUpright ? toPixels.M11 / toPixels.M44 : 0);
    }

    /// <summary>
    /// A gradient over a large area takes the processor many milliseconds, copying its pixels takes one. So such panels
    /// are painted once for each size.
    /// </summary>
    private bool PaintKeptPanel(SKRect area, PanelLook look, Colour tint)
    {
        if (look.Fill is not { Kind: not FillKind.Solid } || !IsUpright)
            return false;
        var pixels = Pixels(area);
        if (pixels.Width * pixels.Height < SmallestKeptPanel)
            return false;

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
