using Stage;

namespace zyv.core.bundles;

/// <summary>The bundles that are on this device already. Their versions are numbers.</summary>
internal static class CachedBundles
{
    public static BundleCache Cache => new(Path.Combine(ZYVApplication.temporaryCachePath, "bundles"));

    public static BundleHash HashOf(uint version) => BundleHash.Read($"{version:x32}")!.Value;

    /// <inheritdoc cref="BundleCache.Holds"/>
    public static bool Hold(string address, uint version) => Cache.Holds(address, HashOf(version));
}
