using System.Net.Http.Headers;
using System.Text;
using analytics;

namespace Vesk.analytics;

/// <summary>
/// Posts the events of a match that runs on a server to the collector. The caller waits until an event is delivered; one
/// that can't be is logged and lost.
/// </summary>
public sealed class ServerAnalyticsManager(string au, string gameName) : IAnalyticsManager
{
    private static readonly HttpClient client = new();

    public bool Enabled() => true;
    public string URL() => au;
    public string game() => gameName;

    public void logAnalyticsMessage(IAnalyticsMessage msg)
    {
        try
        {
            using var request = new HttpRequestMessage(HttpMethod.Post, msg.url(this));
            request.Content = new ByteArrayContent(Encoding.UTF8.GetBytes(msg.body(this)));
            request.Content.Headers.ContentType = new MediaTypeHeaderValue("application/x-www-form-urlencoded");
            using var response = client.Send(request);
            response.EnsureSuccessStatusCode();
        }
        catch (Exception exception)
        {
            Logging.Debug.LogError(
                $"We caught an exception when attempting to write out ServerAnalyticsManager {exception.Message}");
        }
    }
}
