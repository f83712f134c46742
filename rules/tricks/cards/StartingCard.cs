/*
 * Holds rank, suit and an optional kind as a read-only value that can be taken from an existing
 * card or compared with one. Comparisons go through ArchID, which fills in the standard kind of
 * the rank where none is given. Leaving the kind out and naming the standard one therefore
 * describe the same card.
 */
using tricks.vesk.enums;
using Vesk.attributes;
using Vesk.entities;
using Vesk.json;
using Vesk.utils.ids;

namespace tricks.vesk;

/// <summary>Describes a card by its face, for decks and hands that are wanted before any card exists.</summary>
public readonly struct StartingCard : IEquatable<StartingCard>
{
    [JsonName("rank")] public readonly int rank;
    [JsonName("suit")] public readonly TricksSuits suit;

    /// <summary>None means the standard kind of the rank.</summary>
    [JsonName("altArchetypeID")] public readonly ArchetypeID? altArchetypeID;

    public StartingCard(int rank, TricksSuits suit, ArchetypeID? altArchetypeID = null)
    {
        this.rank = rank;
        this.suit = suit;
        this.altArchetypeID = altArchetypeID;
    }

    /// <summary>
    /// The chained constructor leaves altArchetypeID null, so ArchID yields the standard kind of
    /// the rank here, and only a differing kind is stored.
    /// </summary>
    public StartingCard(Entity card) : this(card.Rank(), card.Suit())
    {
        var archID = card.ArchID();
        if (archID != ArchID)
            altArchetypeID = archID;
    }

    public ArchetypeID ArchID => altArchetypeID ?? TricksArchetypes.StandardArchByRank(rank).ArchetypeID;

    public void Deconstruct(out int rank, out TricksSuits suit) => (rank, suit) = (this.rank, this.suit);

    /// <summary>An unknown kind counts as the standard one.</summary>
    public void Deconstruct(out int rank, out TricksSuits suit, out TricksArchetype kind)
    {
        (rank, suit) = (this.rank, this.suit);
        var archetypes = TricksArchetypes.Instance;
        // HasKey is asked before Get, so an unregistered kind falls back to the standard one,
        // while ArchID, and with it Equals and Matches, keeps the unregistered identifier.
        kind = altArchetypeID is not null && archetypes.HasKey(altArchetypeID)
            ? (TricksArchetype)archetypes.Get(altArchetypeID)
            : TricksArchetypes.StandardArchByRank(rank);
    }

    public bool Matches(ObjectAttributes holder) =>
        holder.GetAttribute(TricksAttributes.Rank).Value == rank
        && holder.GetAttribute(TricksAttributes.Suit).Value == suit
        && holder.GetAttributeValue(CoreAttributes.ArchID, null) == ArchID;

    public bool Equals(StartingCard other) => rank == other.rank && suit == other.suit && ArchID == other.ArchID;
    public override bool Equals(object? obj) => obj is StartingCard other && Equals(other);
    /// <summary>
    /// Hashes ArchID rather than altArchetypeID, in step with Equals, since equal cards must give
    /// equal hashes. Overflow just wraps.
    /// </summary>
    public override int GetHashCode() => unchecked((((rank * 397) ^ (int)suit) * 397) ^ ArchID.GetHashCode());

    public static bool operator ==(StartingCard left, StartingCard right) => left.Equals(right);
    public static bool operator !=(StartingCard left, StartingCard right) => !left.Equals(right);

    public override string ToString() => $"{rank} of {suit}";
}
