using System.Collections;
using commands.util;

namespace zyv.core.commands;

/// <summary>Calls a function, and ends in the same step.</summary>
public class AtomicAction(Action action) : Command
{
    public override string ToString() => $"AtomicAction: {action.GetOrigin()}";

    protected override IEnumerator execute()
    {
        action();
        yield break;
    }
}

/// <summary>Calls a function with the command that it is about, and ends in the same step.</summary>
public class AtomicAction<T>(Action<T> action, T command) : Command
{
    public override string ToString() => $"AtomicAction: {action.GetOrigin()}";

    protected override IEnumerator execute()
    {
        action(command);
        yield break;
    }
}
