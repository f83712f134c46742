using SkiaSharp;

namespace Stage.Drawing;

/// <summary>
/// The fonts that styles ask for by name. A file is opened when a text first needs it.
/// </summary>
internal sealed class FontShelf
{
    private readonly Dictionary<string, Family> families = [];
    private readonly SystemFaces systemFaces = new();

    public void Add(string family, FontWeight weight, bool isItalic, string file)
    {
        if (!File.Exists(file))
            throw new FileNotFoundException($"The font file {file} of \"{family}\" is missing. Build the program again.", file);
        if (!families.TryGetValue(family, out var known))
            families[family] = known = new Family();
        // Every host of a process adds the game's fonts anew.
        if (!known.Files.Exists(other => other.Path == file && other.DistanceTo(weight, isItalic) == 0))
            known.Files.Add(new FontFile(weight, isItalic, file));
    }

    public void SetFallback(string family, string fallback, FontWeight? weight)
    {
        Find(fallback);
        Find(family).Fallback = (fallback, weight);
    }

    public FontFace FaceOf(TextStyle style) => FaceOf(Find(style.Font), style.Weight, style.IsItalic);

    /// <summary>The style's own font, or the first fallback that has every letter of the text; none when no family has.</summary>
    public FontFace? FaceFor(ReadOnlySpan<char> text, TextStyle style)
    {
        var family = Find(style.Font);
        var weight = style.Weight;
        for (var depth = 0; depth < families.Count; depth++)
        {
            var face = FaceOf(family, weight, style.IsItalic);
            if (HasAll(face, text))
                return face;
            if (family.Fallback is not { } fallback)
                break;
            family = Find(fallback.Family);
            weight = fallback.Weight ?? weight;
        }
        return null;
    }

    /// <summary>A name in a script that no font of ours has is still readable with what the system brings.</summary>
    public FontFace? SystemFaceFor(int character) => systemFaces.FaceFor(character);

    private static bool HasAll(FontFace face, ReadOnlySpan<char> text)
    {
        foreach (var range in text.SplitAny(WordCutter.Whitespace))
            if (!face.HasAll(text[range]))
                return false;
        return true;
    }

    private static FontFace FaceOf(Family family, FontWeight weight, bool isItalic)
    {
        var nearest = family.Files[0];
        foreach (var file in family.Files)
            if (file.DistanceTo(weight, isItalic) < nearest.DistanceTo(weight, isItalic))
                nearest = file;
        return nearest.Face.Value;
    }

    private Family Find(string name) =>
        families.TryGetValue(name, out var family)
            ? family
            : throw new KeyNotFoundException(
                $"No font \"{name}\". Add its files with {nameof(ITypesetter)}.{nameof(ITypesetter.AddFont)}.");

    private sealed class Family
    {
        public List<FontFile> Files { get; } = [];
        public (string Family, FontWeight? Weight)? Fallback { get; set; }
    }

    private sealed class FontFile(FontWeight weight, bool isItalic, string file)
    {
        public string Path => file;

        public Lazy<FontFace> Face { get; } = new(() => new FontFace(
            SKTypeface.FromFile(file) ?? throw new InvalidDataException($"{file} is no font.")));

        public int DistanceTo(FontWeight wanted, bool wantedItalic) =>
            Math.Abs(weight - wanted) + (isItalic == wantedItalic ? 0 : 1000);
    }
}
