using System.Web;
using analytics;
using Vesk.json;
using vorn.src.preferences;

namespace vorn.analytics;

/// <summary>An event that begins with the game, the time on the device's clock, its name and the environment. Its JSON travels escaped.</summary>
public abstract class StandardAnalyticsMessage(string eventName, string game) : IAnalyticsMessage
{
    private readonly Dictionary<string, object?> data = new()
    {
        ["game"] = game,
        ["clientOccurred"] = ReportedDevice.LocalTime,
        ["eventName"] = eventName,
        ["environment"] = (string)Prefs.Environment,
    };

    public override string url(IAnalyticsManager mgr) => mgr.URL();

    public override string body(IAnalyticsManager mgr) => HttpUtility.UrlEncode(JSON.ToJSON(data));

    /// <summary>A key that is there already is an error.</summary>
    protected void updateData(Dictionary<string, object?> more)
    {
        foreach (var (key, value) in more)
            data.Add(key, value);
    }
}
