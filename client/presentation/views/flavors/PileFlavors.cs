using Stage;
using zyv.core.prefabs.implementations.byflavor;

namespace marro;

/// <summary>Beside a pile: its fixed words. With "Hidden" among them, moves treat it like a <see cref="HiddenPile"/>.</summary>
public class PileFlavors : Component, IPileFlavors
{
    [Authored]
    public PrefabFlavorsMetaData metadata;

    public PrefabFlavorsMetaData Metadata => metadata;
}
