using Vesk.json;

namespace Vesk.messages.effect;

/// <summary>Lets the computer opponent seem to think.</summary>
public class AIDelayEffect : EffectMessage
{
    [JsonName("delayMagnitude")] public float DelayMagnitude;
}
