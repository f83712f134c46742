using marro;

namespace Tricks.Matches;

/// <summary>
/// The opponent's hand. The rules keep it sorted, so the place that a card leaves or takes would tell how many lower ones lie beside
/// it. Here a card arrives at the end, and leaves from anywhere.
/// </summary>
internal sealed class FarHandView : HandView
{
    public override int SlotOfArrival(UnitView card, IReadOnlyList<UnitView> others, int wanted) => NoSlot;

    public override void RemoveView(UnitView view)
    {
        if (Holds(view))
            SlipToAnyPlace(view);
        base.RemoveView(view);
    }

    /// <summary>All backs are alike, so nobody sees it.</summary>
    private void SlipToAnyPlace(UnitView leaving)
    {
        var order = views.Where(card => card != leaving).ToList();
        order.Insert(Random.Shared.Next(views.Count), leaving);
        foreach (var (slot, card) in order.Index())
        {
            Place(card, getFanTransform(slot, order.Count));

            // Their flights begin in this frame, from where they lie.
            card.DirtyUpdate();
        }
    }
}
