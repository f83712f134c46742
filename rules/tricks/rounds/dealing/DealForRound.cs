/*
 * Fills the hands from the top of the deck, where index 0 is uppermost, then turns the next card
 * up as the decree. Each hand is moved off the deck before the next is picked, so no card is dealt
 * twice. Starting cards and deck stacking count in round 1 only.
 */
using Vesk.actions;
using Vesk.messages;

namespace tricks.vesk.actions;

/// <summary>Deals a hand to each player and turns up the decree card.</summary>
public sealed class DealForRound(TricksMatch m) : InstantTricksAction(m)
{
    protected override void Do()
    {
        var setup = TricksMatch.TricksMatchInitData;
        var isFirstRound = TricksMatch.RoundNumber() == 1;
        foreach (var player in TricksMatch.Players)
        {
            var wanted = isFirstRound ? player.playerInitData?.startingCards : null;
            Deal(player, wanted is { Count: > 0 } ? HandWith(wanted, setup.CardsPerPlayer) : TopOfDeck(setup.CardsPerPlayer));
        }

        // Stacking waits until the hands are dealt, so it can't change them: the first stacked
        // card becomes the decree card.
        if (isFirstRound && setup.deckStacking.Count > 0)
            RunNow(new ApplyDeckStacking(setup.deckStacking, TricksMatch));
        if (TricksPlaymat.Deck.Children is [var decreeCard, ..])
            decreeCard.MoveWithNews(TricksPlaymat.Decree);
        ShowAt(TricksPlaymat.Decree, new PlayFXAt(TricksFXNames.PlayDecree, Match));
    }

    private static void Deal(TricksPlayer player, TricksEntity[] cards)
    {
        HandOrder.Sort(cards);
        foreach (var card in cards)
            card.MoveWithNews(player.Hand);
    }

    private TricksEntity[] TopOfDeck(int number)
    {
        var deck = TricksPlaymat.Deck.Children;
        var cards = new TricksEntity[Math.Min(number, deck.Count)];
        for (var index = 0; index < cards.Length; index++)
            cards[index] = (TricksEntity)deck[index];
        return cards;
    }

    private TricksEntity[] HandWith(List<StartingCard> wanted, int number)
    {
        var deck = new StackedCards(TricksPlaymat.Deck);
        var chosen = deck.Take(wanted);
        // With 3 chosen cards and a hand of 13, the top 10 others fill it up. Wishes the deck
        // lacks are filled the same way.
        return [.. chosen, .. deck.Rest.Take(number - chosen.Count)];
    }
}
