using Vesk.json;
using Vesk.messages.effect;
using Vesk.utils.ids;

/// <summary>Adds to an effect who caused it and whom it hits.</summary>
public class GameEffectMessage : EffectMessage
{
    [JsonName("sourceID")] public EntityID? SourceID;
    [JsonName("targets")] public EntityID[]? Targets;
    [JsonName("msg")] public EffectMessage? Msg;
}
