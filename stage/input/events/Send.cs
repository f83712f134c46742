/*
 * Holds one shared sender per handler interface, each pairing the interface with the method to
 * call on it. The caller picks the event here and the audience on the sender: To for one object,
 * ToNearest for the closest handler at or above it, NearestHandler to look without sending.
 * PointerSteps sends the pointer events; EventSystem and its current module send those of
 * selection and keys.
 */
namespace Stage.Events;

/// <summary>One for each handler interface: <c>Send.Click.ToNearest(card, pointer)</c>.</summary>
public static class Send
{
    public static readonly Sender<IOnPointerEnter, PointerEventData> PointerEnter = new((to, data) => to.OnPointerEnter(data));
    public static readonly Sender<IOnPointerExit, PointerEventData> PointerExit = new((to, data) => to.OnPointerExit(data));
    public static readonly Sender<IOnPointerDown, PointerEventData> PointerDown = new((to, data) => to.OnPointerDown(data));
    /// <summary>
    /// Goes to the object that took the press, even if the pointer has left it since.
    /// </summary>
    public static readonly Sender<IOnPointerUp, PointerEventData> PointerUp = new((to, data) => to.OnPointerUp(data));
    public static readonly Sender<IOnClick, PointerEventData> Click = new((to, data) => to.OnClick(data));
    public static readonly Sender<IOnDragPossible, PointerEventData> DragPossible = new((to, data) => to.OnDragPossible(data));
    public static readonly Sender<IOnDragBegun, PointerEventData> DragBegun = new((to, data) => to.OnDragBegun(data));
    /// <summary>
    /// Its nearest handler, looked up on press, becomes the pointer's Dragged, which the possible,
    /// begun and ended events go to as well.
    /// </summary>
    public static readonly Sender<IOnDrag, PointerEventData> Drag = new((to, data) => to.OnDrag(data));
    public static readonly Sender<IOnDragEnded, PointerEventData> DragEnded = new((to, data) => to.OnDragEnded(data));
    public static readonly Sender<IOnDrop, PointerEventData> Drop = new((to, data) => to.OnDrop(data));
    public static readonly Sender<IOnScroll, PointerEventData> Scroll = new((to, data) => to.OnScroll(data));
    public static readonly Sender<IOnSelected, EventData> Selected = new((to, data) => to.OnSelected(data));
    public static readonly Sender<IOnDeselected, EventData> Deselected = new((to, data) => to.OnDeselected(data));
    public static readonly Sender<IWhileSelected, EventData> WhileSelected = new((to, data) => to.WhileSelected(data));
    public static readonly Sender<IOnMove, MoveEventData> Move = new((to, data) => to.OnMove(data));
    public static readonly Sender<IOnSubmit, EventData> Submit = new((to, data) => to.OnSubmit(data));
    public static readonly Sender<IOnCancel, EventData> Cancel = new((to, data) => to.OnCancel(data));
    public static readonly Sender<IOnPressedElsewhere, EventData> PressedElsewhere = new((to, data) => to.OnPressedElsewhere(data));
}
