using System.Globalization;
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
    private const int MostLetters = 1 << 16;
    private const int BlanksInTab = 4;

    // What depends on more neighbours, such as joined laughter, is parted all the same.
    private const int LongestPart = 1024;
    private const int UsualPart = 64;

    /// <summary>From its usual place. Thousands of accents on one letter would cover the screen.</summary>
    private const float FarthestAccent = 2;

    private readonly SKTypeface typeface;
    private readonly Font shaper;
    private readonly float unitsPerEm;

    /// <summary>Stands for a letter that no font has. Open Sans would leave its place empty.</summary>
    private readonly ushort replacement;

    private readonly ushort blank;

    private readonly Buffer buffer = new();
    private readonly Dictionary<string, ShapedWord> words = [];
    private readonly Dictionary<char, bool> signs = [];
    private readonly Dictionary<(float Size, bool Slanted), SKFont> fonts = [];
    private int lettersInWords;

    static FontFace() => HarfBuzzLibrary.Open();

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
        replacement = font.GetGlyph('\uFFFD');
        blank = font.GetGlyph(' ');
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

        word = ShapeAnew(text);
        if (words.Count >= MostWords || lettersInWords >= MostLetters)
        {
            words.Clear();
            lettersInWords = 0;
        }
        known[text] = word;
        lettersInWords += text.Length;
        return word;
    }

    /// <summary>A letter that it lacks may still come out whole with its neighbours, so only then is the word shaped.</summary>
    public bool HasAll(ReadOnlySpan<char> word)
    {
        foreach (var sign in word)
            if (!Has(sign))
                return HasAllShaped(word);
        return true;
    }

    private bool Has(char sign)
    {
        if (!signs.TryGetValue(sign, out var isKnown))
            signs[sign] = isKnown = !char.IsSurrogate(sign) && Has((int)sign);
        return isKnown;
    }

    private bool HasAllShaped(ReadOnlySpan<char> word)
    {
        while (!word.IsEmpty)
        {
            var part = LengthOfPart(word);
            if (!Shape(word[..part]).IsComplete)
                return false;
            word = word[part..];
        }
        return true;
    }

    /// <summary>
    /// How much of a word to shape at once. A very long one would be shaped anew for each line that it fills; its parts look like the whole.
    /// </summary>
    public int LengthOfPart(ReadOnlySpan<char> word)
    {
        // What lies beyond its longest part can wait for the next.
        word = word[..Math.Min(word.Length, 2 * LongestPart + 1)];
        word = word[..ReadingDirection.LengthOfOneWay(word)];
        for (var part = UsualPart; 2 * part < word.Length && part <= LongestPart; part *= 4)
            if (Shape(word[..(2 * part)]).Seam is > 0 and var seam)
                return seam;
        if (word.Length <= 2 * LongestPart)
            return word.Length;

        var length = 0;
        while (length + StringInfo.GetNextTextElementLength(word[length..]) is var next && next <= LongestPart)
            length = next;
        return length > 0 ? length : LongestPart;
    }

    private ShapedWord ShapeAnew(ReadOnlySpan<char> text)
    {
        if (text.IsEmpty)
            return new ShapedWord([], [], [0], true);

        buffer.ClearContents();
        buffer.AddUtf16(BlanksForControls(text));
        buffer.GuessSegmentProperties();
        if (ReadingDirection.IsNumber(text))
            buffer.Direction = Direction.LeftToRight;
        shaper.Shape(buffer);

        var infos = buffer.GetGlyphInfoSpan();
        var positions = buffer.GetGlyphPositionSpan();
        var glyphs = new ushort[infos.Length];
        var places = new Vector2[infos.Length];
        var stops = new float[text.Length + 1];
        Array.Fill(stops, -1);
        var isRightToLeft = buffer.Direction == Direction.RightToLeft;
        var isComplete = true;
        var x = 0f;
        for (var index = 0; index < infos.Length; index++)
        {
            var cluster = (int)infos[index].Cluster;
            if (stops[cluster] < 0 && !isRightToLeft)
                stops[cluster] = x;
            glyphs[index] = (ushort)infos[index].Codepoint;
            places[index] = new Vector2(x + positions[index].XOffset / unitsPerEm, Math.Clamp(positions[index].YOffset / unitsPerEm, -FarthestAccent, FarthestAccent));
            var advance = positions[index].XAdvance;
            isComplete &= glyphs[index] != 0;
            if (glyphs[index] == 0 && !IsBlank(text[cluster]))
                (glyphs[index], advance) = BelongsToAnother(infos, index, isRightToLeft)
                    ? (blank, 0)
                    : (replacement, shaper.GetHorizontalGlyphAdvance(replacement));
            x += advance / unitsPerEm * (text[cluster] == '\t' ? BlanksInTab : 1);
            if (isRightToLeft)
                stops[cluster] = x;
        }
        stops[^1] = isRightToLeft ? 0 : x;
        ShareJoinedLetters(stops);
        return new ShapedWord(glyphs, places, stops, isComplete) { Seam = text.Length < 2 * UsualPart ? 0 : SeamIn(infos, text.Length / 2) };
    }

    /// <summary>Some letters are too: people put them into their names.</summary>
    private static bool IsBlank(char sign) =>
        char.IsWhiteSpace(sign) || char.IsControl(sign) || sign is '\u115F' or '\u1160' or '\u2800' or '\u3164' or '\uFFA0';

    /// <summary>An accent does, and its letter can be read without it. So does each further part of a joined emoji.</summary>
    private static bool BelongsToAnother(ReadOnlySpan<GlyphInfo> glyphs, int index, bool isRightToLeft)
    {
        var before = isRightToLeft ? index + 1 : index - 1;
        return before >= 0 && before < glyphs.Length && glyphs[before].Cluster == glyphs[index].Cluster;
    }

    private static int SeamIn(ReadOnlySpan<GlyphInfo> glyphs, int last)
    {
        var seam = 0;
        foreach (var glyph in glyphs)
            if (glyph.Cluster > seam && glyph.Cluster <= last && !glyph.GlyphFlags.HasFlag(GlyphFlags.UnsafeToBreak))
                seam = (int)glyph.Cluster;
        return seam;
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
