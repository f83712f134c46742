using Vesk.utils.ids;
using zyv.core.data;

namespace zyv.core.deck;

/// <summary>A named part of a deck, such as its sideboard: how often it holds each kind of card.</summary>
public sealed class Pile : ReadOnlyDictionary<ArchetypeID, int>
{
    private readonly ArchetypeID[] cards;

    public Pile(string name, IEnumerable<ArchetypeID> ids) : this(name, [.. ids]) { }

    /// <param name="name">What the deck calls it.</param>
    /// <param name="counts">Not copied: the pile shows its later changes.</param>
    public Pile(string name, Dictionary<ArchetypeID, int> counts) : this(name, counts, [.. counts.Keys]) { }

    private Pile(string name, ArchetypeID[] cards) : this(name, cards.CountBy(static id => id).ToDictionary(), cards) { }

    private Pile(string name, Dictionary<ArchetypeID, int> counts, ArchetypeID[] cards) : base(counts) => (Name, this.cards) = (name, cards);

    public string Name { get; }

    /// <summary>Whoever holds the record may go on changing it.</summary>
    public static Dictionary<string, Pile> GetPiles(SerializableDeck deck) => deck.Piles.ToDictionary(pile => pile.Key, pile => new Pile(pile.Key, [.. pile.Value]));

    /// <summary>One entry for each card, in order. A pile that was made from counts has one for each kind of card.</summary>
    public ArchetypeID[] ToArray() => [.. cards];
}
