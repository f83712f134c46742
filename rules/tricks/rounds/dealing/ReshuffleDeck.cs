/*
 * Empties hands, play areas, taken tricks and the decree into the deck, lets RestoreDeck run if
 * hands change, and shuffles last, so that the whole deck is mixed.
 */
using tricks.vesk.actions.challenges;
using Vesk.actions;
using Vesk.entities;

namespace tricks.vesk.actions;

/// <summary>Gathers all cards and shuffles them for the next round.</summary>
public sealed class ReshuffleDeck(TricksMatch m) : InstantTricksAction(m)
{
    protected override void Do()
    {
        foreach (var player in TricksMatch.Players)
        {
            Gather(player.Hand);
            Gather(player.PlayArea);
            Gather(player.TakenTricks);
        }
        Gather(TricksPlaymat.Decree);
        if (TricksMatch.HandsChange)
            RunNow(new RestoreDeck(TricksMatch));
        RunNow(TricksPlaymat.Deck.Shuffle());
    }

    private void Gather(Entity pile)
    {
        // Takes the first card until none is left, as each move shortens the pile.
        while (pile.Children is [var card, ..])
            card.MoveWithNews(TricksPlaymat.Deck);
    }
}
