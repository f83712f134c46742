namespace zyv.core.data;

/// <summary>
/// Shows a map and its version to those who must not change it. Made from a <see cref="VersionedMap{K,V}"/> or from another
/// view it stays live; made from any other dictionary it is a snapshot.
/// </summary>
public sealed class ReadOnlyVersionedMap<K, V>(VersionedMap<K, V>? source)
    : ReadOnlyDictionary<K, V>(source ?? []), IVersionedMap<K, V> where K : notnull
{
    public ReadOnlyVersionedMap() : this(new VersionedMap<K, V>()) { }
    public ReadOnlyVersionedMap(IEqualityComparer<K>? comparer) : this(new VersionedMap<K, V>(comparer)) { }
    public ReadOnlyVersionedMap(ReadOnlyVersionedMap<K, V>? other) : this(other?.Map) { }

    public ReadOnlyVersionedMap(IDictionary<K, V>? source, IEqualityComparer<K>? comparer = null)
        : this(new VersionedMap<K, V>(source, comparer)) { }

    public ulong Version => Map.Version;

    /// <inheritdoc cref="VersionedMap{K,V}.Keys"/>
    public new ReadOnlyVersionedList<K> Keys => Map.Keys;

    public new ReadOnlyVersionedList<V> Values => Map.Values;
    public ReadOnlyVersionedList<KeyValuePair<K, V>> AsList => Map.AsList;

    private VersionedMap<K, V> Map => (VersionedMap<K, V>)base.source;

    public bool ContainsValue(V value) => Map.ContainsValue(value);
}
