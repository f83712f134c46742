using System.Collections;
using ravirorade.match.behaviours;
using ravirorade.match.hints;
using ravirorade.match.tutorial;
using Stage;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.match.selection;

namespace ravirorade.match.selection;

/// <summary>
/// Serves one node while it is the current choice: shows it, lets the tutorial have its say, waits for the player, and takes back
/// what it showed. It accepts nothing while the tutorial speaks, nor once the choice has moved on. What fails to show is logged, and
/// the player can choose all the same.
/// </summary>
public abstract class ZOVSelectionCommand : Command, IReceivesInterrupt
{
    protected readonly ZOVHintManager hinter = Finder.FindOrThrow<ZOVHintManager>();
    protected readonly ZOVSelectionResponder responder = Finder.FindOrThrow<ZOVSelectionResponder>();
    protected readonly TutorialEffects tutorialEffects = Finder.FindOrThrow<TutorialEffects>();
    protected readonly ZOVEntities entities = Finder.FindOrThrow<ZOVEntitiesProvider>().ZOVEntities;
    protected readonly SelectionFiltersData? filters;

    private readonly bool fromCancel;
    private bool selectionAllowed;
    private bool nodeCompleted;

    /// <param name="fromCancel">The player came back to the node from one that follows it.</param>
    protected ZOVSelectionCommand(ISelectionNode node, bool fromCancel)
    {
        (Node, this.fromCancel) = (node, fromCancel);
        filters = entities.FindSelectionFilters();
    }

    public ISelectionNode Node { get; }

    /// <summary>It waits for the player.</summary>
    public bool Idling { get; set; }

    internal bool HasLeftNode => nodeCompleted;

    /// <summary>The responder ends the command only at the end of the frame in which this ceases to be so.</summary>
    protected bool IsNodeCurrent => !nodeCompleted && responder.CurrentChoice == Node;

    public virtual bool SubmitSelection(EntityID entityID) => selectionAllowed && IsNodeCurrent && submitSelection(entityID);

    public virtual bool CancelSelection()
    {
        if (!selectionAllowed || !IsNodeCurrent || !Node.MayCancel || Node.CancelWouldPassForcedStep())
            return false;
        Node.Root.Cancel();
        Interrupted();
        return true;
    }

    public virtual void Interrupted()
    {
        if (nodeCompleted)
            return;
        if (responder.IsLive())
        {
            CommandUtil.Execute(hideTutorialActions());
            Harmlessly(exitNode);
        }
        nodeCompleted = true;
        MarkCompleted();
    }

    protected override IEnumerator execute()
    {
        if (autoAdvance())
            yield break;

        selectionAllowed = true;
        Harmlessly(() => enterNode(fromCancel));
        yield return showTutorialActions(null);

        Idling = true;
        yield return idle();
        Idling = false;
        if (nodeCompleted)
            yield break;

        Harmlessly(exitNode);
        nodeCompleted = true;

        // On its own: the responder is about to interrupt this command, and would leave half of the tutorial's things standing.
        yield return CommandUtil.Execute(hideTutorialActions());
    }

    /// <summary>For all that changes only what the player sees.</summary>
    protected static void Harmlessly(Action show)
    {
        try
        {
            show();
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
    }

    protected virtual IEnumerator showTutorialActions(int? overrideStage)
    {
        selectionAllowed = false;
        yield return tutorialEffects.RunSelectionScopedActions(Node, overrideStage);
        selectionAllowed = true;
    }

    protected virtual IEnumerator hideTutorialActions() => tutorialEffects.TerminateSelectionScopedActions(Node);

    /// <summary>Lasts while the player works on the node.</summary>
    protected abstract IEnumerator idle();

    protected abstract bool submitSelection(EntityID entityID);

    /// <returns>Whether it decided the node without the player. Then nothing is shown.</returns>
    protected abstract bool autoAdvance();

    protected abstract void enterNode(bool fromCancel);

    protected abstract void exitNode();
}

/// <inheritdoc/>
public abstract class ZOVSelectionCommand<T>(ISelectionNode node, bool fromCancel) : ZOVSelectionCommand(node, fromCancel) where T : ISelectionNode
{
    public new T Node => (T)base.Node;
}
