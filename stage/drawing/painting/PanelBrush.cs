/*
 * Draws a panel in layers: shadows first, then the fill, then the edges over both. One paint and
 * one round rectangle serve all layers, so each step resets the paint and sets the shape anew
 * before it draws. Lengths are snapped to whole pixels by the scale that Paint stores first.
 * Gradients are laid over the panel's full rectangle, whatever a layer cuts off it.
 */
using SkiaSharp;

namespace Stage.Drawing;

/// <summary>Paints panels in the space that the canvas has, with y pointing down.</summary>
internal sealed class PanelBrush(SKCanvas canvas) : IDisposable
{
    private readonly SKPaint paint = new();
    private readonly SKRoundRect roundRect = new();
    private readonly SKPoint[] radii = new SKPoint[4];
    private float pixelsPerUnit;

    /// <param name="scale">Pixels for one unit where the rectangle lies on whole pixels, so that its lines can too; else 0.</param>
    public void Paint(SKRect rect, PanelLook look, Colour tint, float scale)
    {
        pixelsPerUnit = scale;
        foreach (var shadow in look.Shadows)
            Cast(shadow, rect, look.Radius, tint);
        if (look.Fill is { } fill)
            FillPanel(fill, rect, look, tint);
        foreach (var edge in look.Edges)
            Draw(Crisp(edge), rect, look.Radius, tint);
    }

    /// <summary>
    /// Even the thinnest line keeps one pixel: at 2 pixels a unit, a width of 0.2 would round to 0
    /// and becomes 0.5.
    /// </summary>
    private Edge Crisp(in Edge edge) =>
        pixelsPerUnit > 0 ? edge with { Inset = Whole(edge.Inset), Width = Math.Max(Whole(edge.Width), 1 / pixelsPerUnit) } : edge;

    /// <summary>
    /// Halves go outward on both sides of zero: at scale 2, 1.25 becomes 1.5 and -1.25 becomes
    /// -1.5.
    /// </summary>
    private float Whole(float length) => pixelsPerUnit > 0 ? MathF.Round(length * pixelsPerUnit, MidpointRounding.AwayFromZero) / pixelsPerUnit : length;

