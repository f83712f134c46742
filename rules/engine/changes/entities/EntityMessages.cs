/*
 * Builds messages out of the entity's state at the moment of the call and sends nothing itself.
 */
using Vesk.entities;
using Vesk.messages;

namespace Vesk.actions;

/// <summary>What the players are told of an entity.</summary>
internal static class EntityMessages
{
    /// <summary>
    /// Call it after the move: the position is looked up among the parent's children, and an entity
    /// not there yet gives -1.
    /// </summary>
    public static EntityMoved Moved(Entity entity, Entity parent) => new()
    {
        EntityID = entity.EntityID,
        DestinationID = parent.EntityID,
        PositionInParent = parent.Children.IndexOf(entity),
    };

    public static EntityAdded Added(Entity entity) => new()
    {
        EntityID = entity.EntityID,
        ParentEntityID = entity.Parent?.EntityID,
        OwningPlayerID = entity.OwningPlayer?.AccountID,
    };

    public static EntityIntroduced Introduced(Entity entity) => new()
    {
        EntityID = entity.EntityID,
        AttributeMap = entity.SerializeAttributes().AsReadOnly,
        EntityName = entity.Name,
    };
}
