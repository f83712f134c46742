using System.Collections;

namespace ravirorade.keyedlookup;

/// <summary>Authored values in their order, each under a text key. Walking it gives the values.</summary>
public abstract class KeyedSerializedLookup<T> : IEnumerable<T>
{
    public abstract IReadOnlyList<Entry> Entries { get; }

    public IEnumerator<T> GetEnumerator() => Entries.Select(entry => entry.Value).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public abstract class Entry(T value)
    {
        public abstract string? Key { get; }

        public T Value => value;
    }
}
