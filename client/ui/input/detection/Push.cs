using Stage;

namespace zyv.core.input.compositeModule.inputDetection;

/// <summary>Two axes read as one direction, from a stick or from arrows.</summary>
/// <param name="IsNewPress">A key or a button of either axis went down in this frame. A stick never does.</param>
internal readonly record struct Push(Vector2 Vector, bool IsNewPress)
{
    public bool IsAtRest => Vector == Vector2.Zero;

    public static Push Read(InputDetector detector, string horizontalAxis, string verticalAxis)
    {
        var (x, y) = (detector.GetAxisValue(horizontalAxis), detector.GetAxisValue(verticalAxis));
        var (isNewX, isNewY) = (detector.ButtonWasPressed(horizontalAxis), detector.ButtonWasPressed(verticalAxis));
        return new Push(new Vector2(isNewX ? Math.Sign(x) : x, isNewY ? Math.Sign(y) : y), isNewX || isNewY);
    }

    public bool IsWithin(float deadZone) => IsAtRest || Vector.SquaredLength < deadZone * deadZone;
}
