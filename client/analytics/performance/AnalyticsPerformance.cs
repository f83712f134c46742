/*
 * Copies the frame rate figures into the data at construction, which lets PerformanceMetrics reset
 * its meter right after logging the event.
 */
using marro;
using zyv.core.platformdependent;

namespace vorn.analytics.messages;

/// <summary>How smoothly the game has run, and on what.</summary>
public abstract class AnalyticsPerformance : ClientAnalyticsMessage
{
    protected AnalyticsPerformance(AveragedPerformanceMetric frameRate, string eventName) : base(eventName, [])
    {
        data!.Add("deviceGeneration", ReportedDevice.Generation);
        data.Add("qualitySetting", ReportedDevice.Quality);
        data.Add("platform", PlatformUtil.CurrentPlatformAsString);
        data.Add("lowFrameRate", frameRate.Min);
        data.Add("highFrameRate", frameRate.Max);
        // Halves go to the even neighbour: 58.5 becomes 58, 59.5 becomes 60. Without samples it
        // stays -1.
        data.Add("averageFrameRate", (int)MathF.Round(frameRate.Average));
        ReportedDevice.AddScreen(data);
    }
}
