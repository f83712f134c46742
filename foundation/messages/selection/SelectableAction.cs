using Vesk.json;
using Vesk.utils.ids;

/// <summary>One thing an entity can do, offered to the player beside the targets it would need.</summary>
public class SelectableAction
{
    [JsonName("gameID")] public GameID? GameID;
    [JsonName("actionID")] public AbilityID? ActionID;
    [JsonName("description")] public string? Description;
    [JsonName("selectionType")] public string? SelectionType;
}
