/*
 * Builds an answer of a single step that holds a list of entities. Rules raise the choice with a
 * rank and a target, set targets outright or let chance pick them, and the base class sends the
 * result.
 */
using Networking.selection.targetinformation;
using Networking.selection.targetresponse;
using Vesk.utils.ids;

namespace Vesk.entities.ai;

/// <summary>Uses an ability on entities out of a list.</summary>
public class AIChoiceSelectionWithTargets(AbilityDefinition ability, AIChoiceContext context, int rank)
    : AIChoiceOfTargets(ability, context, rank)
{
    private const int NoLimit = -1;

    public EntityListTargetInformation? GetTargetInfo() => FirstStep as EntityListTargetInformation;

    public EntityID? FirstTarget() => GetTargetInfo()?.ValidTargets?.FirstOrDefault();

    public EntityID FirstResponse() => response is [EntityListTargetResponse { EntityList: [var first, ..] }, ..]
        ? first
        : throw new InvalidOperationException($"No target has been chosen for {this}.");

    public void UpdateChoice(int newRank, EntityID target)
    {
        // A target that doesn't beat the rank is still taken while the response is empty, so that
        // there is something to send.
        if (Raise(newRank))
            SetTarget(target);
    }

    public void SetTarget(EntityID target) => SetTargets([target]);
    public void SetTargets(IEnumerable<EntityID> targets) => response = [new EntityListTargetResponse(targets)];

    /// <summary>
    /// Earlier targets are kept only if the response is exactly one entity list; otherwise the list
    /// starts anew with this target.
    /// </summary>
    public void AddTarget(EntityID target) =>
        SetTargets([.. response is [EntityListTargetResponse { EntityList: var chosen }] ? chosen : [], target]);

    /// <summary>Chooses as many targets as are wanted and offered, at random.</summary>
    public void DefaultTarget()
    {
        var info = GetTargetInfo();
        // Shuffling works on a copy, so the request keeps its own order.
        EntityID[] offered = [.. info?.ValidTargets ?? []];
        context.match.AIRandom.Shuffle(offered);
        SetTargets(info is null or { NumberToSelect: NoLimit } ? offered : offered.Take(info.NumberToSelect));
    }

    public override string ToString() => $"{Summary} {Remark} {FirstTarget()}";
}
