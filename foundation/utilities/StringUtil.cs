using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Runtime.InteropServices;
using System.Text;

namespace Utils;

/// <summary>Builds, cleans and compares texts.</summary>
public static class StringUtil
{
    private const int maxValue = 1024;
    private static readonly string[] cachedStrings =
        [.. Enumerable.Range(0, maxValue).Select(number => number.ToString(CultureInfo.InvariantCulture))];

    /// <summary>The elements between start and end; a comma separates them unless told otherwise.</summary>
    public static string mkString<T>(this IEnumerable<T>? array, string? start = null, string? sep = null, string? end = null) =>
        start + string.Join(sep ?? ",", array ?? []) + end;

    public static string JoinString<T>(this IEnumerable<T>? strings, string? seperator) => string.Join(seperator, strings ?? []);

    public static string BuildLogString(params object?[] values) => string.Concat(values);

    public static StringBuilder? SetBold(this StringBuilder? stringBuilder, bool isBold) =>
        stringBuilder?.Append(isBold ? "<b>" : "</b>");

    public static StringBuilder? SetItalic(this StringBuilder? stringBuilder, bool isItalic) =>
        stringBuilder?.Append(isItalic ? "<i>" : "</i>");

    public static string Bold(this string? s) => $"<b>{s}</b>";

    /// <summary>Cuts a text that is too long and puts the ellipsis behind what is left.</summary>
    public static string Ellipsify(this string input, int charCount, string ellipsisChar) =>
        input.Length > charCount ? input[..charCount] + ellipsisChar : input;

    public static string GetLocalizedListSeparator() => CultureInfo.CurrentCulture.TextInfo.ListSeparator + " ";

    /// <summary>Numbers below 1024 cost nothing, so counters may ask in every frame.</summary>
    public static string IntToString(int value) =>
        value is >= 0 and < maxValue ? cachedStrings[value] : value.ToString(CultureInfo.InvariantCulture);

    public static string IntToString(ulong value) =>
        value < maxValue ? cachedStrings[value] : value.ToString(CultureInfo.InvariantCulture);

    /// <summary>Plain letters in place of accented ones, for searching.</summary>
    public static string RemoveDiacritics(this string s)
    {
        var plain = new StringBuilder(s.Length);
        foreach (var unit in s.Normalize(NormalizationForm.FormD))
        {
            if (CharUnicodeInfo.GetUnicodeCategory(unit) != UnicodeCategory.NonSpacingMark)
                plain.Append(unit);
        }
        return plain.ToString().Normalize(NormalizationForm.FormC);
    }

    /// <summary>Drops the invisible marks in front of a text, such as a byte-order mark.</summary>
    public static string RemoveUnicodeFormatting(this string formattedString)
    {
        var start = 0;
        while (start < formattedString.Length && CharUnicodeInfo.GetUnicodeCategory(formattedString[start]) == UnicodeCategory.Format)
            start++;
        return formattedString[start..];
    }

    /// <summary>Turns written-out line breaks into real ones.</summary>
    public static string ParseNewLines(this string str) => str.Replace(@"\n", "\n").Replace("<br>", "\n");

    public static string Without(this string s, string replace) => s.Replace(replace, string.Empty);

    public static bool IsEmpty([NotNullWhen(false)] string? s) => string.IsNullOrEmpty(s);

    /// <summary>Whether one of the two begins with the other. It works both ways, and callers rely on that.</summary>
    public static bool FastStartsWith(this string a, string b)
    {
        var length = Math.Min(a.Length, b.Length);
        return a.AsSpan(0, length).SequenceEqual(b.AsSpan(0, length));
    }

    /// <summary>Whether one of the two ends with the other, both ways as well.</summary>
    public static bool FastEndsWith(this string a, string b)
    {
        var length = Math.Min(a.Length, b.Length);
        return a.AsSpan(a.Length - length).SequenceEqual(b.AsSpan(b.Length - length));
    }

    /// <summary>Whether the text is this number, without making a text of the number.</summary>
    public static bool CompareStringToLong(string s, long l)
    {
        Span<char> digits = stackalloc char[20];
        l.TryFormat(digits, out var length, provider: CultureInfo.InvariantCulture);
        return s.AsSpan().SequenceEqual(digits[..length]);
    }

    /// <summary>The raw units of the text, two bytes each. Unlike an encoding it keeps broken texts as they are.</summary>
    public static byte[] GetBytes(string str) => MemoryMarshal.AsBytes(str.AsSpan()).ToArray();

    public static string GetString(byte[] bytes) => bytes.Length % 2 == 0
        ? new(MemoryMarshal.Cast<byte, char>(bytes))
        : throw new ArgumentException("A text has two bytes for each unit, so their number can't be odd.", nameof(bytes));

    public static byte[] HexStringToBytes(string hex)
    {
        if (hex.Length % 2 != 0)
            throw new InvalidOperationException("Hex string cannot contain an odd number of characters.");

        var bytes = new byte[hex.Length / 2];
        for (var i = 0; i < bytes.Length; i++)
            bytes[i] = byte.Parse(hex.AsSpan(2 * i, 2), NumberStyles.HexNumber, CultureInfo.InvariantCulture);
        return bytes;
    }

    /// <summary>Sorts titles as in a catalogue: leading articles and blanks don't count.</summary>
    public sealed class NonSortArticleComparer : IComparer<string?>
    {
        public int Compare(string? x, string? y)
        {
            if (x is null)
                return -1;
            return y is null ? 1 : string.Compare(sortKey(x), sortKey(y), StringComparison.InvariantCulture);
        }

        private static string sortKey(string title) =>
            string.Concat(title.ToLowerInvariant().Split(' ').SkipWhile(word => word is "" or "a" or "an" or "the"));
    }
}
