using Vesk.events;

namespace Vesk.actions;

/// <summary>Tells the rules that something happened, and runs what waited for it.</summary>
public sealed class FireEvent(Event evt, Match m) : Action(m)
{
    public override IEnumerable<Action> execute()
    {
        evt.WithContext(context);
        yield return EventReactor.FireEvent(evt);
    }

    protected internal override bool executeAtOnce() => EventReactor.IsIdle;
}

/// <summary>Runs an action whenever an event fires.</summary>
public sealed class WhenAction(Event evt, Action action, Match m) : Action(m)
{
    public override IEnumerable<Action> execute()
    {
        EventReactor.When(evt, action);
        yield break;
    }
}

/// <summary>Ends what <see cref="WhenAction"/> began.</summary>
public sealed class RemoveAction(Event evt, Match m) : Action(m)
{
    /// <summary>Set after construction, since the action to remove may contain this one.</summary>
    public Action? action;

    public override IEnumerable<Action> execute()
    {
        if (action is not null)
            EventReactor.Remove(evt, action);
        yield break;
    }
}

/// <summary>Runs an action now and takes it back when an event fires.</summary>
public sealed class UntilAction(Event evt, Action action, Match m) : Action(m)
{
    public override IEnumerable<Action> execute()
    {
        yield return action;
        yield return action.Undo(context).WhenOnce(evt);
    }
}
