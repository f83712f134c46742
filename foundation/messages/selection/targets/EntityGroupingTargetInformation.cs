/*
 * Offers entities in ready-made groups, each a `Grouping` with its own list of ids.
 */
using Vesk.json;
using Vesk.utils.ids;

namespace Networking.selection.targetinformation;

/// <summary>Choose whole groups of entities.</summary>
public class EntityGroupingTargetInformation : TargetInformation
{
    [JsonName("validTargets")] public Grouping[]? ValidTargets;
    [JsonName("numberToSelect")] public int NumberToSelect;
    [JsonName("forced")] public bool Forced;
    [JsonName("minimumToSelect")] public int MinimumToSelect;
    /// <summary>
    /// Keyed by strength and filled with single entities, not groups, so a hint has to be matched
    /// against the `Items` of a group.
    /// </summary>
    [JsonName("hintTargetMap")] public Dictionary<TargetStrength, List<EntityID>>? HintTargetMap;

    public class Grouping
    {
        [JsonName("items")] public EntityID[]? Items;
    }
}
