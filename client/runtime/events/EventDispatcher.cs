using Stage;
using Vesk.json.events;

namespace zyv.core.events;

/// <summary>The event bus. Events are heard by producer: a listener names whose events it wants, and of which type.</summary>
/// <remarks>
/// <b>Register methods of the listening object only.</b> A listener's object is held weakly, so that a forgotten subscription
/// keeps nobody alive. A lambda that captures variables is an object of its own which nobody else holds: it is collected
/// soon, and its events are lost without a word.
/// </remarks>
public sealed class EventDispatcher : Component, IOnCreated, IOnDestroyed
{
    private readonly EventListeners listeners = new();

    /// <summary>None before start-up has made the bus and after its end.</summary>
    public static EventDispatcher? Instance { get; private set; }

    public void OnCreated() => Instance = this;

    public void OnDestroyed()
    {
        if (Instance == this)
            Instance = null;
    }

    public void AddListener<T>(Action<T>? listener, object producer) => Add<T>(listener, producer, withParam: true);

    public void AddListener<T>(Action? listener, object producer) => Add<T>(listener, producer, withParam: false);

    public void RemoveListener<T>(Action<T>? listener, object? producer) => Remove<T>(listener, producer, withParam: true);

    public void RemoveListener<T>(Action? listener, object? producer) => Remove<T>(listener, producer, withParam: false);

    public void RemoveAllListeners(object? producer)
    {
        if (producer is not null)
            listeners.RemoveAllListeners(producer);
    }

    /// <summary>Forgets listeners and producers that are gone. Each listener that forgot to unsubscribe is named in the log.</summary>
    public void Cleanup() => listeners.Cleanup();

    /// <summary>Calls the listeners of the event's source; a <see cref="BubbleEvent"/> then goes on to those above it.</summary>
    public void DispatchEvent(ZYVEvent evt)
    {
        while (evt.Source is not null)
        {
            listeners.DispatchEvent(evt);
            if (evt is not BubbleEvent { IsBubbling: true, Source: Transform { IsDestroyed: false, Parent: { } parent } })
                return;
            evt.Source = parent;
        }
    }

    private void Add<T>(Delegate? listener, object producer, bool withParam)
    {
        if (listener is null)
            return;
        ArgumentNullException.ThrowIfNull(producer);
        listeners.AddListener(producer, typeof(T), listener, withParam);
    }

    private void Remove<T>(Delegate? listener, object? producer, bool withParam)
    {
        if (listener is not null && producer is not null)
            listeners.RemoveListener(producer, typeof(T), listener, withParam);
    }
}
