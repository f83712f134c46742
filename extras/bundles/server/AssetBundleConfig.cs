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

    public virtual void HandleError(string Request, string Reason) => Log.Warning($"\"{Request}\" could not be loaded. {Reason}");

    public virtual void HandleReattempt(string Request, int number, string status) => Log.Info($"\"{Request}\" was tried again: {status} ({number})");
}
