using Networking.selection.targetinformation;
using Vesk.json;
using Vesk.messages;
using Vesk.utils.ids;

/// <summary>Choose from entities that the chooser gets to see in full, each with the number of copies there are.</summary>
public class RevealDetailedEntityListTargetInformation : EntityListTargetInformation
{
    [JsonName("validTargetEntities")] public List<SerializedEntity>? RevealEntities;
    [JsonName("validTargetCounts")] public Dictionary<EntityID, int>? ValidTargetCounts;
}
