using Networking.selection.messages.outgoing;
using Vesk.context.targetpickers;
using Vesk.entities;
using Vesk.utils.ids;

namespace Vesk.actions;

/// <summary>Runs the ability that a player chose, with the targets from the same answer. Without a choice it fails.</summary>
/// <param name="runCost">Whether the player pays first.</param>
public sealed class RunAbility(Match m, bool runCost) : Action(m)
{
    public AbilityDefinition? SelectedAbility { get; set; }

    public override IEnumerable<Action> execute()
    {
        var answer = context.GetTarget<EntityIDTargetResponses>();
        SelectedAbility = answer.entityID is null ? null : FindAbility(answer.entityID);
        yield return new SelectionFinished().SendTo(context, Match);
        if (SelectedAbility is not { } ability)
        {
            Succeeded = false;
            yield break;
        }

        // Price and ability share the queue: each takes what concerns it.
        var queued = context.WithTarget(new TargetResponseQueue(answer.targetResponses));
        if (runCost)
            yield return ability.Cost(Match, queued).WithContext(ability);
        yield return ability.Action(Match, queued).AsAction(Match);
    }

    private AbilityDefinition FindAbility(EntityID id) => Entities.GetValueOrDefault(id) as AbilityDefinition
        ?? throw new InvalidOperationException($"A player chose {id}, which is no ability. Offer only entities that are.");
}
