using Stage;
using zyv.core;
using zyv.core.prefabs.implementations.byflavor;

namespace marro;

/// <summary>Words of a pile that change with its state, as when it is spread out. It reports each change to the update manager.</summary>
public sealed class MultiPileFlavors : Component, IPileFlavors, IOnCreated
{
    /// <summary>The first is current until another is chosen.</summary>
    [Authored]
    public FlavorSet[] flavorSets = [];

    private readonly Dictionary<string, PrefabFlavorsMetaData> flavorsByKey = [];
    private UpdateManager? updateManager;

    public PrefabFlavorsMetaData Metadata { get; private set; }

    /// <summary>A name that no set has changes nothing.</summary>
    public void Event_SetFlavorSet(string setName)
    {
        if (!flavorsByKey.TryGetValue(setName, out var metadata))
            return;
        Metadata = metadata;
        updateManager!.Add(this);
    }

    void IOnCreated.OnCreated()
    {
        updateManager = Finder.FindOrThrow<UpdateManager>();
        foreach (var set in flavorSets)
            flavorsByKey[set.setName] = set.metadata;
        if (flavorSets is [var first, ..])
            Metadata = first.metadata;
    }

    public readonly record struct FlavorSet(string setName, PrefabFlavorsMetaData metadata);
}
