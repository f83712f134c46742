using Vesk.entities;
using Vesk.messages;

namespace Vesk.actions;

/// <summary>What the players are told of an entity.</summary>
internal static class EntityMessages
{
    public static EntityMoved Moved(Entity entity, Entity parent) => new()
    {
        EntityID = entity.EntityID,
        DestinationID = parent.EntityID,
        PositionInParent = IndexOf(entity, parent),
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

    public static int IndexOf(Entity entity, Entity parent)
    {
        // Most entities have just been laid at the end.
        for (var index = parent.Children.Count - 1; index >= 0; index--)
        {
            if (parent.Children[index] == entity)
                return index;
        }
        return -1;
    }
}
