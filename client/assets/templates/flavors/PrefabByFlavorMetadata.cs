using Stage;

namespace zyv.core.prefabs.implementations.byflavor;

/// <summary>Stands at the top of every template that is chosen by tags: it is what a look-up gives back.</summary>
public sealed class PrefabByFlavorMetadata : Component, IPrefabMetadata<PrefabFlavorsMetaData>, IGameObject
{
    /// <summary>Read only by <see cref="PrefabByFlavorLookup.SetEntries"/>. A table of a folder takes the tags of the assets instead.</summary>
    [Authored]
    public PrefabFlavorsMetaData metadata;

    public PrefabFlavorsMetaData GetMetadata() => metadata;
}
