namespace Vesk.actions;

/// <summary>Does nothing, where an action is expected.</summary>
public sealed class NoopAction(Match m) : Action(m)
{
    /// <summary>Whether it stands in many places, so that parameters from one of them must not reach the next.</summary>
    internal bool IsShared { get; init; }

    public override IEnumerable<Action> execute() => [];
    protected internal override bool executeAtOnce() => true;
}
