using System.Collections;

namespace zyv.core.data;

/// <summary>
/// Shows a list and its version to those who must not change it. Made from a <see cref="VersionedList{T}"/> or from another
/// view it stays live; made from any other sequence it is a snapshot.
/// </summary>
public class ReadOnlyVersionedList<T> : IVersionedList<T>, IReadOnlyList<T>
{
    protected readonly VersionedList<T> source;

    public ReadOnlyVersionedList() => source = [];
    public ReadOnlyVersionedList(IEnumerable<T>? source) => this.source = new(source);
    public ReadOnlyVersionedList(ReadOnlyVersionedList<T>? other) => source = other?.source ?? [];
    public ReadOnlyVersionedList(VersionedList<T>? source) => this.source = source ?? [];

    public virtual ulong Version => Refreshed.Version;
    public int Count => Refreshed.Count;
    public bool IsReadOnly => true;
    public ReadOnlyVersionedList<T> AsReadOnly => this;

    private VersionedList<T> Refreshed
    {
        get
        {
            updateItems();
            return source;
        }
    }

    public T this[int index] => Refreshed[index];

    T IList<T>.this[int index]
    {
        get => this[index];
        set => throw new NotSupportedException();
    }

    public void MarkDirty() => source.MarkDirty();

    public int IndexOf(T item) => Refreshed.IndexOf(item);
    public bool Contains(T item) => Refreshed.Contains(item);
    public void CopyTo(T[] array, int arrayIndex) => Refreshed.CopyTo(array, arrayIndex);
    public T[] ToArray() => Refreshed.ToArray();
    public List<T>.Enumerator GetEnumerator() => Refreshed.GetEnumerator();

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    void IList<T>.Insert(int index, T item) => throw new NotSupportedException();
    void IList<T>.RemoveAt(int index) => throw new NotSupportedException();
    void ICollection<T>.Add(T item) => throw new NotSupportedException();
    void ICollection<T>.Clear() => throw new NotSupportedException();
    bool ICollection<T>.Remove(T item) => throw new NotSupportedException();

    /// <summary>Called before every read: a view that fills its <see cref="source"/> from elsewhere does it here.</summary>
    protected virtual void updateItems()
    {
    }
}
