/*
 * Turns presses on one object into one drag at a time. Process tracks which presses are down and
 * picks the candidate, Update starts the drag once the candidate has strayed beyond DragSlop, and
 * the end of that same press ends it.
 */
using Stage;
using zyv.core.events;
using zyv.core.input.click;
using zyv.core.input.transforms;

namespace zyv.core.input.drag;

/// <summary>The drag of one object, by any button or finger. Only a press that found the object untouched can become one.</summary>
public sealed class SingleDragProcessor(Transform transform, IDragConfig config) : IPressProcessor
{
    private readonly HashSet<Press> activePresses = [];
    private Press? dragPress;
    private bool isDragging;

    public Transform Transform => transform;

    public bool ReadyForCleanUp => activePresses.Count == 0;

    public void Process(PressEvent pressEvent)
    {
        this.RefuseForeign(pressEvent.Press);
        if (pressEvent is PressStartedEvent)
            Start(pressEvent.Press);
        else if (pressEvent is PressEndedEvent)
            End(pressEvent.Press);
    }

    public void Update(float unscaledTime)
    {
        // A press that is up, though its end hasn't been processed yet, must not start a drag.
        if (isDragging || dragPress is not { Up: null } press || !ClickUtil.IsSloppy(press, config.DragSlop))
            return;

        isDragging = true;
        transform.DispatchEvent(new DragStartedEvent(press, transform));
    }

    private void Start(Press press)
    {
        // A second finger is only counted. If the first then lifts, the second doesn't take over:
        // a new candidate needs the set to be empty.
        if (activePresses.Count == 0)
            dragPress = press;
        activePresses.Add(press);
    }

    private void End(Press press)
    {
        activePresses.Remove(press);
        if (press != dragPress)
            return;

        // A press that never strayed far enough ends without an event.
        if (isDragging)
            transform.DispatchEvent(new DragEndedEvent(press, transform));
        (dragPress, isDragging) = (null, false);
    }
}
