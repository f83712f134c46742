using System.Collections;
using zyv.core.commands;
using zyv.core.loader.caching;

namespace zyv.core.loader.loaders;

/// <summary>Loads an asset or a template as it is. An empty name is no error: it leads to nothing.</summary>
public sealed class BundleLoader<T>(IReferenceTracker source, Action? stateChangedCallback = null) : BaseBundleLoader<T>(stateChangedCallback) where T : class
{
    public void LoadAsset(string assetName)
    {
        if (string.IsNullOrEmpty(assetName))
            Clear();
        else
            Load(createAssetName(assetName));
    }

    public override IEnumerator LoadAndWait(string assetName)
    {
        if (string.IsNullOrEmpty(assetName))
        {
            Clear();
            yield break;
        }
        foreach (var wait in base.LoadAndWait(assetName))
            yield return wait;
    }

    protected override IAssetReference GetReference(AssetCacheProvider cache) => cache.GetReference<T>(source);
}
