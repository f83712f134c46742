using System.Collections;

namespace zyv.core.data.readonlyWrappers;

/// <summary>Shows a list as it is now to those who must not change it. A loop over it allocates nothing.</summary>
/// <param name="list">Shared, not copied.</param>
/// <param name="getEnumerator">That of the same list.</param>
public class ReadOnlyList<T>(IList<T> list, ReadOnlyList<T>.EnumeratorDelegate getEnumerator) : IList<T>, IReadOnlyList<T>
{
    public delegate List<T>.Enumerator EnumeratorDelegate();

    public ReadOnlyList(List<T> list) : this(list, list.GetEnumerator) { }

    public int Count => list.Count;
    public bool IsReadOnly => true;

    public T this[int index] => list[index];

    T IList<T>.this[int index]
    {
        get => list[index];
        set => throw new NotSupportedException();
    }

    public int IndexOf(T item) => list.IndexOf(item);
    public bool Contains(T item) => list.Contains(item);
    public void CopyTo(T[] array, int arrayIndex) => list.CopyTo(array, arrayIndex);
    public List<T>.Enumerator GetEnumerator() => getEnumerator();

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    void ICollection<T>.Add(T item) => throw new NotSupportedException();
    bool ICollection<T>.Remove(T item) => throw new NotSupportedException();
    void ICollection<T>.Clear() => throw new NotSupportedException();
    void IList<T>.Insert(int index, T item) => throw new NotSupportedException();
    void IList<T>.RemoveAt(int index) => throw new NotSupportedException();
}
