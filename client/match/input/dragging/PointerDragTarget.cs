using marro;
using Stage;
using Vesk.utils.ids;
using zyv.core;

namespace ravirorade.match.input;

/// <summary>A place on which a card can be dropped, and the pile that it stands for.</summary>
public interface IDragTarget
{
    EntityID GetDragPileEntityID();
}

/// <summary>Makes its object, which pointers must be able to hit, the drop target for the pile of the view above it.</summary>
public class PointerDragTarget : ObserveOnce, IDragTarget
{
    /// <summary>It serves every offer that names no target.</summary>
    [Authored]
    public bool isDefaultDragTarget;

    private DragTargetManager dragTargetManager = null!;
    private EntityID? parentEntityID;

    public EntityID GetDragPileEntityID() => parentEntityID ?? EntityID.Empty;

    public override void OnStarted()
    {
        Finder.FindOrThrow(out dragTargetManager);
        base.OnStarted();
    }

    protected override bool Initialize()
    {
        if (parent?.EntityId() is not { } pile)
            return false;
        dragTargetManager.RegisterDragTarget(parentEntityID = pile, this, isDefaultDragTarget);
        return true;
    }
}
