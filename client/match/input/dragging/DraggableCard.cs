using marro;
using ravirorade.match.selection;
using ravirorade.wyl;
using Stage;
using Stage.Animation;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using Vesk.utils.ids;
using zyv.core;

namespace ravirorade.match.input;

/// <summary>
/// Lets a card that is on offer follow the pointer, and chooses it when it is dropped in the right place. Anywhere else it goes back.
/// It moves the card by a request, as everybody does.
/// </summary>
public class DraggableCard : Observer, IDraggable, IWylDisabler, IOnMouseDown, IOnDestroyed
{
    /// <summary>The share of the screen, from below, in which a drop plays nothing, unless a target decides.</summary>
    private const float gutterScreenFraction = 0.3f;

    private const float LiftOffCanvas = 0.1f;

    private static readonly int clickHop = Animator.Hash("ClickHop");

    /// <summary>Off during a drag, so that the pointer sees what lies under the card.</summary>
    [Authored] public BoxCollider? collider;

    /// <summary>Lets pointers through during a drag.</summary>
    [Authored] public CanvasGroup? canvasGroup;

    [Authored] public bool hopOnClick;
    [Authored] public Animator? clickHopAnimator;

    /// <summary>A drop counts only on the offer's target.</summary>
    [Authored] public bool requiresDragTarget;

    [Authored] public bool disableWylOnDrag;

    private PoolManager poolManager = null!;
    private DragTargetManager dragTargetManager = null!;
    private Camera cam = null!;
    private bool wasSubmittedAtStart;

    public static DraggableCard? CurrentlyDraggedCard { get => field.OrNone(); private set; }

    public bool AllowSelectOnClick => parent?.data?.Parent?.EntityName != getHandEntityName();

    protected ZOVSelectionResponder selectionResponder { get; private set; } = null!;

    /// <summary>None unless it is being dragged.</summary>
    protected UnitPosition? dragPosition { get; private set; }

    protected UnitView View => (UnitView)parent!;

    private Transform camT => cam.transform;

    public override void OnStarted()
    {
        base.OnStarted();
        selectionResponder = Finder.FindOrThrow<ZOVSelectionResponder>();
        Finder.FindOrThrow(out poolManager);
        Finder.FindOrThrow(out dragTargetManager);
    }

    public void OnMouseDown()
    {
        if (!hopOnClick || parent?.data is not { } card || !selectionResponder.EntityIsSelectable(card) || !clickHopAnimator.IsLive())
            return;
        clickHopAnimator.enabled = true;
        clickHopAnimator.ResetTrigger(clickHop);
        clickHopAnimator.SetTrigger(clickHop);
    }

    public virtual void OnDestroyed()
    {
        KeepPreviewsClosed(false);
        if (CurrentlyDraggedCard is null || CurrentlyDraggedCard == this)
            CurrentlyDraggedCard = null;
    }

    public virtual bool StartDrag(Camera withCamera, PointerEventData eventData)
    {
        if (parent?.data is not { } card || !MayBeLifted() || !selectionResponder.EntityIsSelectable(card))
            return false;

        // A card that brings a choice of its own is chosen at once, and the drop then picks its target.
        wasSubmittedAtStart = selectionResponder.EntityHasLeafSelection(card, recurseAbilities: true);
        if (wasSubmittedAtStart && !selectionResponder.AttemptSubmitSelection(card.EntityID))
            return false;

        if (hopOnClick)
            clickHopAnimator.OrNone()?.enabled = false;
        if (CurrentlyDraggedCard is { } other)
            Log.Error($"Previously dragged card {other} was not cleared.");
        (CurrentlyDraggedCard, cam) = (this, withCamera);

        dragPosition = poolManager.positions.Get().Init(this, LiftedPose(), View.t.Parent, MoveLayers.ClickAndDrag);
        View.AddPosition(dragPosition);
        SetHittable(false);
        KeepPreviewsClosed(true);
        return true;
    }

