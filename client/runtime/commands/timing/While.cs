using System.Collections;
using commands.util;

namespace zyv.core.commands;

/// <summary>Waits as long as a condition holds. It is asked at once, and then once a frame.</summary>
public class While(Func<bool> condition) : Command
{
    public override string ToString() => $"While: {condition.GetOrigin()}";

    protected override IEnumerator execute()
    {
        while (condition())
            yield return null;
    }
}
