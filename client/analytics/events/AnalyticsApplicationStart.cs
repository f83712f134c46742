using analytics;

namespace vorn.analytics.messages;

/// <summary>The game was started, on this kind of device.</summary>
public sealed class AnalyticsApplicationStart(Dictionary<string, object?> data) : BaseAnalyticsMessage("ApplicationStart", data)
{
    /// <summary>Once: then the facts are in the data.</summary>
    public override string body(IAnalyticsManager mgr)
    {
        ReportedDevice.AddHardware(data!);
        return base.body(mgr);
    }
}
