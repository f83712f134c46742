using SkiaSharp;

namespace Stage.Drawing;

/// <summary>All letters of one colour in a text, made into one drawable when they are first painted: most are only measured.</summary>
internal sealed class SkiaLetters(Colour colour) : PlacedLetters(colour)
{
    private readonly List<(SKFont Font, ushort[] Glyphs, SKPoint[] Places)> words = [];

    public SKTextBlob? Blob => field ??= Build();

    public void Add(SKFont font, ushort[] glyphs, SKPoint[] places)
    {
        if (glyphs.Length > 0)
            words.Add((font, glyphs, places));
    }

    private SKTextBlob? Build()
    {
        using var builder = new SKTextBlobBuilder();
        foreach (var (font, glyphs, places) in words)
            builder.AddPositionedRun(glyphs, font, places);
        return builder.Build();
    }
}
