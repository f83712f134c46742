namespace vorn.analytics.messages;

/// <summary>How the game has run for a while within one scene. Nobody reports it so far: a scene's figures go with its end.</summary>
public sealed class AnalyticsPeriodicPerformance : AnalyticsPerformance
{
    /// <param name="lowMemory">In megabytes.</param>
    /// <param name="highMemory">In megabytes.</param>
    public AnalyticsPeriodicPerformance(AveragedPerformanceMetric frameRate, string currentScene, float lowMemory, float highMemory, float timeScale)
        : base(frameRate, "periodicPerformance")
    {
        data!.Add("currentScene", currentScene);
        data.Add("lowMemory", lowMemory);
        data.Add("highMemory", highMemory);
        data.Add("timeScale", timeScale);
    }
}
