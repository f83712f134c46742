using System.Runtime.InteropServices;
using SkiaSharp;

namespace Stage.Drawing;

/// <summary>
/// The fonts of a Linux desktop, which our drawing library can't see. libfontconfig knows them, and is loaded when the first text
/// needs it.
/// </summary>
internal sealed unsafe class InstalledFonts
{
    private const string Library = "libfontconfig.so.1";

    // Ahead of the plain ones, which have many emoji too, but without colours.
    private static readonly string[] Families = ["emoji", "sans-serif"];

    private readonly List<InstalledFont> fonts = [];
    private readonly nint lettersOfAll;

    /// <param name="sorted">Those that the player's desktop prefers come first.</param>
    private InstalledFonts(FontSet* sorted, nint lettersOfAll)
    {
        this.lettersOfAll = lettersOfAll;
        for (var index = 0; index < sorted->Count; index++)
        {
            var font = sorted->Fonts[index];
            if (FcPatternGetCharSet(font, "charset", 0, out var letters) == 0
                && FcPatternGetString(font, "file", 0, out var file) == 0
                && FcPatternGetInteger(font, "index", 0, out var place) == 0)
                fonts.Add(new InstalledFont(letters, Marshal.PtrToStringUTF8(file)!, place));
        }
    }

    /// <summary>None where the library is missing, or knows no fonts.</summary>
    public static InstalledFonts? Open()
    {
        if (!NativeLibrary.TryLoad(Library, out _))
            return null;
        var wish = FcPatternCreate();
        foreach (var family in Families)
            FcPatternAddString(wish, "family", family);
        FcConfigSubstitute(0, wish, 0);
        FcDefaultSubstitute(wish);
        // The set stays for good: the fonts' letters are read from it.
        var sorted = FcFontSort(0, wish, false, out var letters, out _);
        FcPatternDestroy(wish);
        return sorted is null ? null : new InstalledFonts(sorted, letters);
    }

    public FontFace? FaceWith(int letter)
    {
        if (!FcCharSetHasChar(lettersOfAll, (uint)letter))
            return null;
        foreach (var font in fonts)
            if (FcCharSetHasChar(font.Letters, (uint)letter) && font.Face.Value is { } face && face.Has(letter))
                return face;
        return null;
    }

    [DllImport(Library)]
    private static extern nint FcPatternCreate();

    [DllImport(Library)]
    private static extern void FcPatternDestroy(nint pattern);

    [DllImport(Library)]
    private static extern bool FcPatternAddString(nint pattern, string property, string value);

    [DllImport(Library)]
    private static extern int FcPatternGetString(nint pattern, string property, int number, out nint value);

    [DllImport(Library)]
    private static extern int FcPatternGetInteger(nint pattern, string property, int number, out int value);

    [DllImport(Library)]
    private static extern int FcPatternGetCharSet(nint pattern, string property, int number, out nint value);

    [DllImport(Library)]
    private static extern bool FcConfigSubstitute(nint configuration, nint pattern, int kind);

    [DllImport(Library)]
    private static extern void FcDefaultSubstitute(nint pattern);

    [DllImport(Library)]
    private static extern FontSet* FcFontSort(nint configuration, nint pattern, bool trims, out nint lettersOfAll, out int result);

    [DllImport(Library)]
    private static extern bool FcCharSetHasChar(nint letters, uint letter);

    [StructLayout(LayoutKind.Sequential)]
    private readonly struct FontSet
    {
        public readonly int Count;
        public readonly int Room;
        public readonly nint* Fonts;
    }

    /// <summary>The file may be gone or damaged since the desktop has looked at it.</summary>
    private sealed record InstalledFont(nint Letters, string File, int Index)
    {
        public Lazy<FontFace?> Face { get; } = new(() => SKTypeface.FromFile(File, Index & 0xFFFF) is { } typeface ? new FontFace(typeface) : null);
    }
}
