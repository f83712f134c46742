using Vesk.json;
using Vesk.messages.effect;
using Vesk.utils.ids;

namespace Networking.game.messages.effect;

/// <summary>Speaks of an effect that may stay on the table until it is told to go.</summary>
public class FXUnitMessage : EffectMessage
{
    [JsonName("location")] public EntityID? LocationID;
    [JsonName("fx")] public string? FX;
}

/// <summary>Takes away an effect that stayed.</summary>
public class DespawnFXUnit : FXUnitMessage;
