/*
 * Holds the actions of one entity and at most one choice among them. The constructor prepares the
 * steps of all actions up front, so a choice is no more than a remembered id: Select stores it,
 * MayAdvance turns true, and NodeToAdvanceTo looks up the prepared step. Entering the node or
 * unselecting drops the id, and all actions are on offer again.
 */
using Networking.selection.targetinformation;
using Stage;
using Vesk.attributes;
using Vesk.utils.ids;
using Vesk.utils.localization;

namespace zyv.core.match.selection;

/// <summary>Offers the actions of the chosen entity, and leads on to the steps of the one that the player takes.</summary>
public class ActionsNode : SelectionNode, IActionSelection
{
    private readonly string? selectionType = "";

    public ActionsNode(
        ISelectionNodeFactory factory, ISelectionRoot root, ISelectionNode parent,
        IReadOnlyDictionary<SelectableAction, TargetInformation[]> actions)
        : base(factory, root, parent)
    {
        // With no actions, or with mixed kinds, the kind stays the empty text set at the field.
        // Mixed kinds are only logged, and all the actions are still mapped below.
        var kinds = actions.Keys.Select(action => action.SelectionType).Distinct().ToList();
        if (kinds.Count > 1)
            Log.Error($"Got a set of ability selections with more than one kind: {string.Join(", ", kinds)}");
        else if (kinds is [var kind])
            selectionType = kind;

        AbilityMap = actions.ToDictionary(action => action.Key, action => AddPlayersSteps(factory, action.Value, mayCancel: true));
    }

    /// <summary>The first step of each action; null for one without steps.</summary>
    public IReadOnlyDictionary<SelectableAction, TargetInfoNode?> AbilityMap { get; }

    public AbilityID? SelectedAbility { get; private set; }

    public IEnumerable<SelectableAction> AvailableAbilities => SelectedAbility is null ? AbilityMap.Keys : [];

    public override bool MayAdvance => SelectedAbility is not null;

    public override bool MayCancel => true;

    public override LocalizableTextVariables? Prompt => Parent?.Prompt;

    public override ReadOnlyAttributes Attributes { get; } = new();

    protected override bool hasClearableState => SelectedAbility is not null;

    /// <summary>
    /// The id isn't checked here; one that is not in the map makes PeekNode throw, because First
    /// finds no match.
    /// </summary>
    public void Select(AbilityID selection) => SelectedAbility = selection;

    public void Unselect() => clearState();

    public ISelectionNode? PeekNode(AbilityID abilityID) => AbilityMap.First(action => action.Key.ActionID == abilityID).Value;

    /// <summary>
    /// Null means either that nothing is chosen or that the chosen action has no steps. MayAdvance
    /// tells the two apart.
    /// </summary>
    public override ISelectionNode? NodeToAdvanceTo() => SelectedAbility is null ? null : PeekNode(SelectedAbility);

    public override void Enter(bool fromCancel) => clearState();

    protected override void clearState() => SelectedAbility = null;

    protected override string? GetKind() => selectionType;
}
