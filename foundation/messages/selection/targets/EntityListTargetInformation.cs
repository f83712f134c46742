using Utils;
using Vesk.json;
using Vesk.utils.ids;

namespace Networking.selection.targetinformation;

/// <summary>Choose some entities from a list.</summary>
public class EntityListTargetInformation : TargetInformation
{
    [JsonName("validTargets")] public EntityID[]? ValidTargets;

    /// <summary>-1 sets no limit.</summary>
    [JsonName("numberToSelect")] public int NumberToSelect;

    [JsonName("forced")] public bool Forced;

    /// <summary>-1 leaves it open.</summary>
    [JsonName("minimumToSelect")] public int MinimumToSelect;

    /// <summary>Advice for the player; one entity may stand under several strengths.</summary>
    [JsonName("hintTargetMap")] public Dictionary<TargetStrength, EntityID[]>? HintTargetMap;

    /// <summary>The copy shares its lists and maps with this step.</summary>
    public EntityListTargetInformation Clone() => (EntityListTargetInformation)MemberwiseClone();

    public override string ToString() =>
        $"[EntityListTargetInformation] ValidTargets {StringUtil.JoinString(ValidTargets, ", ")}";
}
