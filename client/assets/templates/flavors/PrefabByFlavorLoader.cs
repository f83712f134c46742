/*
 * Ties the generic loader to tag-based tables; its inherited methods read the table anew on each
 * call, so another may be assigned between calls.
 */
using Stage;

namespace zyv.core.prefabs.implementations.byflavor;

/// <summary>Gives templates by tags: <c>new PrefabByFlavorLoader { byFlavorLookup = PrefabByFlavorLookup.OfFolder("Cards") }</c>.</summary>
public class PrefabByFlavorLoader : PrefabLoader<PrefabByFlavorLookup, PrefabFlavorsMetaData, PrefabByFlavorMetadata>
{
    [Authored]
    public PrefabByFlavorLookup? byFlavorLookup;

    /// <summary>
    /// Throws even when warnOnLookupFailure is off, which silences only failed searches.
    /// </summary>
    protected override PrefabByFlavorLookup lookup =>
        byFlavorLookup ?? throw new InvalidOperationException($"{this} has no templates to choose from. Set its {nameof(byFlavorLookup)}.");
}
