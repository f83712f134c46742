using System.Collections;

namespace zyv.core.data.readonlyWrappers;

/// <summary>
/// Shows a set to those who must not change it. Made from a hash set it stays live; made from anything else it is a snapshot.
/// </summary>
public class ReadOnlyHashSet<T>(HashSet<T>? source) : ICollection<T>, IReadOnlyCollection<T>
{
    private readonly HashSet<T> source = source ?? [];

    public ReadOnlyHashSet() : this(new HashSet<T>()) { }
    public ReadOnlyHashSet(IEnumerable<T> data) : this(new HashSet<T>(data)) { }
    public ReadOnlyHashSet(params T[] data) : this(new HashSet<T>(data)) { }
    public ReadOnlyHashSet(IEqualityComparer<T>? comparer, params T[] data) : this(new HashSet<T>(data, comparer)) { }

    public int Count => source.Count;
    public bool IsReadOnly => true;

    private static NotSupportedException ReadOnlyException => new("Write operations not supported.");

    public bool Contains(T item) => source.Contains(item);
    public void CopyTo(T[] array, int arrayIndex) => source.CopyTo(array, arrayIndex);
    public HashSet<T>.Enumerator GetEnumerator() => source.GetEnumerator();

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    void ICollection<T>.Add(T item) => throw ReadOnlyException;
    bool ICollection<T>.Remove(T item) => throw ReadOnlyException;
    void ICollection<T>.Clear() => throw ReadOnlyException;
}
