using SkiaSharp;

namespace Stage.Drawing;

/// <summary>A texture that can be made into pixels of any size.</summary>
internal abstract class SkiaTexture(string name, float width, float height) : Texture(name, width, height)
{
    /// <summary>Paints the whole texture at its own size, its top left corner at the origin. Called on any thread.</summary>
    public abstract void Paint(SKCanvas canvas);

    public override byte[] ToPng()
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)MathF.Ceiling(Width), (int)MathF.Ceiling(Height)));
        Paint(surface.Canvas);
        using var image = surface.Snapshot();
        return image.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }
}

internal sealed class PixelTexture(string name, SKImage image) : SkiaTexture(name, image.Width, image.Height)
{
    // Takes the mean of many pixels where a large picture is shown small.
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    public override void Paint(SKCanvas canvas) => canvas.DrawImage(image, 0, 0, Smooth);
}

internal sealed class DrawingTexture(string name, PackedDrawing drawing) : SkiaTexture(name, drawing.Width, drawing.Height)
{
    public override void Paint(SKCanvas canvas) => canvas.DrawPicture(drawing.Picture);
}
