/*
 * Answers a request whose map leads from each selectable entity to the steps that it asks for. The
 * chosen entity becomes the source of the answer and the subtarget its only content, so both are
 * always set together.
 */
using Networking.selection.targetinformation;
using Networking.selection.targetresponse;
using Vesk.utils.ids;

namespace Vesk.entities.ai;

/// <summary>Chooses one of the entities that a request offers, and one target for it.</summary>
public class AIChoiceSelectionWithTargetsAndSubtargets(AbilityDefinition ability, AIChoiceContext context, int rank)
    : AIChoiceOfTargets(ability, context, rank)
{
    public EntityID? targetID { get; private set; }
    public EntityID? subtargetID { get; private set; }

    /// <summary>
    /// The answer goes out under the chosen entity instead of the ability's own, and it is null
    /// until one has been chosen.
    /// </summary>
    protected override EntityID? Source => targetID;

    public Dictionary<EntityID, TargetInformation[]> GetTargetInfo() => selection.TargetMap;

    public void UpdateChoice(int newRank, EntityID target, EntityID subtarget)
    {
        if (Raise(newRank))
            SetTarget(target, subtarget);
    }

    /// <summary>Without a target the player passes.</summary>
    public void SetTarget(EntityID? target, EntityID? subtarget)
    {
        (targetID, subtargetID) = (target, subtarget);
        // An empty response means passing, and it also lets the next UpdateChoice through whatever
        // its rank.
        response = subtarget is null ? [] : [new EntityListTargetResponse([subtarget])];
    }

    /// <summary>Chooses the first entity that has targets, and any one of these.</summary>
    public void DefaultTarget()
    {
        if (GetTargetInfo().Count == 0)
            SetTarget(null, null);

        foreach (var (source, steps) in GetTargetInfo())
        {
            // Steps of another kind, and those with a null or empty list, are passed over; the
            // first usable one decides both source and subtarget.
            if (steps.OfType<EntityListTargetInformation>().FirstOrDefault(step => step.ValidTargets is { Length: > 0 }) is { } step)
            {
                SetTarget(source, context.match.AIRandom.Element(step.ValidTargets!)!);
                return;
            }
        }
    }

    public override string ToString() =>
        $"{Summary} {Remark}{Named(" target: ", targetID)}{Named(" subTarget: ", subtargetID)}";

    private string Named(string label, EntityID? id) => id is null ? "" : $"{label}{context.match.Entities.GetValueOrDefault(id)}";
}
