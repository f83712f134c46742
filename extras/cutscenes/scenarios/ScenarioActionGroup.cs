using Stage;
using Vesk;
using Vesk.actions;
using Action = Vesk.actions.Action;

namespace marro;

/// <summary>Runs its children one after another. A kind of it says when.</summary>
public class ScenarioActionGroup : ScenarioAction
{
    /// <summary>Leaves the children out.</summary>
    [Authored]
    public bool disable;

    [Authored]
    public List<ScenarioAction> scenarioActions = [];

    public override string ToString() => string.Join('\n', scenarioActions.Where(static child => child.IsLive()).Prepend<object>(getHeader()));

    public override Action GetAction(Match match) => new ChainedAction(match, GetActions(match));

    public List<Action> GetActions(Match match) => disable ? [] : [.. scenarioActions.Select(child => child.GetAction(match))];

    protected virtual string getHeader() => GetType().FullName!;
}
