namespace Vesk.actions;

/// <summary>A step during which nobody is asked and nothing can intervene. It runs in one go, without steps of its own.</summary>
public abstract class InstantAction(Match m) : Action(m)
{
    protected abstract void Do();

    public sealed override IEnumerable<Action> execute()
    {
        Do();
        yield break;
    }

    protected internal sealed override bool executeAtOnce()
    {
        Do();
        return true;
    }
}
