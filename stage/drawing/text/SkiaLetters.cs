using SkiaSharp;

namespace Stage.Drawing;

/// <summary>All letters of one colour in a text, made into one drawable when they are first painted: most are only measured.</summary>
internal sealed class SkiaLetters(Colour colour) : PlacedLetters(colour)
{
    private readonly List<PlacedWord> words = [];

    public SKTextBlob? Blob => field ??= Build();

    /// <param name="word">Its glyphs.</param>
    /// <param name="font">In the size of the letters.</param>
    /// <param name="start">Its left end on the baseline.</param>
    /// <param name="spacing">Behind each glyph, beside the usual.</param>
    public void Add(ShapedWord word, SKFont font, Vector2 start, float spacing)
    {
        if (word.Glyphs.Length > 0)
            words.Add(new PlacedWord(word, font, start, spacing));
    }

    private SKTextBlob? Build()
    {
        using var builder = new SKTextBlobBuilder();
        foreach (var word in words)
            builder.AddPositionedRun(word.Word.Glyphs, word.Font, word.PlaceGlyphs());
        return builder.Build();
    }

    private readonly record struct PlacedWord(ShapedWord Word, SKFont Font, Vector2 Start, float Spacing)
    {
        public SKPoint[] PlaceGlyphs()
        {
            var places = new SKPoint[Word.Places.Length];
            for (var index = 0; index < places.Length; index++)
                places[index] = new SKPoint(Start.X + Word.Places[index].X * Font.Size + Spacing * index, -Start.Y - Word.Places[index].Y * Font.Size);
            return places;
        }
    }
}
