using System.Diagnostics.CodeAnalysis;

namespace marro;

/// <summary>Makes an authored list searchable by key. Of several items with one key, the last one counts.</summary>
public sealed class LocalDataManager<K, V> where K : notnull where V : LocalData<K>
{
    private readonly Dictionary<K, V> itemsMap = [];

    public LocalDataManager() { }

    public LocalDataManager(IEnumerable<V> items) => Ingest(items);

    public void Ingest(IEnumerable<V> items) => Ingest(items, item => item.GetKey());

    public void Ingest(IEnumerable<V> items, Func<V, K> f)
    {
        foreach (var item in items)
            Ingest(item, f(item));
    }

    public void Ingest(V item) => Ingest(item, item.GetKey());

    public void Ingest(V item, K key) => itemsMap[key] = item;

    public V? Get(K key) => itemsMap.GetValueOrDefault(key);

    public bool TryGetValue(K key, [MaybeNullWhen(false)] out V item) => itemsMap.TryGetValue(key, out item);

    /// <summary>Removes what is stored under the item's key, even if that is another item.</summary>
    public bool Remove(V item) => itemsMap.Remove(item.GetKey());
}
