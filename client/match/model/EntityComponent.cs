/*
 * Keeps one node of a tree of match entities, with its id, owner and attributes fixed at
 * construction. AddChild is the way nodes are linked: it refuses cycles, then updates the old
 * parent's list, the new parent's list and the child's Parent together. Attribute reads are passed
 * on to the attributes the node was built with.
 */
using System.Diagnostics.CodeAnalysis;
using Vesk.attributes;
using Vesk.utils.ids;
using Vesk.utils.localization;
using zyv.core.data;

namespace zyv.core.match;

/// <summary>A player, a pile or a card in the client's mirror of the match. Its version follows its place in the tree, not its attributes.</summary>
public class EntityComponent(EntityID entityID, AccountID? owningPlayerID, MutableAttributes attributes) : AttributeDataComponent
{
    private readonly VersionedList<EntityComponent> children = [];
    private ulong version = 1;

    public EntityID EntityID => entityID;

    public AccountID? OwningPlayerID => owningPlayerID;

    public EntityComponent? Parent
    {
        // Written by AddChild alone, so that it agrees with the list that holds the entity.
        // Setting the same parent again leaves the version as it is.
        get;
        private set
        {
            if (field == value)
                return;
            field = value;
            version++;
        }
    }

    public ReadOnlyVersionedList<EntityComponent> Children => children.AsReadOnly;

    public override ulong Version => version + children.Version;

    [return: NotNullIfNotNull(nameof(entity))]
    public static implicit operator DataComposition?(EntityComponent? entity) => entity?.Composition;

    /// <summary>Takes it from where it was. It comes before the child that has that position now; without one, last.</summary>
    public void AddChild(EntityComponent childEntity, int? positionInParent = null)
    {
        // HasAncestor doesn't count the entity itself, so this case needs its own check. Both
        // checks come before any change, and a refused call leaves the tree as it was.
        if (childEntity == this)
            throw new Exception($"Entity can't be its own parent. {childEntity.IdAndName()}");
        if (HasAncestor(childEntity))
            throw new Exception($"Entity can't be the ancestor of its own parent. {childEntity.IdAndName()}");

        // A missing, negative or too large position means the end.
        var index = positionInParent is { } wanted and >= 0 && wanted <= children.Count ? wanted : children.Count;
        // Removing the child from this same list moves later ones down by one. With A, B, C,
        // moving A to position 2 gives index 1, and so B, A, C.
        if (childEntity.Parent == this && children.IndexOf(childEntity) < index)
            index--;
        childEntity.Parent?.children.Remove(childEntity);
        children.Insert(index, childEntity);
        childEntity.Parent = this;
    }

    /// <summary>
    /// Climbs to the root, and ends because AddChild lets no cycle arise. Null gives false.
    /// </summary>
    public bool HasAncestor(EntityComponent? e) => Parent is { } parent && (parent == e || parent.HasAncestor(e));

    public override ReadOnlyAttribute GetAttribute(int key) => attributes.AsReadOnly.GetAttribute(key);
    public override ReadOnlyAttribute<int?> GetAttribute(AttributeDefinition<int?> definition) => attributes.AsReadOnly.GetAttribute(definition);
    public override ReadOnlyAttribute<float?> GetAttribute(AttributeDefinition<float?> definition) => attributes.AsReadOnly.GetAttribute(definition);
    public override ReadOnlyAttribute<bool?> GetAttribute(AttributeDefinition<bool?> definition) => attributes.AsReadOnly.GetAttribute(definition);
    public override ReadOnlyAttribute<string> GetAttribute(AttributeDefinition<string> definition) => attributes.AsReadOnly.GetAttribute(definition);
    public override ReadOnlyAttribute<string[]> GetAttribute(AttributeDefinition<string[]> definition) => attributes.AsReadOnly.GetAttribute(definition);

    public override ReadOnlyAttribute<LocalizableText> GetAttribute(AttributeDefinition<LocalizableText> definition) =>
        attributes.AsReadOnly.GetAttribute(definition);

    public override ReadOnlyAttribute<V> GetAttribute<V>(AttributeDefinition<V> definition) => attributes.AsReadOnly.GetAttribute(definition);
    public override IEnumerator<IAttribute> GetEnumerator() => attributes.GetEnumerator();

    /// <summary>
    /// For error messages. Without a name, nothing follows the colon.
    /// </summary>
    private string IdAndName() => $"{EntityID}:{Composition?.TryGetOne<NameLookup>()?.Name}";
}
