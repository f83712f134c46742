using System.Globalization;

namespace Stage.Drawing;

/// <summary>A word that no font of ours has as a whole, such as a name with an emoji: each letter gets a face that has it.</summary>
internal static class MixedWord
{
    /// <returns>How much of its beginning one face can show, and that face.</returns>
    public static (FontFace Face, int Length) BeginningOf(ReadOnlySpan<char> word, TextStyle style, FontShelf fonts)
    {
        FontFace? face = null;
        var length = 0;
        while (length < word.Length)
        {
            var letter = word.Slice(length, StringInfo.GetNextTextElementLength(word[length..]));
            var next = ForeignFaceFor(letter, style, fonts);
            if (length > 0 && next != face)
                break;
            face = next;
            length += letter.Length;
        }
        return (face ?? fonts.FaceFor(word[..length], style) ?? fonts.FaceOf(style), length);
    }

    /// <summary>None for a letter that a font of ours has.</summary>
    private static FontFace? ForeignFaceFor(ReadOnlySpan<char> letter, TextStyle style, FontShelf fonts)
    {
        if (fonts.FaceFor(letter, style) is not null)
            return null;
        var own = fonts.FaceOf(style);
        foreach (var sign in letter.EnumerateRunes())
            if (!own.Has(sign.Value) && fonts.SystemFaceFor(sign.Value) is { } face)
                return face;
        return own;
    }
}
