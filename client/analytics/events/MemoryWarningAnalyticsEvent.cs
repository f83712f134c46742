using marro;
using Stage;
using zyv.core;

namespace vorn.analytics.messages;

/// <summary>The device ran out of memory, and the game has given some back.</summary>
/// <param name="before">In bytes.</param>
/// <param name="after">In bytes.</param>
/// <param name="scene">None for the active one.</param>
public sealed class MemoryWarningAnalyticsEvent(ulong before, ulong after, string? scene = null) : ClientAnalyticsMessage("memoryWarning", new()
{
    ["memoryBefore"] = memoryInMegabytes(before),
    ["memoryAfter"] = memoryInMegabytes(after),
    ["scene"] = scene ?? Scenes.ActiveName,
    ["isDevelopmentBuild"] = ZYVApplication.isDevelopmentBuild,
    ["qualitySetting"] = ReportedDevice.Quality,
    ["deviceGeneration"] = ReportedDevice.Generation,
})
{
    /// <summary>Of a million bytes each.</summary>
    public static float memoryInMegabytes(ulong bytes) => bytes / 1000f / 1000f;
}
