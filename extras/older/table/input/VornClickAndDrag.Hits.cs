/*
 * Finds what lies under the pointer and turns it into a hold, a click or a drag. HitTest chooses
 * the gesture, has CastThrough refill the hits, and lets FindControlBeforeTable decide between a
 * control and the table; Touch or TouchTable then acts on the result. The two result arrays are
 * paired by index and only their first "hits" entries are current, so a cast must come before
 * anything that reads them. FindPressedView uses the same cast, but only looks up a unit and
 * leaves the gesture alone.
 */
using jy;
using marro;
using Stage;
using Stage.Events;
using zyv.core.input;
using zyv.core.input.compositeModule;

namespace zyv.core.match;

// What lies under the pointer: a control before the table, or pieces on it, from the nearest to the farthest.
internal sealed partial class VornClickAndDrag
{
    private const int MostHits = 20;

    private readonly RayHit[] hitResults = new RayHit[MostHits];
    private readonly EntityHit[] entityHitResults = new EntityHit[MostHits];
    private int hits;
    private SortByHitDistance hitComparer = null!;
    private IVornDragHandler? currentDragHandler;
    /// <summary>
    /// While this is set, OfferDrag asks no handler, so a drag that was taken isn't offered again
    /// in later frames. cancelDragHandler leaves it set.
    /// </summary>
    private bool draggingEnvironment;

    /// <summary>What the last look found before the table.</summary>
    public SceneObject? currentUIObject { get; private set; }

    internal static PointerEventData? pointer => (EventSystem.Current?.CurrentModule as CompositeInputModule)?.PointerForIndex(PointerIndex);

    /// <param name="pointerIndex">A finger, or the mouse by its <see cref="PointerEventData.Id"/>. Without one, the <see cref="PointerIndex"/>.</param>
    public bool OverUI(int? pointerIndex = null) => EventSystem.Current?.IsPointerOverObject(pointerIndex ?? PointerIndex) == true;

    /// <summary>Whoever held the drag isn't told.</summary>
    public void cancelDragHandler() => currentDragHandler = null;

    private UnitView? FindPressedView(Press press)
    {
        CastThrough(press.Down.Hit);
        currentUIObject = OverUI() ? FindControlBeforeTable() : null;
        if (currentUIObject?.GetAbove<UnitView>() is { } shownInControl)
            return shownInControl;

        // Takes the nearest unit whether or not it may be dragged; TouchTable checks that later.
        for (var i = 0; i < hits; i++)
        {
            if (entityHitResults[i].unitView is { } view)
                return view;
        }
        return null;
    }

    private void HitTest(InputHit? hit)
    {
        // A pinch leaves the hits and whatever is held as they were.
        if (gesture == Gesture.Pinch)
            return;

        gesture = ChooseGesture();
        if (gesture != Gesture.None)
            lastPress?.UsedForGesture = true;
        // Cleared before the search, so that a hold over nothing ends with nothing held;
        // WaitForHover relies on that to give up the hover.
        if (gesture == Gesture.TapAndHold)
            HoldNothing();

        CastThrough(hit);
        var isReleased = lastPress is { IsOver: true };
        var isOverUI = OverUI();

        // A finger that was lifted is over nothing any more, but still knows what it left.
        var isReleasedOverUI = isReleased && pointer?.Hit.Target.IsLive() == true;
        currentUIObject = isOverUI || isReleasedOverUI ? FindControlBeforeTable() : null;
        if (currentUIObject is not null)
            Touch(currentUIObject, isReleased);
        else
            TouchTable(isReleased && !(isOverUI && isReleasedOverUI), mayDragTable: !isOverUI);
    }

    private void Touch(SceneObject control, bool isReleased)
    {
        Hold(control.GetAbove<EntityView>());
        if (gesture == Gesture.Dragging)
            OfferDrag(control.transform);
        else if (isReleased && tapAndHoldView is { } view)
            TakeClick(view, view.t);
    }

