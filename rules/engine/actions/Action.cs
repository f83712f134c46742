using System.Collections;
using Vesk.context;
using Vesk.entities;
using Vesk.events;
using Vesk.utils.ids;

namespace Vesk.actions;

/// <summary>
/// One step of the rules. It works by yielding the steps it consists of; each runs to its end before the next is asked
/// for, and the code between two yields runs in between.
/// </summary>
/// <remarks>
/// An action that was given no <see cref="context"/> takes a copy of its parent's when the executor reaches it.
/// </remarks>
public abstract class Action(Match m) : IEnumerable<Action>
{
    private Context? currentContext;
    private bool isParentsContext;

    public Match Match => m;

    /// <summary>Who acts and on what. None until it is given or inherited.</summary>
    public Context context
    {
        // Most small actions end without a look at their context, so the copy waits until somebody asks.
        get
        {
            if (isParentsContext)
                context = new Context(currentContext!);
            return currentContext!;
        }
        set
        {
            currentContext = value;
            isParentsContext = false;
        }
    }

    /// <summary>Cleared by an action that didn't reach its purpose, for whoever waits to hear of it.</summary>
    public bool Succeeded { get; set; } = true;

    protected Dictionary<EntityID, Entity> Entities => Match.Entities;
    protected EventReactor EventReactor => Match.EventReactor;

    public override string ToString() => GetType().Name;

    public virtual IEnumerator<Action> GetEnumerator() => execute().GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public abstract IEnumerable<Action> execute();

    /// <summary>What takes this action back, last step first. Nothing, unless an action knows better.</summary>
    public virtual IEnumerable<Action> undo(Context context) => [];

    public Action Undo(Context context) => undo(context).AsAction(Match);

    public Action InheritContext(Context context)
    {
        if (currentContext is not null)
            return this;

        currentContext = context ?? throw new InvalidOperationException(
            $"{this} has no context, and nobody above it to take one from. Give the first action of a run one.");
        isParentsContext = true;
        return this;
    }

    public Action InheritContext(Action action) => InheritContext(action.currentContext!);

    /// <summary>
    /// Does the whole work now if it takes no further steps, and says whether it did. <see cref="execute"/> must do the
    /// same work; this way spares its enumerator, which costs more than most small actions.
    /// </summary>
    protected internal virtual bool executeAtOnce() => false;

    /// <summary>
    /// Runs a step that asks nobody, with all that it yields, before the next line. Whatever waits must be yielded instead.
    /// </summary>
    protected void RunNow(Action step) => RunNow(step, CurrentContext!);

    /// <summary>The same for code that is no action. This action must have been given a context.</summary>
    public void RunInOneGo() => RunNow(this, CurrentContext!);

    internal static void RunNow(Action step, Context context)
    {
        step.InheritContext(context);
        if (step.executeAtOnce())
            return;
        foreach (var next in step)
        {
            if (next is null or WaitForResponseAction or ParallelResponseAction or WaitForParallelResponse or WaitForTimeAction)
                throw new InvalidOperationException($"{step} waits, so it can't run in one go. Yield it instead.");
            RunNow(next, step.CurrentContext!);
        }
    }

    /// <summary>Whom the action applies to, without a copy of the context.</summary>
    protected Entity Target => currentContext!.Target;

    /// <summary>The context as it stands, perhaps still the parent's: to read from, never to hand on or change.</summary>
    internal Context? CurrentContext => currentContext;

    /// <summary>
    /// Takes a context that nobody else holds, and keeps the parameters that this action was given before.
    /// </summary>
    internal void TakeContext(Context fresh)
    {
        if (currentContext is not null)
            fresh.CopyParameters(currentContext);
        context = fresh;
    }
}
