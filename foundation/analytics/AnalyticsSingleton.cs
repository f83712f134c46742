namespace analytics;

/// <summary>Leads code in any layer to the one analytics manager of the process.</summary>
public static class AnalyticsSingleton
{
    private static IAnalyticsManager _manager = new DefaultAnalyticsManager();

    /// <summary>To be called once at start-up, before other threads ask.</summary>
    public static void setAnalytics(IAnalyticsManager manager) => _manager = manager;

    public static IAnalyticsManager getManager() => _manager;
}
