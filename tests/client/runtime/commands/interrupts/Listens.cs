using System.Collections;
using zyv.core.commands;

namespace Tests.Runtime.Commands.Interrupts;

/// <summary>Lasts two frames, and writes down which of its steps run out, that it was interrupted, and that it could clean up.</summary>
public sealed class Listens(List<string> happened, Action? secondStep = null) : Command, IReceivesInterrupt
{
    public void Interrupted() => happened.Add("interrupted");

    protected override IEnumerator execute()
    {
        try
        {
            yield return null;
            secondStep?.Invoke();
            happened.Add("step runs out");
            yield return null;
            happened.Add("never");
        }
        finally
        {
            happened.Add("clean");
        }
    }
}
