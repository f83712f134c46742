using Networking.selection.messages;
using Vesk.attributes;
using Vesk.json;
using Vesk.utils.ids;
using Vesk.utils.localization;

/// <summary>Asks for the targets of several entities at once, such as who blocks whom.</summary>
public class MultipleSelectionWithTargetsRequired : SelectionMessage
{
    [JsonName("forcedTargets")] public EntityID[]? ForcedTargets;
    [JsonName("targetMap")] public Dictionary<EntityID, MultipleTargetInformation>? TargetMap;
    [JsonName("forced")] public bool Forced;
}

/// <summary>What one entity of a multiple selection may aim at.</summary>
public class MultipleTargetInformation
{
    [JsonName("targetPrompt")] public LocalizableTextVariables? TargetPrompt;
    [JsonName("targets")] public TargetInfo[]? Targets;

    /// <summary>-1 asks for all of them.</summary>
    [JsonName("numberToSelect")] public int NumberToSelect;

    [JsonName("mustBeSelectedAlone")] public bool MustBeSelectedAlone;
    [JsonName("accountID")] public AccountID? AccountID;
    [JsonName("attributes")] public ReadOnlyAttributes? Attributes;
}

/// <summary>One candidate of a multiple selection.</summary>
[TypeHinting("name")]
public class TargetInfo
{
    [JsonName("entity")] public EntityID? Entity;
    [JsonName("noDupe")] public bool NoDupe;
    [JsonName("pickFirst")] public bool PickFirst;
}
