/*
 * Reads suit, rank and kind from any entity. A TricksEntity answers from the values it keeps,
 * anything else through an attribute lookup with a fallback.
 */
using tricks.vesk.enums;
using Vesk.attributes;
using Vesk.entities;
using Vesk.utils.ids;

namespace tricks.vesk;

/// <summary>Reads any entity as a card.</summary>
public static class TricksEntityUtils
{
    /// <summary>Low ranks first.</summary>
    public static readonly IComparer<Entity> ByRank = Comparer<Entity>.Create((first, second) => first.Rank().CompareTo(second.Rank()));

    public static TricksSuits Suit(this Entity card) =>
        card is TricksEntity own ? own.Suit : card.GetAttributeValue(TricksAttributes.Suit, TricksSuits.Invalid);

    public static int Rank(this Entity card) => card is TricksEntity own ? own.Rank : card.GetAttributeValue(TricksAttributes.Rank, 0);

    /// <summary>
    /// The kind object wins over the ArchID attribute. While TransformCard is migrating attributes,
    /// this still gives the old kind until ChangeArchetype has run.
    /// </summary>
    public static ArchetypeID ArchID(this Entity card) =>
        (card as TricksEntity)?.archetype?.ArchetypeID ?? card.GetAttributeValue(CoreAttributes.ArchID, null) ?? ArchetypeID.Empty;

    public static string AsReadableCard(this Entity card) => $"{card.Rank()} of {card.Suit()}";
}
