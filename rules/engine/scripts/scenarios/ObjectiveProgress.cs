using Vesk;
using Vesk.actions;
using Vesk.attributes;

namespace skarn.match.actions.tutorial;

/// <summary>Brings an objective that is still open nearer to its end.</summary>
public sealed class IncrementAndCompleteObjective(int objectiveID, int incrementAmount, Match m) : ObjectiveAction(m)
{
    public override IEnumerable<Action> execute() =>
        !CompletedObjectives.Contains(objectiveID) && Array.Find(Objectives, objective => objective.id == objectiveID) is { } open
            ? Advance(open, open.current + incrementAmount)
            : [];
}

/// <summary>Says how far an objective is. That may complete it, or open it again.</summary>
public sealed class SetAndCompleteObjective(int objectiveID, int newAmount, Match m) : ObjectiveAction(m)
{
    public override IEnumerable<Action> execute()
    {
        if (Array.Find(Objectives, objective => objective.id == objectiveID) is not { } objective)
            yield break;

        foreach (var step in Advance(objective, newAmount))
            yield return step;
        if (newAmount < objective.max && CompletedObjectives.Contains(objectiveID))
            yield return Store(JYAttributes.CompletedObjectives, Array.FindAll(CompletedObjectives, id => id != objectiveID));
    }
}
