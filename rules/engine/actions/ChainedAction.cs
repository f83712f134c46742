using Vesk.context;

namespace Vesk.actions;

/// <summary>Runs actions one after another, all in its own context.</summary>
/// <remarks>
/// An element loses the context it had; only its parameters survive, and later elements see them too.
/// </remarks>
public sealed class ChainedAction : Action
{
    private readonly IEnumerable<Action> actions;

    public ChainedAction(Match m, params Action[] actions) : base(m) => this.actions = actions;
    public ChainedAction(Match m, IEnumerable<Action> actions) : base(m) => this.actions = actions;

    public override IEnumerable<Action> execute()
    {
        foreach (var action in actions)
            yield return action.WithContext(context);
    }

    public override IEnumerable<Action> undo(Context context)
    {
        foreach (var action in actions.Reverse())
            yield return action.Undo(context);
    }
}
