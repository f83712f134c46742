using System.Collections;
using Stage;
using zyv.core.commands;

namespace zyv.core.match.selection;

/// <summary>
/// Serves one node of a choice: enters it, idles while the player works on it, and exits when its successor is about to enter the
/// next. A <see cref="FlavoredSelectionNodeCommandFactory"/> picks its class by the node's kind.
/// </summary>
/// <remarks>Keep both parameters in a subclass, and let <see cref="idle"/> run until <see cref="Finished"/>.</remarks>
public abstract class SelectionCommand : Command
{
    private readonly Selection selection = Selection.Get();
    private SelectionCommand? previous;
    private bool finished;

    /// <param name="previous">Served the node before. From now on it counts as finished.</param>
    /// <param name="fromCancel">The player didn't come here by answering the node before.</param>
    protected SelectionCommand(SelectionCommand? previous, bool fromCancel)
    {
        this.previous = previous;
        if (previous is not null)
            (previous.Cancelled, previous.finished) = (fromCancel, !fromCancel);
        selection.SelectionEnded += SelectionEnded;
    }

    /// <summary>The player went back, or the offer has ended.</summary>
    public bool Cancelled { get; private set; }

    /// <summary>The node is entered. Only now may a successor come.</summary>
    public bool InIdle { get; private set; }

    /// <summary>The player went on, and the successor has taken over.</summary>
    public bool Exited { get; private set; }

    public bool Finished => finished || Cancelled;

    /// <summary>Where the player is now, which may already be the successor's node.</summary>
    public ISelectionNode? Node => selection.CurrentChoice;

    protected override IEnumerator execute()
    {
        try
        {
            if (previous is null)
            {
                yield return enterFromAdvance();
            }
            else if (previous.Cancelled)
            {
                yield return previous.exitFromCancel();
                yield return enterFromCancel();
            }
            else
            {
                previous.Exited = true;
                yield return previous.exitFromAdvance();
                yield return enterFromAdvance();
            }

            InIdle = true;
            yield return null;
            if (Exited)
                Log.Info($"[{GetType().Name}] command exited! Not idling...");
            else
                yield return idle();
        }
        finally
        {
            // Otherwise the last command of a match would hold all before it, and the selection all of them.
            previous = null;
            selection.SelectionEnded -= SelectionEnded;
        }
    }

    protected virtual void SelectionEnded(ISelectionRoot root)
    {
        selection.SelectionEnded -= SelectionEnded;
        Cancelled = true;
    }

    protected virtual IEnumerator idle()
    {
        yield break;
    }

    protected virtual IEnumerator enterFromAdvance()
    {
        yield break;
    }

    protected virtual IEnumerator exitFromAdvance()
    {
        yield break;
    }

    protected virtual IEnumerator enterFromCancel() => enterFromAdvance();

    protected virtual IEnumerator exitFromCancel() => exitFromAdvance();
}

/// <inheritdoc/>
public abstract class SelectionCommand<T>(SelectionCommand? previous, bool fromCancel) : SelectionCommand(previous, fromCancel)
    where T : class, ISelectionNode
{
    /// <summary>None while the player is at a node of another type.</summary>
    public new T? Node => base.Node as T;
}

/// <summary>Stands where no node is open, or none that anybody serves.</summary>
public sealed class NullSelectionCommand(SelectionCommand? previous, bool fromCancel) : SelectionCommand(previous, fromCancel);
