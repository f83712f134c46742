using Utils;
using Vesk.attributes;
using Vesk.json;
using Vesk.utils.ids;

namespace Networking.selection.targetinformation;

/// <summary>Choose from entities that only the chooser gets to see, such as the top cards of the deck.</summary>
public class RevealEntityListTargetInformation : EntityListTargetInformation
{
    [JsonName("allTargets")] public EntityID[]? AllTargets;
    [JsonName("undoTarget")] public EntityID? UndoTarget;
    [JsonName("revealEntities")] public Dictionary<EntityID, ReadOnlyAttributes>? RevealEntities;

    public override string ToString() =>
        $"[RevealEntityListTargetInformation] AllTargets {StringUtil.JoinString(AllTargets, ", ")}, "
        + $"ValidTargets {StringUtil.JoinString(ValidTargets, ", ")}";
}
