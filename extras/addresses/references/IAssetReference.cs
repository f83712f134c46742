using System.Collections;
using Stage;

namespace zyv.core.loader.caching;

/// <summary>Holds one asset for one owner.</summary>
public interface IAssetReference : IReferenceTracker
{
    /// <summary>None until it is loaded, and after it was released.</summary>
    LiveObject? Asset { get; }

    /// <summary>Once; another asset needs another reference. The asset is there after the first step.</summary>
    IEnumerator Load(loaders.AssetName assetName);
}

/// <inheritdoc/>
public interface IAssetReference<out T> : IAssetReference where T : class
{
    new T? Asset { get; }
}

public interface ISpriteReference : IAssetReference<Sprite>;

/// <summary>For scenes, which are known by their names.</summary>
public interface ISceneReference : IAssetReference<string>;

/// <summary>What the <see cref="AssetCacheProvider"/> lists.</summary>
public interface IDisposableAssetReference : IAssetReference, IDisposable;