    private void Cast(in Shadow shadow, SKRect rect, Corners radius, Colour tint)
    {
        var spread = Whole(shadow.Spread);
        // The look counts y upward, the canvas downward. The rectangle is a copy, so moving it
        // leaves the caller's alone.
        rect.Offset(Whole(shadow.Offset.X), -Whole(shadow.Offset.Y));
        rect.Inflate(spread, spread);
        using var blur = shadow.Blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, shadow.Blur / 2) : null;
        paint.Reset();
        paint.IsAntialias = true;
        paint.MaskFilter = blur;
        paint.Color = (shadow.Colour * tint).ToSkia();
        canvas.DrawRoundRect(RoundRect(rect, radius.Grown(spread)), paint);
    }

    private void FillPanel(Fill fill, SKRect rect, PanelLook look, Colour tint)
    {
        // Below a line along the rim the fill ends in the line's middle: it would shine through the rim's soft pixels.
        var hidden = 0f;
        // Takes the line that reaches furthest in: inset 0 and width 2 hide 1. Dashed lines don't
        // count, as the fill shows through their gaps, nor do those that start inside the rim.
        foreach (var edge in look.Edges)
            if (Crisp(edge) is { Inset: <= 0, Dash: 0 } line && line.Inset + line.Width > 0)
                hidden = Math.Max(hidden, (line.Inset + line.Width) / 2);

        // Made before the rectangle shrinks, so that the gradient still spans the whole panel.
        using var shader = ShaderOf(fill, rect, tint);
        Prepare(fill, shader, tint);
        rect.Inflate(-hidden, -hidden);
        canvas.DrawRoundRect(RoundRect(rect, look.Radius.Grown(-hidden)), paint);
    }

    private void Draw(in Edge edge, SKRect rect, Corners radius, Colour tint)
    {
        // A stroke lies half on each side of its path, while the inset counts to its outer side:
        // inset 1 and width 2 put the path 2 inside the rim.
        var toMiddle = edge.Inset + edge.Width / 2;
        using var shader = ShaderOf(edge.Fill, rect, tint);
        rect.Inflate(-toMiddle, -toMiddle);
        using var dashes = edge.Dash > 0 ? DashesFor(edge.Dash, rect, radius) : null;
        // Resets the paint, so stroke, width and dashes have to come after it.
        Prepare(edge.Fill, shader, tint);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = edge.Width;
        paint.PathEffect = dashes;
        canvas.DrawRoundRect(RoundRect(rect, radius.Grown(-toMiddle)), paint);
    }

    private void Prepare(Fill fill, SKShader? shader, Colour tint)
    {
        paint.Reset();
        paint.IsAntialias = true;
        paint.Shader = shader;
        paint.IsDither = shader is not null;
        // A shader's stops carry the tint already; white keeps the paint from changing them again.
        paint.Color = shader is null ? (fill.Stops[0].Colour * tint).ToSkia() : SKColors.White;
    }

    /// <summary>None for a single colour.</summary>
    private static SKShader? ShaderOf(Fill fill, SKRect rect, Colour tint)
    {
        if (fill.Kind == FillKind.Solid)
            return null;

        var colours = new SKColor[fill.Stops.Count];
        var places = new float[fill.Stops.Count];
        for (var index = 0; index < colours.Length; index++)
            (colours[index], places[index]) = ((fill.Stops[index].Colour * tint).ToSkia(), fill.Stops[index].Place);

        // From fractions of the area, y up, to the place of the panel.
        var toArea = new SKMatrix(rect.Width, 0, rect.Left, 0, -rect.Height, rect.Bottom, 0, 0, 1);
        var (from, to) = (new SKPoint(fill.From.X, fill.From.Y), new SKPoint(fill.To.X, fill.To.Y));
        // The radius is a fraction of the width, so the matrix stretches the circle to an ellipse
        // on a panel that isn't square.
        return fill.Kind == FillKind.Linear
            ? SKShader.CreateLinearGradient(from, to, colours, places, SKShaderTileMode.Clamp, toArea)
            : SKShader.CreateRadialGradient(from, to.X - from.X, colours, places, SKShaderTileMode.Clamp, toArea);
    }

    /// <summary>A whole number of dashes goes round the panel.</summary>
    private static SKPathEffect DashesFor(float length, SKRect rect, Corners radius)
    {
        var largest = Math.Min(rect.Width, rect.Height) / 2;
        var corners = Math.Min(radius.TopLeft, largest) + Math.Min(radius.TopRight, largest)
            + Math.Min(radius.BottomRight, largest) + Math.Min(radius.BottomLeft, largest);
        // Each rounded corner swaps two straight pieces of its radius for a quarter circle, which
        // saves 2 - π/2 radii.
        var way = 2 * (rect.Width + rect.Height) - corners * (2 - MathF.PI / 2);
        // A way of 100 with length 6 has room for 8.33 pairs; it takes 8, each 12.5 long. Max
        // keeps at least one pair on a tiny panel.
        var pair = way / Math.Max(1, MathF.Round(way / (2 * length)));
        return SKPathEffect.CreateDash([pair * 0.55f, pair * 0.45f], 0);
    }

    /// <summary>
    /// Hands out the one shared object: it holds only until the next call, and the caller must not
    /// dispose of it.
    /// </summary>
    public SKRoundRect RoundRect(SKRect rect, Corners radius)
    {
        // No corner exceeds half the shorter side, so 30 on a panel of 100 by 20 becomes 10. A
        // rectangle shrunk below nothing gets 0.
        var largest = Math.Max(0, Math.Min(rect.Width, rect.Height) / 2);
        radii[0] = Corner(radius.TopLeft);
        radii[1] = Corner(radius.TopRight);
        radii[2] = Corner(radius.BottomRight);
        radii[3] = Corner(radius.BottomLeft);
        roundRect.SetRectRadii(rect, radii);
        return roundRect;

        SKPoint Corner(float wanted) => new(Math.Min(wanted, largest), Math.Min(wanted, largest));
    }

    public void Dispose()
    {
        paint.Dispose();
        roundRect.Dispose();
    }
}
