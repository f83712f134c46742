using Stage;

namespace vorn.analytics.messages;

/// <summary>How a scene has run until the player left it, and what the change cost.</summary>
public sealed class AnalyticsSceneChangePerformance : AnalyticsPerformance
{
    /// <param name="start">None if nobody has reported it.</param>
    public AnalyticsSceneChangePerformance(
        AveragedPerformanceMetric frameRate, string leavingScene, string enteringScene, SceneMemory memory, AnalyticsSceneChangeStart? start)
        : base(frameRate, "sceneChangePerformance")
    {
        data!.Add("LeavingScene", leavingScene);
        data.Add("EnteringScene", enteringScene);
        data.Add("PreLoadMemory", memory.PreLoad);
        data.Add("PreUnloadMemory", memory.PreUnload);
        data.Add("PostUnloadMemory", memory.PostUnload);
        data.Add("PostLoadMemory", memory.PostLoad);
        if (start is null)
            return;
        data.Add("sceneChangeId", start.Transition.ToString());
        data.Add("sceneChangeTime", (long)(Host.Current.Time.GetUtcNow() - start.At).TotalMilliseconds);
    }
}
