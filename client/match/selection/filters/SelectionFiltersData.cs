/*
 * Turns eight attributes of one filter entity into answers about a selection node.
 * AutoSelectIfNeeded uses the forced values to pick and advance in the player's place, while
 * CanSelect, CanCancel and MustAdvance use mostly the filtered ones to limit what the player may
 * do. An empty entity, a null or negative number, or a flag that isn't true counts as unset.
 * Nothing is cached, so each call sees the attributes as they are at that moment.
 */
using Vesk.attributes;
using Vesk.utils;
using Vesk.utils.ids;
using zyv.core.data;
using zyv.core.match.selection;

namespace ravirorade.match;

/// <summary>
/// How a script steers a player's choices, read live from that player's "SelectionFilter" entity. What is <i>forced</i> the client
/// chooses by itself; what is <i>filtered</i> is all that the player may choose. Step one is an offer's root, step two any other node.
/// </summary>
public sealed class SelectionFiltersData(IHasAttributes filter) : DataComponent, IVersionedModel
{
    private readonly IAttribute<EntityID> forceSelectionStepOne = filter.GetAttribute(CoreAttributes.ForceSelectionStepOne);
    private readonly IAttribute<EntityID> forceSelectionStepTwo = filter.GetAttribute(CoreAttributes.ForceSelectionStepTwo);
    private readonly IAttribute<int?> forceIntChoice = filter.GetAttribute(CoreAttributes.ForceIntChoice);
    private readonly IAttribute<bool?> forceDone = filter.GetAttribute(CoreAttributes.ForceDone);
    private readonly IAttribute<EntityID> filterSelectionStepOne = filter.GetAttribute(CoreAttributes.FilterSelectionStepOne);
    private readonly IAttribute<EntityID> filterSelectionStepTwo = filter.GetAttribute(CoreAttributes.FilterSelectionStepTwo);
    private readonly IAttribute<int?> filterIntChoice = filter.GetAttribute(CoreAttributes.FilterIntChoice);
    private readonly IAttribute<bool?> filterDone = filter.GetAttribute(CoreAttributes.FilterDone);

    /// <summary>
    /// As long as each attribute's version only grows, the sum changes whenever one of them does.
    /// An attribute added to this class must be added here too, or its changes go unnoticed.
    /// </summary>
    public ulong Version =>
        forceSelectionStepOne.Version + forceSelectionStepTwo.Version + forceIntChoice.Version + forceDone.Version
        + filterSelectionStepOne.Version + filterSelectionStepTwo.Version + filterIntChoice.Version + filterDone.Version;

    /// <summary>
    /// A filterDone of false doesn't count as active here, though it does block CanCancel.
    /// </summary>
    public bool FiltersActive() => IsSet(filterSelectionStepOne) || IsSet(filterSelectionStepTwo) || IsSet(filterIntChoice) || IsSet(filterDone);

    public bool AutoSelectActive() => IsSet(forceSelectionStepOne) || IsSet(forceSelectionStepTwo) || IsSet(forceIntChoice) || IsSet(forceDone);

    /// <returns>Whether it answered the node in the player's place.</returns>
    public bool AutoSelectIfNeeded(ISelectionNode node)
    {
        // With forceDone set, no forced pick is made and the selection advances with what it
        // holds. Otherwise it advances only if something was picked, and a node that nothing is
        // forced on is left to the player.
        if (!IsSet(forceDone) && !SelectWhatIsForced(node))
            return false;
        node.Root.Advance();
        return true;
    }

    /// <summary>
    /// A set filterDone blocks every pick, as only finishing is left. Otherwise a node that isn't
    /// an entity list, or a null node, lets any entity through, and so does a list whose filter is
    /// unset.
    /// </summary>
    public bool CanSelect(EntityID entityID, ISelectionNode? node) =>
        !IsSet(filterDone) && (node is not IEntityListSelection || FilteredEntity(node) is not { } only || only == entityID);

