/*
 * Holds the picking state shared by steps that are answered with a list of entities. Picks moves
 * an entity between the left and the picked list, Hints looks up the advice, and the response
 * carries the picks in the order they were made. A derived class turns Unpicked and
 * PreviousSelections into what may be picked now, and sets the limits.
 */
using Networking.selection;
using Networking.selection.targetinformation;
using Networking.selection.targetresponse;
using Vesk.utils.ids;

namespace zyv.core.match.selection;

/// <summary>A step that is answered with the entities picked. Its kinds say which may be picked now, and when it is enough.</summary>
public abstract class EntityStep(
    ISelectionNodeFactory factory, TargetInformation info, bool mayCancel, ISelectionRoot root, ISelectionNode parent,
    IEnumerable<TargetInformation>? subsequent, string kind,
    IReadOnlyCollection<EntityID> validTargets, Dictionary<TargetStrength, EntityID[]>? hintTargetMap)
    : TargetInfoNode(factory, info, mayCancel, root, parent, subsequent, kind), IHintedEntitySelection
{
    protected static readonly IReadOnlyList<EntityID> none = [];

    private readonly Picks<EntityID> picks = new(validTargets);
    private readonly Hints hints = Hints.OfStep(hintTargetMap);

    public abstract IReadOnlyList<EntityID> AvailableSelections { get; }

    public IReadOnlyList<EntityID> PreviousSelections => picks.Picked;

    public IReadOnlyList<EntityID> ForcedSelections => none;

    public abstract int MaxToSelect { get; }

    public abstract int MinToSelect { get; }

    /// <summary>The valid targets that aren't picked, whether or not a limit still allows them.</summary>
    protected IReadOnlyList<EntityID> Unpicked => picks.Left;

    protected override bool hasClearableState => picks.Picked.Count > 0;

    /// <summary>
    /// Throws InvalidOperationException unless the entity is a valid target that isn't picked yet.
    /// No limit is checked here, so callers must go by AvailableSelections.
    /// </summary>
    public void Select(EntityID entity) => picks.Pick(entity);

    public void Unselect(EntityID entity) => picks.TakeBack(entity);

    /// <summary>
    /// The entity makes no difference: each pick at this step leads to the same next node.
    /// </summary>
    public ISelectionNode? PeekNode(EntityID entityID) => NodeToAdvanceTo();

    public TargetStrength HintStrength(EntityID entity) => hints.FirstFor(entity);

    public IReadOnlyList<TargetStrength> HintStrengths(EntityID entityID) => hints.AllFor(entityID);

    public Dictionary<EntityID, List<TargetStrength>> AllHintStrengths() => hints.ByEntity();

    /// <summary>
    /// Refills the candidates in their first order, whereas Unselect puts an entity at the end.
    /// </summary>
    protected override void clearState() => picks.Clear();

    protected override TargetResponse getResponse() => new EntityListTargetResponse(picks.Picked);
}
