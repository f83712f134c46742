using Vesk.attributes;
using Vesk.events;
using Vesk.tutorialScripts;

namespace Vesk.actions;

/// <summary>Changes what a scenario asks of the player. The objectives lie on the playmat.</summary>
public abstract class ObjectiveAction(Match m) : Action(m)
{
    protected Objective[] Objectives => Match.Playmat.GetAttributeValue(JYAttributes.Objectives, null) ?? [];
    protected int[] CompletedObjectives => Match.Playmat.GetAttributeValue(JYAttributes.CompletedObjectives, null) ?? [];

    /// <summary>Each change is a sequence of its own, by which the client knows to redraw its list.</summary>
    protected Action Store<T>(AttributeDefinition<T> attribute, T value) =>
        new ChangeAttribute<T>(attribute, value, Match).Targeting(Match.Playmat).WrapInSequence("UpdatedObjectives");

    /// <summary>Gives the objective its new progress, and completes it once that is enough.</summary>
    protected IEnumerable<Action> Advance(Objective objective, int current)
    {
        // A new one: saves and messages still hold the old.
        var advanced = new Objective { id = objective.id, locStr = objective.locStr, current = current, max = objective.max };
        yield return Store(JYAttributes.Objectives, Array.ConvertAll(Objectives, other => other == objective ? advanced : other));
        yield return new Event("Objective_Changed").Fire(Match);

        if (current < objective.max || CompletedObjectives.Contains(objective.id))
            yield break;

        yield return Store(JYAttributes.CompletedObjectives, [.. CompletedObjectives, objective.id]);
        yield return new Event("Objective_Completed").Fire(Match);
        yield return new Event(FormattableString.Invariant($"Objective_Completed_{objective.id}")).Fire(Match);
        if (CompletedObjectives.Length == Objectives.Length)
            yield return Store(JYAttributes.CompletedScenarioTasks, true);
    }
}

/// <summary>Adds an objective. Without one it only shows the list again.</summary>
public sealed class SetObjective(Match m, Objective? objective) : ObjectiveAction(m)
{
    public override IEnumerable<Action> execute()
    {
        yield return Store(JYAttributes.Objectives, objective is null ? Objectives : [.. Objectives, objective]);
    }
}
