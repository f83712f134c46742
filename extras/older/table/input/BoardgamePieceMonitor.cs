using marro;
using Stage;
using Vesk.utils.ids;

namespace zyv.core.match;

/// <summary>
/// Notes which piece the player has in hand, from where, and over what. Whoever picks one up holds the lock until <see cref="Clear"/>,
/// and all others are ignored meanwhile. Register with the <see cref="UpdateManager"/> to hear of changes.
/// </summary>
internal class BoardgamePieceMonitor : Component
{
    private string inputLockId = "";
    private List<EntityID>? validTargets;

    public UnitView? ActivePiece { get; private set; }

    /// <summary>The piece that was dropped.</summary>
    public UnitView? CommittedPiece { get; private set; }

    public bool IsCommitted => CommittedPiece.IsLive();

    /// <summary>The pile in which the piece was when it was picked up.</summary>
    public ContainerView? OriginContainer { get; private set; }

    /// <summary>What the piece is held over, or what was clicked.</summary>
    public EntityID? DropTarget { get; private set; }

    /// <summary>On what a drop counts. While there are none, nobody looks what the piece is held over.</summary>
    public List<EntityID>? ValidTargets
    {
        get => validTargets;
        set
        {
            validTargets = value;
            Announce();
        }
    }

    private ViewManager viewManager => field ??= Finder.FindOrThrow<ViewManager>();

    private UpdateManager updateManager => field ??= Finder.FindOrThrow<UpdateManager>();

    public void Lock(string inputId)
    {
        if (checkLock(inputId))
            inputLockId = inputId;
    }

    public bool checkLock(string inputId) => inputLockId == "" || inputLockId == inputId;

    public void unlock() => inputLockId = "";

    /// <summary>Takes the lock in any case. Without a view, the piece stays what it was.</summary>
    public virtual void setActivePiece(UnitView? pView, string lockId)
    {
        Lock(lockId);
        if (!pView.IsLive())
            return;
        (ActivePiece, CommittedPiece) = (pView, null);
        Announce();
    }

    public void PickUpPiece(UnitView? pPiece, string lockId)
    {
        if (!checkLock(lockId))
            return;
        setActivePiece(pPiece, lockId);
        OriginContainer = ActivePiece?.parent as ContainerView;
    }

    public void PickUpPiece(EntityComponent pData, string lockId) => PickupPiece(pData.EntityID, lockId);

    public void PickupPiece(EntityID pID, string lockId)
    {
        if (checkLock(lockId))
            PickUpPiece(viewManager.ViewFor(pID) as UnitView, lockId);
    }

    /// <param name="pUnit">One of the piece's own requests, which has changed.</param>
    public void MovePiece(UnitPosition pUnit, string lockId)
    {
        if (checkLock(lockId))
            ActivePiece.OrNone()?.UpdatePosition(pUnit);
    }

    public void SetDropTarget(EntityID? entityId, string lockId)
    {
        if (!checkLock(lockId))
            return;
        DropTarget = entityId;
        Announce();
    }

    public virtual void DropPiece(string lockId)
    {
        if (!checkLock(lockId))
            return;
        CommittedPiece = ActivePiece;
        Announce();
    }

    /// <summary>For whoever has made use of the drop, whatever the lock.</summary>
    public void Clear()
    {
        (DropTarget, ActivePiece, CommittedPiece) = (null, null, null);
        unlock();
        Announce();
    }

    private void Announce() => updateManager.Add(this);
}
