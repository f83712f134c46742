using System.Collections;

namespace zyv.core.data;

/// <summary>
/// A list whose changes are polled. Writes that change nothing leave the version alone, so an owner may <see cref="Set(IList{T})"/>
/// a fresh result whenever it likes; all changes between two reads of the version count as one.
/// </summary>
/// <param name="source">Copied.</param>
/// <param name="comparer">Decides whether a write changes anything. Searches use the elements' own equality.</param>
public class VersionedList<T>(IEnumerable<T>? source, IEqualityComparer<T>? comparer = null) : IVersionedList<T>, IReadOnlyList<T>
{
    private readonly List<T> data = [.. source ?? []];
    private readonly IEqualityComparer<T> comparer = comparer ?? EqualityComparer<T>.Default;
    private List<T>? incoming;
    private ulong version = 1;
    private bool dirty;

    public VersionedList() : this(null, null) { }
    public VersionedList(IEqualityComparer<T>? comparer) : this(null, comparer) { }

    public virtual ulong Version
    {
        get
        {
            if (dirty)
                version++;
            dirty = false;
            return version;
        }
    }

    public int Count => data.Count;
    public bool IsReadOnly => false;

    /// <summary>A live view: it shows later changes of this list.</summary>
    public ReadOnlyVersionedList<T> AsReadOnly => field ??= new(this);

    public virtual T this[int index]
    {
        get => data[index];
        set
        {
            if (comparer.Equals(data[index], value))
                return;
            data[index] = value;
            dirty = true;
        }
    }

    public void MarkDirty() => version++;

    public bool Contains(T item) => data.Contains(item);
    public int IndexOf(T item) => data.IndexOf(item);
    public void CopyTo(T[] array, int arrayIndex) => data.CopyTo(array, arrayIndex);
    public T[] ToArray() => [.. data];
    public List<T> GetRange(int index, int count) => data.GetRange(index, count);
    public List<T> FindAll(Predicate<T> match) => data.FindAll(match);

    public void Add(T item) => Insert(Count, item);

    public void AddRange(IEnumerable<T> items)
    {
        data.AddRange(items);
        dirty = true;
    }

    public void Insert(int index, T item)
    {
        data.Insert(index, item);
        dirty = true;
    }

    public virtual void RemoveAt(int index)
    {
        data.RemoveAt(index);
        dirty = true;
    }

    public virtual bool Remove(T item)
    {
        var removed = data.Remove(item);
        dirty |= removed;
        return removed;
    }

    public virtual void Clear()
    {
        dirty |= data.Count > 0;
        data.Clear();
    }

    /// <summary>Replaces the elements, unless they are equal already. None empties the list.</summary>
    public virtual void Set(IList<T>? contents) => Replace(contents);

    /// <inheritdoc cref="Set(IList{T})"/>
    public void Set(T[]? contents) => Set((IEnumerable<T>?)contents);

    /// <inheritdoc cref="Set(IList{T})"/>
    public virtual void Set(IEnumerable<T>? contents) => Replace(contents);

    public void Sort() => Sort(Comparer<T>.Default);

    public void Sort(Comparison<T> comparison) => Sort(Comparer<T>.Create(comparison));

    /// <summary>Equal elements keep their order, so sorting again never moves the version.</summary>
    public void Sort(IComparer<T>? order) => Set(data.Order(order).ToList());

    /// <summary>A value, so that a loop over the list allocates nothing.</summary>
    public List<T>.Enumerator GetEnumerator() => data.GetEnumerator();

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => data.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => data.GetEnumerator();

    private void Replace(IEnumerable<T>? contents)
    {
        // The contents may draw on this very list, or come only once: they are read to their end before anything is cleared.
        incoming ??= [];
        try
        {
            incoming.AddRange(contents ?? []);
            if (data.SequenceEqual(incoming, comparer))
                return;

            data.Clear();
            data.AddRange(incoming);
            dirty = true;
        }
        finally
        {
            incoming.Clear();
        }
    }
}
