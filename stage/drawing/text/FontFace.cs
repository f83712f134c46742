using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;
using Buffer = HarfBuzzSharp.Buffer;

namespace Stage.Drawing;

/// <summary>
/// One font file. Kerning and joined letters come from HarfBuzz, since Skia places glyph after glyph by width alone;
/// words are remembered, because the same ones are measured again and again.
/// </summary>
internal sealed class FontFace
{
    private const int MostWords = 4096;
    private const int BlanksInTab = 4;

    private readonly SKTypeface typeface;
    private readonly Font shaper;
    private readonly float unitsPerEm;
    private readonly Buffer buffer = new();
    private readonly Dictionary<string, ShapedWord> words = [];
    private readonly Dictionary<(float Size, bool Slanted), SKFont> fonts = [];

    public FontFace(SKTypeface typeface)
    {
        this.typeface = typeface;
        using var blob = typeface.OpenStream(out var index).ToHarfBuzzBlob();
        using var face = new Face(blob, index);
        unitsPerEm = face.UnitsPerEm;
        shaper = new Font(face);
        shaper.SetScale(face.UnitsPerEm, face.UnitsPerEm);
        shaper.SetFunctionsOpenType();

        using var font = new SKFont(typeface, 1) { LinearMetrics = true, Hinting = SKFontHinting.None };
        var metrics = font.Metrics;
        Metrics = new LineMetrics(-metrics.Ascent, metrics.Descent + metrics.Leading, metrics.CapHeight);
    }

    /// <summary>For a font size of 1.</summary>
    public LineMetrics Metrics { get; }

    public bool IsItalic => typeface.IsItalic;

    public bool Has(int letter) => Shape(char.ConvertFromUtf32(letter)).IsComplete;

    public ShapedWord Shape(ReadOnlySpan<char> text)
    {
        var known = words.GetAlternateLookup<ReadOnlySpan<char>>();
        if (known.TryGetValue(text, out var word))
            return word;

        if (words.Count >= MostWords)
            words.Clear();
        word = ShapeAnew(text);
        known[text] = word;
        return word;
    }

    private ShapedWord ShapeAnew(ReadOnlySpan<char> text)
    {
        if (text.IsEmpty)
            return new ShapedWord([], [], [0], true);

        buffer.ClearContents();
        buffer.AddUtf16(BlanksForControls(text));
        buffer.GuessSegmentProperties();
        shaper.Shape(buffer);

        var infos = buffer.GetGlyphInfoSpan();
        var positions = buffer.GetGlyphPositionSpan();
        var glyphs = new ushort[infos.Length];
        var places = new Vector2[infos.Length];
        var stops = new float[text.Length + 1];
        Array.Fill(stops, -1);
        var isComplete = true;
        var x = 0f;
        for (var index = 0; index < infos.Length; index++)
        {
            var cluster = (int)infos[index].Cluster;
            if (stops[cluster] < 0)
                stops[cluster] = x;
            glyphs[index] = (ushort)infos[index].Codepoint;
            places[index] = new Vector2(x + positions[index].XOffset / unitsPerEm, positions[index].YOffset / unitsPerEm);
            isComplete &= glyphs[index] != 0;
            x += positions[index].XAdvance / unitsPerEm * (text[cluster] == '\t' ? BlanksInTab : 1);
        }
        stops[^1] = x;
        ShareJoinedLetters(stops);
        return new ShapedWord(glyphs, places, stops, isComplete);
    }

    /// <summary>Fonts have no glyph for a tab or a carriage return, and would show a box.</summary>
    private static ReadOnlySpan<char> BlanksForControls(ReadOnlySpan<char> text)
    {
        if (text.IndexOfAnyInRange('\0', '\x1F') < 0)
            return text;
        var cleaned = text.ToArray();
        foreach (ref var sign in cleaned.AsSpan())
            if (char.IsControl(sign))
                sign = ' ';
        return cleaned;
    }

    /// <summary>Characters that became one glyph share its width evenly, so that a caret can stand between them.</summary>
    private static void ShareJoinedLetters(float[] stops)
    {
        for (var index = 1; index < stops.Length; index++)
        {
            if (stops[index] >= 0)
                continue;
            var next = index;
            while (stops[next] < 0)
                next++;
            var step = (stops[next] - stops[index - 1]) / (next - index + 1);
            stops[index] = stops[index - 1] + step;
        }
    }

    /// <summary>Families without italics get slanted letters.</summary>
    public SKFont FontOf(float size, bool isItalic)
    {
        var slanted = isItalic && !IsItalic;
        if (!fonts.TryGetValue((size, slanted), out var font))
            fonts[(size, slanted)] = font = new SKFont(typeface, size)
            {
                Subpixel = true,
                Hinting = SKFontHinting.None,
                LinearMetrics = true,
                Edging = SKFontEdging.Antialias,
                SkewX = slanted ? -0.2f : 0,
            };
        return font;
    }
}
