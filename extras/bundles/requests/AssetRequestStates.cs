namespace zyv.core.bundles;

public enum AssetRequestStates
{
    Initialized = 0,
    Loading = 1,
    Loaded = 2,
    Failed = 3,

    /// <summary>Its caller has cancelled it.</summary>
    Interrupted = 4,
}
