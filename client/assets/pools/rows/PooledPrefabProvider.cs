using Stage;
using zyv.core.data;
using zyv.core.pooling;

namespace zyv.core.prefabs.prefabProvider;

/// <summary>Beside a <see cref="ProviderInstantiator"/>, it lends the rows from pools, and remembers where each must return.</summary>
public abstract class PooledPrefabProvider : Component
{
    private readonly Dictionary<SubscriptionProvider, PrefabPool<SubscriptionProvider>> instanceToPoolMap = [];

    public SubscriptionProvider? GetPrefabInstanceForData(DataComposition data, Transform? parentTransform)
    {
        if (getPrefabPoolForData(data) is not { } pool)
        {
            Log.Error($"Failed to get a valid prefab instance for data:\n{data}", this);
            return null;
        }

        var instance = pool.Request(parentTransform);
        instanceToPoolMap[instance] = pool;
        return instance;
    }

    public void ReleasePrefabInstance(SubscriptionProvider instance)
    {
        ArgumentNullException.ThrowIfNull(instance.OrNone(), nameof(instance));
        if (!TryTakeBack(instance))
            Log.Error($"Tried to release a prefab instance {instance.Name}, which was not requested from this provider.", this);
    }

    /// <summary>False for one that wasn't lent by this provider.</summary>
    internal bool TryTakeBack(SubscriptionProvider instance)
    {
        if (!instanceToPoolMap.Remove(instance, out var pool))
            return false;
        pool.Release(instance);
        return true;
    }

    protected abstract PrefabPool<SubscriptionProvider>? getPrefabPoolForData(DataComposition data);
}
