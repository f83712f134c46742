/*
 * Joins the choice of an entity, kept by the base class, to one action node per entity, built in
 * the constructor from the request's map. Choosing an entity leads through PeekNode to its action
 * node, which remembers the action. The response is then put together from both choices and the
 * answers of the later steps.
 */
using Networking.selection.messages;
using Networking.selection.messages.outgoing;
using Vesk.utils.ids;

namespace zyv.core.match.selection;

/// <summary>Choose one entity, then one of its actions, then the targets that the action asks for.</summary>
public class SelectionWithTargetsAndActionsNode : EntityRoot
{
    private readonly SelectionWithTargetsAndActionsRequired message;
    private readonly Dictionary<EntityID, IActionSelection> actionNodes = [];

    public SelectionWithTargetsAndActionsNode(SelectionWithTargetsAndActionsRequired message, ISelectionNodeFactory factory)
        : base(message, factory, message.forced, message.abilityTargetMap.Keys, message.TargetPreferences)
    {
        this.message = message;
        foreach (var (entity, actions) in message.abilityTargetMap)
            children.Add(actionNodes[entity] = factory.GetSelection(actions, root: this, parent: this));
    }

    public IReadOnlyDictionary<EntityID, IActionSelection> SelectionsMap => actionNodes;

    public bool SingleSelection => true;

    /// <summary>
    /// False also when the request has no parameters, lacks this one, or holds something other than
    /// a true boolean.
    /// </summary>
    public bool StackEmpty => message.SelectionParams?.GetValueOrDefault("StackEmpty") is true;

    /// <summary>A copy of the request's entries.</summary>
    public List<TargetsAndActions> TargetMap => [.. message.TargetMap];

    public override ISelectionNode PeekNode(EntityID entityID) => actionNodes[entityID];

    protected override object getResponseMessage(bool cancelled)
    {
        // The ability is null on a pass, and also while the chosen entity's node has no action
        // selected.
        var ability = selection is null ? null : actionNodes[selection].SelectedAbility;
        return Outgoing.SelectionWithTargetsAndActions(message, selection, ability, getResponses());
    }
}
