using System.Collections.Concurrent;

namespace Vesk.attributes;

/// <summary>Makes the stand-in of an unregistered key once, so that asking for it again costs nothing.</summary>
public static class MissingAttributes
{
    private static readonly ConcurrentDictionary<int, IAttribute> missingAttributes = new(concurrencyLevel: 2, capacity: 31);

    /// <summary>A snapshot of the keys asked for so far, for finding out what the other side knows and we don't.</summary>
    public static IEnumerable<int> Names => [.. missingAttributes.Keys];

    public static IAttribute GetAttribute(int name) =>
        missingAttributes.GetOrAdd(name, static name => new MissingAttribute(name));

    public static void Clear() => missingAttributes.Clear();
}
