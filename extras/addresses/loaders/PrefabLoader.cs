using Stage;
using zyv.core.loader.addresses;
using zyv.core.loader.caching;

namespace zyv.core.loader.loaders;

/// <summary>Loads a template and makes one copy of it.</summary>
/// <param name="transform">Where to put the copy.</param>
/// <param name="worldSpace">The copy stays where the template stands in the world.</param>
/// <param name="stateChangedCallback">Called after every change of the state or the asset.</param>
/// <param name="refTracker">The owner. Without one, the copy lives until something destroys it.</param>
public sealed class PrefabLoader<T>(
    Transform? transform = null, bool worldSpace = false, Action? stateChangedCallback = null, IReferenceTracker? refTracker = null)
    : BaseBundleLoader<T>(stateChangedCallback) where T : class
{
    public void LoadAsset(string assetName) => Load(createAssetName(assetName));

    protected override IAssetReference GetReference(AssetCacheProvider cache) => cache.GetPrefabReference<SceneObject>(transform, worldSpace, refTracker);

    protected override T? AssetOf(IAssetReference reference)
    {
        var part = reference.Asset.OrNone().OrPart<T>();
        // The copy would stay for ever, and nobody knows of it.
        if (part is null && refTracker is null)
            reference.Kill();
        return part;
    }
}
