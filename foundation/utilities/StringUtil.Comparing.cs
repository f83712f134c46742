using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Utils;

public static partial class StringUtil
{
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
