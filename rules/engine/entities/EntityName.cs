using Vesk.attributes;
using Vesk.messages;
using vesk.archetypes;

namespace Vesk.entities;

/// <summary>A named kind of entity: knows how to rebuild one from a save, and who wants to hear of it.</summary>
public interface IEntityName
{
    Entity DeserializeEntity(SerializedEntity se, Match m, Entity? parent);

    /// <summary>Lets the parent keep the child in the field that it has for this kind.</summary>
    void ParentEntity(Entity child);
}

/// <summary>A named kind whose parents are of one class. Making one registers it for good.</summary>
public class EntityNameForParent<TParentEntity> : IEntityName where TParentEntity : Entity
{
    private readonly string _name;
    private readonly Func<SerializedEntity, Match, Entity?, Entity> _entityGen;
    private readonly Action<Entity, TParentEntity?>? _assignEntToParent;

    /// <param name="entityGen">Rebuilds an entity; by its archetype when it has one, unless given.</param>
    /// <param name="assignEntToParent">Keeps the child in the parent's field, which is none for a parent of another class.</param>
    public EntityNameForParent(
        string name,
        Func<SerializedEntity, Match, Entity?, Entity>? entityGen = null,
        Action<Entity, TParentEntity?>? assignEntToParent = null)
    {
        _name = name;
        _entityGen = entityGen ?? RebuildByArchetype;
        _assignEntToParent = assignEntToParent;
        EntityNameStorage.Names.Add(name, this);
    }

    public static implicit operator string(EntityNameForParent<TParentEntity> name) => name._name;

    public virtual Entity DeserializeEntity(SerializedEntity se, Match m, Entity? parent) => _entityGen(se, m, parent);
    public virtual void ParentEntity(Entity child) => _assignEntToParent?.Invoke(child, child.Parent as TParentEntity);

    public override string ToString() => _name;

    private static Entity RebuildByArchetype(SerializedEntity se, Match m, Entity? parent) =>
        m is IHasArchetypes game && se.Attributes?.GetAttributeValue(CoreAttributes.ArchID, null) is { } archID
            ? game.SimpleArchetypes.DeserializeEntity(archID, se, m, parent)
            : new Entity(se, m, parent);
}

/// <summary>A named kind whose parent may be any entity.</summary>
public sealed class EntityName(
    string name,
    Func<SerializedEntity, Match, Entity?, Entity>? entityGen = null,
    Action<Entity, Entity?>? assignEntToParent = null) : EntityNameForParent<Entity>(name, entityGen, assignEntToParent);

/// <summary>Every named kind of the program.</summary>
public static class EntityNameStorage
{
    public static Dictionary<string, IEntityName> Names { get; } = [];

    public static IEntityName? Get(string name) => Names.GetValueOrDefault(name);
}

public static class EntityNameUtils
{
    /// <summary>Rebuilds an entity without a class of its own.</summary>
    public static Func<SerializedEntity, Match, Entity?, Entity> PlainEntityDeser { get; } =
        (se, m, parent) => new Entity(se, m, parent);
}
