/*
 * Steps the given routine through Stepping within its own steps, so an exception in the routine
 * ends this command too.
 */
using System.Collections;

namespace zyv.core.commands;

/// <summary>Makes a command of any routine.</summary>
public class ExecuteEnumerator : Command
{
    private IEnumerator? context;

    public ExecuteEnumerator(IEnumerator context)
    {
        ArgumentNullException.ThrowIfNull(context);
        this.context = context;
    }

    public override string ToString() => $"ExecuteEnumerator for: {context}";

    protected override IEnumerator execute()
    {
        foreach (var wait in context!)
            yield return wait;
        // From here on, ToString shows nothing after the colon.
        context = null;
    }
}
