using System.Text;

namespace analytics;

/// <summary>One event that can turn itself into a request to a web server.</summary>
public abstract class IAnalyticsMessage
{
    public abstract string url(IAnalyticsManager mgr);
    public abstract string body(IAnalyticsManager mgr);

    public string EncodeTo64(string toEncode) => Convert.ToBase64String(Encoding.UTF8.GetBytes(toEncode));
}