    public void UpdateDrag(PointerEventData eventData)
    {
        if (dragPosition is null || (eventData.Id >= 0 && Touches.All.Count != 1))
            return;

        var pose = dragPosition.Position.ToGlobal(dragPosition.Parent);
        var depth = Vector3.Dot(pose.position - camT.Position, camT.Forward);
        pose.position = cam.ScreenToWorldPoint(new Vector3(eventData.Position, depth));
        followPointer(pose.ToLocal(dragPosition.Parent).position);
        if (requiresDragTarget)
            dragTargetManager.updateDropPosition(eventData);
    }

    /// <summary>A drag that was abandoned, and not released, plays nothing.</summary>
    public virtual void StopDrag(PointerEventData eventData)
    {
        if (dragPosition is not { } request)
            return;

        KeepPreviewsClosed(false);
        var wasAccepted = ChosenBy(eventData) is { } chosen && selectionResponder.AttemptSubmitSelection(chosen);
        if (!wasAccepted && wasSubmittedAtStart)
            selectionResponder.AttemptCancel();

        dragPosition = null;
        View.RemovePosition(request);
        poolManager.positions.Release(request);
        SetHittable(true);
        if (CurrentlyDraggedCard == this)
            CurrentlyDraggedCard = null;
        letGo(wasAccepted);
    }

    /// <summary>The cards of the pile of this name are played only by dragging.</summary>
    protected virtual string getHandEntityName() => "Hand";

    /// <param name="point">Under the pointer, in the space of the request's parent.</param>
    protected virtual void followPointer(Vector3 point)
    {
        dragPosition!.Position.position = point;
        View.UpdatePosition(dragPosition);
    }

    /// <summary>
    /// The drag's request is withdrawn, but the card still hangs where it was dropped. One that was accepted must not show in its
    /// old place: it vanishes with the object above it, if that holds nothing else, until somebody asks for it anew.
    /// </summary>
    protected virtual void letGo(bool wasAccepted)
    {
        if (!wasAccepted)
            return;

        var holder = transform.Parent is { Children.Count: 1 } above && above.Get<ContainerView>() is null ? above.gameObject : null;
        SetShown(false);
        View.OnPositionRequested.Add(ShowAgain);

        void ShowAgain(UnitView card, UnitPosition request)
        {
            card.OnPositionRequested.Remove(ShowAgain);
            SetShown(true);
        }

        void SetShown(bool isShown)
        {
            gameObject.IsActive = isShown;
            holder.OrNone()?.IsActive = isShown;
        }
    }

    /// <summary>It is neither a copy in a preview nor in motion.</summary>
    private bool MayBeLifted() => View is { Layer: < ViewLayers.Wyl, currentPosition.MoveLayer: <= MoveLayers.Default };

    private LocalTransform LiftedPose()
    {
        var pose = new LocalTransform(View.t);
        if (GetAbove<Canvas>() is not { } canvas)
            return pose;

        var place = View.t.Position;
        var lifted = new Vector3(Vector3.Dot(camT.Right, place), Vector3.Dot(camT.Up, place), canvas.Root.PlaneDistance - LiftOffCanvas);
        return pose with { position = View.t.Parent!.PointToLocal(camT.PointToWorld(lifted)) };
    }

    /// <summary>The card itself, or what it was dropped on if the drag's start has chosen it already.</summary>
    private EntityID? ChosenBy(PointerEventData drop)
    {
        if (drop.IsAbandoned || View.data is not { } card || (requiresDragTarget && !dragTargetManager.isValidDragTarget(drop)))
            return null;
        if (!selectionResponder.EntityIsSelectable(card))
            return wasSubmittedAtStart ? drop.Entered.OrNone()?.GetAbove<EntityView>()?.EntityId() : null;

        var screen = cam.PixelRect;
        return requiresDragTarget || (drop.Position.Y - screen.Bottom) / screen.Size.Y >= gutterScreenFraction ? card.EntityID : null;
    }

    private void SetHittable(bool isHittable)
    {
        canvasGroup.OrNone()?.BlocksRays = isHittable;
        collider.OrNone()?.enabled = isHittable;
    }

    private void KeepPreviewsClosed(bool closed)
    {
        if (!disableWylOnDrag || Finder.TryFind<WylManager>() is not { } previews)
            return;
        if (closed)
            previews.DisableWyl(this);
        else
            previews.EnableWyl(this);
    }
}
