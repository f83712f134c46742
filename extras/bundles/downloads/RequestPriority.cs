namespace zyv.core.bundles;

public enum RequestPriority
{
    Low = 0,
    Normal = 1,
    High = 2,

    /// <summary>Has downloads of its own, which wait for no others. Whatever is in the cache goes this way.</summary>
    FastLane = 3,
}
