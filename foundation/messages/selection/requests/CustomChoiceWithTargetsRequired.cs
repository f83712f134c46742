using Networking.selection.targetinformation;
using Vesk.json;
using Vesk.messages;
using Vesk.utils.ids;

namespace Networking.selection.messages;

/// <summary>Asks for one of several options, and for the targets that this option brings.</summary>
public class CustomChoiceWithTargetsRequired : SelectionMessage, ISelectionParams
{
    [JsonName("forced")] public bool Forced;

    /// <summary>There is only one option, and the player is asked only for its targets.</summary>
    [JsonName("ignoreFirst")] public bool IgnoreFirst;

    [JsonName("choiceKind")] public string? ChoiceKind;
    [JsonName("choices")] public List<SerializedEntity>? Choices;

    /// <summary>For each option the steps to answer once it is chosen.</summary>
    [JsonName("choiceTargets")] public List<TargetInformation[]>? ChoiceTargets;

    [JsonName("optimalChoices")] public List<TargetPreference>? TargetPreferences;
    [JsonName("sourceEntity")] public EntityID? SourceEntity;
    [JsonName("selectionParams")] public Dictionary<string, object?>? SelectionParams;

    public Dictionary<string, object?>? Params => SelectionParams;
}
