using Stage;

namespace zyv.core.data;

/// <summary>
/// A component that shows the composition of the nearest <see cref="SubscriptionProvider"/> above it. It finds that provider
/// when it starts, which is before it is first drawn, and keeps it for life. Override the hooks; implement no moments anew.
/// </summary>
public abstract class Subscriber : Component, ISubscriber, IApplicationQuitHandler, IOnActivated, IOnDeactivated, IOnStarted, IOnDestroyed
{
    private SubscriptionProvider? provider;
    private bool subscriberEnabled;
    private bool quitting;

    /// <summary>The composition last received; none before the first.</summary>
    public virtual DataComposition? Data => data;

    protected virtual DataComposition? data
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            dataChanged();
        }
    }

    public virtual void Republish()
    {
        if (provider?.Data is { } composition)
            data = composition;
    }

    public virtual void ManagedUpdate()
    {
        if (subscriberEnabled)
            update();
    }

    /// <summary>From now on <see cref="onDisable"/> and <see cref="onDestroy"/> stay silent: what they would tidy up may be gone.</summary>
    public virtual void HandleApplicationQuit()
    {
        quitting = true;
        handleApplicationQuit();
    }

    void IOnActivated.OnActivated()
    {
        subscriberEnabled = true;
        onEnable();
    }

    void IOnDeactivated.OnDeactivated()
    {
        subscriberEnabled = false;
        if (!quitting)
            onDisable();
    }

    void IOnStarted.OnStarted()
    {
        SubscriptionProvider.Subscribe(this, out provider, updateDataImmediately: false);
        start();
        Republish();
    }

    void IOnDestroyed.OnDestroyed()
    {
        if (quitting)
            return;
        onDestroy();
        SubscriptionProvider.Unsubscribe(provider, this);
    }

    protected virtual void onEnable() { }

    protected virtual void onDisable() { }

    /// <summary>Once, just before the first composition arrives.</summary>
    protected virtual void start() { }

    protected virtual void onDestroy() { }

    protected virtual void handleApplicationQuit() { }

    /// <summary>Late in every frame, while enabled.</summary>
    protected virtual void update() { }

    /// <summary>Another composition has arrived; also while disabled.</summary>
    protected virtual void dataChanged() { }
}
