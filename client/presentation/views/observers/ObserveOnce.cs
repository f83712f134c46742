using Stage;
using zyv.core;
using zyv.core.match;

namespace marro;

/// <summary>Does something once for each entity that its view shows, and again after every spawn. It tries until it succeeds.</summary>
public abstract class ObserveOnce : Observer, IOnCreated
{
    private bool initialized;
    private EntityComponent? cachedData;

    public virtual void OnCreated()
    {
        // A view gives its object a poolable as it is created, which may be after this.
        GetAbove<ObelView>()?.GetComponentForced<PoolableItem>();
        GetAbove<PoolableItem>()?.OnSpawn.Add(onSpawn);
    }

    public override void DirtyUpdate()
    {
        if (parent?.data != cachedData)
            (cachedData, initialized) = (parent?.data, false);
        if (!initialized)
            initialized = Initialize();
    }

    protected virtual void onSpawn(PoolableItem poolable) => initialized = false;

    /// <returns>False to be called again at the next change.</returns>
    protected abstract bool Initialize();
}
