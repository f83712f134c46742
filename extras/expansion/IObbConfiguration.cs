using Stage;

namespace zyv.core.obb;

/// <summary>What a game says of its expansion file.</summary>
public interface IObbConfiguration
{
    /// <summary>Ends in "/".</summary>
    string ObbAssetUrl { get; }

    /// <summary>The part after its last dot names the file.</summary>
    string ClientVersion { get; }

    /// <summary>Follows once the file is in its place.</summary>
    string AndroidStartupScene { get; }

    /// <summary>Follows at once where no file is needed.</summary>
    string NonAndroidStartupScene { get; }

    /// <summary>Whether this version's file was once complete and in its place. Remembered from start to start.</summary>
    bool ObbDownloaded { get; set; }
}

/// <summary>Lies beside the <see cref="ObbBehaviour"/>.</summary>
public abstract class ObbConfiguration : Component, IObbConfiguration
{
    public abstract string ObbAssetUrl { get; }

    public abstract string ClientVersion { get; }

    public abstract string AndroidStartupScene { get; }

    public abstract string NonAndroidStartupScene { get; }

    public abstract bool ObbDownloaded { get; set; }
}
