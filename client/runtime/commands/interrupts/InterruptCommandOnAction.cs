using System.Collections;

namespace zyv.core.commands;

/// <summary>Interrupts a routine as soon as a condition holds. The condition is asked once a frame, from the next one on.</summary>
/// <remarks>The routine runs for itself: it goes on when this watcher is stopped.</remarks>
public class InterruptCommandOnAction(IEnumerator enumerator, Func<bool> shouldInterrupt) : FailableCommand
{
    private InterruptableCommand? interruptable;

    protected override ErrorInfo Outcome => interruptable?.Status() ?? ErrorInfo.NONE;

    protected override IEnumerator execute()
    {
        interruptable = new InterruptableCommand(enumerator);
        CommandUtil.Execute(interruptable);
        while (!interruptable.Completed)
        {
            yield return null;
            if (shouldInterrupt())
                interruptable.Interrupt();
        }
    }
}
