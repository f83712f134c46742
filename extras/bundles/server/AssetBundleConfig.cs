using Stage;

namespace zyv.core.bundles;

/// <summary>A content server, and the log for what goes wrong. Derive from it to report elsewhere.</summary>
public class AssetBundleConfig(string assetURL, string versionURL) : IAssetBundleConfig
{
    public string AssetURL => assetURL;

    public string VersionURL => versionURL;

    public bool UseVersionedAssetNames { get; init; }

    public int MaxConcurrentRequests { get; init; } = 4;

    public virtual void InitConfig()
    {
    }

    public virtual void HandleError(string request, string reason) => Log.Warning($"\"{request}\" could not be loaded. {reason}");

    public virtual void HandleReattempt(string request, int number, string status) => Log.Info($"\"{request}\" was tried again: {status} ({number})");
}
