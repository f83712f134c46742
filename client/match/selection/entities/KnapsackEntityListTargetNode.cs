/*
 * Lets the player pick entities by weight, with the sum bounded from above or from below by a
 * target weight. The constructor hands the weighted entities to EntityStep as valid targets, and
 * EntitiesSatisfyingSelectionMode measures each one against the weight that remains.
 * AvailableSelections and satisfied both rest on that test, so the step is complete once no change
 * brings the sum nearer.
 */
using Networking.selection;
using Networking.selection.targetinformation;
using Vesk.utils.ids;

namespace zyv.core.match.selection;

/// <summary>Pick entities until their weights come no nearer to a target weight without crossing it.</summary>
public class KnapsackEntityListTargetNode : EntityStep
{
    private readonly KnapsackEntityListTargetInformation targetInfo;
    private readonly int minAvailableWeight;
    private readonly int maxAvailableWeight;

    public KnapsackEntityListTargetNode(
        ISelectionNodeFactory factory, KnapsackEntityListTargetInformation targetInfo, bool mayCancel, ISelectionRoot root,
        ISelectionNode parent, IEnumerable<TargetInformation>? subsequent, string name)
        : base(factory, targetInfo, mayCancel, root, parent, subsequent, name,
            (targetInfo.ValidTargets ?? []).Keys, targetInfo.HintTargetMap)
    {
        this.targetInfo = targetInfo;
        Weights = targetInfo.ValidTargets ?? [];
        // The lowest sum that any set of picks can reach, and below it the highest. With weights
        // 2, 3 and -4 they are -4 and 5. They cap the limits: for a target of 10, MinToSelect
        // gives 5, since more can't be reached.
        minAvailableWeight = Weights.Values.Where(weight => weight < 0).Sum();
        maxAvailableWeight = Weights.Values.Where(weight => weight > 0).Sum();
    }

    public IReadOnlyDictionary<EntityID, int> Weights { get; }

    public override IReadOnlyList<EntityID> AvailableSelections => [.. EntitiesSatisfyingSelectionMode(withSelectedRemoval: false)];

    /// <summary>A weight, not a count.</summary>
    public override int MaxToSelect => Math.Max(minAvailableWeight, targetInfo.TargetWeight);

    /// <summary>A weight, not a count.</summary>
    public override int MinToSelect => Math.Min(maxAvailableWeight, targetInfo.TargetWeight);

    /// <summary>
    /// Unless the step is forced, picking nothing is an answer too. Otherwise the picks must be
    /// such that nothing more fits, which also holds when no entity ever fitted.
    /// </summary>
    protected override bool satisfied =>
        (!targetInfo.Forced && PreviousSelections.Count == 0) || !EntitiesSatisfyingSelectionMode(withSelectedRemoval: true).Any();

    public int CurrentlySelectedWeight() => PreviousSelections.Sum(entity => Weights[entity]);

    /// <summary>The entities that bring the sum nearer to the target by being added or, if asked for, by being taken out.</summary>
    public IEnumerable<EntityID> EntitiesSatisfyingSelectionMode(bool withSelectedRemoval)
    {
        // Computed when enumeration starts, over the live pick lists. Selecting or unselecting
        // while going through the result breaks the enumeration, so copy it first, as
        // AvailableSelections does.
        var remaining = targetInfo.TargetWeight - CurrentlySelectedWeight();
        var removable = withSelectedRemoval ? PreviousSelections.Where(entity => Approaches(-Weights[entity])) : [];
        foreach (var entity in removable.Concat(Unpicked.Where(entity => Approaches(Weights[entity]))))
            yield return entity;

        // Target 6 with 4 picked leaves 2: under AsMuchAsPossibleButNoMoreThan a weight of 2 fits
        // and 3 would cross. The other mode mirrors this for negative weights. A change of 0 never
        // counts as nearer.
        bool Approaches(int change) => targetInfo.knapsackSelectionMode switch
        {
            KnapsackSelectionMode.AsMuchAsPossibleButNoMoreThan => change > 0 && change <= remaining,
            KnapsackSelectionMode.AsLittleAsPossibleButNoLessThan => change < 0 && change >= remaining,
            _ => false,
        };
    }
}
