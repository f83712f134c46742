using System.Collections;

namespace zyv.core.commands;

/// <summary>
/// Tells every <see cref="IReceivesInterrupt"/> below an interrupted command, each once. Decorators hide what they step, but all
/// of them hand the clean-up on, so the notice travels with that.
/// </summary>
internal sealed class Interruption
{
    /// <summary>The one whose routines are cleaning up just now.</summary>
    private static Interruption? unwinding;

    private readonly HashSet<IReceivesInterrupt> told = new(ReferenceEqualityComparer.Instance);

    public void Tell(IEnumerator? routine)
    {
        if (routine is not IReceivesInterrupt receiver || routine is Command { Completed: true } || !told.Add(receiver))
            return;

        // First, or a command that ends itself on hearing this would read as a success.
        (routine as Command)?.MarkCutShort();
        receiver.Interrupted();
    }

    public void Unwind(NestedSteps steps)
    {
        var outer = unwinding;
        unwinding = this;
        try
        {
            steps.Dispose();
        }
        finally
        {
            unwinding = outer;
        }
    }

    /// <summary>Lets a routine that hasn't run to its end clean up. If an interruption is the reason, it hears of that first.</summary>
    public static void Abandon(IEnumerator? routine)
    {
        try
        {
            unwinding?.Tell(routine);
        }
        finally
        {
            (routine as IDisposable)?.Dispose();
        }
    }
}
