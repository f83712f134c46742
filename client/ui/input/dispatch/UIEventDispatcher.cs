using Stage;
using Stage.Events;
using zyv.core.input.compositeModule.inputDetection;

namespace zyv.core.input.compositeModule.eventDispatch;

/// <summary>Turns the input of a frame into the events that objects hear.</summary>
public abstract class UIEventDispatcher : Component, IEventDispatchStrategy
{
    [Authored]
    public string eventDispatchStrategy = ISearchableStrategy.Any;

    private readonly EventData baseEventData = new();
    private readonly MoveEventData axisEventData = new();

    public virtual string StrategyName => eventDispatchStrategy;

    public abstract bool DispatchEvents(InputDetector detector, EventSystem eventSystem);

    /// <summary>The same object every time.</summary>
    protected EventData UnusedEvent()
    {
        baseEventData.IsUsed = false;
        return baseEventData;
    }

    /// <inheritdoc cref="UnusedEvent"/>
    protected MoveEventData UnusedMove(Vector2 vector)
    {
        (axisEventData.IsUsed, axisEventData.Vector) = (false, vector);
        return axisEventData;
    }
}
