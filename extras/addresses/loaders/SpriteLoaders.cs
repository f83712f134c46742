using System.Collections;
using System.Globalization;
using Stage;
using zyv.core.loader.caching;

namespace zyv.core.loader.loaders;

/// <summary>Loads one sprite.</summary>
/// <param name="spriteNameFormat">How a sprite is named after the asset that contains it.</param>
public abstract class BaseSpriteLoader(string spriteNameFormat) : BaseBundleLoader<Sprite>(stateChangedCallback: null)
{
    public void LoadAsset(string assetName) => Load(createAssetName(assetName));

    public void LoadAsset(AssetName assetName) => Load(assetName);

    /// <param name="cropName">The sprite.</param>
    /// <param name="baseAssetName">The address of the asset that contains it.</param>
    /// <param name="useSpriteNameFormating">In there, the sprite's name begins with that address.</param>
    public void LoadAsset(string cropName, string baseAssetName, bool useSpriteNameFormating) =>
        Load(createAssetName(cropName, baseAssetName, useSpriteNameFormating));

    /// <inheritdoc cref="LoadAsset(string, string, bool)"/>
    public IEnumerator LoadAndWait(string cropName, string baseAssetName, bool useSpriteNameFormating) =>
        LoadAndWait(createAssetName(cropName, baseAssetName, useSpriteNameFormating));

    private AssetName createAssetName(string cropName, string baseName, bool useSpriteNameFormating) =>
        new(useSpriteNameFormating ? string.Format(CultureInfo.InvariantCulture, spriteNameFormat, baseName, cropName) : cropName, baseName);
}

/// <summary>Loads a sprite with an address of its own.</summary>
public sealed class SingleSpriteBundleLoader(IReferenceTracker source) : BaseSpriteLoader(SPRITENAMEFORMAT)
{
    public const string SPRITENAMEFORMAT = "{0}_{1}";

    protected override IAssetReference GetReference(AssetCacheProvider cache) => cache.GetSingleSpriteReference(source);
}

/// <summary>Loads a sprite from a sheet.</summary>
public sealed class SpriteBundleLoader(IReferenceTracker source) : BaseSpriteLoader(SPRITENAMEFORMAT)
{
    public const string SPRITENAMEFORMAT = "{0}[{1}]";

    protected override IAssetReference GetReference(AssetCacheProvider cache) => cache.GetSpriteReference(source);
}

/// <summary>Loads a sprite from an atlas.</summary>
public sealed class SpriteAtlasLoader(IReferenceTracker source) : BaseSpriteLoader(SPRITENAMEFORMAT)
{
    public const string SPRITENAMEFORMAT = "{0}[{1}]";

    protected override IAssetReference GetReference(AssetCacheProvider cache) => cache.GetSpriteAtlasReference(source);
}
