namespace zyv.core.bundles;

/// <summary>What the manifest says of a bundle by its name.</summary>
public interface IAssetBundleManager
{
    IReadOnlyList<string> GetLocales(string name);

    IReadOnlyList<string> AssetsInBundle(string name);

    bool DoesBundleExitsInManifest(string name);
}
