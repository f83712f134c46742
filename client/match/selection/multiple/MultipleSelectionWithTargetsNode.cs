/*
 * Forms the root of a question in which several sources each need targets, with one
 * MultipleTargetInformationNode per source in a map. Select stores a source, NodeToAdvanceTo then
 * gives that source's node, and that node leads back here with its picks kept. Whether a source is
 * finished is not stored but read from its node's MayAdvance, so the offered sources, the right to
 * advance and the answer all follow the picks.
 */
using Networking.selection.messages.outgoing;
using Vesk.utils.ids;

namespace zyv.core.match.selection;

/// <summary>
/// Several sources each want targets. The player visits them in any order, coming back here after each, and one answer
/// carries all that are finished.
/// </summary>
public class MultipleSelectionWithTargetsNode : RootSelection, IEntityListSelection
{
    private readonly MultipleSelectionWithTargetsRequired message;
    private readonly Dictionary<EntityID, MultipleTargetInformationNode> targetSelections = [];

    public MultipleSelectionWithTargetsNode(MultipleSelectionWithTargetsRequired message, ISelectionNodeFactory factory)
        : base(message, factory)
    {
        this.message = message;
        foreach (var (source, info) in message.TargetMap ?? [])
            children.Add(targetSelections[source] = factory.GetSelection(info, source, root: this, parent: this));
    }

    /// <summary>The source whose targets the player is about to pick.</summary>
    public EntityID? SelectedEntity { get; private set; }

    public IReadOnlyList<EntityID> AvailableSelections =>
        SelectedEntity is null ? [.. targetSelections.Keys.Where(source => !IsFinished(source))] : [];

    public IReadOnlyList<EntityID> PreviousSelections => SelectedEntity is null ? [.. FinishedSources] : [SelectedEntity];

    public IReadOnlyList<EntityID> ForcedSelections => message.ForcedTargets ?? [];

    public int MaxToSelect => 1;

    public int MinToSelect => MayAdvance ? 0 : 1;

    /// <summary>
    /// With no source selected, the forced ones must all be finished: with A and B forced and only
    /// A done this is false, and MinToSelect is 1. Without forced sources it is true from the
    /// start, so the answer may be empty.
    /// </summary>
    public override bool MayAdvance => SelectedEntity is not null || ForcedSelections.All(IsFinished);

    public override bool MayCancel => hasClearableState;

    protected override bool hasClearableState => SelectedEntity is not null;

    private IEnumerable<EntityID> FinishedSources => targetSelections.Keys.Where(IsFinished);

    public void Select(EntityID entity) => SelectedEntity = AvailableSelections.Contains(entity) ? entity : throw Refusals.NotSelectable();

    /// <summary>A finished source loses its targets, and is on offer again.</summary>
    public void Unselect(EntityID entity)
    {
        if (entity == SelectedEntity)
            clearState();
        else if (SelectedEntity is null && IsFinished(entity))
            targetSelections[entity].Cancelled();
        else
            throw Refusals.NotSelected();
    }

    public ISelectionNode PeekNode(EntityID entityID) => targetSelections[entityID];

    public override ISelectionNode? NodeToAdvanceTo() => SelectedEntity is null ? null : PeekNode(SelectedEntity);

    protected override void clearState() => SelectedEntity = null;

    /// <summary>
    /// Unfinished sources are left out, and the cancelled flag makes no difference.
    /// </summary>
    protected override object getResponseMessage(bool cancelled) => Outgoing.MultipleSelectionWithTargets(
        message, FinishedSources.ToDictionary(source => source, source => targetSelections[source].PreviousSelections.ToList()));

    /// <summary>
    /// A node that wants all of zero targets needs 0 picks, so its source is finished without a
    /// visit.
    /// </summary>
    private bool IsFinished(EntityID source) => targetSelections.TryGetValue(source, out var targets) && targets.MayAdvance;
}
