using Vesk.json;

namespace Vesk.messages.effect;

/// <summary>Brings an effect to the client. Effects are no events, so outside a sequence they can't travel alone.</summary>
public class EffectPlayed : GameMessage
{
    [JsonName("effectMessage")] public EffectMessage? EffectMessage;

    public override string ToString() => $"[EffectPlayed] EffectMessage: {EffectMessage}";
}
