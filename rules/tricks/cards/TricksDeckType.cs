/*
 * Defines the decks and lists their cards. All lists are built once, when TricksDeckUtils is
 * initialized, by crossing the suits of a deck with its ranks. StartingDeckCards then only picks
 * the finished list by the number of the deck type, and a value outside the enum throws.
 */
using Vesk.utils.ids;

namespace tricks.vesk.enums;

/// <summary>
/// The numbers are indexes into Decks, which is filled in ascending order of the values. They must
/// therefore run from 0 without a gap.
/// </summary>
public enum TricksDeckType
{
    Standard = 0,
    OnlyOneThroughSeven = 1,
    OnlyOneThroughFive = 2,
    GiftsReplaceTreasures = 3,
    ExtraSuit = 4,
}

/// <summary>Which cards each deck holds. Their order decides what a seed deals.</summary>
public static class TricksDeckUtils
{
    /// <summary>
    /// A null kind stands for the standard one of that rank. The field has to stay above Decks,
    /// whose initializer reads it through DeckRanks.
    /// </summary>
    private static readonly (int, ArchetypeID?)[] DefaultDeckRanks = [.. Enumerable.Range(1, 11).Select(rank => (rank, (ArchetypeID?)null))];

    private static readonly StartingCard[][] Decks =
        [.. Enum.GetValues<TricksDeckType>().Select(deckType => CardsOf(deckType).ToArray())];

    public static IReadOnlyList<TricksSuits> DeckSuits(this TricksDeckType deckType) => deckType switch
    {
        TricksDeckType.ExtraSuit => [.. TricksSuitsUtils.Suits, TricksSuits.Hat],
        _ when Enum.IsDefined(deckType) => TricksSuitsUtils.Suits,
        _ => throw Unknown(deckType),
    };

    /// <summary>The ranks of one suit, each with its kind where that isn't the standard one.</summary>
    public static IEnumerable<(int Rank, ArchetypeID? AltArchetypeID)> DeckRanks(this TricksDeckType deckType) => deckType switch
    {
        TricksDeckType.Standard or TricksDeckType.ExtraSuit => DefaultDeckRanks,
        TricksDeckType.OnlyOneThroughSeven => DefaultDeckRanks[..7],
        TricksDeckType.OnlyOneThroughFive => DefaultDeckRanks[..5],
        TricksDeckType.GiftsReplaceTreasures => [.. DefaultDeckRanks[..6], .. DefaultDeckRanks[7..], (7, RankCards.Gift.archID)],
        _ => throw Unknown(deckType),
    };

    /// <summary>The whole deck, suit by suit, as it lies before it is shuffled.</summary>
    public static IReadOnlyList<StartingCard> StartingDeckCards(this TricksDeckType deckType) =>
        Enum.IsDefined(deckType) ? Decks[(int)deckType] : throw Unknown(deckType);

    /// <summary>
    /// The suit is the outer loop, so a whole suit comes before the next. With
    /// GiftsReplaceTreasures each suit runs 1 to 6, 8 to 11 and then 7. Standard gives 3 × 11 = 33
    /// cards, ExtraSuit 4 × 11 = 44.
    /// </summary>
    private static IEnumerable<StartingCard> CardsOf(TricksDeckType deckType) =>
        from suit in DeckSuits(deckType)
        from entry in DeckRanks(deckType)
        select new StartingCard(entry.Rank, suit, entry.AltArchetypeID);

    private static ArgumentOutOfRangeException Unknown(TricksDeckType deckType) => new(nameof(deckType), deckType, "There is no such deck.");
}
