using Stage;
using zyv.core;
using zyv.core.data;

namespace marro;

/// <summary>What a <see cref="ManagedDataProvider"/> tells of a new composition.</summary>
public abstract class ManagedDataObserver : DirtyBehaviour
{
    public abstract void Republish();
}

/// <summary>
/// Shows one part of the composition that the nearest provider above it publishes, and redraws when that part reports a change.
/// While it is inactive it has no model. Overrides of the moments must call the base.
/// </summary>
public class ManagedDataObserver<T> : ManagedDataObserver, IOnActivated, IOnDeactivated where T : DataComponent
{
    private UpdateManager? um;
    private ManagedDataProvider? provider;

    public T? Model
    {
        get;
        set
        {
            if (field == value)
                return;
            if (field is not null)
                um?.DontUpdateMeWhenThisIsDirty(this, field);
            field = value;
            if (value is not null)
                um?.UpdateMeWhenThisIsDirty(this, value);
            um?.MarkDirty(this);
        }
    }

    public override void Republish() => Model = provider?.Data?.TryGetOne<T>();

    public override void DirtyUpdate()
    {
        if (Model is null)
            cleanup();
        else
            dirtyUpdate();
    }

    public virtual void OnActivated()
    {
        if (!Finder.TryFind(out um))
            return;
        provider = provider.OrNone() ?? GetAbove<ManagedDataProvider>();
        provider?.AddObserver(this);
    }

    public virtual void OnDeactivated()
    {
        provider?.RemoveObserver(this);
        Model = null;
    }

    /// <summary>There is a model, and it is new or has changed.</summary>
    protected virtual void dirtyUpdate() { }

    /// <summary>There is no model any more.</summary>
    protected virtual void cleanup() { }
}
