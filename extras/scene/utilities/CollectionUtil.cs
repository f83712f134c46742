using System.Collections;
using System.Diagnostics.CodeAnalysis;
using Utils;

namespace zyv.core;

/// <summary>
/// Questions to collections that may be absent. What <see cref="ListUtil"/> offers as an extension method is none here, so
/// that a file can use both.
/// </summary>
public static class CollectionUtil
{
    [Obsolete("Use string.IsNullOrEmpty instead.")]
    public static bool IsEmpty([NotNullWhen(false)] this string? inString) => string.IsNullOrEmpty(inString);

    public static bool IsEmpty([NotNullWhen(false)] this IEnumerable? list) => list is null || !list.Cast<object>().Any();

    public static bool IsEmpty([NotNullWhen(false)] this ICollection? list) => list is null || list.Count == 0;

    /// <summary>-1 when nothing matches.</summary>
    public static int FirstIndexOf<T>(IEnumerable<T>? list, Func<T, bool> condition) => list.FirstIndexOf(condition);

    /// <summary>The same elements equally often, in whatever order.</summary>
    public static bool HasSameContents<T>(ICollection<T>? a, ICollection<T>? b) where T : notnull => a.HasSameContents(b);
}
