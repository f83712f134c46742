namespace Stage.Events;

/// <summary>
/// What follows from a pointer's doings: which objects hear of it, and in which order. An input module reads its devices and takes
/// these steps in each frame: <see cref="MoveTo"/>, <see cref="Press"/> or <see cref="Release"/>, <see cref="Hover"/>, <see cref="Drag"/>.
/// </summary>
public static class PointerSteps
{
    private const float DoubleClickSeconds = 0.3f;

    /// <summary>Finds what lies at the new place; nobody is told yet. While pointer and scene rest, the last hit stands.</summary>
    public static void MoveTo(this PointerEventData pointer, Vector2 position)
    {
        pointer.IsUsed = false;
        pointer.Delta = position - pointer.Position;
        pointer.Position = position;
        if (pointer.SinceCast.WasDisturbed() || !position.Equals(pointer.CastAt))
            (pointer.Hit, pointer.CastAt) = (RayCasters.Topmost(position), position);
    }

    /// <summary>Never changes the selection: controls select themselves.</summary>
    public static void Press(this PointerEventData pointer)
    {
        var target = pointer.Hit.Target;
        pointer.MayClick = pointer.UsesDragThreshold = true;
        pointer.IsDragging = pointer.IsAbandoned = false;
        pointer.Delta = Vector2.Zero;
        pointer.PressPosition = pointer.Position;
        pointer.PressHit = pointer.Hit;

        // Counted first, so that a text field knows of a double click when the button goes down.
        var takesDown = Send.PointerDown.NearestHandler(target);
        var pressed = takesDown ?? Send.Click.NearestHandler(target);
        var isRepeat = pressed == pointer.LastPressed && Clock.UnscaledTime - pointer.ClickTime < DoubleClickSeconds;
        pointer.ClickCount = isRepeat ? pointer.ClickCount + 1 : 1;
        pointer.ClickTime = Clock.UnscaledTime;
        pointer.Pressed = pressed;
        pointer.RawPressed = target;
        Send.PointerDown.To(takesDown, pointer);

        pointer.Dragged = Send.Drag.NearestHandler(target);
        Send.DragPossible.To(pointer.Dragged, pointer);
    }

    /// <summary>Up, then a click or a drop, then the end of the drag.</summary>
    public static void Release(this PointerEventData pointer)
    {
        Send.PointerUp.To(pointer.Pressed, pointer);
        if (pointer.MayClick && pointer.Pressed is not null && pointer.Pressed == Send.Click.NearestHandler(pointer.Hit.Target))
            Send.Click.To(pointer.Pressed, pointer);
        else if (pointer.IsDragging)
            Send.Drop.ToNearest(pointer.Hit.Target, pointer);
        ForgetPress(pointer);
        EndDrag(pointer);
    }

    /// <summary>Ends press, drag and hover without a click or a drop.</summary>
    public static void Abandon(this PointerEventData pointer)
    {
        pointer.IsAbandoned = true;
        Send.PointerUp.To(pointer.Pressed, pointer);
        ForgetPress(pointer);
        EndDrag(pointer);
        pointer.Hover(null);
    }

    /// <summary>Exits what is no longer at or above the target, then enters what now is; both from the bottom upwards.</summary>
    public static void Hover(this PointerEventData pointer, SceneObject? target)
    {
        target = target.OrNone();
        if (target == pointer.Entered)
            return;

        var hovered = pointer.Hovered;
        for (var i = 0; i < hovered.Count; i++)
        {
            var old = hovered[i];
            if (target is not null && target.transform.IsAtOrBelow(old.transform))
                continue;
            hovered.RemoveAt(i--);
            Send.PointerExit.To(old, pointer);
        }

        pointer.Entered = target;
        var added = 0;
        for (var place = target?.transform; place is not null; place = place.Parent)
        {
            if (hovered.Contains(place.gameObject))
                continue;
            hovered.Insert(added++, place.gameObject);
            Send.PointerEnter.To(place.gameObject, pointer);
        }
    }

    /// <param name="threshold">In pixels: see <see cref="EventSystem.DragThreshold"/>.</param>
    public static void Drag(this PointerEventData pointer, float threshold)
    {
        if (pointer.Delta == Vector2.Zero || !pointer.Dragged.IsLive())
            return;
        if (!pointer.IsDragging)
        {
            if (pointer.UsesDragThreshold && Vector2.Distance(pointer.PressPosition, pointer.Position) < threshold)
                return;
            Send.DragBegun.To(pointer.Dragged, pointer);
            pointer.IsDragging = true;
        }

        // A row lets go when its list begins to scroll.
        if (pointer.Pressed != pointer.Dragged)
        {
            Send.PointerUp.To(pointer.Pressed, pointer);
            ForgetPress(pointer);
        }
        Send.Drag.To(pointer.Dragged, pointer);
    }

    public static void Scroll(this PointerEventData pointer, Vector2 notches)
    {
        if (notches == Vector2.Zero)
            return;
        pointer.ScrollDelta = notches;
        Send.Scroll.ToNearest(pointer.Hit.Target, pointer);
    }

    private static void ForgetPress(PointerEventData pointer)
    {
        pointer.MayClick = false;
        pointer.Pressed = pointer.RawPressed = null;
    }

    private static void EndDrag(PointerEventData pointer)
    {
        if (pointer.IsDragging)
            Send.DragEnded.To(pointer.Dragged, pointer);
        pointer.IsDragging = false;
        pointer.Dragged = null;
    }
}
