/*
 * Takes an entity target as it is, and otherwise the first entity of the next step in an answer or
 * queue. The result stays in SelectedEntity for whoever holds this action.
 */
using Networking.selection.messages.outgoing;
using Networking.selection.targetresponse;
using Vesk.context.targetpickers;
using Vesk.entities;

namespace Vesk.actions;

/// <summary>Reads the chosen entity out of whatever form the target of its context has.</summary>
public sealed class RunSelection(Match m) : Action(m)
{
    /// <summary>Kept from an earlier run when a later one finds nothing.</summary>
    public Entity? SelectedEntity { get; private set; }

    public override IEnumerable<Action> execute()
    {
        SelectedEntity = FindEntity() ?? SelectedEntity;
        if (SelectedEntity is null)
            Succeeded = false;
        // Makes the method an iterator, so nothing above runs until the steps are enumerated.
        yield break;
    }

    /// <summary>
    /// The step is taken off the queue even if it is of another kind or names no entity. An
    /// identifier that the match doesn't know gives null.
    /// </summary>
    public Entity? GetTargetFromQueue(TargetResponseQueue queue) =>
        queue.HasNext() && queue.Dequeue<EntityListTargetResponse>() is { EntityList: [var first, ..] }
            ? Entities.GetValueOrDefault(first)
            : null;

    private Entity? FindEntity()
    {
        if (context.TargetIs<Entity>())
            return context.Target;
        if (context.TargetIs<EntityIDTargetResponses>())
        {
            var answer = context.GetTarget<EntityIDTargetResponses>();
            return answer.entityID is null ? null : GetTargetFromQueue(new TargetResponseQueue(answer.targetResponses));
        }
        return context.TargetIs<TargetResponseQueue>() ? GetTargetFromQueue(context.GetTarget<TargetResponseQueue>()) : null;
    }
}
