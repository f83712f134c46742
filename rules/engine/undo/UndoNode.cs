using Vesk.actions;
using Vesk.attributes;
using Vesk.messages;
using Vesk.undo;
using Vesk.utils.ids;

namespace Vesk.entities;

/// <summary>One use of an ability that can be taken back. Parts that are recorded separately lie below it.</summary>
/// <remarks>It knows the ability by identifier only, so the ability must stay in the match as long as the node.</remarks>
public class UndoNode<MatchWithUndos> : Entity where MatchWithUndos : Match, IHasUndoableActions<MatchWithUndos>
{
    public MatchWithUndos matchWithUndos { get; set; }

    public UndoNode(MatchWithUndos m, PlayerEntity? owningPlayer, Entity? undoAbility) : base(m, owningPlayer, null, "UndoNode")
    {
        matchWithUndos = m;
        if (undoAbility is not null)
            SetAttribute(JYAttributes.UndoAbility, undoAbility.EntityID);
    }

    public UndoNode(SerializedEntity se, MatchWithUndos match, Entity? parent) : base(se, match, parent) => matchWithUndos = match;

    /// <summary>
    /// Lays the node on top of what can be undone, or of its parent node. The players hear of it when the returned action
    /// runs.
    /// </summary>
    public Action Add(UndoNode<MatchWithUndos>? parentUndoNode)
    {
        if ((parentUndoNode ?? matchWithUndos.GetUndoEntity()) is not { } place)
            return new NoopAction(Match);

        MoveTo(place, 0);
        return new AddEntity(Match).Targeting(this);
    }

    /// <summary>The recorded ability, if it can reverse itself.</summary>
    public IAbilityDefinitionWithUndo<MatchWithUndos>? UndoAbility()
    {
        var id = GetAttributeValue(JYAttributes.UndoAbility, null);
        return id is null || id == EntityID.Empty ? null : Match.Entities[id] as IAbilityDefinitionWithUndo<MatchWithUndos>;
    }

    /// <summary>Notes something on the node, as long as the match records anything.</summary>
    public Action ChangeAttribute<T>(AttributeDefinition<T> attribute, T value) => matchWithUndos.GetUndoEntity() is null
        ? new NoopAction(Match)
        : new ChangeAttribute<T>(attribute, value, Match).Targeting(this);
}
