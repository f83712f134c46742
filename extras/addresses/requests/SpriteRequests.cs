using Stage;
using zyv.core.loader.addresses;

namespace zyv.core.loader.loaders;

/// <summary>Asks for a sprite with an address of its own.</summary>
public sealed class SingleSpriteRequest(AssetName assetName) : BaseAssetRequest<Sprite, Sprite>(assetName)
{
    protected override LiveObject Pick(Sprite loaded, string? name) => loaded;
}

/// <summary>Asks for a sprite of a sheet. A name that the sheet lacks gives its first.</summary>
public sealed class SpriteRequest(AssetName assetName) : BaseAssetRequest<SpriteSheet, Sprite>(assetName), IStoppable
{
    protected override LiveObject? Pick(SpriteSheet loaded, string? name) => loaded.FindOrFirst(name);
}

/// <summary>Asks for a sprite of an atlas.</summary>
public sealed class SpriteAtlasRequest(AssetName assetName) : BaseAssetRequest<Atlas, Sprite>(assetName)
{
    protected override LiveObject? Pick(Atlas loaded, string? name) => name is null ? null : loaded.Find(name);
}
