using Vesk.actions;
using Vesk.entities;

namespace tricks.vesk.actions;

/// <summary>Puts the target into the player's hand, among the cards of its suit.</summary>
public sealed class DrawCardToHandSorted(TricksPlayer player, TricksMatch m) : InstantTricksAction(m)
{
    protected override void Do()
    {
        var card = Target;
        card.MoveWithNews(player.Hand, PlaceFor(card));
    }

    /// <summary>The end of the hand when it holds no card of the suit.</summary>
    private int PlaceFor(Entity card)
    {
        var hand = player.Hand.Children;
        for (var gap = 0; gap <= hand.Count; gap++)
        {
            var before = gap > 0 && hand[gap - 1].Suit() == card.Suit() ? hand[gap - 1] : null;
            var after = gap < hand.Count && hand[gap].Suit() == card.Suit() ? hand[gap] : null;
            var isBesideItsSuit = before is not null || after is not null;
            if (isBesideItsSuit && (before is null || before.Rank() < card.Rank()) && (after is null || after.Rank() > card.Rank()))
                return gap;
        }
        return hand.Count;
    }
}
