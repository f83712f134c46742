using Stage;
using Vesk.json.events;
using Vesk.utils;

namespace zyv.core.input.multitouch;

/// <summary>
/// A set of a fixed number of fingers, always up to date. It takes fingers as they come down, never one that was already
/// there, and sends a <see cref="GestureEvent"/> when it becomes full or ceases to be.
/// </summary>
public sealed class Gesture(MutableGesture gesture) : IVersionedModel
{
    /// <summary>It has all its fingers.</summary>
    public bool Active => gesture.Active;

    public ulong Version => gesture.Version;

    /// <summary>In the order in which they joined.</summary>
    public IReadOnlyList<TouchPress> GetTouches() => gesture.GetTouches();

    public TouchPress GetPress(int index) => gesture.GetPress(index);

    /// <summary>Where each finger was a frame ago. Always the same map.</summary>
    public IReadOnlyDictionary<TouchPress, Vector2> GetPreviousPositionLookup() => gesture.GetPreviousPositionLookup();
}

/// <summary>Listen on the gesture.</summary>
public abstract class GestureEvent(Gesture gesture) : ZYVEvent
{
    public Gesture Gesture { get; } = gesture;
}

public sealed class GestureStartedEvent(Gesture gesture) : GestureEvent(gesture);

public sealed class GestureEndedEvent(Gesture gesture) : GestureEvent(gesture);
