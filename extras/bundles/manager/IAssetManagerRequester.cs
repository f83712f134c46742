using zyv.core.util;

namespace zyv.core.bundles;

/// <summary>
/// Knows the address behind each name. All who ask for one address share one request; it counts its holders, and hands itself to
/// the handler when the last lets go.
/// </summary>
public interface IAssetManagerRequester
{
    /// <summary>Of the platform, on the content server.</summary>
    string PlatformFolder { get; }

    /// <summary>For the bundle that holds the asset. None if there is none.</summary>
    AssetBundleRequest? RequestAsset(string name, RefCounted.CleanupHandler handler);

    /// <inheritdoc cref="RequestAsset"/>
    AssetBundleRequest? RequestManifestBundle(IAssetBundle? descriptorKey, RefCounted.CleanupHandler handler);

    /// <summary>Who asks for that address from now on gets a new request.</summary>
    void RemoveRequest(string url);

    bool DoesAssetExistInManifest(string name);

    /// <summary>Forgets all requests. Their holders keep them.</summary>
    void Reset();

    /// <summary>Called at the end.</summary>
    void Cleanup();
}
