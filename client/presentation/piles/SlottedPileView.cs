using Stage;
using zyv.core;

namespace marro;

/// <summary>
/// Gives each card the local pose of a transform that was placed for it, so the slots belong below the pile's container. Cards
/// for which there is no slot share the last one.
/// </summary>
public class SlottedPileView : ContainerView
{
    [Authored]
    public Transform[] slots = [];

    public override void LayoutViews()
    {
        ChooseSlots();
        for (var slot = 0; slot < views.Count; slot++)
            Place(views[slot], PoseOf(slot));
    }

    public override void GetPositionsFor(MoveContext context, LocalTransform[] retVal)
    {
        ChooseSlots();
        if (slots.Length < retVal.Length)
            Log.Error($"{this}: {slots.Length} < {retVal.Length}");
        for (var i = 0; i < context.slots.Count; i++)
            retVal[i] = PoseOf(context.slots[i]);
    }

    /// <summary>Before the slots are used: how many children the entity has now.</summary>
    protected virtual void handleSlotCount(int count) { }

    private void ChooseSlots()
    {
        if (data is not null)
            handleSlotCount(data.Children.Count);
    }

    private LocalTransform PoseOf(int slot) =>
        slots.Length == 0 ? LocalTransform.IdentityTransform : new LocalTransform(slots[Math.Clamp(slot, 0, slots.Length - 1)]);
}
