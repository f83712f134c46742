using Vesk.json;
using Vesk.utils.ids;

namespace Networking.selection.messages;

/// <summary>Asks in which order some entities shall come. Only the orders listed are allowed.</summary>
public class EntityPermutationRequired : SelectionMessage, ISelectionParams
{
    [JsonName("permutations")] public EntityID[][]? permutations;
    [JsonName("forced")] public bool forced;
    [JsonName("kind")] public string? Kind;
    [JsonName("selectionParams")] public Dictionary<string, object?>? SelectionParams;

    public Dictionary<string, object?>? Params => SelectionParams;

    public override string ToString() => "[PermutationRequired]";
}