    /// <summary>
    /// With a filter of 3, only 3 passes at a node that asks for a number. With null or -1 any
    /// number does, while 0 is a filter like any other.
    /// </summary>
    public bool CanSelect(int number, ISelectionNode? node) =>
        !IsSet(filterDone) && (node is not (ISingleIntegerChoice or IntChoiceRequiredNode) || !IsSet(filterIntChoice) || filterIntChoice.Value == number);

    /// <summary>
    /// filterDone has three states here: null and true leave cancelling open, an explicit false
    /// forbids it. At the first step the entity attributes don't matter. Further down, any of the
    /// three listed forbids it, since going back would undo a choice the script has steered.
    /// </summary>
    public bool CanCancel(ISelectionNode? node) =>
        !IsSet(filterIntChoice) && filterDone.Value != false
        && (IsFirstStep(node) || !(IsSet(forceSelectionStepOne) || IsSet(filterSelectionStepOne) || IsSet(filterSelectionStepTwo)));

    /// <summary>
    /// The node makes no difference; the flag holds for whichever one is open.
    /// </summary>
    public bool MustAdvance(ISelectionNode? node) => IsSet(filterDone);

    /// <summary>The one entity that may be picked at this node; none if any may.</summary>
    public EntityID? FilteredEntity(ISelectionNode node) => IfSet(IsFirstStep(node) ? filterSelectionStepOne : filterSelectionStepTwo);

    public int? FilteredInt(ISelectionNode node) => filterIntChoice.Value;

    public override string ToString() =>
        $"SelectionFiltersData:\n  Forced (Client chooses automatically):\n{Describe(forceSelectionStepOne, forceSelectionStepTwo, forceIntChoice, forceDone)}\n"
        + $"  Filtered (Player must make these selections):\n{Describe(filterSelectionStepOne, filterSelectionStepTwo, filterIntChoice, filterDone)}";

    private bool SelectWhatIsForced(ISelectionNode node)
    {
        // The root takes the step one entity and falls back to that of step two; other nodes know
        // only step two. With A and B set, the root picks A and the next node B. With only B set,
        // the root tries B as well.
        var entity = (IsFirstStep(node) ? IfSet(forceSelectionStepOne) : null) ?? IfSet(forceSelectionStepTwo);
        switch (node)
        {
            case IEntityListSelection list when entity is not null:
                // The forced entity must be selectable at this node. Where Select refuses it, as
                // in EntityStep, the exception leaves AutoSelectIfNeeded before it advances.
                list.Select(entity);
                return true;
            case ISingleIntegerChoice choice when IsSet(forceIntChoice):
                // The value can't be null here, since IsSet is true only for a number of 0 or
                // more.
                choice.Select(forceIntChoice.Value!.Value);
                return true;
            case IntChoiceRequiredNode amount when IsSet(forceIntChoice):
                amount.Select(forceIntChoice.Value!.Value);
                return true;
            default:
                return false;
        }
    }

    /// <summary>
    /// The root is its own Root. A null node also counts as the first step, because both sides of
    /// the comparison are then null.
    /// </summary>
    private static bool IsFirstStep(ISelectionNode? node) => node == node?.Root;

    private static EntityID? IfSet(IAttribute<EntityID> entity) => entity.Value == EntityID.Empty ? null : entity.Value;

    private static bool IsSet(IAttribute<EntityID> entity) => IfSet(entity) is not null;

    /// <summary>
    /// Comparing null with &gt;= gives false, so null and negative numbers are unset and 0 is a
    /// real choice.
    /// </summary>
    private static bool IsSet(IAttribute<int?> number) => number.Value >= 0;

    /// <summary>
    /// False and null are both unset. CanCancel reads filterDone directly because it has to tell
    /// them apart.
    /// </summary>
    private static bool IsSet(IAttribute<bool?> flag) => flag.Value == true;

    private static string Describe(IAttribute<EntityID> one, IAttribute<EntityID> two, IAttribute<int?> number, IAttribute<bool?> done) =>
        $"  Entities: {IfSet(one)?.ToString() ?? "?"} -> {IfSet(two)?.ToString() ?? "?"}\n  Int: {number.Value}\n  Done: {done.Value}";
}
