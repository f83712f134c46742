using Vesk;
using Vesk.attributes;
using Vesk.entities;
using Vesk.utils.ids;

namespace vesk.archetypes;

/// <summary>
/// What all entities of a kind have in common, such as a card's name and text. Entities read it as if it were their own.
/// </summary>
/// <remarks>Every match of the program shares it. The rules change entities, never archetypes.</remarks>
public class Archetype : ObjectAttributes
{
    private readonly ArchetypeID randomArchetypeID = new();
    protected ArchetypeID? _archetypeId;

    public Archetype() { }
    public Archetype(ArchetypeID archID) => _archetypeId = archID;

    public virtual ArchetypeID ArchetypeID => _archetypeId ?? randomArchetypeID;

    /// <summary>Makes one entity of this kind. Kinds that can be built override it.</summary>
    public virtual Entity? Build(Match m, PlayerEntity? owner, Entity? parent) => null;
}
