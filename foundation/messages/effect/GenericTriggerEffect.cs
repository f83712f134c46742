using Vesk.json;
using Vesk.utils.ids;

namespace Vesk.messages.effect;

/// <summary>An entity's power has gone off.</summary>
public class GenericTriggerEffect : EffectMessage
{
    [JsonName("source")] public EntityID? Source;
}
