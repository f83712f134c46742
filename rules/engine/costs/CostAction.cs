using Vesk.context;

namespace Vesk.actions;

/// <summary>A price: running it pays, <see cref="CanBePaid"/> tells beforehand whether that is possible.</summary>
public abstract class CostAction(Match m) : Action(m)
{
    public abstract bool CanBePaid(Context context);

    public virtual CostAction Then(CostAction next) => new CompositeCostAction(Match, this, next);
    public virtual CostAction Then(CostAction[] next) => new CompositeCostAction(Match, this).Then(next);

    /// <summary>Pays this, or the alternative when this can't be paid.</summary>
    public CostAction Or(CostAction alternative) => new AnyCostAction(Match, this, alternative);
}

/// <summary>A price in several parts, all of which are paid.</summary>
public class CompositeCostAction(Match m, params CostAction[] children) : CostAction(m)
{
    protected readonly List<CostAction> children = [.. children];

    public override IEnumerable<Action> execute() => children;
    public override bool CanBePaid(Context context) => children.TrueForAll(cost => cost.CanBePaid(context));

    public override CostAction Then(CostAction next)
    {
        children.Add(next);
        return this;
    }

    public override CostAction Then(CostAction[] next)
    {
        children.AddRange(next);
        return this;
    }
}

/// <summary>A choice of prices: the first that can be paid is.</summary>
public sealed class AnyCostAction(Match m, params CostAction[] children) : CompositeCostAction(m, children)
{
    public override IEnumerable<Action> execute()
    {
        if (children.Find(cost => cost.CanBePaid(context)) is { } payable)
            yield return payable;
    }

    public override bool CanBePaid(Context context) => children.Exists(cost => cost.CanBePaid(context));
}

/// <summary>Free of charge.</summary>
public sealed class NoCostAction(Match m) : CostAction(m)
{
    public override IEnumerable<Action> execute() => [];
    public override bool CanBePaid(Context context) => true;
}
