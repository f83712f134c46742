using Vesk.json;

namespace analytics;

/// <summary>An event with a name and free data. What the caller puts into the data wins over what is added here.</summary>
public class BaseAnalyticsMessage(string eventName, Dictionary<string, object?>? data) : IAnalyticsMessage
{
    public string eventName = eventName;
    public Dictionary<string, object?>? data = data;

    public override string url(IAnalyticsManager mgr) => mgr.URL();

    /// <summary>Empty without data: then there is nothing to tell.</summary>
    public override string body(IAnalyticsManager mgr)
    {
        if (data is null)
            return "";

        data.TryAdd("eventName", eventName);
        data.TryAdd("game", mgr.game());
        return JSON.ToJSON(data, prettyPrint: false);
    }
}
