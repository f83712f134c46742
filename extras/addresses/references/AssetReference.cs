using zyv.core.loader.loaders;

namespace zyv.core.loader.caching;

/// <summary>Holds an asset as it is. After a load that failed, it can be asked for another.</summary>
public sealed class AssetReference<T>(IReferenceTracker source) : BaseAssetReference<T, T>(source) where T : class
{
    protected override string NameInErrors => nameof(AssetReference<>);

    public override string GetSourceName() => Source!.GetSourceName();

    protected override BaseAssetRequest<T, T>? MakeRequest(AssetRequester requester, AssetName assetName) => requester.Get<T>(assetName);
}
