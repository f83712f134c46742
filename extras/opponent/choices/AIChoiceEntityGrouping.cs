using Networking.selection.targetresponse;
using Vesk.utils.ids;

namespace Vesk.entities.ai;

/// <summary>Uses an ability on whole groups of entities.</summary>
public class AIChoiceEntityGrouping(AbilityDefinition ability, AIChoiceContext context, int rank)
    : AIChoiceOfTargets(ability, context, rank)
{
    /// <param name="ids">Every member of each chosen group.</param>
    public void SetTarget(IEnumerable<EntityID> ids) => response = [new EntityListTargetResponse(ids)];

    public override string ToString() => $"{Summary} {notes}";
}
