using System.Collections;

namespace zyv.core.commands;

/// <summary>Waits for the end of a command that somebody else runs.</summary>
public class WaitFor(Command awaited) : Command
{
    protected override IEnumerator execute()
    {
        while (!awaited.Completed)
            yield return null;
    }
}
