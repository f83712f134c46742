using Vesk.actions;

namespace tricks.vesk.actions;

/// <summary>Puts chosen cards on top of the deck, the first of them uppermost.</summary>
public sealed class ApplyDeckStacking(List<StartingCard> deckStacking, TricksMatch m) : InstantTricksAction(m)
{
    protected override void Do()
    {
        var deck = TricksPlaymat.Deck;
        var stacked = new StackedCards(deck).Take(deckStacking);
        for (var index = stacked.Count - 1; index >= 0; index--)
            stacked[index].MoveWithNews(deck, 0);
    }
}
