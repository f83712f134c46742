using SkiaSharp;
using Stage.Drawing;

namespace Stage.Press;

/// <summary>A drawing as one of the pictures that an icon is made of.</summary>
internal static class IconPicture
{
    /// <param name="share">How much of the picture's width the drawing takes, in its middle.</param>
    public static byte[] Png(PackedDrawing drawing, int side, float share = 1)
    {
        using var surface = SKSurface.Create(new SKImageInfo(side, side));
        surface.Canvas.Translate(side * (1 - share) / 2, side * (1 - share) / 2);
        surface.Canvas.Scale(side * share / drawing.Width, side * share / drawing.Height);
        surface.Canvas.DrawPicture(drawing.Picture);
        using var image = surface.Snapshot();
        using var png = image.Encode();
        return png.ToArray();
    }
}
