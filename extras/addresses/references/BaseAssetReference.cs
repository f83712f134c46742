using System.Collections;
using Stage;
using zyv.core.bundles;
using zyv.core.loader.addresses;
using zyv.core.loader.loaders;

namespace zyv.core.loader.caching;

/// <summary>
/// Keeps the handle of one load for as long as its owner lives. When the load fails, the owner keeps whatever else it has.
/// </summary>
/// <param name="source">The owner. Without one, it lives until it is killed.</param>
public abstract class BaseAssetReference<TLoaded, TAsset>(IReferenceTracker? source)
    : KillableTracker, IAssetReference<TAsset>, IDisposableAssetReference where TLoaded : class where TAsset : class
{
    private AddressHandle<TLoaded>? loadOp;

    public TAsset? Asset { get; protected set; }

    LiveObject? IAssetReference.Asset => Asset as LiveObject;

    protected IReferenceTracker? Source { get; set; } = source;

    protected abstract string NameInErrors { get; }

    public IEnumerator Load(AssetName assetName)
    {
        if (loadOp is not null || !StillAlive())
            throw new InvalidOperationException($"{NameInErrors} is not a valid state to load the asset!");

        Asset = null;
        if (MakeRequest(AssetRequester.Find(), assetName) is not { } request)
        {
            Log.Info("Failed to get a request");
            yield break;
        }
        foreach (var wait in request)
            yield return wait;
        SetAsset(request);
    }

    /// <summary>Takes over what the request has loaded.</summary>
    public virtual void SetAsset(BaseAssetRequest<TLoaded, TAsset> request)
    {
        if (request.State == AssetRequestStates.Loaded)
            (loadOp, Asset) = (request.LoadOp, request.Asset);
    }

    public override bool StillAlive() => base.StillAlive() && (Source?.StillAlive() ?? true);

    public virtual void Dispose()
    {
        loadOp?.Release();
        (loadOp, Asset) = (null, null);
    }

    protected abstract BaseAssetRequest<TLoaded, TAsset>? MakeRequest(AssetRequester requester, AssetName assetName);
}
