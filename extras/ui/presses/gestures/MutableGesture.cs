/*
 * Holds up to a fixed number of touches, with two generations of positions for each. The public
 * reads first call updateGesture, which can lead back into AddTouch, RemoveTouch and
 * UpdatePreviousPositions; these work on the fields directly. Events are dispatched on the
 * ReadOnly wrapper, where listeners attach.
 */
using Stage;
using Vesk.utils;
using zyv.core.events;

namespace zyv.core.input.multitouch;

/// <summary>The side of a <see cref="Gesture"/> that the manager writes.</summary>
/// <param name="updateGesture">Brings the manager up to date, unless it is.</param>
public sealed class MutableGesture(int requiredFingers, Action updateGesture) : VersionedModel
{
    private readonly List<TouchPress> touches = [];
    /// <summary>
    /// Positions as of the latest update. Both maps have the same keys as touches, so the lookups
    /// in UpdatePreviousPositions can't miss.
    /// </summary>
    private readonly Dictionary<TouchPress, Vector2> cachedPositions = [];
    private readonly Dictionary<TouchPress, Vector2> previousPositions = [];

    public int RequiredFingers { get; } = requiredFingers;

    public Gesture ReadOnly => field ??= new Gesture(this);

    public bool Active => GetTouches().Count == RequiredFingers;

    public override ulong Version
    {
        get
        {
            updateGesture();
            return base.Version;
        }
    }

    /// <summary>
    /// Unlike Active it sets off no update, so it can be asked in the middle of one.
    /// </summary>
    private bool IsFull => touches.Count == RequiredFingers;

    public IReadOnlyList<TouchPress> GetTouches()
    {
        updateGesture();
        return touches;
    }

    public TouchPress GetPress(int index) =>
        GetTouches().ElementAtOrDefault(index) ?? throw new ArgumentException($"Invalid index {index} for touch count of {touches.Count}");

    public IReadOnlyDictionary<TouchPress, Vector2> GetPreviousPositionLookup()
    {
        updateGesture();
        return previousPositions;
    }

    public void AddTouch(TouchPress touch)
    {
        if (IsFull)
            return;

        touches.Add(touch);
        // Both start at the same place, so a new finger shows no earlier movement.
        cachedPositions[touch] = previousPositions[touch] = touch.Current.Position;
        markDirty();
        if (IsFull)
            ReadOnly.DispatchEvent(new GestureStartedEvent(ReadOnly));
    }

    public void RemoveTouch(TouchPress touch)
    {
        // Read before the removal changes the count. Losing a finger from a gesture that wasn't
        // full sends no event.
        var wasFull = IsFull;
        if (!touches.Remove(touch))
            return;

        cachedPositions.Remove(touch);
        previousPositions.Remove(touch);
        markDirty();
        if (wasFull)
            ReadOnly.DispatchEvent(new GestureEndedEvent(ReadOnly));
    }

    public void UpdatePreviousPositions()
    {
        foreach (var touch in touches)
        {
            // The cached position moves down a generation before the current one replaces it. With
            // a finger at x = 10, 14 and 20 in three updates, the third leaves 14 as previous and
            // 20 as cached. A finger at rest doesn't mark the gesture dirty.
            if (cachedPositions[touch] != previousPositions[touch])
            {
                previousPositions[touch] = cachedPositions[touch];
                markDirty();
            }
            cachedPositions[touch] = touch.Current.Position;
        }
    }
}
