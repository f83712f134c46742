using System.Collections;
using marro;
using Stage;
using zyv.core;

namespace Tests;

/// <summary>A pile whose cards lie side by side, on both sides of its origin, and make room for those that come.</summary>
public sealed class Row : ContainerView
{
    /// <summary>From one card to the next.</summary>
    public const float CardDistance = 100;

    public override void LayoutViews()
    {
        for (var slot = 0; slot < views.Count; slot++)
            Place(views[slot], PlaceOf(slot, views.Count));
    }

    public override void GetPositionsFor(MoveContext context, LocalTransform[] retVal)
    {
        var count = context.newSize == MoveContext.UnknownSize ? views.Count : context.newSize;
        for (var i = 0; i < context.slots.Count; i++)
            retVal[i] = PlaceOf(context.slots[i], count);
    }

    public override IEnumerator OnPrepareToReceiveEntities(MoveContext context) => SecondaryMoves.MakeRoom(this, context);

    public override IEnumerator OnEntitiesRemoved(MoveContext context) => SecondaryMoves.CloseGaps(this, context);

    private static LocalTransform PlaceOf(int slot, int count) =>
        LocalTransform.IdentityTransform with { position = new Vector3((slot - (count - 1) / 2f) * CardDistance, 0, 0) };
}
