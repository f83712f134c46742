/*
 * Two lookups filled and emptied together, from bundle name to entry and from asset name to bundle
 * name, so that an asset leads through HolderOf and Find to its bundle and listing.
 */
namespace zyv.core.bundles;

/// <summary>The bundles of the installed manifest, each in one language.</summary>
internal sealed class BundleCatalogue
{
    private readonly Dictionary<string, Entry> bundles = [];
    private readonly Dictionary<string, string> bundlesByAsset = [];

    public IReadOnlyCollection<string> Names => bundles.Keys;

    /// <summary>
    /// Accepts null because HolderOf gives it for an unknown asset, and the dictionary would throw
    /// on a null key.
    /// </summary>
    public Entry? Find(string? bundle) => bundle is null ? null : bundles.GetValueOrDefault(bundle);

    public string? HolderOf(string asset) => bundlesByAsset.GetValueOrDefault(asset);

    /// <summary>Replaces the same bundle in another language.</summary>
    public void Add(AssetBundleDescriptorV3 bundle)
    {
        // Locale must be set before, and be listed exactly once, or this throws and the entry
        // isn't replaced.
        bundles[bundle.name] = new Entry(bundle, bundle.GetListingPlatformVersioning(bundle.Locale));
        foreach (var asset in bundle.assets)
            bundlesByAsset[asset.name] = bundle.name;
    }

    public void Clear()
    {
        bundles.Clear();
        bundlesByAsset.Clear();
    }

    public sealed record Entry(AssetBundleDescriptorV3 Bundle, ListingPlatformVersioning Listing);
}
