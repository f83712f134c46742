using Stage;
using Vesk.json.events;

namespace zyv.core.events;

/// <summary>An event that climbs the scene: after the listeners of its transform come those of each one above it.</summary>
public abstract class BubbleEvent : ZYVEvent
{
    public bool IsBubbling { get; private set; } = true;

    /// <summary>Where it has climbed to.</summary>
    public override object? Source
    {
        get => source;
        set => source = value is null or Transform
            ? value
            : throw new ArgumentException("Source of BubbleEvent must be a transform.");
    }

    /// <summary>The other listeners of the same transform still hear it.</summary>
    public void StopBubbling() => IsBubbling = false;
}
