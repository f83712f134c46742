using Vesk.context;

namespace Vesk.actions;

/// <summary>A price that asks for a condition and takes nothing.</summary>
public sealed class CheckPredicate(Func<Context, bool> predicate, Match m) : CostAction(m)
{
    public override IEnumerable<Action> execute() => [];
    public override bool CanBePaid(Context context) => predicate(context);
}

/// <summary>A price that can always be paid, or never.</summary>
public sealed class BoolAction(bool val, Match m) : CostAction(m)
{
    public override IEnumerable<Action> execute() => [];
    public override bool CanBePaid(Context context) => val;
}
