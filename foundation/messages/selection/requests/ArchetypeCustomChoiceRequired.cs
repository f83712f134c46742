using Vesk.attributes;
using Vesk.json;
using Vesk.utils.ids;

namespace Networking.selection.messages;

/// <summary>Asks the player to press one of several buttons that look like cards: each is described by attributes.</summary>
public class ArchetypeCustomChoiceRequired : SelectionMessage, ISelectionParams
{
    [JsonName("buttons")] public List<SerializableAttributes>? Buttons;
    [JsonName("sourceEntity")] public EntityID? SourceEntity;
    [JsonName("kind")] public string? Kind;
    [JsonName("selectionParams")] public Dictionary<string, object?>? SelectionParams;
    [JsonName("forced")] public bool? forced;

    public Dictionary<string, object?>? Params => SelectionParams;
}
