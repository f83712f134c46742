using System.Numerics;
using SkiaSharp;

namespace Stage.Drawing;

/// <summary>The border to Skia, whose y points down.</summary>
internal static class Conversions
{
    public static SKColor ToSkia(this Colour colour)
    {
        var bytes = (ByteColour)colour;
        return new SKColor(bytes.R, bytes.G, bytes.B, bytes.A);
    }

    public static SKPoint ToSkia(this Vector2 point) => new(point.X, -point.Y);

    public static SKRect ToSkia(this Rect area) => new(area.Left, -area.Top, area.Right, -area.Bottom);

    /// <summary>For row vectors: turns what <see cref="ToSkia(Rect)"/> gives back to y up.</summary>
    public static readonly Matrix4x4 Flip = Matrix4x4.CreateScale(1, -1, 1);

    /// <summary>Turns screen pixels, counted from the bottom, into rows counted from the top.</summary>
    public static Matrix4x4 FromTop(int height) => Flip * Matrix4x4.CreateTranslation(0, height, 0);
}
