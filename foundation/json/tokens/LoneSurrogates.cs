using System.Globalization;

namespace Vesk.json;

/// <summary>
/// A peer that shortens a line in the middle of an emoji sends half a character. That must cost the character, and not the
/// whole text in which the line stands.
/// </summary>
internal static class LoneSurrogates
{
    private static ReadOnlySpan<byte> Replacement => @"\uFFFD"u8;

    /// <param name="escaped">What stands between the quotation marks of a well-formed text.</param>
    public static void Replace(Span<byte> escaped)
    {
        while (escaped.IndexOf((byte)'\\') is >= 0 and var start)
        {
            escaped = escaped[start..];
            if (UnitAtStartOf(escaped) is not { } unit)
            {
                escaped = escaped[2..];
                continue;
            }

            var rest = escaped[Replacement.Length..];
            if (UnitAtStartOf(rest) is { } next && char.IsSurrogatePair(unit, next))
                rest = rest[Replacement.Length..];
            else if (char.IsSurrogate(unit))
                Replacement.CopyTo(escaped);
            escaped = rest;
        }
    }

    private static char? UnitAtStartOf(ReadOnlySpan<byte> escaped) => escaped.StartsWith(@"\u"u8)
        ? (char)ushort.Parse(escaped[2..Replacement.Length], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture)
        : null;
}
