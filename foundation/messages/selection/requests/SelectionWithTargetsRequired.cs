using Networking.selection.targetinformation;
using Utils;
using Vesk.json;
using Vesk.utils.ids;

namespace Networking.selection.messages;

/// <summary>Asks for one of several entities, such as a card to play, and for the targets that this choice brings.</summary>
public class SelectionWithTargetsRequired : SelectionMessage, ISelectionParams
{
    /// <summary>For each entity on offer the steps to answer once it is chosen.</summary>
    [JsonName("targetMap")] public Dictionary<EntityID, TargetInformation[]> TargetMap = [];

    [JsonName("optimalPlayMap")] public (EntityID Entity, TargetPreference Preference)[]? TargetPreferences;
    [JsonName("forced")] public bool Forced;

    /// <summary>The kind of selection, for the view that shows it.</summary>
    [JsonName("targetType")] public string? TargetType;

    /// <summary>Together with <see cref="Forced"/> it keeps the player from taking back the first step.</summary>
    [JsonName("ignoreFirst")] public bool IgnoreFirst;

    [JsonName("selectionParams")] public Dictionary<string, object?>? SelectionParams;

    /// <summary>On whose behalf the rules ask.</summary>
    [JsonName("sourceID")] public EntityID? SourceID;

    public Dictionary<string, object?>? Params => SelectionParams;

    public override string ToString()
    {
        var offers = TargetMap.Select(offer => $"{offer.Key}: {StringUtil.JoinString(offer.Value, ", ")}");
        return $"[SelectionWithTargetsRequired] Counter {Counter}, Kind {TargetType}, SourceID {SourceID}), "
            + $"TargetMap {StringUtil.JoinString(offers, "\n")}";
    }
}
