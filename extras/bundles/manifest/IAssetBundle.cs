namespace zyv.core.bundles;

/// <summary>A bundle as the manifest lists it.</summary>
public interface IAssetBundle
{
    string Name { get; }

    /// <summary>One for each language in which it is published.</summary>
    ListingPlatformVersioning[] versionings { get; }
}
