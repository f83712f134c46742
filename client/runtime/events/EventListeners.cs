/*
 * Keeps one EventHandlers per producer, and an event reaches only the entry of the object in its
 * Source. The first AddListener makes the entry. It goes when no event type has a listener left,
 * or when RemoveListener or Cleanup finds the producer no longer live.
 */
using Stage;
using Vesk.json.events;

namespace zyv.core.events;

/// <summary>Who listens to whom.</summary>
public sealed class EventListeners
{
    private readonly Dictionary<object, EventHandlers> handlers = [];

    public void AddListener(object producer, Type eventType, Delegate listener, bool withParam)
    {
        if (!handlers.TryGetValue(producer, out var ofProducer))
            handlers.Add(producer, ofProducer = new EventHandlers());
        ofProducer.AddHandler(eventType, listener, withParam);
    }

    public void RemoveListener(object producer, Type eventType, Delegate listener, bool withParam)
    {
        // RemoveHandler stands first because it does the removal itself; 0 means that no event
        // type is left.
        if (handlers.TryGetValue(producer, out var ofProducer)
            && (ofProducer.RemoveHandler(eventType, listener, withParam) == 0 || !producer.IsLive()))
            handlers.Remove(producer);
    }

    public void RemoveAllListeners(object producer)
    {
        if (handlers.Remove(producer, out var ofProducer))
            ofProducer.Clear();
    }

    public void DispatchEvent(ZYVEvent evt)
    {
        if (handlers.TryGetValue(evt.Source!, out var ofProducer))
            ofProducer.DispatchEvent(evt);
    }

    public void Cleanup()
    {
        // Removing the current key while looping is allowed: Dictionary.Remove doesn't invalidate
        // the enumerator.
        foreach (var (producer, ofProducer) in handlers)
        {
            if (ofProducer.Cleanup(logCleanedTypes: true) || !producer.IsLive())
                handlers.Remove(producer);
        }
    }
}
