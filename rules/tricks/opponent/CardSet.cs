using Vesk.entities;

namespace tricks.vesk.ai;

/// <summary>Some of the cards of one match, a bit for each. It follows the cards themselves, whatever faces they show.</summary>
public readonly record struct CardSet
{
    public const int Capacity = 64;

    private readonly ulong bits;

    private CardSet(ulong bits) => this.bits = bits;

    public static CardSet In(Entity pile)
    {
        var set = new CardSet();
        for (var index = 0; index < pile.Children.Count; index++)
            set = set.With(pile.Children[index]);
        return set;
    }

    public bool Contains(Entity card) => (bits & BitOf(card)) != 0;
    public CardSet With(Entity card) => new(bits | BitOf(card));
    public CardSet Without(Entity card) => new(bits & ~BitOf(card));

    public static CardSet operator |(CardSet left, CardSet right) => new(left.bits | right.bits);

    private static ulong BitOf(Entity card) => 1UL << ((TricksEntity)card).Number;
}

/// <summary>Cards that may be noted several times, and then stay until each note has been taken back.</summary>
internal sealed class CardTally
{
    private readonly byte[] notes = new byte[CardSet.Capacity];

    public CardSet Cards { get; private set; }

    public void Add(Entity card)
    {
        NotesOf(card)++;
        Cards = Cards.With(card);
    }

    public void RemoveOnce(Entity card)
    {
        if (Cards.Contains(card) && --NotesOf(card) == 0)
            Cards = Cards.Without(card);
    }

    public void RemoveAll(Entity card)
    {
        NotesOf(card) = 0;
        Cards = Cards.Without(card);
    }

    public void Clear()
    {
        Array.Clear(notes);
        Cards = default;
    }

    private ref byte NotesOf(Entity card) => ref notes[((TricksEntity)card).Number];
}
