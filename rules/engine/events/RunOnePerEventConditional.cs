using Vesk;
using Vesk.actions;
using Vesk.events;

namespace PilkVesk.actions;

/// <summary>From now on answers each event of a name with one of the candidates, as long as any is left.</summary>
public sealed class RunOnePerEventConditional(Match m, IEnumerable<Action> actions, string eventID) : Action(m)
{
    public override IEnumerable<Action> execute()
    {
        var subAction = new RunOnePerEventAction(Match, [.. actions]);
        yield return subAction.When(new Event(eventID).Where(subAction.CanRunEvent));
    }
}
