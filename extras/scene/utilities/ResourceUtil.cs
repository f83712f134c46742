using Stage;

namespace zyv.core.util;

/// <summary>For caches that hold pictures, sounds and templates alike.</summary>
public static class ResourceUtil
{
    /// <summary>Scene objects and components are left alone: unloading would destroy a template that is still being copied.</summary>
    public static void UnloadAsset(LiveObject? asset)
    {
        if (asset is Asset)
            Assets.Unload(asset);
    }
}
