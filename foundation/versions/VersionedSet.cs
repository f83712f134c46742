using System.Collections;

namespace Vesk.utils;

/// <summary>A hash set whose changes are polled. Only what really changes the contents moves the version.</summary>
public class VersionedSet<T> : VersionedModel, IVersionedSet<T>
{
    private readonly HashSet<T> data;

    public VersionedSet() : this([], null) { }
    public VersionedSet(IEnumerable<T> contents) : this(contents, null) { }
    public VersionedSet(IEqualityComparer<T>? comparer) : this([], comparer) { }
    public VersionedSet(IEnumerable<T> contents, IEqualityComparer<T>? comparer) => data = new(contents, comparer);

    public int Count => data.Count;
    public bool IsReadOnly => false;

    /// <summary>A live view: it shows later changes of this set.</summary>
    public ReadOnlyVersionedSet<T> AsReadOnly => field ??= new(this);

    public bool Contains(T item) => data.Contains(item);

    public bool Add(T item) => noteChange(data.Add(item));
    public virtual bool Remove(T item) => noteChange(data.Remove(item));

    public virtual void Clear()
    {
        noteChange(data.Count > 0);
        data.Clear();
    }

    public bool Set(params T[] newSet) => Set((IEnumerable<T>)newSet);

    /// <summary>Makes the contents equal to the given ones; false when they already were.</summary>
    public virtual bool Set(IEnumerable<T> newSet)
    {
        // The sequence may draw on this very set, so it is read to its end before anything is cleared.
        var contents = plain(newSet) as HashSet<T> ?? new HashSet<T>(newSet, data.Comparer);
        if (data.SetEquals(contents))
            return false;

        data.Clear();
        data.UnionWith(contents);
        return noteChange(true);
    }

    public void UnionWith(IEnumerable<T> other)
    {
        var count = data.Count;
        data.UnionWith(plain(other));
        noteChange(data.Count != count);
    }

    public virtual void ExceptWith(IEnumerable<T> other)
    {
        var count = data.Count;
        data.ExceptWith(plain(other));
        noteChange(data.Count != count);
    }

    public virtual void IntersectWith(IEnumerable<T> other)
    {
        var count = data.Count;
        data.IntersectWith(plain(other));
        noteChange(data.Count != count);
    }

    public bool Overlaps(IEnumerable<T> other) => data.Overlaps(plain(other));
    public bool IsSubsetOf(IEnumerable<T> other) => data.IsSubsetOf(plain(other));
    public bool IsProperSubsetOf(IEnumerable<T> other) => data.IsProperSubsetOf(plain(other));
    public bool IsSupersetOf(IEnumerable<T> other) => data.IsSupersetOf(plain(other));
    public bool IsProperSupersetOf(IEnumerable<T> other) => data.IsProperSupersetOf(plain(other));

    public void CopyTo(T[] array, int arrayIndex) => data.CopyTo(array, arrayIndex);

    /// <summary>A value, so that a loop over the set allocates nothing.</summary>
    public HashSet<T>.Enumerator GetEnumerator() => data.GetEnumerator();

    IEnumerator<T> IVersionedSet<T>.GetEnumerator() => data.GetEnumerator();
    IEnumerator<T> IEnumerable<T>.GetEnumerator() => data.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => data.GetEnumerator();
    void ICollection<T>.Add(T item) => Add(item);

    // A hash set compares itself with another hash set faster than with any other sequence.
    private static IEnumerable<T> plain(IEnumerable<T> other) => other is VersionedSet<T> set ? set.data : other;

    private bool noteChange(bool changed)
    {
        if (changed)
            markDirty();
        return changed;
    }
}
