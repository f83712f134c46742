/*
 * Forwards reads to a dictionary that it shares and does not copy. Writes can be reached only
 * through the collection interfaces, where they throw. IDictionary does not offer the struct
 * enumerator of Dictionary, so a delegate that makes one is kept beside the source: one
 * constructor picks it by the source's type, the other takes it from the caller.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace zyv.core.data;

/// <summary>Shows a dictionary as it is now to those who must not change it. A loop over it allocates nothing.</summary>
public class ReadOnlyDictionary<K, V> : IDictionary<K, V> where K : notnull
{
    protected readonly IDictionary<K, V> source;
    /// <summary>
    /// Must walk the same dictionary as source, or loops and look-ups would disagree; nothing here
    /// checks that.
    /// </summary>
    private readonly Func<Dictionary<K, V>.Enumerator> getEnumerator;

    /// <param name="source">A hash map or a versioned map.</param>
    public ReadOnlyDictionary(IDictionary<K, V> source) : this(source, EnumeratorOf(source)) { }

    public ReadOnlyDictionary(IDictionary<K, V> source, Func<Dictionary<K, V>.Enumerator> getEnumerator)
    {
        ArgumentNullException.ThrowIfNull(source);
        ArgumentNullException.ThrowIfNull(getEnumerator);
        this.source = source;
        this.getEnumerator = getEnumerator;
    }

    public int Count => source.Count;
    public bool IsReadOnly => true;
    public ICollection<K> Keys => source.Keys;
    public ICollection<V> Values => source.Values;

    private static NotSupportedException ReadOnlyException => new("Write operations not supported.");

    public V this[K key] => source[key];

    V IDictionary<K, V>.this[K key]
    {
        get => source[key];
        set => throw ReadOnlyException;
    }

    public bool ContainsKey(K key) => source.ContainsKey(key);
    public bool TryGetValue(K key, [MaybeNullWhen(false)] out V value) => source.TryGetValue(key, out value);
    public bool Contains(KeyValuePair<K, V> pair) => source.Contains(pair);
    public void CopyTo(KeyValuePair<K, V>[] array, int index) => source.CopyTo(array, index);
    /// <summary>
    /// A foreach over this class binds to this method and keeps the enumerator a struct; going
    /// through the interfaces below boxes it.
    /// </summary>
    public Dictionary<K, V>.Enumerator GetEnumerator() => getEnumerator();

    IEnumerator<KeyValuePair<K, V>> IEnumerable<KeyValuePair<K, V>>.GetEnumerator() => GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    void IDictionary<K, V>.Add(K key, V value) => throw ReadOnlyException;
    bool IDictionary<K, V>.Remove(K key) => throw ReadOnlyException;
    void ICollection<KeyValuePair<K, V>>.Add(KeyValuePair<K, V> pair) => throw ReadOnlyException;
    bool ICollection<KeyValuePair<K, V>>.Remove(KeyValuePair<K, V> pair) => throw ReadOnlyException;
    void ICollection<KeyValuePair<K, V>>.Clear() => throw ReadOnlyException;

    /// <summary>
    /// Runs before the body of the constructor that it feeds, so it needs its own null case. Each
    /// method group is bound to the given instance and makes a fresh enumerator per call. Any other
    /// dictionary, such as a SortedDictionary, is refused and needs the constructor that takes a
    /// delegate.
    /// </summary>
    private static Func<Dictionary<K, V>.Enumerator> EnumeratorOf(IDictionary<K, V> source) => source switch
    {
        null => throw new ArgumentNullException(nameof(source)),
        Dictionary<K, V> plain => plain.GetEnumerator,
        VersionedMap<K, V> versioned => versioned.GetEnumerator,
        _ => throw new InvalidOperationException($"Unknown source type {source.GetType().FullName}, please write a conversion for this type"),
    };
}
