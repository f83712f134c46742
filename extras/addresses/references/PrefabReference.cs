using Stage;
using zyv.core.loader.addresses;
using zyv.core.loader.loaders;

namespace zyv.core.loader.caching;

/// <summary>Makes a copy of a template, and destroys it when the owner is gone. A copy without an owner is its own.</summary>
/// <param name="transform">Where to put the copy; at the top of the scene if it is destroyed or none.</param>
/// <param name="worldSpace">The copy stays where the template stands in the world.</param>
/// <param name="source">The owner.</param>
public sealed class PrefabReference<T>(Transform? transform, bool worldSpace, IReferenceTracker? source) : BaseAssetReference<T, T>(source) where T : class
{
    private AddressHandle<SceneObject>? instantiateLoad;

    protected override string NameInErrors => nameof(PrefabReference<>);

    public override string GetSourceName() => Source is null ? "" : $"P-{Source.GetSourceName()}";

    public override void SetAsset(BaseAssetRequest<T, T> request)
    {
        base.SetAsset(request);
        if (Asset is not null)
            Asset = Instantiate(request.LoadedAssetName.RequestName);
        if (Asset is LiveObject copy)
            Source ??= new ObjectTracker(copy);
        else
            Kill();
    }

    public override void Dispose()
    {
        instantiateLoad?.Release();
        instantiateLoad = null;
        base.Dispose();
    }

    protected override BaseAssetRequest<T, T>? MakeRequest(AssetRequester requester, AssetName assetName) => requester.Get<T>(assetName);

    private T? Instantiate(string key)
    {
        var parent = transform.OrNone();
        instantiateLoad = Addresses.Instantiate(key, parent, inPlace: worldSpace && parent is not null);
        return instantiateLoad.Result.OrPart<T>();
    }
}
