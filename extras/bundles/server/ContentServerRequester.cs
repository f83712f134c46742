using zyv.core.util;

namespace zyv.core.bundles;

/// <summary>Finds bundles on the content server, or among the files of the program while those are as new.</summary>
internal sealed class ContentServerRequester(BundleCatalogue catalogue, AssetBundleManager manager) : IAssetManagerRequester
{
    private readonly Dictionary<string, AssetBundleRequest> requests = [];
    private readonly HashSet<string> failed = [];

    // The one platform that bundles are published for: they hold only data, which suits all.
    public string PlatformFolder => "android";

    public string Folder => $"{manager.AssetURL.TrimEnd('/')}/{PlatformFolder}";

    public AssetBundleRequest? RequestAsset(string name, RefCounted.CleanupHandler handler) => Request(catalogue.HolderOf(name), handler);

    public AssetBundleRequest? RequestManifestBundle(IAssetBundle? descriptorKey, RefCounted.CleanupHandler handler) => Request(descriptorKey?.Name, handler);

    public void RemoveRequest(string url)
    {
        // A newer one for that address is none of the caller's.
        if (!requests.TryGetValue(url, out var request) || request is { refCount: > 0, Error: null })
            return;
        requests.Remove(url);
        if (request.Error is not null)
            failed.Add(url);
    }

    public bool DoesAssetExistInManifest(string name) => catalogue.HolderOf(name) is not null;

    public void Reset() => requests.Clear();

    public void Cleanup() => Reset();

    /// <param name="path">Below the <see cref="Folder"/>.</param>
    public string AddressOf(string path, int version)
    {
        var address = $"{Folder}/{string.Join('/', path.Split('/').Select(Uri.EscapeDataString))}";
        return manager.UseVersionedAssetNames ? $"{address}?{version}" : address;
    }

    private AssetBundleRequest? Request(string? name, RefCounted.CleanupHandler handler)
    {
        if (catalogue.Find(name) is not ({ pathMap: not "" } bundle, var listing))
            return null;

        var hasShipped = bundle.alt_pathMap != "" && bundle.GetAltVersionForLocale(bundle.Locale) == listing.version && !failed.Contains(bundle.alt_pathMap);
        var address = hasShipped ? bundle.alt_pathMap : AddressOf(bundle.pathMap, listing.version);
        if (requests.TryGetValue(address, out var shared))
        {
            shared.IncrementRefCount();
            return shared;
        }
        var request = new AssetBundleRequest(address, (uint)listing.version, listing.CRC, handler);
        requests.Add(address, request);
        return request;
    }
}
