using System.Diagnostics.CodeAnalysis;
using Vesk.attributes;
using Vesk.utils.ids;
using zyv.core.data;

namespace zyv.core.match;

/// <summary>A player, a pile or a card in the client's mirror of the match. Its version follows its place in the tree, not its attributes.</summary>
public class EntityComponent(
    EntityID entityID,
    AccountID? owningPlayerID,
    MutableAttributes attributes,
    VersionedList<EntityComponent> children,
    ReadOnlyVersionedList<EntityComponent>? childrenView) : AttributeBagComponent
{
    private readonly MutableAttributes attributes = attributes;
    private readonly VersionedList<EntityComponent> children = children;
    private ulong version = 1;

    public EntityComponent(EntityID entityID, AccountID? owningPlayerID, MutableAttributes attributes)
        : this(entityID, owningPlayerID, attributes, [], null)
    {
    }

    /// <summary>Shares the other's attributes and children.</summary>
    public EntityComponent(EntityComponent other) : this(other.EntityID, other.OwningPlayerID, other.attributes, other.children, other.Children)
    {
        (EntityName, Introduced, Parent) = (other.EntityName, other.Introduced, other.Parent);
        version = 1;
    }

    public EntityID EntityID => entityID;

    public AccountID? OwningPlayerID => owningPlayerID;

    /// <summary>What the rules call it, such as "Hand" or "Card". None until it is introduced.</summary>
    public string? EntityName { get; private set => Change(ref field, value); }

    /// <summary>Whether this client knows its name and attributes. Without them it still has its place in the tree.</summary>
    public bool Introduced { get; private set => Change(ref field, value); }

    public EntityComponent? Parent { get; private set => Change(ref field, value); }

    public ReadOnlyVersionedList<EntityComponent> Children { get; } = childrenView ?? children.AsReadOnly;

    public override ulong Version => version + Children.Version;

    protected override ReadOnlyAttributes View => attributes.AsReadOnly;

    [return: NotNullIfNotNull(nameof(entity))]
    public static implicit operator DataComposition?(EntityComponent? entity) => entity?.Composition;

    [return: NotNullIfNotNull(nameof(entity))]
    public static implicit operator ReadOnlyAttributes?(EntityComponent? entity) => entity?.attributes.AsReadOnly;

    /// <summary>Takes it from where it was. It comes before the child that has that position now; without one, last.</summary>
    public void AddChild(EntityComponent childEntity, int? positionInParent = null)
    {
        if (childEntity == this)
            throw new Exception($"Entity can't be its own parent. {childEntity.IdAndName()}");
        if (HasAncestor(childEntity))
            throw new Exception($"Entity can't be the ancestor of its own parent. {childEntity.IdAndName()}");

        var index = positionInParent is { } wanted and >= 0 && wanted <= children.Count ? wanted : children.Count;
        if (childEntity.Parent == this && children.IndexOf(childEntity) < index)
            index--;
        childEntity.Parent?.children.Remove(childEntity);
        children.Insert(index, childEntity);
        childEntity.Parent = this;
    }

    public void RemoveChild(EntityComponent childEntity)
    {
        children.Remove(childEntity);
        Disown(childEntity);
    }

    public void RemoveAllChildren()
    {
        foreach (var child in children)
            Disown(child);
        children.Clear();
    }

    public void SortChildren(Comparison<EntityComponent> comparison) => children.Sort(comparison);

    public bool IsDirectParentOf(EntityComponent? e) => e?.Parent == this;

    public bool IsDirectChildOf(EntityComponent? e) => Parent == e;

    public bool HasAncestor(EntityComponent? e) => Parent is { } parent && (parent == e || parent.HasAncestor(e));

    public bool HasDescendant(EntityComponent? e) => e is not null && e.HasAncestor(this);

    /// <summary>The names from the root down, each followed by a point: "Playmat.Player.Hand.".</summary>
    public string GetPath() => $"{Parent?.GetPath()}{EntityName}.";

    /// <summary>Replaces whatever was known of it.</summary>
    public void Introduce(string? entityName, IEnumerable<IAttribute> entityAttributes)
    {
        attributes.ReplaceWith(entityAttributes);
        EntityName = entityName;
        Introduced = true;
    }

    /// <summary>Changes nothing until the entity is introduced.</summary>
    public void ModifyAttribute(IAttribute attribute)
    {
        if (Introduced)
            attributes.SetAttribute(attribute);
    }

    /// <summary>The attribute loses its values, but stays for those who watch it.</summary>
    public void RemoveAttribute(IAttributeDefinition attribute) => attributes.ClearAttribute(attribute);

    /// <summary>Forgets its attributes, until it is introduced again.</summary>
    public void ResetAttributes()
    {
        Introduced = false;
        attributes.Clear();
    }

    public override DataComponent Clone() => new EntityComponent(this);

    public override string ToString() => $"{EntityName} {EntityID}";

    public override IEnumerator<IAttribute> GetEnumerator() => attributes.GetEnumerator();

    private void Disown(EntityComponent child)
    {
        if (child.Parent == this)
            child.Parent = null;
    }

    private void Change<T>(ref T stored, T value)
    {
        if (EqualityComparer<T>.Default.Equals(stored, value))
            return;
        stored = value;
        version++;
    }

    private string IdAndName() => $"{EntityID}:{Composition?.TryGetOne<NameLookup>()?.Name}";
}
