using System.Collections;

namespace zyv.core.commands;

/// <summary>Does nothing, and ends at once: for places that need a command where there is nothing to do.</summary>
public sealed class Noop : Command
{
    protected override IEnumerator execute()
    {
        yield break;
    }
}
