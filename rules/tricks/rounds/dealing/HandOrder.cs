namespace tricks.vesk;

/// <summary>How people like to hold their cards: the longest suit first, and low cards before high ones.</summary>
internal static class HandOrder
{
    private const int Suits = 5;

    public static void Sort(Span<TricksEntity> cards)
    {
        Span<int> placeOfSuit = stackalloc int[Suits];
        foreach (var card in cards)
            placeOfSuit[(int)card.Suit]--;
        Sort(cards, placeOfSuit);
    }

    /// <summary>Leaves the suits as they come and puts only the ranks in order.</summary>
    public static void SortWithinSuits(Span<TricksEntity> cards)
    {
        Span<int> placeOfSuit = stackalloc int[Suits];
        foreach (var card in cards)
        {
            if (placeOfSuit[(int)card.Suit] == 0)
                placeOfSuit[(int)card.Suit] = 1 + HighestIn(placeOfSuit);
        }
        Sort(cards, placeOfSuit);
    }

    private static int HighestIn(Span<int> places)
    {
        var highest = 0;
        foreach (var place in places)
            highest = Math.Max(highest, place);
        return highest;
    }

    private static void Sort(Span<TricksEntity> cards, ReadOnlySpan<int> placeOfSuit)
    {
        // One number per card, most important part first. The index at its end keeps equal cards in their order.
        Span<int> keys = stackalloc int[cards.Length];
        for (var index = 0; index < cards.Length; index++)
        {
            var card = cards[index];
            keys[index] = (((placeOfSuit[(int)card.Suit] * 8 + (int)card.Suit) * 16 + card.Rank) << 8) + index;
        }
        keys.Sort(cards);
    }
}
