using Vesk.context;

namespace Vesk.actions;

/// <summary>Runs an action if its price can be paid, and takes the price only if the action succeeded.</summary>
public sealed class CostedAction(Action action, CostAction cost, Match m) : CostAction(m)
{
    public override IEnumerable<Action> execute()
    {
        if (!cost.CanBePaid(context))
            yield break;

        yield return action;
        if (action.Succeeded)
            yield return cost;
    }

    public override bool CanBePaid(Context context) => cost.CanBePaid(context);
}
