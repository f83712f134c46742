using SkiaSharp;

namespace Stage.Drawing;

/// <summary>A texture that can be made into pixels of any size.</summary>
internal abstract class SkiaTexture(string name, float width, float height) : Texture(name, width, height)
{
    /// <summary>Unlike a picture made of pixels, a drawing is sharp at every angle, and nobody can free it while it is painted.</summary>
    public virtual bool IsDrawing => false;

    /// <summary>Paints a part of the texture at its own size, with the part's top left corner at the origin. Called on any thread.</summary>
    public abstract void Paint(SKCanvas canvas, Rect area);

    public override byte[] ToPng()
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)MathF.Ceiling(Width), (int)MathF.Ceiling(Height)));
        Paint(surface.Canvas, new Rect(0, 0, Width, Height));
        using var image = surface.Snapshot();
        return image.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }
}

internal sealed class PixelTexture(string name, SKImage image) : SkiaTexture(name, image.Width, image.Height)
{
    // Takes the mean of many pixels where a large picture is shown small.
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    public override void Paint(SKCanvas canvas, Rect area)
    {
        var pixels = SKRectI.Round(SKRect.Create(area.Left, image.Height - area.Top, area.Width, area.Height));
        if (pixels == image.Info.Rect)
        {
            canvas.DrawImage(image, 0, 0, Smooth);
            return;
        }
        // Cut out first: a smooth enlargement would mix in what lies beside the area.
        using var part = image.Subset(pixels);
        canvas.DrawImage(part, 0, 0, Smooth);
    }

    protected override void Free() => image.Dispose();
}

internal sealed class DrawingTexture(string name, PackedDrawing drawing) : SkiaTexture(name, drawing.Width, drawing.Height)
{
    public override bool IsDrawing => true;

    public override void Paint(SKCanvas canvas, Rect area) =>
        canvas.DrawPicture(drawing.Picture, -area.Left, area.Top - Height);
}
