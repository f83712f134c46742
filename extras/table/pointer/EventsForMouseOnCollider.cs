using Stage;
using Stage.Events;

namespace zyv.core.match;

/// <summary>
/// Lets a scene wire something to what the mouse does on its object's collider. There is one class for each moment. No canvas
/// shields the collider, and fingers are no mouse: for clicks, take the <see cref="ColliderProxy"/>.
/// </summary>
public abstract class EventsForMouseOnCollider : Component
{
    [Authored] public readonly WiredEvent onMouseEvent = new();
}

public sealed class EventsForMouseDownOnCollider : EventsForMouseOnCollider, IOnMouseDown
{
    public void OnMouseDown() => onMouseEvent.Raise();
}

/// <summary>In every further frame in which the button that went down on it is held.</summary>
public sealed class EventsForMouseDragOnCollider : EventsForMouseOnCollider, IOnMouseDrag
{
    public void OnMouseDrag() => onMouseEvent.Raise();
}

public sealed class EventsForMouseEnterOnCollider : EventsForMouseOnCollider, IOnMouseEnter
{
    public void OnMouseEnter() => onMouseEvent.Raise();
}

public sealed class EventsForMouseExitOnCollider : EventsForMouseOnCollider, IOnMouseExit
{
    public void OnMouseExit() => onMouseEvent.Raise();
}

/// <summary>The button that went down on it is released, wherever.</summary>
public sealed class EventsForMouseUpOnCollider : EventsForMouseOnCollider, IOnMouseUp
{
    public void OnMouseUp() => onMouseEvent.Raise();
}
