using zyv.core.prefabs.implementations.byflavor;

namespace marro;

/// <summary>The words that a pile adds when a template is chosen for something in it.</summary>
public interface IPileFlavors
{
    PrefabFlavorsMetaData Metadata { get; }
}
