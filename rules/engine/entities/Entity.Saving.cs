using Vesk.attributes;
using Vesk.messages;

namespace Vesk.entities;

// The entity and all below it as a record, and back.
public partial class Entity
{
    /// <summary>Rebuilds the entity and all below it. The parent takes it into its children, not the entity itself.</summary>
    public Entity(SerializedEntity se, Match match, Entity? parent) : base(AttributesOf(se))
    {
        children = new();
        EntityID = se.EntityID ?? throw new ArgumentException($"The saved entity {se.EntityName} has no identifier.");
        Name = se.EntityName ?? "";
        Match = match;
        match.Entities[EntityID] = this;
        Parent = parent ?? (se.ParentID is null ? null : match.Entities.GetValueOrDefault(se.ParentID));

        foreach (var child in se.Children ?? [])
            children.Add(match.CreateEntity(child, match, this));
    }

    public virtual SerializedEntity Serialize()
    {
        RefuseLoopOfAncestors();
        var serializedChildren = new SerializedEntity[children.Count];
        for (var index = 0; index < serializedChildren.Length; index++)
            serializedChildren[index] = children[index].Serialize();

        return new SerializedEntity
        {
            Attributes = SerializeAttributes().AsReadOnly,
            Children = serializedChildren,
            EntityID = EntityID,
            EntityName = Name,
            OwningPlayerID = OwningPlayer?.AccountID,
            ParentID = Parent?.EntityID,
        };
    }

    private static SerializableAttributes AttributesOf(SerializedEntity se) =>
        (SerializableAttributes?)se.Attributes ?? new SerializableAttributes();

    private void RefuseLoopOfAncestors()
    {
        // No chain is longer than the match has entities, so a loop that leaves this entity out ends as well.
        var ancestors = 0;
        for (var above = Parent; above is not null; above = above.Parent)
        {
            if (above == this || ++ancestors > Match.Entities.Count)
                throw new InvalidOperationException($"Serializing Entity {Name} that is it's own ancestor");
        }
    }
}
