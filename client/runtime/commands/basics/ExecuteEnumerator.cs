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
        var steps = context!;
        using (steps as IDisposable)
        {
            while (steps.MoveNext())
                yield return steps.Current;
        }
        context = null;
    }
}
