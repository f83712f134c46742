namespace Stage.Events;

// What a component can hear from the event system. A class implements those it needs, and is called while it is active and enabled.

// Pointers: a mouse button or a finger. Enter and exit go to the object under the pointer and to all above it;
// each of the others to the nearest object at or above it that handles it.

public interface IOnPointerEnter
{
    void OnPointerEnter(PointerEventData pointer);
}

public interface IOnPointerExit
{
    void OnPointerExit(PointerEventData pointer);
}

public interface IOnPointerDown
{
    void OnPointerDown(PointerEventData pointer);
}

/// <summary>The press is over for this object: released anywhere, or taken over by a drag of something above it.</summary>
public interface IOnPointerUp
{
    void OnPointerUp(PointerEventData pointer);
}

/// <summary>Pressed and released on the same handler, with any button.</summary>
public interface IOnClick
{
    void OnClick(PointerEventData pointer);
}

/// <summary>A press that may become a drag. Like all drag events, it only reaches an object that has an <see cref="IOnDrag"/>.</summary>
public interface IOnDragPossible
{
    void OnDragPossible(PointerEventData pointer);
}

public interface IOnDragBegun
{
    void OnDragBegun(PointerEventData pointer);
}

/// <summary>In every frame of a drag in which the pointer moved.</summary>
public interface IOnDrag
{
    void OnDrag(PointerEventData pointer);
}

public interface IOnDragEnded
{
    void OnDragEnded(PointerEventData pointer);
}

/// <summary>A drag of something else was released over it; <see cref="PointerEventData.Dragged"/> says of what.</summary>
public interface IOnDrop
{
    void OnDrop(PointerEventData pointer);
}

public interface IOnScroll
{
    void OnScroll(PointerEventData pointer);
}

// Keys and gamepads: these go to the selected object only.

public interface IOnSelected
{
    void OnSelected(EventData cause);
}

public interface IOnDeselected
{
    void OnDeselected(EventData cause);
}

/// <summary>Every frame, before move, submit and cancel. One that takes the keys for itself says <see cref="EventData.Use"/>.</summary>
public interface IWhileSelected
{
    void WhileSelected(EventData frame);
}

public interface IOnMove
{
    void OnMove(MoveEventData move);
}

public interface IOnSubmit
{
    void OnSubmit(EventData submit);
}

public interface IOnCancel
{
    void OnCancel(EventData cancel);
}

/// <summary>
/// A pointer went down on something that is not the selected object or below it, or on nothing. Comes before that press is
/// handled, whichever module is current.
/// </summary>
public interface IOnPressedElsewhere
{
    void OnPressedElsewhere(EventData press);
}
