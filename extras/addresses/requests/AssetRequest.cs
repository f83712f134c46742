using Stage;

namespace zyv.core.loader.loaders;

/// <summary>Asks for an asset, a template or a component on one.</summary>
public sealed class AssetRequest<T>(AssetName assetName) : BaseAssetRequest<T, T>(assetName), IStoppable where T : class
{
    protected override LiveObject? Pick(T loaded, string? name) => loaded as LiveObject;
}
