namespace Stage.Events;

/// <summary>What comes with an event. Modules use the same one again and again, so a handler copies what it wants to keep.</summary>
public class EventData
{
    /// <summary>A handler acted on it: whoever sent it need not offer the same input to others.</summary>
    public bool IsUsed { get; set; }

    public void Use() => IsUsed = true;
}

/// <summary>A push of an arrow key or a stick.</summary>
public sealed class MoveEventData : EventData
{
    public Vector2 Vector { get; set; }

    /// <summary>Of the longer part of the vector; an exact diagonal counts as up or down.</summary>
    public MoveDirection Direction => MoveDirections.Of(Vector);
}
