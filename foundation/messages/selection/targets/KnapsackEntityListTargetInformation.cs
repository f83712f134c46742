using Utils;
using Vesk.json;
using Vesk.utils.ids;

namespace Networking.selection.targetinformation;

/// <summary>Choose entities whose weights add up against a target, such as cards that pay a price.</summary>
public class KnapsackEntityListTargetInformation : TargetInformation
{
    /// <summary>Each candidate with its weight.</summary>
    [JsonName("validTargets")] public Dictionary<EntityID, int>? ValidTargets;

    [JsonName("targetWeight")] public int TargetWeight;
    [JsonName("selectionMode")] public KnapsackSelectionMode knapsackSelectionMode;
    [JsonName("forced")] public bool Forced;
    [JsonName("hintTargetMap")] public Dictionary<TargetStrength, EntityID[]>? HintTargetMap;

    /// <summary>The copy shares its maps with this step.</summary>
    public KnapsackEntityListTargetInformation Clone() => (KnapsackEntityListTargetInformation)MemberwiseClone();

    public override string ToString() =>
        $"[KnapsackEntityListTargetInformation] ValidTargets {StringUtil.JoinString(ValidTargets, ", ")}";
}
