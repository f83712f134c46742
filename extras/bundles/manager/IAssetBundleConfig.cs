namespace zyv.core.bundles;

/// <summary>Where the bundles of a game come from, and who hears of it when one doesn't.</summary>
public interface IAssetBundleConfig
{
    string AssetURL { get; }

    /// <summary>Of the number that changes with the manifest.</summary>
    string VersionURL { get; }

    /// <summary>Each version of a bundle has an address of its own, so that no cache on the way gives out an old one.</summary>
    bool UseVersionedAssetNames { get; }

    /// <summary>For bundles that are in the cache, and as many again for all others.</summary>
    int MaxConcurrentRequests { get; }

    /// <summary>Called once, before anything else is asked.</summary>
    void InitConfig();

    /// <param name="request">The name of the bundle or asset.</param>
    void HandleError(string request, string reason);

    /// <param name="request">The name of the bundle or asset.</param>
    /// <param name="number">Of attempts.</param>
    void HandleReattempt(string request, int number, string status);
}
