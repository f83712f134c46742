using Vesk.context;

namespace Vesk.actions;

/// <summary>A candidate that decides for itself which events concern it.</summary>
public interface IEventFiredCommand
{
    bool FiredBy(Context context);

    /// <summary>Whether it stays a candidate after it ran.</summary>
    bool IsRepeatable { get; }
}

/// <summary>Runs the first of its candidates that an event concerns, and no other.</summary>
/// <remarks><see cref="CanRunEvent"/> makes the choice; the reactor asks it before it runs the action.</remarks>
public sealed class RunOnePerEventAction(Match m, List<Action> actions) : Action(m)
{
    private Action? runnableAction;

    public bool CanRunEvent(Context eventContext)
    {
        runnableAction = actions.Find(action => action is not IEventFiredCommand command || command.FiredBy(eventContext));
        return runnableAction is not null;
    }

    public override IEnumerable<Action> execute()
    {
        if (runnableAction is not { } chosen)
            yield break;

        yield return chosen;
        if (chosen is IEventFiredCommand { IsRepeatable: false })
            actions.Remove(chosen);
    }
}
