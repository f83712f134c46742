using System.Collections;
using Stage;

namespace zyv.core.commands;

/// <summary>
/// Tells every frame how far a duration has gone, from 0 on. It lags a frame behind and never says 1: whoever needs the end
/// value sets it afterwards.
/// </summary>
public class InverseLerpOverTime(float durationSecs, Func<float> getTime, Action<float> onTick) : Command
{
    private static readonly Func<float> gameTime = static () => Clock.Time;

    public InverseLerpOverTime(float durationSecs, Action<float> onTick) : this(durationSecs, gameTime, onTick)
    {
    }

    public float DurationSecs { get; } = durationSecs;

    protected override IEnumerator execute()
    {
        var start = getTime();
        var end = start + DurationSecs;
        onTick(0);
        for (var now = getTime(); !Clock.HasReached(end, now); now = getTime())
        {
            yield return null;
            onTick(Math.Clamp((now - start) / (end - start), 0, 1));
        }
    }
}
