using Networking.selection.messages;
using Networking.selection.messages.outgoing;
using Vesk.json;
using Vesk.utils.ids;

namespace zyv.core.match.selection;

/// <summary>A root whose own choice may be a formality, which it then makes by itself.</summary>
public interface IIgnoreFirst : ISelectionNode
{
    bool IgnoreFirst { get; }
}

/// <summary>
/// Choose one entity, then answer the steps that it brings. All offers of the card game have this root: it picks the player
/// by itself, and the cards are the targets of the one step.
/// </summary>
public class SelectionWithTargetsNode : EntityRoot, IIgnoreFirst
{
    private readonly SelectionWithTargetsRequired message;

    // Null for an entity that brings no step.
    private readonly Dictionary<EntityID, TargetInfoNode?> selectionMap = [];

    public SelectionWithTargetsNode(SelectionWithTargetsRequired message, ISelectionNodeFactory factory)
        : base(message, factory, message.Forced, message.TargetMap.Keys, message.TargetPreferences)
    {
        this.message = message;
        foreach (var (entity, steps) in message.TargetMap)
            selectionMap[entity] = AddPlayersSteps(factory, steps, mayCancel: !(Forced && IgnoreFirst));
    }

    public bool IgnoreFirst => message.IgnoreFirst;

    /// <summary>On whose behalf the choice is made.</summary>
    public EntityID? SourceID => message.SourceID;

    public Dictionary<string, object?>? Params => message.SelectionParams;

    public override void Select(EntityID entity)
    {
        if (!selectionMap.ContainsKey(entity))
            throw new InvalidOperationException("Attempted to select an entity that does not exist.");
        base.Select(entity);
    }

    public override ISelectionNode? PeekNode(EntityID entityID) => selectionMap[entityID];

    public override string ToString() => $"SelectionWithTargetsNode({JSON.ToJSON(message)})";

    protected override string? GetKind() => message.TargetType;

    protected override void enter(bool fromCancel)
    {
        if (!IgnoreFirst)
            return;

        // The player never saw this node, so backing out of the first step backs out of it all.
        if (fromCancel && MayCancel)
        {
            Cancel();
            return;
        }

        if (AvailableSelections is not [var only])
            throw new InvalidOperationException("Ignore first is only valid if there was only one selection available!");
        Select(only);
        Advance();
    }

    protected override object getResponseMessage(bool cancelled) => Outgoing.SelectionWithTargets(message, selection, getResponses());
}
