using Stage;
using zyv.core.data;

namespace zyv.core.prefabs.prefabProvider;

/// <summary>Beside a <see cref="ProviderInstantiator"/>, it chooses the template of each row.</summary>
public abstract class PrefabProvider : Component
{
    public abstract SubscriptionProvider? GetPrefabForData(DataComposition data);
}
