using System.Collections;
using Stage;
using zyv.core;

namespace marro;

// What moves ask of a pile, and each kind of pile answers in its own way. Here all cards lie at the origin.
public partial class ContainerView
{
    /// <summary>In place of a slot: none in particular.</summary>
    public const int NoSlot = -1;

    /// <summary>How many moves have begun to send it cards and not yet sent their last.</summary>
    internal int MovesBoarding { get; set; }

    /// <summary>Gives every card its place, by changing its request.</summary>
    public virtual void LayoutViews() { }

    /// <summary>The slot in which it takes a card that a move sends to the wanted one. <see cref="NoSlot"/> means the last.</summary>
    /// <param name="others">What it will hold when that card arrives, in the order of their slots.</param>
    public virtual int SlotOfArrival(UnitView card, IReadOnlyList<UnitView> others, int wanted) => wanted;

    /// <summary>Where the cards of a move will lie once all have arrived, in the order of the move's slots.</summary>
    public virtual void GetPositionsFor(MoveContext context, LocalTransform[] retVal) =>
        retVal.AsSpan(0, context.slots.Count).Fill(LocalTransform.IdentityTransform);

    /// <summary>What a card in that slot sits below.</summary>
    public virtual Transform ContainerForViewAndSlot(UnitView view, int slot) => container ?? t;

    /// <summary>Gives one card its place. Nothing happens for a card that the pile doesn't hold.</summary>
    public virtual void UpdatePosition(UnitView view, LocalTransform lt, int slot)
    {
        if (GetUnitPositionFor(view) is not { } request)
            return;
        request.Parent = ContainerForViewAndSlot(view, slot);
        Place(view, lt);
    }

    /// <summary>A move waits for this before its cards leave.</summary>
    public virtual IEnumerator OnPrepareToRemoveEntities(MoveContext context)
    {
        yield break;
    }

    /// <summary>A move waits for this before its cards set out for this pile.</summary>
    public virtual IEnumerator OnPrepareToReceiveEntities(MoveContext context)
    {
        yield break;
    }

    /// <summary>A move waits for this after its cards have left.</summary>
    public virtual IEnumerator OnEntitiesRemoved(MoveContext context)
    {
        yield break;
    }

    /// <summary>For layouts: changes the pose of a held card's request, and leaves its parent.</summary>
    protected void Place(UnitView view, LocalTransform pose)
    {
        var request = positionMap[view];
        request.Position = pose;
        view.UpdatePosition(request);
    }
}
