using Stage;
using zyv.core.loader.addresses;
using zyv.core.loader.loaders;

namespace zyv.core.loader.caching;

/// <summary>Holds a sprite, with all that it was loaded with. One that fails to load is done with.</summary>
public abstract class BaseSpriteReference<TLoaded>(IReferenceTracker source) : BaseAssetReference<TLoaded, Sprite>(source), ISpriteReference
    where TLoaded : class
{
    protected override string NameInErrors => nameof(SpriteReference);

    public override string GetSourceName() => $"S-{Source!.GetSourceName()}";

    public override void SetAsset(BaseAssetRequest<TLoaded, Sprite> request)
    {
        base.SetAsset(request);
        if (Asset is null)
            Kill();
    }
}

/// <summary>Of a sprite with an address of its own.</summary>
public sealed class SingleSpriteReference(IReferenceTracker source) : BaseSpriteReference<Sprite>(source)
{
    protected override SingleSpriteRequest? MakeRequest(AssetRequester requester, AssetName assetName) => requester.GetSingleSprite(assetName);
}

/// <summary>Of a sprite from a sheet.</summary>
public sealed class SpriteReference(IReferenceTracker source) : BaseSpriteReference<SpriteSheet>(source)
{
    protected override SpriteRequest? MakeRequest(AssetRequester requester, AssetName assetName) => requester.GetSprite(assetName);
}

/// <summary>Of a sprite from an atlas.</summary>
public sealed class SpriteAtlasReference(IReferenceTracker source) : BaseSpriteReference<Atlas>(source)
{
    protected override SpriteAtlasRequest? MakeRequest(AssetRequester requester, AssetName assetName) => requester.GetSpriteAtlas(assetName);
}
