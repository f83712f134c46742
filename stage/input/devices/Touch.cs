namespace Stage.Input;

/// <summary>One finger in one frame.</summary>
/// <param name="Finger">The lowest number that was free when it came down: a lone finger is always 0.</param>
/// <param name="IsIndirect">On a touch pad, not on the screen: its position points at nothing.</param>
public readonly record struct Touch(int Finger, TouchPhase Phase, Vector2 Position, bool IsIndirect = false)
{
    /// <summary>This is the last frame in which it is listed.</summary>
    public bool IsOver => Phase is TouchPhase.Ended or TouchPhase.Cancelled;
}

public enum TouchPhase
{
    Began,
    Moved,
    Resting,

    /// <summary>Also the only phase of a tap that began and ended between two frames.</summary>
    Ended,

    /// <summary>The system took the finger away, for a gesture of its own perhaps.</summary>
    Cancelled,
}
