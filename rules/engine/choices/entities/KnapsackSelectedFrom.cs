using Networking.selection;
using Networking.selection.targetinformation;
using Vesk.entities;
using Vesk.utils.ids;

namespace Vesk.context.targetpickers;

/// <summary>
/// Asks a player for entities whose weights add up to a wanted one, such as cards that pay a price.
/// </summary>
/// <param name="entities">The candidates with their weights. Changes up to the question count.</param>
/// <param name="mode">On which side the sum may miss the wanted weight.</param>
public sealed class KnapsackSelectedFrom(
    Dictionary<Entity, int> entities,
    Match m,
    bool forced,
    int targetWeight,
    KnapsackSelectionMode mode,
    bool autoForceOuter,
    Entity? targetEntity,
    bool sendSelectionFinished)
    : EntityQuestion(m, forced, autoForceOuter, targetEntity, sendSelectionFinished, waitForResponse: true)
{
    private readonly OfferFilter propertiesPhrases = new();

    public KnapsackSelectedFrom WithSource(EntityID eid)
    {
        selectionSource = eid;
        return this;
    }

    /// <summary>Offers only candidates for which the test holds. The context's target is the pair of entity and weight.</summary>
    public KnapsackSelectedFrom With(Func<Context, bool> test)
    {
        propertiesPhrases.Add(test);
        return this;
    }

    public KnapsackSelectedFrom WithSelectionFinished()
    {
        sendSelectionFinished = true;
        return this;
    }

    protected override IEnumerable<Action> pickTargets()
    {
        yield return Ask(new KnapsackEntityListTargetInformation
        {
            ValidTargets = FindValidTargets(),
            TargetWeight = targetWeight,
            knapsackSelectionMode = mode,
            Forced = forced,
            TargetPrompt = Prompt,
            OverrideKind = Kind ?? nameof(KnapsackEntityListTargetInformation),
            HintTargetMap = [],
        });
    }

    private Dictionary<EntityID, int> FindValidTargets()
    {
        var valid = new Dictionary<EntityID, int>(entities.Count);
        foreach (var candidate in entities)
        {
            if (propertiesPhrases.Allows(candidate, CurrentContext!))
                valid.Add(candidate.Key.EntityID, candidate.Value);
        }
        return valid;
    }
}
