using System.Collections;
using zyv.core.commands;

namespace marro;

/// <summary>
/// Lets the cards that stay in a pile glide to their new slots, for every kind of pile whose slots depend on how many cards it
/// holds. The move that causes it waits until they have unblocked, so their path should do that at once.
/// </summary>
public static class SecondaryMoves
{
    /// <summary>What their path is chosen by.</summary>
    public const string SequenceName = "SecondaryMove";

    /// <summary>For <see cref="ContainerView.OnPrepareToReceiveEntities"/>.</summary>
    public static IEnumerator MakeRoom(ContainerView pile, MoveContext arrival)
    {
        if (arrival.start == pile)
            return new Noop();

        var futureOrder = pile.views.ToList();
        foreach (var (view, slot) in arrival.views.Zip(arrival.slots))
        {
            if (pile.Holds(view))
                continue;

            // A move may name a card twice.
            futureOrder.Remove(view);
            futureOrder.Insert(Math.Min(slot, futureOrder.Count), view);
        }
        return Shift(pile, futureOrder, arrival.newSize);
    }

    /// <summary>For <see cref="ContainerView.OnEntitiesRemoved"/>.</summary>
    public static IEnumerator CloseGaps(ContainerView pile, MoveContext departure) =>
        departure.dest == pile ? new Noop() : Shift(pile, pile.views, pile.views.Count);

    private static IEnumerator Shift(ContainerView pile, IReadOnlyList<UnitView> order, int newSize)
    {
        var move = createSecondaryMoveContext(pile, order, newSize);
        if (move.views.Count > 0 && pile.ce.Execute(new EntitiesMovedGroupCommand(move)) is { IsDone: false } shifting)
            yield return shifting;
    }

    private static MoveContext createSecondaryMoveContext(ContainerView pile, IReadOnlyList<UnitView> order, int newSize)
    {
        var move = new MoveContext { start = pile, dest = pile, sequenceName = SequenceName, newSize = newSize, MoveLayer = MoveLayers.SecondaryMove };
        foreach (var (slot, view) in order.Index())
        {
            if (pile.Holds(view))
                move.AddView(slot, view);
        }
        return move;
    }
}
