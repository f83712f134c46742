using tricks.vesk.enums;
using Vesk;
using Vesk.attributes;
using Vesk.entities;
using Vesk.messages;
using Vesk.utils.ids;
using Vesk.utils.localization;
using vesk.archetypes;

namespace tricks.vesk;

/// <summary>A kind of card: what it is called and which power it has. Suit and rank belong to the single card.</summary>
public abstract class TricksArchetype : Archetype
{
    /// <summary>The registry that holds this kind.</summary>
    public TricksArchetypes? archetypes { get; internal set; }

    protected TricksArchetype(ArchetypeID archetypeID) : base(archetypeID)
    {
        // A kind may be asked for before there is any match.
        AttributeDefinitions.Initialize(TricksAttributes.Definitions);
        SetAttribute(CoreAttributes.ArchID, archetypeID);
        SetAttribute(TricksAttributes.UnitType, (int)UnitTypes.Card);
    }

    /// <summary>A kind with a power, which its name, text and picture follow.</summary>
    protected TricksArchetype(ArchetypeID archetypeID, string name, int rank) : this(archetypeID)
    {
        var key = $"cards.{name.ToLowerInvariant()}";
        SetAttribute(CoreAttributes.Name, new LocalizableText($"{key}.name"));
        SetAttribute(JYAttributes.Description, new LocalizableText($"{key}.description"));
        SetAttribute(TricksAttributes.Rank, rank);
        SetAttribute(TricksAttributes.SpecialCardName, name);
    }

    public override Entity Build(Match match, PlayerEntity? owner, Entity? parent) =>
        new TricksEntity(match, owner, this, TricksEntityNames.Card).MoveTo(parent);

    public virtual Entity constructEntity(SerializedEntity serializedEntity, Match match, Entity? parent) =>
        new TricksEntity(serializedEntity, match, parent);
}
