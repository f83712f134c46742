using System.Collections;

namespace zyv.core.commands;

/// <summary>Lets others stop a routine, with all that it yielded, between two of its steps.</summary>
public sealed class InterruptableCommand(IEnumerator interruptable) : Command, IInterruptable, IFailable
{
    private readonly NestedSteps steps = new(interruptable);

    public bool Interrupted { get; private set; }

    /// <summary>No effect on a command that has ended.</summary>
    public void Interrupt()
    {
        if (Completed)
            return;

        Interrupted = true;
        MarkCompleted();
        steps.Halt();
        try
        {
            foreach (var routine in steps.Nest)
                (routine as IReceivesInterrupt)?.Interrupted();
        }
        finally
        {
            Dispose();
        }
    }

    public ErrorInfo Status() => Interrupted
        ? CoreErrors.GENERIC_INTERRUPTION
        : CutShortBy ?? (interruptable as IFailable)?.Status() ?? ErrorInfo.NONE;

    public override string ToString() => $"[Interruptable] {interruptable}";

    protected override IEnumerator execute() => steps;
}