    /// <summary>
    /// Walks from the nearest hit to the farthest until one takes the gesture or a blocker hides
    /// the rest. Reaching a blocker still leads to DragTable, which offers the hits in front of it.
    /// </summary>
    private void TouchTable(bool mayClick, bool mayDragTable)
    {
        for (var i = 0; i < hits; i++)
        {
            var (touched, handler) = (hitResults[i].Transform, HandlerOf(i));
            if (handler is { IsBlocker: true })
                break;
            if (entityHitResults[i] is not { entityView: { data: { } entity } view } found)
                continue;

            if (gesture == Gesture.TapAndHold)
            {
                Hold(view);
                break;
            }
            if (gesture == Gesture.Dragging)
            {
                // A piece that can't be dragged is passed over, so a draggable one beneath it can
                // still be taken.
                if (found.unitView is { } piece && piece.EntityId() is { } id && clickAndDraggable.Contains(id))
                {
                    StartDrag(piece, touched);
                    return;
                }
            }
            else if (mayClick)
            {
                // If the click isn't taken, the handler's event is raised and the hits farther
                // away get their turn.
                if (TakeClick(view, touched))
                    break;
                handler?.OnClick.Raise(entity);
            }
        }

        if (gesture == Gesture.Dragging && mayDragTable)
            DragTable();
    }

    private void DragTable()
    {
        for (var i = 0; i < hits; i++)
        {
            if (HandlerOf(i) is { IsBlocker: true } || OfferDrag(hitResults[i].Transform))
                return;
        }
    }

    private bool OfferDrag(Transform touched)
    {
        if (draggingEnvironment || dragHandlers.Find(handler => handler.HandleEnvironmentDrag(touched)) is not { } taker)
            return false;
        (currentDragHandler, draggingEnvironment) = (taker, true);
        // Comes after both fields are set, so a taker that calls cancelDragHandler from here isn't
        // put back.
        taker.StartDrag(LastPress!.Current.Position);
        return true;
    }

    private void CastThrough(InputHit? hit)
    {
        hits = 0;
        if (hit is not { } struck)
            return;

        var eye = struck.Camera.transform.Position;
        hits = RayCast.All(new Ray(eye, struck.Hit.Point - eye), hitResults);
        // Sorted before the views are looked up, as both arrays must share one order. The range
        // leaves out leftovers of earlier casts.
        Array.Sort(hitResults, 0, hits, hitComparer);
        for (var i = 0; i < hits; i++)
            entityHitResults[i] = new EntityHit(hitResults[i].Collider.GetAbove<EntityView>(), hitResults[i].Collider.GetAbove<UnitView>());
    }

    private ClickAndDragInputHandler? HandlerOf(int hit) => hitResults[hit].Collider.GetAbove<ClickAndDragInputHandler>();

    /// <summary>None if a piece lies nearer to the table's camera than the control to its own.</summary>
    private SceneObject? FindControlBeforeTable()
    {
        if (pointer is not { Hit: var found } || found.Target.OrNone() is not { } control)
            return null;
        // Without a camera there is no distance to compare, so the control wins over any piece.
        if (found.Camera is not { } viewer)
            return control;

        var distance = control.transform.Position.SquaredDistance(viewer.transform.Position);
        for (var i = 0; i < hits; i++)
        {
            // Both sides are squared: a control 5 units from its camera gives 25, so a piece at 4
            // units (16) hides it, while one at exactly 5 doesn't.
            if (entityHitResults[i].entityView is not null && hitResults[i].Transform.Position.SquaredDistance(mainCamera!.transform.Position) < distance)
                return null;
        }
        return control;
    }

    private readonly record struct EntityHit(EntityView? entityView, UnitView? unitView);

    private sealed class SortByHitDistance(Camera mainCamera) : IComparer<RayHit>
    {
        public int Compare(RayHit one, RayHit other) => DistanceTo(one).CompareTo(DistanceTo(other));

        /// <summary>
        /// Measures to the point that was hit, whereas FindControlBeforeTable measures to the
        /// positions of the objects.
        /// </summary>
        private float DistanceTo(in RayHit hit) => hit.Point.SquaredDistance(mainCamera.transform.Position);
    }
}
