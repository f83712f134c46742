using System.Collections;
using marro;
using Stage;
using zyv.core;

namespace ravirorade.match.layouts;

/// <summary>
/// A hand: its cards sit on an arc whose top is the pile's origin, each tilted a little more than its left neighbour. With negative
/// radii the fan hangs from above.
/// </summary>
public class FanView : ContainerView
{
    /// <summary>Along the arc from one card to the next, while they fit.</summary>
    [Authored]
    public float unitSpacing = 1;

    /// <summary>The most of the arc that all cards may take together.</summary>
    [Authored]
    public float maxArea = 15;

    /// <summary>In depth from one card to the next. Nearer is negative.</summary>
    [Authored]
    public float zSpacing = 0.05f;

    [Authored]
    public float positionRadius = 10;

    /// <summary>Each card is tilted as if it stood <see cref="rotationSpacing"/> further along a circle of this radius.</summary>
    [Authored]
    public float rotationRadius = 10;

    /// <summary>It doesn't shrink in a crowded fan.</summary>
    [Authored]
    public float rotationSpacing = 1;

    public override IEnumerator OnPrepareToReceiveEntities(MoveContext context) => SecondaryMoves.MakeRoom(this, context);

    public override void GetPositionsFor(MoveContext context, LocalTransform[] retVal)
    {
        var total = context.newSize == MoveContext.UnknownSize ? views.Count : context.newSize;
        for (var i = 0; i < context.slots.Count; i++)
            retVal[i] = getFanTransform(context.slots[i], total);
    }

    public override IEnumerator OnEntitiesRemoved(MoveContext context) => SecondaryMoves.CloseGaps(this, context);

    public override void LayoutViews()
    {
        for (var slot = 0; slot < views.Count; slot++)
            Place(views[slot], getFanTransform(slot, views.Count));
    }

    /// <summary>Where a card lies in a fan of so many.</summary>
    public virtual LocalTransform getFanTransform(int index, int total)
    {
        var fromMiddle = index - (total - 1) / 2f;
        var spacing = unitSpacing * total > maxArea ? maxArea / total : unitSpacing;
        var (sine, cosine) = MathF.SinCos(fromMiddle * spacing / positionRadius);
        var position = new Vector3(sine * positionRadius, (cosine - 1) * positionRadius, fromMiddle * zSpacing);
        var tilt = Angle.ToDegrees(fromMiddle * rotationSpacing / rotationRadius);
        return new LocalTransform(position, Vector3.One, Quaternion.AroundAxis(Vector3.Back, tilt));
    }
}
