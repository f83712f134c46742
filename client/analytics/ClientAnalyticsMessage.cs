using analytics;
using zyv.core;

namespace marro;

/// <summary>An event that says which installation it comes from.</summary>
public class ClientAnalyticsMessage(string eventName, Dictionary<string, object?>? data) : BaseAnalyticsMessage(eventName, data)
{
    public override string body(IAnalyticsManager mgr)
    {
        data?["deviceId"] = DeviceUniqueIdentifier.ID;
        return base.body(mgr);
    }
}
