using Vesk.json;
using Vesk.messages;
using Vesk.utils.ids;

/// <summary>An entity goes back to the attributes it was made with.</summary>
public class AttributesReset : GameMessage
{
    [JsonName("entityID")] public EntityID? EntityID;

    public override string ToString() => $"[AttributesReset] EntityID: {EntityID}";
}
