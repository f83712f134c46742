using marro;
using Stage;
using Vesk.utils.ids;

namespace zyv.core.match;

// What becomes of a piece under the pointer: it is clicked, or dragged along a plane and dropped.
internal sealed partial class VornClickAndDrag
{
    private const string monitorLockId = nameof(VornClickAndDrag);

    /// <summary>A dragged piece takes on its rotation and scale, and moves in a plane through it.</summary>
    [Authored]
    public Transform dragContainer = null!;

    /// <summary>Which of the container's axes is the plane's normal.</summary>
    [Authored]
    public DragPlaneDirection dragPlaneDirecton;

    /// <summary>How far before the plane a dragged piece is held, along the camera's ray.</summary>
    [Authored]
    public float DragPlaneOffset;

    /// <summary>From the pointer to the dragged piece, in the space of the piece's parent.</summary>
    [Authored]
    public Vector3 DragOffset;

    /// <summary>Forgets a dropped piece as soon as the match moves it.</summary>
    [Authored]
    public bool clearDragViewWhenDragCompleted;

    private readonly HashSet<EntityID> clickable = [];
    private readonly HashSet<EntityID> clickAndDraggable = [];
    private BoardgamePieceMonitor? gamePieceMonitor;
    private VornClickEventPlaySound? draggingSound;
    private UnitPosition dragPosition = null!;
    private Vector3 dragPlaneVector;

    public enum DragPlaneDirection
    {
        Up = 0,
        Forward = 1,
    }

    /// <summary>Until the next click, or until others may be clicked.</summary>
    public EntityComponent? lastClicked { get; private set; }

    /// <summary>The view's object that was clicked last.</summary>
    public SceneObject? lastClickedSceneObject { get; private set; }

    public EntityComponent? dragging { get; private set; }

    /// <summary>Until <see cref="ClearDropped"/>, nothing else can be clicked or dragged.</summary>
    public EntityComponent? dropped { get; private set; }

    /// <summary>The piece that is dragged, or was dragged last.</summary>
    public UnitView? dragView { get; private set; }

    /// <summary>Where the piece is held or was dropped, in the world.</summary>
    public Vector3 droppedAt { get; private set; }

    /// <summary>The same on the screen, in pixels.</summary>
    public Vector2 droppedAtOnScreen { get; private set; }

    public void EnableClick(IEnumerable<EntityID> entities)
    {
        lastClicked = null;
        clickable.UnionWith(entities);
    }

    public void EnableClick(EntityID entity) => EnableClick([entity]);

    public void DisableClick() => clickable.Clear();

    public void EnableClickAndDrag(IEnumerable<EntityID> entities) => clickAndDraggable.UnionWith(entities);

    public void DisableClickAndDrag() => clickAndDraggable.Clear();

    /// <summary>The piece stays where it was dropped until the match moves it or another is dragged.</summary>
    public void ClearDropped() => dropped = null;

    /// <summary>The piece goes back to where it was.</summary>
    public void ClearDragging()
    {
        dragging = null;
        ReleaseView();
        dragView = null;
        gesture = Gesture.None;
    }

    public bool DragIsHandled() => currentDragHandler is not null || dragView.IsLive();

    /// <summary>Where the press has moved, in degrees: 0 is straight down, 90 to the left.</summary>
    public float DragAngle()
    {
        var press = LastPress ?? throw new InvalidOperationException("There is no press that could have an angle.");
        var (x, y) = press.Down.Position - press.Current.Position;
        return Angle.ToDegrees(MathF.Atan2(x, y));
    }

    private bool TakeClick(EntityView view, Transform touched)
    {
        if (view.data is not { } entity || !clickable.Contains(entity.EntityID))
            return false;

        touched.gameObject.Get<VornClickEventPlaySound>()?.PlayClick();
        (lastClickedSceneObject, lastClicked) = (view.gameObject, entity);
        gamePieceMonitor.OrNone()?.SetDropTarget(entity.EntityID, monitorLockId);
        gesture = Gesture.None;
        return true;
    }

    private void StartDrag(UnitView view, Transform touched)
    {
        currentDragHandler = dragHandlers.Find(handler => handler.HandleDrag(view));
        if (currentDragHandler is not null)
            return;

        draggingSound = touched.gameObject.Get<VornClickEventPlaySound>();
        draggingSound?.PlayStartDrag();
        gamePieceMonitor.OrNone()?.PickUpPiece(view, monitorLockId);

        // The piece before may still lie where it was dropped, and there is one request for all.
        ReleaseView();
        (dragging, dragView) = (view.data, view);
        droppedAtOnScreen = LastPress!.Down.Position;
        dragPosition.Parent = view.t.Parent;
        view.AddPosition(dragPosition);
        view.OnPositionRequested.Add(LetMatchMoveIt);
    }

    private void Drop()
    {
        if (AimMonitor())
            gamePieceMonitor!.DropPiece(monitorLockId);
        (dropped, dragging) = (dragging, null);
        draggingSound.OrNone()?.PlayStopDrag();
        draggingSound = null;
    }

    /// <returns>Whether the monitor knows what a drop may aim at.</returns>
    private bool AimMonitor()
    {
        if (gamePieceMonitor.OrNone() is not { ValidTargets: { } targets } monitor)
            return false;
        monitor.SetDropTarget(GetDroppedOver(targets), monitorLockId);
        return true;
    }

    /// <summary>A dropped piece stays under its point of the screen, also while the camera moves.</summary>
    private void PlacePiece()
    {
        if (dragging is not null)
        {
            AimMonitor();
            droppedAtOnScreen = LastPress!.Current.Position;
        }
        else if (dropped is null || !dragView.IsLive())
        {
            return;
        }

        droppedAt = DragPointUnder(droppedAtOnScreen);
        if (dragView.OrNone() is not { } view)
            return;
        var parent = view.t.Parent;
        var pose = LocalTransform.TakeApart((parent?.WorldToLocal ?? Matrix.Identity) * dragContainer.LocalToWorld);
        dragPosition.Position = new LocalTransform((parent?.PointToLocal(droppedAt) ?? droppedAt) + DragOffset, pose.scale, pose.rotation);
        dragPosition.Parent = parent;
        view.UpdatePosition(dragPosition);
    }

    private Vector3 DragPointUnder(Vector2 screenPoint)
    {
        var ray = mainCamera!.ScreenToRay(screenPoint);
        new Plane(dragPlaneVector, dragContainer.Position).IsHitBy(ray, out var distance);
        return ray.PointAt(distance - DragPlaneOffset);
    }

    private void LetMatchMoveIt(UnitView view, UnitPosition requested)
    {
        if (requested.MoveLayer != MoveLayers.Moving)
            return;
        ReleaseView();
        if (clearDragViewWhenDragCompleted)
            dragView = null;
    }

    private void ReleaseView()
    {
        if (dragView.OrNone() is not { } view || !view.positions.Contains(dragPosition))
            return;
        view.OnPositionRequested.Remove(LetMatchMoveIt);
        view.RemovePosition(dragPosition);
    }
}
