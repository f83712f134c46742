using System.Collections;
using Stage;

namespace zyv.core.commands;

/// <summary>Turns an exception, at any depth of what a command yields, into a failure that the next command can look at.</summary>
public class ExceptionHandledCommand(IEnumerator command) : FailableCommand
{
    public override string ToString() => $"[ExceptionHandledCommand:{command}]";

    protected override IEnumerator execute()
    {
        Exception? failure;
        using (var steps = new NestedSteps(command))
        {
            while (steps.TryMoveNext(out failure))
                yield return steps.Current;
        }

        if (failure is not null)
        {
            Log.Exception(failure, command);
            Outcome = failure;
        }
        else if (command is IFailable failable)
        {
            Outcome = failable.Status();
        }
    }
}
