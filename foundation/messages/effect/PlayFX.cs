using Vesk.attributes;
using Vesk.json;
using Vesk.utils.ids;

namespace Vesk.messages.effect;

/// <summary>Plays an effect once where an entity lies.</summary>
public class PlayFX : EffectMessage
{
    [JsonName("location")] public EntityID? LocationID;
    [JsonName("fx")] public string? FXName;
    [JsonName("attributes")] public ReadOnlyAttributes? Attributes;
}
