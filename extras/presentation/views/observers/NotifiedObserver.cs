using Stage;
using zyv.core;

namespace marro;

/// <summary>What an <see cref="Observer"/> is to an entity, this is to a service of the scene.</summary>
public abstract class NotifiedObserver : DirtyBehaviour
{
    /// <summary>Without it, what is reported while the component is inactive or disabled is missed.</summary>
    [Authored]
    public bool updateWhenDisabled = true;

    /// <summary>None before it has started.</summary>
    protected UpdateManager? updateManager { get; private protected set; }

    public override void DirtyUpdate()
    {
        if (updateWhenDisabled || IsActiveAndEnabled)
            dirtyUpdate();
    }

    /// <summary>Once, just before the first <see cref="dirtyUpdate"/>.</summary>
    protected virtual void start() { }

    protected abstract void dirtyUpdate();
}

/// <summary>Runs when it starts, and whenever the scene's <typeparamref name="T"/> is reported changed.</summary>
public abstract class NotifiedObserver<T> : NotifiedObserver, IOnStarted, IOnDestroyed where T : class
{
    private T? notifier;

    /// <summary>There from the start on.</summary>
    public T Notifier => notifier!;

    void IOnStarted.OnStarted()
    {
        notifier = Finder.FindOrThrow<T>();
        updateManager = Finder.FindOrThrow<UpdateManager>();
        updateManager.UpdateMeWhenThisIsDirty(this, notifier);
        start();
        dirtyUpdate();
        updateManager.Add(this);
    }

    public virtual void OnDestroyed() => updateManager?.DontUpdateMeWhenThisIsDirty(this, Notifier);
}
