/*
 * Judges a player's answer to one block of targets by the numbers, weights or groups that the
 * block sets. Allows picks the rule by the types of block and response together, and a pair
 * without a rule is refused. MayStayEmpty alone looks at Forced, so Allows says nothing about
 * whether the player could have declined. Lists and groups share Bounds for their limits, while
 * knapsacks go by summed weight. Fill builds a knapsack choice instead of judging one. Nothing is
 * stored between calls.
 */
using Networking.selection;
using Networking.selection.targetinformation;
using Networking.selection.targetresponse;
using Vesk.utils.ids;

namespace Vesk;

/// <summary>Holds one response against the block of targets that it answers.</summary>
internal static class TargetCheck
{
    public static bool IsEmpty(TargetResponse response) => response is EntityListTargetResponse { EntityList: [] };

    /// <summary>Nobody is held to a choice that there isn't.</summary>
    public static bool MayStayEmpty(TargetInformation block) => block switch
    {
        EntityListTargetInformation list => !list.Forced || Bounds(list).Min == 0,
        KnapsackEntityListTargetInformation knapsack => !knapsack.Forced || !CanTakeAny(knapsack),
        EntityGroupingTargetInformation groups => !groups.Forced || Bounds(groups).Min == 0,
        XTargetInformation number => !number.Forced,
        _ => true,
    };

    /// <summary>
    /// A custom choice without listed choices still accepts index 0, since the count is raised to
    /// 1. A number block whose Max lies below its Min accepts just Min.
    /// </summary>
    public static bool Allows(TargetInformation block, TargetResponse response) => (block, response) switch
    {
        (EntityListTargetInformation list, EntityListTargetResponse { EntityList: var ids }) =>
            IsWithin(Bounds(list), ids.Length) && AreDifferentOnesOf(list.ValidTargets ?? [], ids),
        (KnapsackEntityListTargetInformation knapsack, EntityListTargetResponse { EntityList: var ids }) =>
            AllowsWeight(knapsack, ids),
        (EntityGroupingTargetInformation groups, EntityListTargetResponse { EntityList: var ids }) =>
            AreWholeGroups(groups, ids),
        (CustomChoiceTargetInformation custom, IntTargetResponse { Amount: var choice }) =>
            choice >= 0 && choice < Math.Max(1, custom.Choices?.Length ?? 0),
        (XTargetInformation number, IntTargetResponse { Amount: var amount }) =>
            amount >= number.Min && amount <= Math.Max(number.Min, number.Max),
        _ => false,
    };

    private static (int Min, int Max) Bounds(EntityListTargetInformation list) =>
        Bounds(list.MinimumToSelect, list.NumberToSelect, list.ValidTargets?.Length ?? 0);

    private static (int Min, int Max) Bounds(EntityGroupingTargetInformation groups) =>
        Bounds(groups.MinimumToSelect, groups.NumberToSelect, groups.ValidTargets?.Length ?? 0);

    /// <summary>
    /// Turns -1 into real limits. With 5 available, min -1 and max 2 give 2 to 2, and -1 for both
    /// gives 0 to 5.
    /// </summary>
    private static (int Min, int Max) Bounds(int min, int max, int available)
    {
        var most = Most(max, available);
        // Without either bound the player may take any number, none included.
        var fewest = min == -1 ? Math.Max(0, max) : min;
        // The lower limit gives way when too little is on offer: min 3 with 2 available gives 2 to
        // 2, which can still be answered.
        return (Math.Min(fewest, most), most);
    }

    /// <summary>How many can be taken: no more than there are, and -1 sets no other limit.</summary>
    public static int Most(int max, int available) => max == -1 ? available : Math.Min(max, available);

    /// <summary>Takes one after another in that order: what still fits, or until there is enough.</summary>
    public static List<EntityID> Fill(KnapsackEntityListTargetInformation knapsack, IEnumerable<EntityID> order)
    {
        var taken = new List<EntityID>();
        var missing = knapsack.TargetWeight;
        foreach (var entity in order)
        {
            // A target weight of zero or less therefore takes nothing.
            if (missing < 1)
                break;
            // The order may name only keys of ValidTargets, because the lookup throws on others.
            var weight = knapsack.ValidTargets![entity];
            // Skips instead of stopping, as a lighter one may follow: for target 5, weights 3, 4,
            // 2 take 3 and 2. In the opposite mode 3 and 4 are taken, overshooting by 2.
            if (knapsack.knapsackSelectionMode == KnapsackSelectionMode.AsMuchAsPossibleButNoMoreThan && weight > missing)
                continue;
            taken.Add(entity);
            missing -= weight;
        }
        return taken;
    }

    private static bool IsWithin((int Min, int Max) bounds, int number) => number >= bounds.Min && number <= bounds.Max;

    private static bool AreDifferentOnesOf(EntityID[] valid, EntityID[] ids)
    {
        for (var index = 0; index < ids.Length; index++)
        {
            // The second search covers just the entries before this one, so an identifier doesn't
            // meet itself but a repetition is found.
            if (!Contains(valid, valid.Length, ids[index]) || Contains(ids, index, ids[index]))
                return false;
        }
        return true;
    }

    private static bool Contains(EntityID[] ids, int count, EntityID? wanted)
    {
        for (var index = 0; index < count; index++)
        {
            if (ids[index] == wanted)
                return true;
        }
        return false;
    }

    /// <summary>
    /// When the sum may overshoot, any candidate will do; otherwise one must fit alone. Target 5
    /// with weights 6 and 7 leaves nothing to take.
    /// </summary>
    private static bool CanTakeAny(KnapsackEntityListTargetInformation knapsack) =>
        knapsack.TargetWeight > 0
        && knapsack.ValidTargets is { Count: > 0 } weights
        && (knapsack.knapsackSelectionMode == KnapsackSelectionMode.AsLittleAsPossibleButNoLessThan
            || weights.Values.Any(weight => weight <= knapsack.TargetWeight));

    private static bool AllowsWeight(KnapsackEntityListTargetInformation knapsack, EntityID[] ids)
    {
        var weights = knapsack.ValidTargets ?? [];
        // Must come before the sum, whose lookup throws on an unknown identifier.
        if (!AreDifferentOnesOf([.. weights.Keys], ids))
            return false;

        var taken = ids.Sum(id => (long)weights[id]);
        // Sums are long so that large weights can't overflow. The wanted weight is capped by all
        // that is there: target 10 with weights 3 and 4 asks for 7.
        return knapsack.knapsackSelectionMode == KnapsackSelectionMode.AsMuchAsPossibleButNoMoreThan
            ? taken <= knapsack.TargetWeight
            : taken >= Math.Min(knapsack.TargetWeight, weights.Values.Sum(weight => (long)weight));
    }

    private static bool AreWholeGroups(EntityGroupingTargetInformation groups, EntityID[] ids)
    {
        // Empty groups are dropped because All holds for them whatever was chosen.
        var taken = (groups.ValidTargets ?? [])
            .Select(group => group.Items ?? [])
            .Where(items => items.Length > 0 && items.All(ids.Contains))
            .ToList();
        // Refuses leftovers of a partly chosen group: from groups (1, 2) and (3, 4), the answer 1,
        // 2, 3 completes the first, and 3 belongs to no completed one.
        return IsWithin(Bounds(groups), taken.Count) && AreDifferentOnesOf([.. taken.SelectMany(items => items)], ids);
    }
}
