namespace Vesk.actions;

/// <summary>Does nothing, where an action is expected.</summary>
public sealed class NoopAction(Match m) : Action(m)
{
    public override IEnumerable<Action> execute() => [];
    protected internal override bool executeAtOnce() => true;
}
