using Networking.selection.targetinformation;
using Vesk.json;
using Vesk.utils.ids;

namespace Networking.selection.messages;

/// <summary>Asks for one of several entities, for one of its actions, and for the targets of that action.</summary>
public class SelectionWithTargetsAndActionsRequired : SelectionMessage, ISelectionParams
{
    [JsonName("targetMap")] public TargetsAndActions[] TargetMap = [];
    [JsonName("optimalPlayMap")] public (EntityID Entity, TargetPreference Preference)[]? TargetPreferences;
    [JsonName("forced")] public bool forced;
    [JsonName("targetType")] public string? TargetType;
    [JsonName("selectionParams")] public Dictionary<string, object?>? SelectionParams;

    private Dictionary<EntityID, List<SelectableAction>>? _abilityMap;
    private Dictionary<EntityID, Dictionary<SelectableAction, TargetInformation[]>>? _abilityTargetMap;

    public Dictionary<string, object?>? Params => SelectionParams;

    /// <summary>The actions of each entity, as they were at the first read.</summary>
    public Dictionary<EntityID, List<SelectableAction>> abilityMap =>
        _abilityMap ??= ByEntity(entries => entries.Select(entry => entry.SelectableAction!).ToList());

    /// <summary>The same, with the steps of each action.</summary>
    public Dictionary<EntityID, Dictionary<SelectableAction, TargetInformation[]>> abilityTargetMap => _abilityTargetMap ??=
        ByEntity(entries => entries.ToDictionary(entry => entry.SelectableAction!, entry => entry.TargetInfoList ?? []));

    private Dictionary<EntityID, T> ByEntity<T>(Func<IEnumerable<TargetsAndActions>, T> gather) =>
        TargetMap.GroupBy(entry => entry.EntityID!).ToDictionary(entries => entries.Key, entries => gather(entries));
}

/// <summary>One action of one entity, with the steps to answer once it is chosen.</summary>
public class TargetsAndActions
{
    [JsonName("entityID")] public EntityID? EntityID;
    [JsonName("selectableAction")] public SelectableAction? SelectableAction;
    [JsonName("targetInfoLst")] public TargetInformation[]? TargetInfoList;
}
