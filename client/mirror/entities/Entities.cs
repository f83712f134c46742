using System.Diagnostics.CodeAnalysis;
using Stage;
using Vesk.attributes;
using Vesk.messages;
using Vesk.utils.ids;
using zyv.core.data;

namespace zyv.core.match;

/// <summary>
/// The client's mirror of one match: every entity by its id, and the changes that the rules' messages stand for.
/// An operation that fails has changed nothing.
/// </summary>
public abstract class Entities
{
    private readonly VersionedMap<EntityID, EntityComponent> all = new();

    public ReadOnlyVersionedMap<EntityID, EntityComponent> All => all.AsReadOnly;

    /// <summary>The root. None until the first entity of a state is added.</summary>
    public EntityComponent? Playmat { get; protected set; }

    public EntityComponent this[EntityID id] => all[id];

    public bool TryGetValue(EntityID id, [MaybeNullWhen(false)] out EntityComponent entity) => all.TryGetValue(id, out entity);

    public abstract EntityComponent? GetPlayerByIndex(int playerIndex);

    public abstract EntityComponent? GetPlayerPile(int playerIndex, string pile);

    public abstract EntityComponent? GetPlaymatPile(string pile);

    public virtual EntityComponent? GetPlaymatPileFromPath(string pilePath) => GetPlaymatPile(pilePath);

    /// <summary>An entity that is there already is only moved below the parent, if that exists.</summary>
    public EntityComponent Add(EntityID entityID, AccountID? owningPlayerID, EntityID? parentEntityID, int? positionInParent = null)
    {
        var parent = parentEntityID is not null && all.TryGetValue(parentEntityID, out var found) ? found : null;
        if (all.TryGetValue(entityID, out var existing))
        {
            if (existing.OwningPlayerID != owningPlayerID)
                Log.Error($"Duplicate add of entity {entityID} has mismatched owningPlayerID: {existing.OwningPlayerID} {owningPlayerID}");
            parent?.AddChild(existing, positionInParent);
            return existing;
        }
        if (parentEntityID is not null && parent is null)
            throw new Exception($"Non-existent parent: {parentEntityID}");

        var entity = createEntity(entityID, owningPlayerID, parent);
        all[entity.EntityID] = entity;
        parent?.AddChild(entity, positionInParent);
        add(entity);
        return entity;
    }

    public EntityComponent Introduce(EntityID entityID, string entityName, ReadOnlyAttributes attributes)
    {
        ArgumentNullException.ThrowIfNull(entityID);
        ArgumentNullException.ThrowIfNull(entityName);
        ArgumentNullException.ThrowIfNull(attributes);
        if (!all.TryGetValue(entityID, out var entity))
            throw new Exception($"Entity {entityID} introduced before it was added. Name: {NameIn(attributes)}");
        if (Playmat is null)
            throw new Exception($"Introduction of {entityID} before Playmat introduction! Name: {NameIn(attributes)}");

        entity.Introduce(entityName, attributes);
        introduce(entity, attributes);
        return entity;
    }

    /// <summary>Forgets it with all below it. An unknown id is passed over.</summary>
    public void Remove(EntityID entityID)
    {
        if (!all.TryGetValue(entityID, out var entity))
            return;
        ForgetDescendants(entity);
        entity.Parent?.RemoveChild(entity);
        all.Remove(entityID);
    }

    /// <summary>A new entity takes over the old one's place, name, attributes and children.</summary>
    public void MapEntityID(EntityID oldID, EntityID newID)
    {
        if (!all.TryGetValue(oldID, out var old))
            throw new Exception($"Cannot remap EntityID {oldID} to {newID} as it does not exist!");
        if (old.Parent is not { } parent)
            throw new Exception($"Cannot remap EntityID {oldID} to {newID} as it has no parent!");
        if (oldID == newID)
            return;

        var heir = Add(newID, old.OwningPlayerID, parent.EntityID, parent.Children.IndexOf(old));
        if (old.Introduced)
            Introduce(newID, old.EntityName!, old);
        while (old.Children.Count > 0)
            heir.AddChild(old.Children[0]);
        Remove(oldID);
    }

    public void ModifyAttribute(EntityID entityID, IAttribute attribute)
    {
        if (!all.TryGetValue(entityID, out var entity))
            Log.Warning($"Cannot modify attribute {attribute.Name} to value {attribute.Value} on entity {entityID}");
        else if (!entity.Introduced)
            Log.Warning($"Attribute modified before entity introduced: {attribute.Name}");
        else
            entity.ModifyAttribute(attribute);
    }

    public void RemoveAttribute(EntityID entityID, IAttributeDefinition attribute)
    {
        if (!all.TryGetValue(entityID, out var entity))
            Log.Warning($"Cannot remove attribute {attribute.Key} on entity {entityID}");
        else if (!entity.Introduced)
            Log.Warning($"Attribute removed before entity introduced: {attribute.Key}");
        else
            entity.RemoveAttribute(attribute);
    }

    public void ResetAttributes(EntityID entityID)
    {
        if (!all.TryGetValue(entityID, out var entity))
            throw new Exception($"Cannot reset attributes. Entity of id [{entityID}] does not exist.");
        entity.ResetAttributes();
    }

    /// <summary>Builds the tree from the root of a game state.</summary>
    protected void initialize(SerializedEntity serializedEntity)
    {
        var entity = Add(serializedEntity.EntityID!, serializedEntity.OwningPlayerID, serializedEntity.ParentID);
        Playmat ??= entity;

        var children = serializedEntity.Children ?? [];
        if (serializedEntity.Introduced)
        {
            Introduce(entity.EntityID, serializedEntity.EntityName!, serializedEntity.Attributes!);
            foreach (var child in children)
                initialize(child);
        }
        else if (children.Length > 0)
        {
            Log.Error($"Unintroduced entity '{entity.EntityID}' has children: {string.Join<SerializedEntity>(", ", children)}!");
        }
    }

    /// <summary>Builds a copy of another tree.</summary>
    protected void initialize(EntityComponent entity)
    {
        var copy = Add(entity.EntityID, entity.OwningPlayerID, entity.Parent?.EntityID);
        Playmat ??= copy;
        if (entity.Introduced)
            Introduce(entity.EntityID, entity.EntityName!, entity);
        foreach (var child in entity.Children)
            initialize(child);
    }

    /// <summary>
    /// A new entity without attributes, first in a composition of its own with a <see cref="NameData"/>. The caller puts it
    /// below the parent.
    /// </summary>
    protected abstract EntityComponent createEntity(EntityID id, AccountID? owningPlayerID, EntityComponent? parent);

    /// <summary>A new entity has taken its place.</summary>
    protected abstract void add(EntityComponent entity);

    /// <summary>An entity has got its name and attributes.</summary>
    protected abstract void introduce(EntityComponent entity, ReadOnlyAttributes attributes);

    private static object? NameIn(ReadOnlyAttributes attributes) => attributes.GetAttributeValue(CoreAttributes.Name, null);

    private void ForgetDescendants(EntityComponent entity)
    {
        foreach (var child in entity.Children)
        {
            ForgetDescendants(child);
            all.Remove(child.EntityID);
        }
        entity.RemoveAllChildren();
    }
}
