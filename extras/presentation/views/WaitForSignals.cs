using System.Collections;
using zyv.core.commands;

namespace marro;

/// <summary>Ends when the view has sent each of the signals, in any order. What it sent before the first step doesn't count.</summary>
public sealed class WaitForSignals(ObelView view, IEnumerable<string> signals) : Command
{
    protected override IEnumerator execute()
    {
        List<Command> waits = [.. signals.Select(signal => new ExecuteEnumerator(view.WaitForSignal(signal)))];
        try
        {
            foreach (var wait in new ExecuteParallel(waits))
                yield return wait;
        }
        finally
        {
            // Stopped from outside, it would leave them listening for as long as the view lives.
            waits.ForEach(wait => wait.Dispose());
        }
    }
}
