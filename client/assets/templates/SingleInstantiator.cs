using Stage;

namespace zyv.core.util.instantiation;

/// <summary>Looks after the one copy of an <see cref="ITriggeredInstantiator"/>; how it is made is up to the subclass.</summary>
public abstract class SingleInstantiator : Component, ITriggeredInstantiator
{
    public virtual bool Instantiated => instance is not null;

    /// <summary>None once it is destroyed, by whomever.</summary>
    protected SceneObject? instance { get => field.OrNone(); set; }

    public abstract SceneObject? Instantiate();

    public virtual T? Instantiate<T>() where T : class => Instantiate()?.Get<T>();

    public virtual void Instantiate<T>(out T? component) where T : class => component = Instantiate<T>();

    public virtual void DestroyInstance()
    {
        if (instance is not { } leaving)
            return;
        cleanupInstance(leaving);
        leaving.Destroy();
        instance = null;
    }

    /// <summary>Just before <see cref="DestroyInstance"/> destroys the copy.</summary>
    protected virtual void cleanupInstance(SceneObject destroyed) { }
}
