using Stage;
using zyv.core.util.instantiation;

namespace zyv.core.pooling;

/// <summary>Serves copies of any template, so that callers needn't know which have a pool: the others are made and destroyed each time.</summary>
public sealed class PrefabPoolGroup<T> where T : Component
{
    private readonly Dictionary<T, PrefabPool<T>> poolLookup = [];

    public PrefabPoolGroup() { }

    public PrefabPoolGroup(IEnumerable<PrefabPool<T>> pools)
    {
        foreach (var pool in pools)
            AddPool(pool);
    }

    /// <summary>Otherwise the copy of a template without a pool keeps the template's local pose.</summary>
    public bool ZeroOutNewIntance { get; set; } = true;

    public bool HasPool(T prefab) => poolLookup.ContainsKey(prefab);

    /// <summary>The first pool for a template stays.</summary>
    public void AddPool(PrefabPool<T> pool) => poolLookup.TryAdd(pool.Prefab, pool);

    public T? Request(T? prefab, Transform? transform)
    {
        if (prefab.IsLive())
            return poolLookup.TryGetValue(prefab, out var pool) ? pool.Request(transform) : InstantiateUtil.Instantiate(prefab, transform, ZeroOutNewIntance);

        Log.Error("Null prefab requested in PrefabPoolGrouping, unsupported");
        return null;
    }

    public void Release(T? prefab, T instance)
    {
        if (prefab is null)
            Log.Error("Null prefab to be released in PrefabPoolGrouping, unsupported");
        else if (poolLookup.TryGetValue(prefab, out var pool))
            pool.Release(instance);
        else
            instance.OrNone()?.gameObject.Destroy();
    }

    public void EmptyPool(T prefab) => poolLookup.GetValueOrDefault(prefab)?.EmptyPool();

    public void EmptyAllPools()
    {
        foreach (var pool in poolLookup.Values)
            pool.EmptyPool();
    }

    /// <summary>A line for each pool.</summary>
    public string GetStatistics() => string.Concat(poolLookup.Values.Select(pool => pool.GetStatistics() + Environment.NewLine));
}
