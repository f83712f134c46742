using System.Collections;

namespace Vesk.utils;

/// <summary>
/// Shows a set to those who must not change it. Made from a <see cref="VersionedSet{T}"/> or from another view it stays
/// live; made from any other sequence it is a snapshot.
/// </summary>
public class ReadOnlyVersionedSet<T> : IVersionedSet<T>
{
    private readonly VersionedSet<T> source;

    public ReadOnlyVersionedSet() => source = [];
    public ReadOnlyVersionedSet(IEnumerable<T> contents) => source = new(contents);
    public ReadOnlyVersionedSet(ReadOnlyVersionedSet<T>? view) => source = view?.source ?? [];
    public ReadOnlyVersionedSet(VersionedSet<T>? set) => source = set ?? [];

    public ulong Version => source.Version;
    public int Count => source.Count;
    public bool IsReadOnly => true;

    public bool Contains(T item) => source.Contains(item);
    public void CopyTo(T[] array, int arrayIndex) => source.CopyTo(array, arrayIndex);
    public HashSet<T>.Enumerator GetEnumerator() => source.GetEnumerator();

    IEnumerator<T> IVersionedSet<T>.GetEnumerator() => source.GetEnumerator();
    IEnumerator<T> IEnumerable<T>.GetEnumerator() => source.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => source.GetEnumerator();

    void ICollection<T>.Add(T item) => throw readOnly();
    void ICollection<T>.Clear() => throw readOnly();
    bool ICollection<T>.Remove(T item) => throw readOnly();

    private static NotSupportedException readOnly() => new("Write operations not supported.");
}
