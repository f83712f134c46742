using System.Globalization;
using System.Text;

namespace Utils;

/// <summary>Builds, cleans and compares texts.</summary>
public static partial class StringUtil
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
}
