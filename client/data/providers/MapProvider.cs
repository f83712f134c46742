namespace zyv.core.data;

/// <summary>A provider of things by key. It is filled once; every later change of the map moves its version.</summary>
public abstract class MapProvider<K, V> : DataProvider where K : notnull
{
    protected readonly VersionedMap<K, V> writableAll = [];

    public override ulong Version => base.Version + writableAll.Version;

    public ReadOnlyVersionedMap<K, V> All => Initialized
        ? writableAll.AsReadOnly
        : throw new InvalidOperationException($"{GetType().FullName}:{Name} not initialized.");

    public virtual void Initialize(IDictionary<K, V>? items)
    {
        if (Initialized)
            throw new InvalidOperationException($"{GetType().FullName}:{Name} already initialized.");
        writableAll.Set(items);
        Initialized = true;
    }
}
