using Vesk.json;

namespace zyv.core.bundles;

/// <summary>All bundles that a content server has, in all languages.</summary>
public sealed class AssetBundleManifestV3
{
    [JsonName("platform")] public string? platform;
    [JsonName("bundles")] public AssetBundleDescriptorV3[] bundles = [];

    /// <summary>To be loaded before anybody asks for them.</summary>
    [JsonName("preloadBundles")] public string[]? preloadBundles;

    [JsonName("version")] public int version;

    /// <summary>Those without which the game can't go on.</summary>
    [JsonName("forceloadBundles")] public string[] forceloadBundles = [];
}
