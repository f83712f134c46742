using System.Globalization;

namespace zyv.core.util;

/// <summary>The two ends of a web request: its address, and the status that it came back with.</summary>
public static class WWWUtil
{
    public const string STATUS_KEY = "STATUS";

    /// <summary>Values are escaped here; keys have to be such that they needn't be.</summary>
    public static string BuildGetQueryURL(string baseURL, params KeyValuePair<string, string>[]? getQueryParams) =>
        getQueryParams is { Length: > 0 } ? $"{baseURL}?{string.Join('&', getQueryParams.Select(Element))}" : baseURL;

    /// <summary>From a whole status line, such as "HTTP/1.1 404 Not Found".</summary>
    public static bool GetStatusCode(IWebTransfer www, out int statusCode)
    {
        statusCode = 0;
        return www.ResponseHeaders?.GetValueOrDefault(STATUS_KEY)?.Split(' ') is [_, var code, _, ..]
            && int.TryParse(code, CultureInfo.InvariantCulture, out statusCode);
    }

    /// <summary>The same, with an exception that says why there is none.</summary>
    public static int GetStatusCode(IWebTransfer www) => GetStatusCode(www, out var statusCode)
        ? statusCode
        : throw new InvalidOperationException(www switch
        {
            { IsDone: false } => "TamsaWebRequest not done",
            { BytesDownloaded: 0 } => "TamsaWebRequest could not connect.",
            { ResponseHeaders: { } headers } => $"Unable to find status code in TamsaWebRequest headers {string.Join(", ", headers.Keys)}",
            _ => "TamsaWebRequest.responseHeaders is null",
        });

    private static string Element(KeyValuePair<string, string> pair) => Uri.EscapeDataString(pair.Key) == pair.Key
        ? $"{pair.Key}={Uri.EscapeDataString(pair.Value)}"
        : throw new ArgumentException($"URL Query param is not escaped correctly: {pair.Key}");
}
