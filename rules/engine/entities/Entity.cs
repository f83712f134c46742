using Vesk.attributes;
using Vesk.utils.ids;
using Vesk.utils.localization;
using vesk.archetypes;

namespace Vesk.entities;

/// <summary>
/// Whatever a match knows: the playmat, a player, a pile, a card. Entities form a tree and carry attributes; what an
/// entity doesn't set itself shows through from its archetype.
/// </summary>
/// <remarks>These methods change the tree silently. The actions beside <see cref="actions.Move"/> tell the players.</remarks>
public partial class Entity : ObjectAttributes
{
    private readonly ChildList children;
    private string? _entityName;

    /// <summary>None for what belongs to nobody. A player owns itself.</summary>
    public PlayerEntity? OwningPlayer { get; set; }
    public string Name { get; }
    public Match Match { get; }
    public EntityID EntityID { get; }

    /// <summary>None for the root, and for what isn't in the tree yet.</summary>
    public Entity? Parent { get; private set; }

    /// <summary>In their order, which matters: the first is the top of a pile.</summary>
    public ChildList Children => children;

    public Entity(Match m, string name) : this(m, null, null, name) { }

    public Entity(Match m, PlayerEntity? owningPlayer, Archetype? archetype, string name) : base(archetype)
    {
        children = new();
        Match = m;
        Name = name;
        OwningPlayer = owningPlayer;
        EntityID = new EntityID();
        m.Entities[EntityID] = this;
    }

    /// <summary>A second object for the same entity. It takes the children over and isn't known to the match.</summary>
    public Entity(Entity other, string name) : base((SerializableAttributes?)other.SerializeAttributes() ?? new SerializableAttributes())
    {
        EntityID = other.EntityID;
        Name = name;
        Parent = other.Parent;
        Match = other.Match;
        OwningPlayer = other.OwningPlayer;
        children = other.children;
        foreach (var child in children)
            child.Parent = this;
    }

    public virtual Archetype? GetArchetype() => null;

    /// <summary>The first child of that name.</summary>
    public Entity? GetChild(string name)
    {
        foreach (var child in children)
        {
            if (child.Name == name)
                return child;
        }
        return null;
    }

    public Entity ChildAt(int index) => children[index];

    /// <summary>The entity itself, then each child with all that lies below it.</summary>
    public IEnumerable<Entity> Descendents
    {
        get
        {
            yield return this;
            foreach (var child in children)
            {
                foreach (var descendent in child.Descendents)
                    yield return descendent;
            }
        }
    }

    /// <summary>Makes the player own this and all that lies below.</summary>
    public void SetPlayer(PlayerEntity? player)
    {
        OwningPlayer = player;
        foreach (var child in children)
            child.SetPlayer(player);
    }

    /// <summary>The key under which the entity's name is looked up. The first reading settles it.</summary>
    public string EntityName
    {
        get
        {
            if (_entityName is not null)
                return _entityName;

            if (GetAttributeValue(JYAttributes.Name, null) is { } text)
                return _entityName = text.ID;

            SetAttribute(JYAttributes.Name, new LocalizableText(Name));
            return _entityName = Name;
        }
    }

    public override string ToString() => $"{Name} [{GetAttributeValue(JYAttributes.Name, null)}]";
}
