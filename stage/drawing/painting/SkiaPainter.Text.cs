/*
 * Paints a laid-out text from back to front: plates, then letters, then icons. Letters are marked
 * here, while Panel and Image mark what they paint themselves.
 */
using SkiaSharp;

namespace Stage.Drawing;

internal sealed partial class SkiaPainter
{
    // Skia thins the soft pixels of dark letters until regular type looks light and grey. It leaves filtered masks alone.
    private static readonly SKMaskFilter FullWeight = SKMaskFilter.CreateGamma(0.9f);

    public override void Text(TextLayout text, Vector2 topLeft, Colour tint)
    {
        if (tint.A <= 0)
            return;

        foreach (var plate in text.Plates)
            Panel(plate.Area.MovedBy(topLeft), plate.Look, tint);
        foreach (var letters in text.Letters)
        {
            if (((SkiaLetters)letters).Blob is not { } blob)
                continue;
            // Panel and the letters before use the same paint, and can leave a colour filter or
            // mask filter in it.
            paint.Reset();
            paint.IsAntialias = true;
            var colour = letters.Colour * tint;
            paint.Color = colour.ToSkia();
            paint.MaskFilter = colour.G < 0.5f ? FullWeight : null;
            var bounds = blob.Bounds;
            // The blob's bounds are relative to its origin, so they move to where it is drawn.
            bounds.Offset(topLeft.X, -topLeft.Y);
            Mark(bounds, HashCode.Combine(letters, tint));
            canvas.DrawText(blob, topLeft.X, -topLeft.Y, paint);
        }
        foreach (var icon in text.Icons)
            Image(icon.Sprite, icon.Area.MovedBy(topLeft), new ImageLook(icon.Tint * tint));
    }
}
