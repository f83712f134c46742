/*
 * Steps a routine through NestedSteps until it ends or Interrupt is called. Interrupt tells the
 * nest, then Dispose leads to the finally block in execute, where Unwind carries the same
 * Interruption to routines that decorators hide.
 */
using System.Collections;

namespace zyv.core.commands;

/// <summary>Lets others stop a routine, with all that it steps or yielded, between two of its steps.</summary>
public sealed class InterruptableCommand(IEnumerator interruptable) : FailableCommand, IInterruptable
{
    private readonly NestedSteps steps = new(interruptable);
    private Interruption? interruption;

    public bool Interrupted => interruption is not null;

    protected override ErrorInfo Outcome => (interruptable as IFailable)?.Status() ?? ErrorInfo.NONE;

    /// <summary>No effect on a command that has ended.</summary>
    public void Interrupt()
    {
        if (Completed)
            return;

        interruption = new Interruption();
        // Must come before MarkCompleted, as it does nothing once Completed is true.
        MarkCutShort();
        MarkCompleted();
        steps.Halt();
        try
        {
            foreach (var routine in steps.Nest)
                interruption.Tell(routine);
        }
        finally
        {
            // During a step of this command, this leaves the clean-up to MoveNext, which does it
            // when the step ends.
            Dispose();
        }
    }

    public override string ToString() => $"[Interruptable] {interruptable}";

    protected override IEnumerator execute()
    {
        try
        {
            while (steps.MoveNext())
                yield return steps.Current;
        }
        finally
        {
            if (interruption is null)
                steps.Dispose();
            else
                interruption.Unwind(steps);
        }
    }
}
