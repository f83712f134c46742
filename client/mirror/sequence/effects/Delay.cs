using System.Collections;
using Stage;
using Vesk.messages.effect;
using zyv.core.commands;
using zyv.core.match.commands;

namespace marro;

/// <summary>Holds the match up for a while, as when the computer seems to think. Cards that are in the air fly on.</summary>
public sealed class Delay(float seconds = Delay.DelaySeconds) : Command
{
    public const float DelaySeconds = 1;

    [MessageCommandConstructor]
    public Delay(AIDelayEffect effect) : this(effect.DelayMagnitude)
    {
    }

    [MessageCommandConstructor]
    public Delay(AnimationDelayEffect effect) : this(effect.Duration)
    {
    }

    protected override IEnumerator execute()
    {
        if (!Clock.SkipsAnimations)
            yield return Stage.Wait.Seconds(seconds);
    }
}
