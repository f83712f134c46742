using Stage;
using zyv.core;

namespace vorn.analytics.messages;

/// <summary>
/// Measures each scene and reports it when the player has left it. It looks at every frame, so it stands on the managers' object
/// only where somebody wants the report.
/// </summary>
public sealed class PerformanceMetrics : Component, IOnStarted, IEveryFrame
{
    private const int sendOnSeconds = 10;

    private readonly AveragedPerformanceMetric frameRateOfPeriod = new();
    private readonly AveragedPerformanceMetric frameRateOfScene = new();
    private SceneMemory memory;
    private float memoryBeforeNextScene;
    private float periodBegan;

    private static float Megabytes => MemoryWarningAnalyticsEvent.memoryInMegabytes(MemoryTracker.GetCurrentMemoryUsage());

    public void OnStarted()
    {
        memory = memory with { PreLoad = Megabytes };
        BeginScene();
    }

    public void EveryFrame() => MeasureFrame(endsPeriod: false);

    public void UpdateScenePreUnloadMemory()
    {
        // A scene that was left before its first period ended has run at some rate, too.
        if (frameRateOfScene.NumSamples == 0)
            MeasureFrame(endsPeriod: true);
        memory = memory with { PreUnload = Megabytes };
    }

    public void UpdateScenePostUnloadMemory() => memory = memory with { PostUnload = Megabytes };

    public void UpdateNextScenePreLoadMemory() => memoryBeforeNextScene = Megabytes;

    public void UpdateScenePostLoadMemory() => memory = memory with { PostLoad = Megabytes };

    /// <summary>Reports the scene that was left, if both have a name, and begins to measure the next.</summary>
    public void SendSceneChangeAnalytics(string? leavingScene, string? enteringScene, AnalyticsSceneChangeStart? start)
    {
        if (!string.IsNullOrEmpty(leavingScene) && !string.IsNullOrEmpty(enteringScene))
            AnalyticsManager.LogAnalyticsMessage(new AnalyticsSceneChangePerformance(frameRateOfScene, leavingScene, enteringScene, memory, start));
        memory = memory with { PreLoad = memoryBeforeNextScene };
        BeginScene();
    }

    private void MeasureFrame(bool endsPeriod)
    {
        if (Clock.UnscaledFrameTime <= 0)
            return;
        frameRateOfPeriod.Sample((int)(1 / Clock.UnscaledFrameTime));
        if (!endsPeriod && Clock.UnscaledTime - periodBegan < sendOnSeconds)
            return;
        frameRateOfScene.Sample(frameRateOfPeriod);
        BeginPeriod();
    }

    private void BeginScene()
    {
        frameRateOfScene.Reset();
        BeginPeriod();
    }

    private void BeginPeriod()
    {
        periodBegan = Clock.UnscaledTime;
        frameRateOfPeriod.Reset();
    }
}
