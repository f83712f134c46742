using Vesk.json.events;

namespace zyv.core.events;

/// <summary>Who listens to one producer, by type of event. A listener hears the events of its type and of every derived one.</summary>
public sealed class EventHandlers
{
    private readonly Dictionary<Type, ListenerList> typeDelegates = [];

    public void AddHandler(Type eventType, Delegate handler, bool withParam)
    {
        RefuseInterface(eventType);
        if (!typeDelegates.TryGetValue(eventType, out var listeners))
            typeDelegates.Add(eventType, listeners = new ListenerList());
        listeners.Add(handler, withParam);
    }

    /// <returns>How many types of event are still listened to.</returns>
    public int RemoveHandler(Type eventType, Delegate handler, bool withParam)
    {
        RefuseInterface(eventType);
        if (typeDelegates.TryGetValue(eventType, out var listeners))
        {
            listeners.Remove(handler, withParam);
            if (listeners.IsEmpty)
                typeDelegates.Remove(eventType);
        }
        return typeDelegates.Count;
    }

    /// <summary>Listeners of the event's own type come first, then those of its base types.</summary>
    /// <returns>Whether anybody listens to such events.</returns>
    public bool DispatchEvent(ZYVEvent evt)
    {
        var found = false;
        for (var type = evt.GetType(); type is not null; type = type.BaseType)
        {
            if (!typeDelegates.TryGetValue(type, out var listeners))
                continue;
            found = true;
            listeners.Call(evt);
        }
        return found;
    }

    /// <summary>Forgets listeners whose owners are gone.</summary>
    /// <returns>Whether nobody listens any more.</returns>
    public bool Cleanup(bool logCleanedTypes)
    {
        foreach (var (eventType, listeners) in typeDelegates)
        {
            listeners.RemoveDead(eventType, logCleanedTypes);
            if (listeners.IsEmpty)
                typeDelegates.Remove(eventType);
        }
        return typeDelegates.Count == 0;
    }

    public void Clear()
    {
        foreach (var listeners in typeDelegates.Values)
            listeners.Clear();
        typeDelegates.Clear();
    }

    private static void RefuseInterface(Type eventType)
    {
        if (eventType.IsInterface)
            throw new InvalidOperationException("Interface types are not valid for events");
    }
}
