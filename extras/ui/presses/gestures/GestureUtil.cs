using Stage;

namespace zyv.core.input.multitouch;

public static class GestureUtil
{
    /// <summary>Not a number for a gesture without fingers.</summary>
    public static Vector2 GetCenterPoint(Gesture gesture)
    {
        var touches = gesture.GetTouches();
        return touches.Aggregate(Vector2.Zero, static (sum, touch) => sum + touch.Current.Position) / touches.Count;
    }

    /// <summary>The direction of the way between them, anticlockwise from the right: 0 to 360 degrees.</summary>
    public static float GetAngle(Vector2 from, Vector2 to) => float.RadiansToDegrees(MathF.Atan2(from.Y - to.Y, from.X - to.X)) + 180;
}
