using System.Collections;
using Stage;

namespace zyv.core.commands;

/// <summary>Runs a routine some seconds of game time later.</summary>
public class DelayFor(IEnumerator delayed, float delayedFor) : Command
{
    protected override IEnumerator execute()
    {
        var start = Clock.Time;
        while (!Clock.HasReached(start + delayedFor, Clock.Time))
            yield return null;

        foreach (var wait in delayed)
            yield return wait;
    }
}
