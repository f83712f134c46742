using Services;
using Stage;
using vorn.analytics;
using vorn.analytics.messages;
using vorn.src.preferences;
using zyv.core;
using zyv.core.networking;

namespace Tests;

public sealed class PerformanceMetricsTests : ServerTest
{
    private readonly PerformanceMetrics metrics = new();
    private LocalServer collector = null!;

    [Test]
    public void Each_scene_is_reported_with_its_own_frame_rates()
    {
        collector = Serve(visit => visit.Answer(200));
        Prefs.AnalyticsURL.SetWithoutSave(collector.Url);
        new SceneObject("Analytics", Finder.TAG) { new AnalyticsManager(), new GameManagers(), metrics }.EnterScene();

        RunAt(59.9f, seconds: 3);
        RunAt(float.PositiveInfinity, frames: 3);
        RunAt(59.9f, frames: 1);
        Assert.That(Leave("Splash", "Menus"), Does.Contain(FrameRates(59, 59, 59)).And.Contain("\"LeavingScene\":\"Splash\",\"EnteringScene\":\"Menus\""));

        RunAt(20.5f, seconds: 10.1f);
        RunAt(40.5f, seconds: 10.1f);
        RunAt(10.5f, seconds: 5);
        Assert.That(Leave("Menus", "Playmat"), Does.Contain(FrameRates(20, 40, 30)));

        RunAt(50.5f, seconds: 3);
        Assert.That(Leave("", "Menus"), Is.Null);
        RunAt(30.5f, seconds: 3);
        Assert.That(Leave("Menus", "Playmat"), Does.Contain(FrameRates(30, 30, 30)));
    }

    private static string FrameRates(int low, int high, int average) =>
        $"\"lowFrameRate\":{low},\"highFrameRate\":{high},\"averageFrameRate\":{average},";

    private void RunAt(float rate, float seconds = 0, int? frames = null)
    {
        Host.FrameLength = 1 / rate;
        Host.RunFrames(frames ?? (int)(seconds * rate));
    }

    /// <returns>What the collector hears of it.</returns>
    private string? Leave(string scene, string next)
    {
        var heard = collector.Visits.Count;
        metrics.UpdateScenePreUnloadMemory();
        metrics.UpdateScenePostUnloadMemory();
        metrics.UpdateNextScenePreLoadMemory();
        metrics.UpdateScenePostLoadMemory();
        metrics.SendSceneChangeAnalytics(scene, next, start: null);
        WaitUntil(() => Traffic.UnderWay == 0);
        return collector.Visits.Skip(heard).SingleOrDefault()?.Body;
    }
}
