/*
 * Collects the targets for one source as a set of picks, within limits that come from the request.
 * Select and Unselect change the set and then call the hooks for subclasses.
 * MultipleSelectionWithTargetsNode reads MayAdvance and PreviousSelections to tell whether the
 * source is finished and what to answer for it. Entering the node empties the set, so a second
 * visit starts from nothing.
 */
using Vesk.attributes;
using Vesk.utils.ids;
using Vesk.utils.localization;

namespace zyv.core.match.selection;

/// <summary>The targets of one source in a multiple selection. Advancing leads back to the root, and the picks stay.</summary>
public class MultipleTargetInformationNode(
    ISelectionNodeFactory factory, ISelectionRoot root, ISelectionNode parent, MultipleTargetInformation targetInfo, EntityID source)
    : SelectionNode(factory, root, parent), IEntityListSelection
{
    private readonly HashSet<EntityID> selected = [];
    private ReadOnlyAttributes? attributes;

    public EntityID Source => source;

    public IReadOnlyList<TargetInfo> TargetInfos => targetInfo.Targets ?? [];

    public bool SelectionMade => selected.Count > 0;

    public IReadOnlyList<EntityID> AvailableSelections => selected.Count < MaxToSelect
        ? [.. TargetInfos.Select(target => target.Entity).OfType<EntityID>().Where(entity => !selected.Contains(entity))]
        : [];

    public IReadOnlyList<EntityID> PreviousSelections => [.. selected];

    public IReadOnlyList<EntityID> ForcedSelections => [];

    /// <summary>
    /// A request for -1 means every target: with 4 targets, both limits are 4. A request for 3
    /// gives a maximum of 3 but a minimum of 1, so one pick already lets the player advance.
    /// </summary>
    public int MaxToSelect => WantsAll ? TargetInfos.Count : targetInfo.NumberToSelect;

    public int MinToSelect => WantsAll ? TargetInfos.Count : 1;

    public override bool MayAdvance => selected.Count >= MinToSelect;

    public override bool MayCancel => true;

    public override LocalizableTextVariables? Prompt => targetInfo.TargetPrompt;

    public override ReadOnlyAttributes Attributes => attributes ??= targetInfo.Attributes ?? new();

    protected override bool hasClearableState => SelectionMade;

    private bool WantsAll => targetInfo.NumberToSelect == -1;

    public void Select(EntityID entity)
    {
        if (selected.Count >= MaxToSelect)
            throw new InvalidOperationException("Attempted to select more entities than are valid.");
        selected.Add(entity);
        select(entity);
    }

    public void Unselect(EntityID entity)
    {
        selected.Remove(entity);
        unselect(entity);
    }

    public ISelectionNode? PeekNode(EntityID entityID) => Parent;

    public override ISelectionNode? NodeToAdvanceTo() => Parent;

    public override void Enter(bool fromCancel) => selected.Clear();

    protected override void clearState()
    {
        // The loop runs over a copy because Unselect removes from the set, and it goes through
        // Unselect so that subclasses hear of each entity.
        foreach (var entity in selected.ToArray())
            Unselect(entity);
    }

    /// <summary>Tells a subclass of a pick.</summary>
    protected virtual void select(EntityID entity) { }

    /// <summary>Tells a subclass that a pick was taken back, though not of those forgotten on entering.</summary>
    protected virtual void unselect(EntityID entity) { }
}
