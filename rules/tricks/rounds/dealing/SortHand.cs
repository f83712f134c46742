/*
 * Sorts a copy of the hand with HandOrder, then moves the cards one by one between the start and
 * stop of a sequence.
 */
using Vesk.actions;

namespace tricks.vesk.actions;

/// <summary>Puts a hand in order again.</summary>
/// <param name="suitsAlreadySorted">Whether the suits stay where they are.</param>
public sealed class SortHand(TricksPlayer player, bool suitsAlreadySorted, TricksMatch m) : InstantTricksAction(m)
{
    protected override void Do()
    {
        TricksEntity[] cards = [.. player.Hand.Children.Cast<TricksEntity>()];
        if (suitsAlreadySorted)
            HandOrder.SortWithinSuits(cards);
        else
            HandOrder.Sort(cards);

        var sequence = new SequenceHelper(TricksSequenceNames.SortHand, Match);
        RunNow(sequence.Start());
        // Each card goes to the end of its own hand, so after the last move the hand has the
        // sorted order.
        foreach (var card in cards)
            card.MoveWithNews(player.Hand);
        RunNow(sequence.Stop());
    }
}
