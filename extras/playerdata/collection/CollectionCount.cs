using Vesk.attributes;
using Vesk.json;
using Vesk.utils.ids;

namespace zyv.core.collection;

/// <summary>A <see cref="CardCount"/> as it is sent.</summary>
public class CollectionCount
{
    [JsonName("archetypeID")] public ArchetypeID? archetypeID;
    [JsonName("tradable")] public int tradable;
    [JsonName("nontradable")] public int nontradable;

    /// <summary>None: the count tells nothing else of the cards.</summary>
    public ReadOnlyAttributes? Attributes => null;

    public int GetTotalOwned() => tradable + nontradable;
}
