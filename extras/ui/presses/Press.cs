using zyv.core.util;

namespace zyv.core.input;

/// <summary>
/// A mouse button or a finger, from going down to coming up. It is the same object all that time, is always up to date, and can
/// still be read afterwards.
/// </summary>
public abstract class Press(MutablePress press) : IComparable<Press>
{
    public InputSample Down => press.Down;

    /// <summary>Of this frame; once the press is over, its last.</summary>
    public InputSample Current => press.Current;

    /// <summary>None while the press lasts.</summary>
    public InputSample? Up => press.Up;

    /// <summary>By their beginning, then by their end. One that lasts ends last.</summary>
    public int CompareTo(Press? other) => other is null ? 1 : Times.CompareTo(other.Times);

    private (float Down, float Up) Times => (Down.UnscaledTime, Up?.UnscaledTime ?? float.PositiveInfinity);
}

public sealed class MousePress(MutableMousePress press) : Press(press)
{
    public MouseButton Button { get; } = press.Button;
}

public sealed class TouchPress(MutableTouchPress press) : Press(press)
{
    public int FingerID { get; } = press.FingerID;
}
