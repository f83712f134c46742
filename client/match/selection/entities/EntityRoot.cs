/*
 * Keeps the single choice that opens an offer, as a list with no entity or one. All answers about
 * the state derive from that list: what is still available, whether the player may advance, and
 * which node follows, which the subclass supplies through PeekNode. Select and clearState replace
 * the list as a whole, so a list handed out earlier doesn't change.
 */
using Networking.selection;
using Networking.selection.messages;
using Vesk.utils.ids;

namespace zyv.core.match.selection;

/// <summary>An offer that begins with the choice of one entity. Unless it is forced, choosing none is a pass.</summary>
public abstract class EntityRoot(
    SelectionMessage message, ISelectionNodeFactory factory, bool forced, IEnumerable<EntityID> offered,
    (EntityID Entity, TargetPreference Preference)[]? preferences)
    : RootSelection(message, factory), IHintedEntitySelection
{
    private static readonly IReadOnlyList<EntityID> none = [];

    private readonly IReadOnlyList<EntityID> available = [.. offered];
    private readonly Hints hints = Hints.OfRoot(preferences);
    private IReadOnlyList<EntityID> previous = none;

    public bool Forced => forced;

    /// <summary>
    /// Empty as soon as one is chosen, although Select would still accept another and replace the
    /// first.
    /// </summary>
    public IReadOnlyList<EntityID> AvailableSelections => selection is null ? available : none;

    public IReadOnlyList<EntityID> PreviousSelections => previous;

    public IReadOnlyList<EntityID> ForcedSelections => none;

    public int MaxToSelect => 1;

    public int MinToSelect => Forced ? 1 : 0;

    public override bool MayAdvance => !Forced || selection is not null;

    /// <summary>
    /// A forced offer can't be cancelled until an entity is chosen. With A and B offered and
    /// forced, both flags are false; after Select(A) both are true.
    /// </summary>
    public override bool MayCancel => MayAdvance;

    /// <summary>The chosen entity.</summary>
    protected EntityID? selection => previous is [var entity] ? entity : null;

    protected override bool hasClearableState => selection is not null;

    /// <summary>Replaces an earlier choice.</summary>
    public virtual void Select(EntityID entity) => previous = [entity];

    public void Unselect(EntityID entity)
    {
        // Also throws when nothing is chosen, so callers must pass the entity that is selected
        // now.
        if (entity != selection)
            throw new InvalidOperationException("Attempt to unselect an entity that was not previously selected.");
        clearState();
    }

    /// <summary>Fails for an entity that isn't offered.</summary>
    public abstract ISelectionNode? PeekNode(EntityID entityID);

    /// <summary>
    /// Select doesn't check its entity against the offered ones, so one that isn't offered fails
    /// only here, in PeekNode.
    /// </summary>
    public override ISelectionNode? NodeToAdvanceTo() => selection is null ? null : PeekNode(selection);

    public TargetStrength HintStrength(EntityID entity) => hints.FirstFor(entity);

    public IReadOnlyList<TargetStrength> HintStrengths(EntityID entityID) => hints.AllFor(entityID);

    public Dictionary<EntityID, List<TargetStrength>> AllHintStrengths() => hints.ByEntity();

    protected override void clearState() => previous = none;
}
