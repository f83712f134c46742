using Stage;

namespace zyv.core.loader.caching;

/// <summary>
/// Releases assets after the frame in which their owner has gone. It lives on the manager object; when it is disabled, it
/// releases them all.
/// </summary>
[LateStep(LateStep.Sweeps)]
public sealed class AssetCacheProvider : Component, IAfterEveryFrame, IOnDeactivated
{
    private readonly List<IDisposableAssetReference> requesters = [];

    public AssetReference<T> GetReference<T>(IReferenceTracker source) where T : class => List(new AssetReference<T>(source));

    /// <inheritdoc cref="PrefabReference{T}"/>
    public PrefabReference<T> GetPrefabReference<T>(Transform? transform, bool worldSpace, IReferenceTracker? refTracker) where T : class =>
        List(new PrefabReference<T>(transform, worldSpace, refTracker));

    public SpriteReference GetSpriteReference(IReferenceTracker source) => List(new SpriteReference(source));

    public SpriteAtlasReference GetSpriteAtlasReference(IReferenceTracker source) => List(new SpriteAtlasReference(source));

    public SingleSpriteReference GetSingleSpriteReference(IReferenceTracker source) => List(new SingleSpriteReference(source));

    /// <summary>All that are held, to look for a leak.</summary>
    public IEnumerable<IDisposableAssetReference> RequesterData() => requesters.Select(static reference => reference);

    public void AfterEveryFrame()
    {
        for (var i = requesters.Count - 1; i >= 0; i--)
        {
            if (requesters[i].StillAlive())
                continue;
            requesters[i].Dispose();
            requesters.RemoveAt(i);
        }
    }

    public void OnDeactivated() => Cleanup();

    public void Cleanup()
    {
        foreach (var reference in requesters)
            reference.Dispose();
        requesters.Clear();
    }

    private T List<T>(T reference) where T : IDisposableAssetReference
    {
        requesters.Add(reference);
        return reference;
    }
}
