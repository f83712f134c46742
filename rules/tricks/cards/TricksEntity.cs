using tricks.vesk.enums;
using Vesk;
using Vesk.attributes;
using Vesk.entities;
using Vesk.messages;
using Vesk.utils.ids;
using vesk.archetypes;

namespace tricks.vesk;

/// <summary>A card of the match.</summary>
/// <remarks>
/// Suit and rank are attributes like any other, but the rules and the computer opponent read them all the time, so the
/// card keeps them at hand.
/// </remarks>
public sealed class TricksEntity : Entity
{
    /// <summary>The kind; none for a saved card that names none.</summary>
    public TricksArchetype? archetype { get; private set; }
    public TricksSuits Suit { get; private set; }
    public int Rank { get; private set; }

    /// <summary>Its place in <see cref="TricksMatch.Cards"/>.</summary>
    internal int Number { get; }

    public TricksEntity(Match match, PlayerEntity? owner, TricksArchetype archetype, string name) : base(match, owner, archetype, name)
    {
        this.archetype = archetype;
        Number = ((TricksMatch)match).AddCard(this);
        AttributesChanged();
    }

    public TricksEntity(SerializedEntity serializedEntity, Match match, Entity? parent) : base(serializedEntity, match, parent)
    {
        Number = ((TricksMatch)match).AddCard(this);
        AttributesChanged();
        if (GetAttributeValue(CoreAttributes.ArchID, null) is { } archID && archID != ArchetypeID.Empty)
            archetype = (TricksArchetype)TricksArchetypes.Instance.Get(archID);
    }

    /// <summary>Makes it a card of another kind. What the card sets itself stays.</summary>
    public void ChangeArchetype(TricksArchetype newArchetype)
    {
        archetype = newArchetype;
        ChangeParentAttributes(newArchetype);
    }

    public override Archetype? GetArchetype() => archetype;

    protected override void AttributesChanged()
    {
        Suit = GetAttributeValue(TricksAttributes.Suit, TricksSuits.Invalid);
        Rank = GetAttributeValue(TricksAttributes.Rank, 0);
    }

    public override string ToString() => this.AsReadableCard();
}
