using System.Collections;
using Stage;
using zyv.core.commands;

namespace brenn.util.CircuitBehaviours;

/// <summary>Gathers any number of calls within a frame into one event at its end.</summary>
public sealed class EventAtEndOfFrameCircuit : Component
{
    private InterruptableCommand? delayedInvoke;

    [Authored]
    public WiredEvent Output_OnEndOfFrame { get; } = new();

    public void Input_BeginEndOfFrameWait()
    {
        delayedInvoke?.Interrupt();
        CommandUtil.Execute(delayedInvoke = RaiseAtEndOfFrame().WithInterrupt());
    }

    private IEnumerator RaiseAtEndOfFrame()
    {
        yield return Wait.EndOfFrame;
        delayedInvoke = null;
        Output_OnEndOfFrame.Raise();
    }
}
