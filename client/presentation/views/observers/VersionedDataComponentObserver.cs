using Stage;
using Vesk.utils;
using zyv.core.data;

namespace marro;

/// <summary>
/// Shows one part of its entity's composition, or the entity itself. Of all the changes that are reported for the entity, it
/// redraws only for those that moved that part's version.
/// </summary>
public abstract class VersionedDataComponentObserver<T> : Observer where T : class, IVersionedModel
{
    private DataComposition? composition;
    private ulong cachedVersion;

    /// <summary>None without an entity, or if that lacks the part.</summary>
    public T? Model { get; private set; }

    public override void DirtyUpdate()
    {
        if (!parent.IsLive())
        {
            LogMissingView();
            return;
        }

        if (parent.data?.Composition != composition)
            TakeModelFrom(parent);
        if (Model is null || Model.Version == cachedVersion)
            return;
        versionChanged();
        cachedVersion = Model?.Version ?? 0;
    }

    /// <summary>The model is new, or has changed.</summary>
    protected abstract void versionChanged();

    private void TakeModelFrom(EntityView view)
    {
        clearModel(view.poolable);
        composition = view.data;
        Model = composition?.TryGetOne<T>();
        view.poolable.OnDespawn.Add(clearModel);
    }

    private void clearModel(PoolableItem poolable)
    {
        // The composition too: the pool may hand the view out for the same entity again.
        (Model, composition, cachedVersion) = (null, null, 0);
        poolable.OnDespawn.Remove(clearModel);
    }

    private void LogMissingView()
    {
        Log.Error($"Error in VersionedDataComponentObserver.DirtyUpdate, EntityView parent of {Name} is null.");
        if (composition is not null)
            Log.Error($"\tComposition: {composition}");
        if (Model is not null)
            Log.Error($"\tModel: {Model}");
    }
}
