using Stage;

namespace zyv.core.ui;

// The moments of an object's life as events, for templates that want something done then without a class of their own.

public sealed class EventsOnAwake : Component, IOnCreated
{
    [Authored]
    public WiredEvent OnAwakeEvent { get; } = new();

    public void OnCreated() => OnAwakeEvent.Raise();
}

public sealed class EventsOnStart : Component, IOnStarted
{
    [Authored]
    public WiredEvent OnStartEvent { get; } = new();

    public void OnStarted() => OnStartEvent.Raise();
}

public sealed class EventsOnEnable : Component, IOnActivated
{
    [Authored]
    public WiredEvent OnEnableEvent { get; } = new();

    public void OnActivated() => OnEnableEvent.Raise();
}

public sealed class EventsOnDisable : Component, IOnDeactivated
{
    [Authored]
    public WiredEvent OnDisableEvent { get; } = new();

    public void OnDeactivated() => OnDisableEvent.Raise();
}

public sealed class EventsOnDestroy : Component, IOnDestroyed
{
    [Authored]
    public WiredEvent OnDestroyEvent { get; } = new();

    public void OnDestroyed() => OnDestroyEvent.Raise();
}
