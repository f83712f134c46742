using System.Collections;
using Stage;

namespace zyv.core.input.multitouch;

/// <summary>Measures what two fingers did since the last frame. It waits for a <see cref="MultitouchInputManager"/> that has started.</summary>
public abstract class TwoFingerMotion : Component, IOnStartedRoutine
{
    /// <summary>None while it waits for the manager.</summary>
    public Gesture? TwoFingerGesture { get; private set; }

    public IReadOnlyDictionary<TouchPress, Vector2>? PreviousPosition => TwoFingerGesture?.GetPreviousPositionLookup();

    /// <summary>0 unless two fingers are down.</summary>
    public float Delta
    {
        get
        {
            if (TwoFingerGesture is not { Active: true } gesture)
                return 0;

            var (first, second, previous) = (gesture.GetPress(0), gesture.GetPress(1), PreviousPosition!);
            return Measure(previous[first] - previous[second], first.Current.Position - second.Current.Position);
        }
    }

    public IEnumerator OnStarted()
    {
        MultitouchInputManager? manager;
        while (!Finder.TryFind(out manager) || !manager.Initialized)
            yield return null;
        TwoFingerGesture = manager.GetGesture(2);
    }

    /// <summary>Both are the way from the second finger to the first.</summary>
    protected abstract float Measure(Vector2 before, Vector2 now);
}

/// <summary>Positive when the fingers close in: the change of their squared distance, as a part of the screen's squared diagonal.</summary>
public sealed class PinchGesture : TwoFingerMotion
{
    protected override float Measure(Vector2 before, Vector2 now) => (before.SquaredLength - now.SquaredLength) / Host.Current.ScreenSize.SquaredLength;
}

/// <summary>Degrees, positive clockwise: the shorter way round.</summary>
public sealed class RotateGesture : TwoFingerMotion
{
    protected override float Measure(Vector2 before, Vector2 now) =>
        MathF.IEEERemainder(GestureUtil.GetAngle(before, Vector2.Zero) - GestureUtil.GetAngle(now, Vector2.Zero), 360);
}
