using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Stage.Drawing;

internal sealed partial class SkiaPainter
{
    private const int SmallestKeptGradient = 64 * 64;

    // Beyond this, a plain fill is quicker than a copy, and the shadow is a small part of the work.
    private const int LargestKeptForShadow = 256 * 256;

    // One for each look, since what is kept as pixels is filed under it.
    private static readonly ConditionalWeakTable<PanelLook, PanelLook> PlainLooks = [];

    private readonly PanelBrush panels;

    public override void Panel(Rect area, PanelLook look, Colour tint)
    {
        if (tint.A <= 0 || area.Width <= 0 || area.Height <= 0)
            return;
        look = InQuality(look);

        // Painted directly, a panel differs faintly from its kept pixels.
        var kept = PaintKeptPanel(area.ToSkia(), look, tint);
        Mark(area.Grown(look.Reach).ToSkia(), HashCode.Combine(look, tint, kept?.Number));
        if (kept is null)
            panels.Paint(Snapped(area), look, tint, IsUpright ? toPixels.M11 / toPixels.M44 : 0);
    }

    [return: NotNullIfNotNull(nameof(look))]
    private PanelLook? InQuality(PanelLook? look) => IsPlain && look is { Shadows.Count: > 0 }
        ? PlainLooks.GetValue(look, static look => look with { Shadows = [.. look.Shadows.Where(static shadow => shadow.Blur <= 0)] })
        : look;

    /// <summary>
    /// A gradient over a large area, or a soft shadow under each row of a list, takes the processor many milliseconds; copying
    /// the pixels takes one. So such panels are painted once for each size.
    /// </summary>
    /// <returns>None if it has not been painted.</returns>
    private Raster? PaintKeptPanel(SKRect area, PanelLook look, Colour tint)
    {
        var pixels = IsUpright ? Pixels(area) : default;
        if (pixels is not { Width: > 0, Height: > 0 } || !IsWorthKeeping(look, (long)pixels.Width * pixels.Height))
            return null;

        var scale = toPixels.M11 / toPixels.M44;
        var motif = new Motif(null, look, new SKSize(pixels.Width / scale, pixels.Height / scale));
        if (!TryFindPose(motif, area, out var pose, out var start))
            return null;
        if (rasters.Exact(motif, pose) is not { } raster)
        {
            // One more picture, to keep it as soon as it rests.
            Redraw.Request();
            return null;
        }

        using (TakeTint(tint))
            PutPixels(rasters.Awaited(raster), start);
        return raster;
    }

    private static bool IsWorthKeeping(PanelLook look, long pixelCount)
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
}
