using SkiaSharp;

namespace Stage.Drawing;

/// <summary>A sprite as plain pixels, for systems that want a picture themselves: the mouse cursor, the window's icon.</summary>
internal static class SpritePixels
{
    /// <summary>Blue, green, red and alpha, not multiplied.</summary>
    public static SKBitmap Of(Sprite sprite, float scale)
    {
        var size = sprite.Area.Size * scale;
        var bitmap = new SKBitmap(new SKImageInfo(
            Math.Max(1, (int)MathF.Round(size.X)), Math.Max(1, (int)MathF.Round(size.Y)), SKColorType.Bgra8888, SKAlphaType.Premul));
        bitmap.Erase(SKColors.Transparent);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Scale(bitmap.Width / sprite.Area.Width, bitmap.Height / sprite.Area.Height);
            ((SkiaTexture)sprite.Texture).Paint(canvas, sprite.Area);
        }

        var plain = new SKBitmap(bitmap.Info.WithAlphaType(SKAlphaType.Unpremul));
        using (bitmap)
        using (var pixels = bitmap.PeekPixels())
            pixels.ReadPixels(plain.Info, plain.GetPixels(), plain.RowBytes);
        return plain;
    }
}
