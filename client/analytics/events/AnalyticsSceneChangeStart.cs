using analytics;
using marro;
using Stage;
using zyv.core.platformdependent;

namespace vorn.analytics.messages;

/// <summary>The way from one scene to another begins. How it went, <see cref="AnalyticsSceneChangePerformance"/> tells.</summary>
public sealed class AnalyticsSceneChangeStart(Guid transition, string leavingScene, string enteringScene)
    : ClientAnalyticsMessage("sceneChangeStart", new()
    {
        ["sceneTransitionInstanceId"] = transition.ToString(),
        ["leavingSceneName"] = leavingScene,
        ["enteringSceneName"] = enteringScene,
    })
{
    public Guid Transition => transition;

    public DateTimeOffset At { get; } = Host.Current.Time.GetUtcNow();

    public override string body(IAnalyticsManager mgr)
    {
        // Not before: the first to ask for it has the screen measured, and mostly nobody wants to know.
        data!["platform"] = PlatformUtil.CurrentPlatformAsString;
        return base.body(mgr);
    }
}
