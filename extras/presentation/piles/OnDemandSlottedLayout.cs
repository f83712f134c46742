using Stage;
using Stage.UI;
using zyv.core;

namespace marro;

/// <summary>
/// Gives every card a copy of one slot, and leaves it to something else, such as a row of a canvas, to arrange the copies. Slots
/// that fall empty are deactivated and kept.
/// </summary>
public sealed class OnDemandSlottedLayout : Component, IViewLayout, IDrawsGizmos
{
    private static readonly Colour Magenta = new(1, 0, 1);

    /// <summary>Its copies become its siblings. It must have no children, since a slot without children counts as free.</summary>
    [Authored]
    public Transform? slotPrototype;

    /// <summary>Puts each new slot right after the prototype, and so before the earlier ones.</summary>
    [Authored]
    public bool reverse;

    /// <summary>Never activates a slot.</summary>
    [Authored]
    public bool hideSlots;

    [Authored]
    public List<Transform> slots = [];

    public void Init() { }

    public void OnViewsRemoved(IReadOnlyList<UnitView> views) { }

    /// <summary>A card for which a slot has to be made moves there at the next layout.</summary>
    public void Layout(IReadOnlyList<UnitView> views)
    {
        for (var i = slots.Count - 1; i >= 0; i--)
        {
            if (i < views.Count)
                Seat(views[i], slots[i]);
            else
                slots[i].gameObject.IsActive = false;
        }
        while (slots.Count < views.Count)
            MakeSlot();
    }

    public void UpdatePosition(UnitView view, UnitPosition position) =>
        (position.Position, position.Parent, position.Show) = (LocalTransform.IdentityTransform, GetSlotFor(view, ContainerView.NoSlot), true);

    /// <summary>The slot that it sits in, else the first free one, else a new one.</summary>
    public Transform GetSlotFor(UnitView view, int index) =>
        view.t.Parent is { } own && slots.Contains(own) ? own : slots.Find(slot => slot.Children.Count == 0) ?? MakeSlot();

    void IDrawsGizmos.DrawGizmos(bool isSelected)
    {
        foreach (var slot in slots)
        {
            var size = slot is RectangleTransform { Size: var (width, height) } ? new Vector3(width, height, 0) : Vector3.One;
            GizmosUtil.DrawWireCube(slot, size, Magenta);
        }
    }

    private void Seat(UnitView view, Transform slot)
    {
        if (!hideSlots)
            slot.gameObject.IsActive = true;
        if (view.t.Parent == slot)
            return;
        view.t.SetParent(slot, keepWorldPose: false);
        view.currentPosition?.Parent = slot;
    }

    private Transform MakeSlot()
    {
        var slot = slotPrototype!.Copy(slotPrototype?.Parent);
        if (!hideSlots)
            slot.gameObject.IsActive = true;
        if (reverse)
            slot.Index = slotPrototype!.Index + 1;
        slots.Add(slot);
        return slot;
    }
}
