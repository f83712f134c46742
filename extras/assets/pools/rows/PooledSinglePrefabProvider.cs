using Stage;
using zyv.core.data;
using zyv.core.pooling;

namespace zyv.core.prefabs.prefabProvider;

/// <summary>Pools the rows of a list that all look alike.</summary>
public sealed class PooledSinglePrefabProvider : PooledPrefabProvider, IOnCreated
{
    [Authored]
    public SubscriptionProvider? prefab;

    /// <summary>How many free rows are kept; negative for all.</summary>
    [Authored]
    public int maxPoolSize = -1;

    [Authored]
    public int initialPoolSize;

    /// <summary>Where free rows wait; without one, below this object.</summary>
    [Authored]
    public Transform? defaultInstanceParent;

    private PrefabPool<SubscriptionProvider>? prefabPool;

    void IOnCreated.OnCreated() =>
        prefabPool = new PrefabPool<SubscriptionProvider>(prefab!, defaultInstanceParent.OrNone() ?? transform, maxPoolSize, initialPoolSize);

    protected override PrefabPool<SubscriptionProvider>? getPrefabPoolForData(DataComposition data) => prefabPool;
}
