using System.Collections;
using marro;
using ravirorade.match.layouts;
using tricks.vesk.enums;
using zyv.core;
using zyv.core.commands;

namespace Tricks.Matches;

/// <summary>
/// A hand at our table. Each card of a deal is a move of its own, and a fan that grew with every one would never come to rest: so
/// while the round is dealt, each card flies straight to the place that it has in the full hand.
/// </summary>
internal abstract class HandView : FanView
{
    // Later cards lie a little nearer to the camera, too little to be seen.
    private const float Thickness = -0.02f;

    protected bool IsBeingDealt => data?.Moment() == TricksTurnMoments.StartRound;

    public static OwnHandView Own() =>
        new() { unitSpacing = 95, maxArea = 760, positionRadius = 3900, rotationRadius = 3900, rotationSpacing = 66, zSpacing = Thickness };

    /// <summary>It hangs from the window's upper edge.</summary>
    public static FarHandView Opponents() =>
        new() { unitSpacing = 71, maxArea = 700, positionRadius = -1850, rotationRadius = -1850, rotationSpacing = 56, zSpacing = Thickness };

    public override LocalTransform getFanTransform(int index, int total) =>
        base.getFanTransform(index, IsBeingDealt ? Math.Max(total, data!.Setup().CardsPerPlayer) : total);

    public override IEnumerator OnPrepareToReceiveEntities(MoveContext context) => IsBeingDealt ? new Noop() : base.OnPrepareToReceiveEntities(context);
}
