using Stage;
using zyv.core.data;
using zyv.core.duzaRozuv.data;
using zyv.core.prefabs.implementations.byflavor;
using zyv.core.prefabs.prefabProvider;

namespace zyv.core.duzaRozuv;

/// <summary>Chooses a tile's template by its layout and its type. The templates come from the loader beside it.</summary>
public sealed class DuzaRozuvTileProvider : PrefabProvider, IOnCreated
{
    private PrefabByFlavorLoader loader = null!;

    public void OnCreated() => loader = this.GetComponentOrThrow<PrefabByFlavorLoader>();

    public override SubscriptionProvider? GetPrefabForData(DataComposition data)
    {
        var flavors = new[] { data.TryGetOne<ZoreDeroTileBaseData>()?.Layout, data.TryGetOne<ZoreDeroTypeData>()?.ZoreDeroType }.OfType<string>();
        return loader.GetPrefab(new PrefabFlavorContext(flavors))?.Get<SubscriptionProvider>();
    }
}
