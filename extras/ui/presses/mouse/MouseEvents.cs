using Stage;
using Vesk.json.events;
using zyv.core.events;
using zyv.core.util;

namespace zyv.input;

public interface IMouseEvent
{
    /// <summary>The object that it was first raised for.</summary>
    Transform? OriginalSource { get; }
}

/// <summary>Sent from the object on which a button went down, and climbs from there.</summary>
public abstract class MouseButtonEvent(Transform? originalSource, MouseButton button) : BubbleEvent, IMouseEvent
{
    public Transform? OriginalSource { get; } = originalSource;

    public MouseButton Button { get; } = button;
}

public sealed class MouseDownEvent(Transform? originalSource, MouseButton button) : MouseButtonEvent(originalSource, button);

public class MouseUpEvent(Transform? originalSource, MouseButton button) : MouseButtonEvent(originalSource, button);

public class MouseClickEvent(Transform? originalSource, MouseButton button) : MouseUpEvent(originalSource, button);

public sealed class DoubleClickEvent(Transform? originalSource, MouseButton button) : MouseClickEvent(originalSource, button);

/// <summary>Sent from each object concerned; it doesn't climb.</summary>
public abstract class MouseWithinChanged(Transform? originalSource) : ZYVEvent, IMouseEvent
{
    /// <summary>What lies under the mouse now.</summary>
    public Transform? OriginalSource { get; } = originalSource;
}

public sealed class MouseEnteredEvent(Transform? originalSource) : MouseWithinChanged(originalSource);

public sealed class MouseExitedEvent(Transform? originalSource) : MouseWithinChanged(originalSource);

/// <summary>The mouse has gone from one part of the object to another.</summary>
public sealed class MouseChildChanged(Transform? originalSource) : MouseWithinChanged(originalSource);
