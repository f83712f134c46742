/*
 * Fills in the abstract members of Entities with as little as possible, so that tests can build a
 * tree from text, read it back and reach entities by name. Text passes through Pile and Tree into
 * SerializedEntity nodes, which initialize takes over. createEntity supplies the components, and
 * the other two hooks add nothing.
 */
using Vesk.attributes;
using Vesk.messages;
using Vesk.utils.ids;
using zyv.core.data;
using zyv.core.match;

namespace Tests;

/// <summary>A mirror that finds its piles by their names.</summary>
public sealed class PlainEntities : Entities
{
    public PlainEntities(SerializedEntity root) => initialize(root);

    public PlainEntities(EntityComponent root) => initialize(root);

    /// <summary>A table of piles, such as "Hand: a b c" and "Trick:".</summary>
    public PlainEntities(params string[] piles) : this(Tree("Playmat", [.. piles.Select(Pile)]))
    {
    }

    /// <summary>
    /// Looks through the whole tree, Playmat and piles included, and throws unless exactly one
    /// entity has the name.
    /// </summary>
    public EntityComponent this[string name] => All.Select(pair => pair.Value).Single(entity => entity.EntityName == name);

    /// <summary>
    /// Children are built before their parent and get its ID here. Attributes start empty but not
    /// null, so the entity counts as introduced until a test sets them to null.
    /// </summary>
    public static SerializedEntity Tree(string name, params SerializedEntity[] children)
    {
        var entity = new SerializedEntity { EntityID = new(), EntityName = name, Attributes = new(), Children = children };
        foreach (var child in children)
            child.ParentID = entity.EntityID;
        return entity;
    }

    /// <summary>
    /// The index counts only children with one of these two names, in their order; an index out of
    /// range gives null, which Child passes on.
    /// </summary>
    public override EntityComponent? GetPlayerByIndex(int playerIndex) =>
        Playmat!.Children.Where(child => child.EntityName is "Player" or "TricksPlayer").ElementAtOrDefault(playerIndex);

    public override EntityComponent? GetPlayerPile(int playerIndex, string pile) => Child(GetPlayerByIndex(playerIndex), pile);

    public override EntityComponent? GetPlaymatPile(string pile) => Child(Playmat, pile);

    /// <summary>The piles, written as the constructor takes them, with commas between.</summary>
    public override string ToString() =>
        string.Join(", ", Playmat!.Children.Select(pile => $"{pile.EntityName}:{string.Concat(pile.Children.Select(card => $" {card.EntityName}"))}"));

    protected override EntityComponent createEntity(EntityID id, AccountID? owningPlayerID, EntityComponent? parent)
    {
        var entity = new DataComposition().Add(new EntityComponent(id, owningPlayerID, new MutableAttributes()));
        // Needs the component first, since the name is read from that component's own attribute.
        entity.Add(new NameData(entity.GetAttribute(CoreAttributes.Name)));
        return entity;
    }

    protected override void add(EntityComponent entity)
    {
    }

    protected override void introduce(EntityComponent entity, ReadOnlyAttributes attributes)
    {
    }

    private static SerializedEntity Pile(string text)
    {
        // "Hand: a b" becomes Hand, a and b, the first being the pile. "Trick:" gives a pile
        // without cards, and a text without a name throws.
        var names = text.Split([':', ' '], StringSplitOptions.RemoveEmptyEntries);
        return Tree(names[0], [.. names.Skip(1).Select(name => Tree(name))]);
    }

    private static EntityComponent? Child(EntityComponent? parent, string name) => parent?.Children.FirstOrDefault(child => child.EntityName == name);
}
