using Vesk.json;
using Vesk.messages.effect;

/// <summary>A pause, so that the player can take in what was just shown.</summary>
public class AnimationDelayEffect : EffectMessage
{
    [JsonName("duration")] public int Duration;
}
