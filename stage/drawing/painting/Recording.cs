using SkiaSharp;

namespace Stage.Drawing;

/// <summary>One picture of the screen, written down but not yet painted.</summary>
internal sealed class Recording(SKPicture picture, Tiles tiles) : IDisposable
{
    public SKPicture Picture => picture;

    public Tiles Tiles => tiles;

    /// <summary>Paints with the processor, and only where the pixels don't show it already.</summary>
    /// <param name="shown">The tiles of the picture that the pixels hold, if they hold one.</param>
    /// <returns>What was painted.</returns>
    public List<SKRectI> PaintOver(Tiles? shown, SKImageInfo info, nint pixels, int rowBytes)
    {
        var changed = tiles.ChangedSince(shown).ConvertAll(strip => SKRectI.Intersect(strip, info.Rect));
        changed.RemoveAll(static strip => strip.Width <= 0 || strip.Height <= 0);
        Strips.Paint(info, pixels, rowBytes, changed, canvas =>
        {
            canvas.Clear();
            canvas.DrawPicture(picture);
        });
        return changed;
    }

    public void Dispose() => picture.Dispose();
}
