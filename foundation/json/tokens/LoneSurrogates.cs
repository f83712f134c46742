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
            if (!escaped.StartsWith(@"\u"u8))
            {
                escaped = escaped[2..];
                continue;
            }

            var rest = escaped[Replacement.Length..];
            if (IsFirstHalf(escaped) && IsSecondHalf(rest))
                rest = rest[Replacement.Length..];
            else if (IsFirstHalf(escaped) || IsSecondHalf(escaped))
                Replacement.CopyTo(escaped);
            escaped = rest;
        }
    }

    /// <summary>From D800 to DBFF.</summary>
    private static bool IsFirstHalf(ReadOnlySpan<byte> escaped) =>
        escaped is [(byte)'\\', (byte)'u', (byte)'d' or (byte)'D', (byte)'8' or (byte)'9' or (byte)'a' or (byte)'b' or (byte)'A' or (byte)'B', ..];

    /// <summary>From DC00 to DFFF.</summary>
    private static bool IsSecondHalf(ReadOnlySpan<byte> escaped) =>
        escaped is [(byte)'\\', (byte)'u', (byte)'d' or (byte)'D', (>= (byte)'c' and <= (byte)'f') or (>= (byte)'C' and <= (byte)'F'), ..];
}
