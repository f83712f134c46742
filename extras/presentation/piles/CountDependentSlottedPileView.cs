using Stage;

namespace marro;

/// <summary>Has slots of their own for certain numbers of cards, say a square for four. Only the set in use is active.</summary>
public class CountDependentSlottedPileView : SlottedPileView
{
    /// <summary>Each serves when there are exactly as many cards as it has slots.</summary>
    [Authored]
    public SlotsForCount?[] countSlotOverrides = [];

    private Transform[]? defaultSlots;
    private int slotCount = -1;

    protected override void handleSlotCount(int count)
    {
        if (count == slotCount)
            return;
        slotCount = count;
        defaultSlots ??= slots;

        ActivateSlots(false);
        slots = Array.Find(countSlotOverrides, set => set?.slots.Length == count)?.slots ?? defaultSlots;
        ActivateSlots(true);
    }

    private void ActivateSlots(bool active)
    {
        foreach (var slot in slots)
            slot.OrNone()?.gameObject.IsActive = active;
    }

    public sealed class SlotsForCount
    {
        [Authored]
        public Transform[] slots = [];
    }
}
