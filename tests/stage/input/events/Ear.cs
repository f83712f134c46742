/*
 * Components that turn the events they receive into short lines of text, so that a test can
 * compare a whole course of events with one string. The ears in a test write to the list they are
 * given, and sharing it is what shows the order between objects. Which interfaces a class
 * implements matters: an event that an ear does not take can go on to an object above it.
 */
using Stage;
using Stage.Events;

namespace Tests;

/// <summary>Writes down what pointers do to it, but takes no drags.</summary>
public class Ear(List<string> happened) : Component, IOnPointerEnter, IOnPointerExit, IOnPointerDown, IOnPointerUp, IOnClick, IOnDrop
{
    public void OnPointerEnter(PointerEventData pointer) => Write("enter");
    public void OnPointerExit(PointerEventData pointer) => Write("exit");
    public void OnPointerDown(PointerEventData pointer) => Write("down");
    public void OnPointerUp(PointerEventData pointer) => Write("up");
    /// <summary>
    /// The first click is written without a number, a second quick one as "click 2".
    /// </summary>
    public void OnClick(PointerEventData pointer) => Write(pointer.ClickCount == 1 ? "click" : $"click {pointer.ClickCount}");
    /// <summary>
    /// Expects a dragged object to be present, as a drop without one would fail here.
    /// </summary>
    public void OnDrop(PointerEventData pointer) => Write($"gets {pointer.Dragged!.Name}");

    protected void Write(string what) => happened.Add($"{Name} {what}");
}

/// <summary>Writes down drags and the wheel, and nothing else.</summary>
public sealed class DragEar(List<string> happened) : Component, IOnDragPossible, IOnDragBegun, IOnDrag, IOnDragEnded, IOnScroll
{
    public void OnDragPossible(PointerEventData pointer) => happened.Add($"{Name} may drag");
    public void OnDragBegun(PointerEventData pointer) => happened.Add($"{Name} begins");
    /// <summary>
    /// Only the horizontal part is written: a move from 60 to 450 gives "drags 390".
    /// </summary>
    public void OnDrag(PointerEventData pointer) => happened.Add($"{Name} drags {pointer.Delta.X}");
    public void OnDragEnded(PointerEventData pointer) => happened.Add($"{Name} ends");
    public void OnScroll(PointerEventData pointer) => happened.Add($"{Name} scrolls {pointer.ScrollDelta.Y}");
}

/// <summary>Writes down what it hears of the mouse directly.</summary>
public sealed class MouseEar(List<string> happened) : Component, IOnMouseEnter, IOnMouseExit, IOnMouseDown, IOnMouseDrag, IOnMouseUp
{
    public void OnMouseEnter() => happened.Add($"{Name} enter");
    public void OnMouseExit() => happened.Add($"{Name} exit");
    public void OnMouseDown() => happened.Add($"{Name} down");
    public void OnMouseDrag() => happened.Add($"{Name} drag");
    public void OnMouseUp() => happened.Add($"{Name} up");
}
