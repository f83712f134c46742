using SkiaSharp;

namespace Stage.Drawing;

/// <summary>What a <see cref="Raster"/> shows: a panel, a sprite, or a sprite on a panel. Its top left corner is the origin, and y points down.</summary>
internal readonly record struct Motif(Sprite? Sprite, PanelLook? Panel, SKSize Size)
{
    public static Motif Of(Sprite sprite, PanelLook? backing = null) => new(sprite, backing, new SKSize(sprite.Area.Width, sprite.Area.Height));

    /// <summary>What stays the same while a panel grows.</summary>
    public object Source => (object?)Sprite ?? Panel!;

    public bool IsDrawing => Sprite?.Texture is SkiaTexture { IsDrawing: true };

    /// <summary>With shadows and outer lines.</summary>
    public SKRect Bounds => SKRect.Inflate(SKRect.Create(Size), Panel?.Reach ?? 0, Panel?.Reach ?? 0);

    /// <summary>Each scene may cut a sprite of its own from the same drawing: they share their pixels.</summary>
    public bool Equals(Motif other) =>
        ReferenceEquals(Sprite?.Texture, other.Sprite?.Texture) && Sprite?.Area == other.Sprite?.Area && Panel == other.Panel && Size == other.Size;

    public override int GetHashCode() => HashCode.Combine(Sprite?.Texture, Sprite?.Area, Panel, Size);

    /// <summary>Called on any thread.</summary>
    public void Paint(SKCanvas canvas, in Pose pose)
    {
        var area = SKRect.Create(Size);
        if (Panel is not null)
        {
            using var brush = new PanelBrush(canvas);
            brush.Paint(area, Panel, Colour.White, pose.IsUpright ? pose.Across.X / Size.Width : 0);
        }
        if (Sprite is not null)
        {
            canvas.ClipRect(area, antialias: !pose.IsUpright);
            ((SkiaTexture)Sprite.Texture).Paint(canvas, Sprite.Area);
        }
    }
}
