using System.Collections;
using Stage;

namespace zyv.core.commands;

/// <summary>
/// Waits some seconds on the wall clock, as a command that others can be chained to. To yield a plain pause, or to wait in
/// game time, use <see cref="Stage.Wait"/>.
/// </summary>
public class Wait(float seconds) : FailableCommand
{
    private float start;

    public override string ToString() => $"{base.ToString()} : {seconds - (Clock.UnscaledTime - start)}";

    protected override IEnumerator execute()
    {
        start = Clock.UnscaledTime;
        while (!Clock.HasReached(start + seconds, Clock.UnscaledTime))
            yield return null;
    }
}
