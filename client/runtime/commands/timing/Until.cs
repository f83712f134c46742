using System.Collections;
using commands.util;

namespace zyv.core.commands;

/// <summary>Waits for a condition. It is asked at once, and then once a frame.</summary>
public class Until(Func<bool> condition) : Command
{
    public override string ToString() => $"Until: {condition.GetOrigin()}";

    protected override IEnumerator execute()
    {
        while (!condition())
            yield return null;
    }
}
