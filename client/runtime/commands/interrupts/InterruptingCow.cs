using System.Collections;
using Stage;

namespace zyv.core.commands;

/// <summary>Interrupts a command that takes longer than allowed, on the wall clock.</summary>
/// <remarks>The command runs for itself: whoever stops this watcher only takes the time limit away.</remarks>
internal sealed class InterruptingCow(InterruptableCommand toInterrupt, float interruptAfter) : FailableCommand
{
    protected override ErrorInfo Outcome => toInterrupt.Status();

    protected override IEnumerator execute()
    {
        CommandUtil.Execute(toInterrupt);
        var deadline = Clock.UnscaledTime + interruptAfter;
        while (!toInterrupt.Completed)
        {
            if (Clock.HasReached(deadline, Clock.UnscaledTime))
                toInterrupt.Interrupt();
            else
                yield return null;
        }
    }
}
