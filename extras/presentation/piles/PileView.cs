using System.Collections;
using Stage;
using zyv.core;

namespace marro;

/// <summary>Lays its cards out in an even row inside a box. When more come than fit, they move closer together.</summary>
public class PileView : ContainerView, IDrawsGizmos
{
    /// <summary>From one card to the next, while they fit.</summary>
    [Authored]
    public Vector3 step = Vector3.Zero;

    /// <summary>The size of the box.</summary>
    [Authored]
    public Vector3 bounds = Vector3.One;

    /// <summary>On each axis, the share of the box that lies above the origin.</summary>
    [Authored]
    public Vector3 pivot = Vector3.One;

    /// <summary>Where the row lies in the room that it leaves: 0 at the low end, 1 at the high end.</summary>
    [Authored]
    public Vector3 align = Vector3.One / 2;

    /// <summary>Makes no room before cards arrive. Gaps are closed all the same.</summary>
    [Authored]
    public bool ignoreSecondaryMove;

    public override void LayoutViews()
    {
        for (var slot = 0; slot < views.Count; slot++)
            setPositionFor(views[slot], slot, PlaceInRow(slot, views.Count));
    }

    public override void GetPositionsFor(MoveContext context, LocalTransform[] retVal)
    {
        var count = context.newSize == MoveContext.UnknownSize ? views.Count : context.newSize;
        for (var i = 0; i < context.slots.Count; i++)
            retVal[i] = At(PlaceInRow(context.slots[i], count));
    }

    public override IEnumerator OnPrepareToReceiveEntities(MoveContext context) =>
        ignoreSecondaryMove ? base.OnPrepareToReceiveEntities(context) : SecondaryMoves.MakeRoom(this, context);

    public override IEnumerator OnEntitiesRemoved(MoveContext context) => SecondaryMoves.CloseGaps(this, context);

    void IDrawsGizmos.DrawGizmos(bool isSelected)
    {
        const int samples = 3;
        var space = container ?? t;
        GizmosUtil.DrawWireCube(space, bounds, bounds * (pivot - Vector3.One / 2), Colour.White);
        for (var slot = 0; slot < samples; slot++)
            GizmosUtil.DrawWireCube(space, bounds * 0.15f, PlaceInRow(slot, samples), Colour.White);
    }

    protected virtual void setPositionFor(UnitView view, int slot, Vector3 position) => Place(view, At(position));

    private static LocalTransform At(Vector3 position) => new(position, Vector3.One, Quaternion.Identity);

    private Vector3 PlaceInRow(int slot, int count)
    {
        var fittedStep = new Vector3(Fit(step.X, bounds.X), Fit(step.Y, bounds.Y), Fit(step.Z, bounds.Z));
        var freeRoom = bounds - fittedStep * (count - 1);
        var lowCorner = bounds * (pivot - Vector3.One);
        return lowCorner + freeRoom * align + fittedStep * slot;

        float Fit(float wanted, float room) => room < wanted * count ? room / count : wanted;
    }
}
