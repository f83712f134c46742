using SkiaSharp;

namespace Stage.Drawing;

/// <summary>A texture that can be made into pixels of any size.</summary>
internal abstract class SkiaTexture(string name, float width, float height) : Texture(name, width, height)
{
    /// <summary>A tighter one isn't worth the time that it takes.</summary>
    private static readonly SKPngEncoderOptions QuickPng = new(SKPngEncoderFilterFlags.Up, zLibLevel: 1);

    /// <summary>Unlike a picture made of pixels, a drawing is sharp at every angle, and nobody can free it while it is painted.</summary>
    public virtual bool IsDrawing => false;

    /// <summary>Paints a part of the texture at its own size, with the part's top left corner at the origin. Called on any thread.</summary>
    public abstract void Paint(SKCanvas canvas, Rect area);

    public override byte[] ToPng(float scale = 1)
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)MathF.Ceiling(Width * scale), (int)MathF.Ceiling(Height * scale)));
        surface.Canvas.Scale(scale);
        Paint(surface.Canvas, new Rect(0, 0, Width, Height));
        using var image = surface.Snapshot();
        using var pixels = image.PeekPixels();
        using var png = pixels.Encode(QuickPng)!;
        return png.ToArray();
    }
}

internal sealed class PixelTexture(string name, SKImage image) : SkiaTexture(name, image.Width, image.Height)
{
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    /// <summary>
    /// The picture, its half, the half of that and so on. So it is smooth where a large picture is shown small, and painting takes as
    /// long as what is shown has pixels. The painting library would make them in the frame that needs them.
    /// </summary>
    private readonly SKImage[] sizes = [.. WithSmaller(image)];

    public override void Paint(SKCanvas canvas, Rect area)
    {
        var pixels = SKRectI.Round(SKRect.Create(area.Left, image.Height - area.Top, area.Width, area.Height));
        if (pixels == image.Info.Rect)
        {
            canvas.DrawImage(SizeFor(canvas.TotalMatrix), image.Info.Rect, Smooth);
            return;
        }
        // Cut out first: a smooth enlargement would mix in what lies beside the area.
        using var part = image.Subset(pixels);
        canvas.DrawImage(part, 0, 0, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }

    protected override void Free() => Array.ForEach(sizes, static size => size.Dispose());

    private static IEnumerable<SKImage> WithSmaller(SKImage image)
    {
        yield return image;
        while (Math.Min(image.Width, image.Height) > 1)
            yield return image = Half(image);
    }

    private static SKImage Half(SKImage image)
    {
        var info = new SKImageInfo((image.Width + 1) / 2, (image.Height + 1) / 2, SKImageInfo.PlatformColorType, SKAlphaType.Premul);
        var half = PixelMemory.NewImage(info, out var pixels);
        using var target = SKSurface.Create(info, pixels);
        target.Canvas.Clear();
        // Each pixel is the mean of four.
        target.Canvas.DrawImage(image, info.Rect, Smooth);
        return half;
    }

    /// <summary>The smallest that has a pixel for each of the canvas.</summary>
    private SKImage SizeFor(in SKMatrix toPixels)
    {
        var shown = Math.Max(toPixels.MapVector(image.Width, 0).Length, toPixels.MapVector(0, image.Height).Length * image.Width / image.Height);
        return Array.FindLast(sizes, size => size.Width >= shown) ?? image;
    }
}

internal sealed class DrawingTexture(string name, PackedDrawing drawing) : SkiaTexture(name, drawing.Width, drawing.Height)
{
    public override bool IsDrawing => true;

    public override void Paint(SKCanvas canvas, Rect area) =>
        canvas.DrawPicture(drawing.Picture, -area.Left, area.Top - Height);
}
