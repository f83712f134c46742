using System.Globalization;
using analytics;
using Stage;

namespace vorn.analytics.messages;

/// <summary>The player has turned to something else, and may not come back: nobody hears of the end itself for certain.</summary>
public sealed class AnalyticsApplicationEnd() : BaseAnalyticsMessage("ApplicationEnd", [])
{
    /// <summary>Once: then the facts are in the data.</summary>
    public override string body(IAnalyticsManager mgr)
    {
        ReportedDevice.AddHardware(data!);
        data!.Add("session_length", Math.Round(Clock.ExactUnscaledTime).ToString(CultureInfo.InvariantCulture));
        data.Add("timestamp", ReportedDevice.LocalTime.ToString(CultureInfo.InvariantCulture));
        return base.body(mgr);
    }
}
