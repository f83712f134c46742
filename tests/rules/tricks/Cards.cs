using tricks.vesk;
using tricks.vesk.enums;
using Vesk.entities;

namespace Tests;

/// <summary>Cards as tests write them: the initial of the suit, then the rank. "K4 M11" is the 4 of Keys and the 11 of Moons.</summary>
public static class Cards
{
    /// <param name="deckType">Decides whether a 7 is a Treasure or a Gift.</param>
    public static List<StartingCard> Parse(string cards, TricksDeckType deckType = TricksDeckType.ExtraSuit) =>
    [
        .. cards.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(text => deckType.StartingDeckCards().Single(face => Text(face.suit, face.rank) == text)),
    ];

    public static string Text(Entity card) => Text(card.Suit(), card.Rank());
    public static string Text(IEnumerable<Entity> cards) => string.Join(" ", cards.Select(Text));

    /// <summary>What lies in a pile, in its order.</summary>
    public static string In(Entity pile) => Text(pile.Children);

    private static string Text(TricksSuits suit, int rank) => $"{suit.ToString()[0]}{rank}";
}
