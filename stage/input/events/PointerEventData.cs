using Stage.Input;

namespace Stage.Events;

/// <summary>
/// One pointer, a mouse button or a finger, and all that is remembered about it from frame to frame.
/// <see cref="PointerSteps"/> keeps it up to date. Objects in it may have been destroyed since.
/// </summary>
public sealed class PointerEventData(int id = PointerEventData.MouseId) : EventData
{
    /// <summary>Of the left button, which also hovers and scrolls. The right one is -2, the middle one -3.</summary>
    public const int MouseId = -1;

    /// <summary>Below 0 for the mouse, else the number of the finger.</summary>
    public int Id { get; } = id;

    /// <summary>A finger counts as the left one.</summary>
    public PointerButton Button => Id < 0 ? (PointerButton)(MouseId - Id) : PointerButton.Left;

    /// <summary>In screen pixels.</summary>
    public Vector2 Position { get; set; }

    /// <summary>The way since the last frame.</summary>
    public Vector2 Delta { get; set; }

    /// <summary>Notches of the wheel: up and right are positive.</summary>
    public Vector2 ScrollDelta { get; set; }

    /// <summary>What is under it now.</summary>
    public PointerHit Hit { get; set; }

    public Vector2 PressPosition { get; set; }

    /// <summary>What was under it when it went down.</summary>
    public PointerHit PressHit { get; set; }

    /// <summary>The lowest of the hovered objects.</summary>
    public SceneObject? Entered { get; set; }

    /// <summary>All that were sent an enter and no exit yet.</summary>
    public List<SceneObject> Hovered { get; } = [];

    /// <summary>The object that took the press.</summary>
    public SceneObject? Pressed
    {
        get;
        set
        {
            if (field != value)
                (LastPressed, field) = (field, value);
        }
    }

    public SceneObject? LastPressed { get; private set; }

    /// <summary>The very object that was hit by the press, whoever took it.</summary>
    public SceneObject? RawPressed { get; set; }

    /// <summary>The object that gets the drag events of this press.</summary>
    public SceneObject? Dragged { get; set; }

    public bool IsDragging { get; set; }

    /// <summary>The press was ended for the player, not by them: a drag that ends so puts its object back instead of dropping it.</summary>
    public bool IsAbandoned { get; set; }

    public bool MayClick { get; set; }

    /// <summary>What must follow the pointer from its first pixel clears this in <see cref="IOnDragPossible"/>.</summary>
    public bool UsesDragThreshold { get; set; }

    /// <summary>2 in a double click.</summary>
    public int ClickCount { get; set; }

    /// <summary>Unscaled time of the last press.</summary>
    public float ClickTime { get; set; }

    /// <summary>Where <see cref="Hit"/> was found.</summary>
    internal Vector2 CastAt { get; set; }

    internal Stillness SinceCast { get; } = new();

    public override string ToString() => $"pointer {Id} at {Position} over {Hit.Target?.Name ?? "nothing"}, pressing {Pressed?.Name ?? "nothing"}";
}
