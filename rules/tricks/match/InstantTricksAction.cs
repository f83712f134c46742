using Vesk.actions;

namespace tricks.vesk.actions;

/// <summary>The card game's <see cref="InstantAction"/>: nobody is asked during it, so it runs in one go.</summary>
public abstract class InstantTricksAction(TricksMatch match) : TricksAction(match)
{
    protected abstract void Do();

    public sealed override IEnumerable<Action> execute()
    {
        Do();
        return [];
    }

    protected sealed override bool executeAtOnce()
    {
        Do();
        return true;
    }
}
