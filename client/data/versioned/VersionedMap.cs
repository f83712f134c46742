using System.Collections;
using System.Diagnostics.CodeAnalysis;
using Vesk.utils;

namespace zyv.core.data;

/// <summary>
/// A hash map whose changes are polled. Writes that change nothing leave the version alone.
/// </summary>
/// <remarks>
/// Once <see cref="Keys"/>, <see cref="Values"/> or <see cref="AsList"/> has been read, every write refreshes those lists and
/// counts as a step of its own. To walk a big map that changes often, walk the map itself.
/// </remarks>
public sealed class VersionedMap<K, V> : VersionedModel, IVersionedMap<K, V> where K : notnull
{
    private readonly Dictionary<K, V> data;
    private VersionedList<K>? keys;
    private VersionedList<V>? values;
    private VersionedList<KeyValuePair<K, V>>? list;

    public VersionedMap() : this(null, null) { }
    public VersionedMap(IDictionary<K, V>? source) : this(source, null) { }
    public VersionedMap(IEqualityComparer<K>? comparer) : this(null, comparer) { }
    public VersionedMap(IDictionary<K, V>? source, IEqualityComparer<K>? comparer) =>
        data = source is null ? new(comparer) : new(source, comparer);

    /// <summary>Of two pairs with the same key the later one stays.</summary>
    public VersionedMap(IEnumerable<KeyValuePair<K, V>>? source) : this() => Store(source);

    public int Count => data.Count;
    public bool IsReadOnly => false;

    /// <summary>A live view: it shows later changes of this map.</summary>
    public ReadOnlyVersionedMap<K, V> AsReadOnly => field ??= new(this);

    /// <summary>A live list with a version of its own, which a changed value doesn't move.</summary>
    public ReadOnlyVersionedList<K> Keys => (keys ??= Derive(data.Keys)).AsReadOnly;

    public ReadOnlyVersionedList<V> Values => (values ??= Derive(data.Values)).AsReadOnly;
    public ReadOnlyVersionedList<KeyValuePair<K, V>> AsList => (list ??= Derive(data)).AsReadOnly;

    ICollection<K> IDictionary<K, V>.Keys => data.Keys;
    ICollection<V> IDictionary<K, V>.Values => data.Values;

    public V this[K key]
    {
        get => data[key];
        set
        {
            if (ContainsPair(key, value))
                return;
            data[key] = value;
            NoteChange();
        }
    }

    public bool TryGetValue(K key, [MaybeNullWhen(false)] out V value) => data.TryGetValue(key, out value);
    public bool ContainsKey(K key) => data.ContainsKey(key);
    public bool ContainsValue(V value) => data.ContainsValue(value);
    public bool ContainsPair(KeyValuePair<K, V> pair) => ContainsPair(pair.Key, pair.Value);
    public bool ContainsPair(K key, V value) => data.TryGetValue(key, out var stored) && EqualityComparer<V>.Default.Equals(stored, value);
    public void CopyTo(KeyValuePair<K, V>[] array, int index) => ((ICollection<KeyValuePair<K, V>>)data).CopyTo(array, index);

    public void Add(K key, V value)
    {
        data.Add(key, value);
        NoteChange();
    }

    public bool Remove(K key)
    {
        if (!data.Remove(key))
            return false;
        NoteChange();
        return true;
    }

    public void Clear() => Set(null);

    /// <summary>Replaces the pairs, unless they are the same already. None empties the map.</summary>
    public void Set(IDictionary<K, V>? value)
    {
        if (HasSamePairs(value))
            return;
        data.Clear();
        Store(value);
        NoteChange();
    }

    /// <summary>A value, so that a loop over the map allocates nothing.</summary>
    public Dictionary<K, V>.Enumerator GetEnumerator() => data.GetEnumerator();

    IEnumerator<KeyValuePair<K, V>> IEnumerable<KeyValuePair<K, V>>.GetEnumerator() => GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
    void ICollection<KeyValuePair<K, V>>.Add(KeyValuePair<K, V> pair) => Add(pair.Key, pair.Value);
    bool ICollection<KeyValuePair<K, V>>.Contains(KeyValuePair<K, V> pair) => ContainsPair(pair);
    bool ICollection<KeyValuePair<K, V>>.Remove(KeyValuePair<K, V> pair) => ContainsPair(pair) && Remove(pair.Key);

    private bool HasSamePairs(IDictionary<K, V>? other)
    {
        if (other is null || other.Count != Count)
            return other is null && Count == 0;

        foreach (var pair in other)
        {
            if (!ContainsPair(pair))
                return false;
        }
        return true;
    }

    private void Store(IEnumerable<KeyValuePair<K, V>>? pairs)
    {
        foreach (var (key, value) in pairs ?? [])
            data[key] = value;
    }

    private VersionedList<T> Derive<T>(IEnumerable<T> contents)
    {
        VersionedList<T> derived = [];
        CountStepNow();
        derived.Set(contents);
        return derived;
    }

    private void NoteChange()
    {
        markDirty();
        if (keys is null && values is null && list is null)
            return;

        CountStepNow();
        keys?.Set(data.Keys);
        values?.Set(data.Values);
        list?.Set(data);
    }

    private void CountStepNow() => _ = Version;
}
