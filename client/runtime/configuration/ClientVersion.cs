using Stage;

namespace zyv.core;

/// <summary>Who is asking: every request to a server carries these headers.</summary>
public static class ClientVersion
{
    private const string VersionHeader = "X-Client-Version";
    private const string ClientHeader = "X-Client";
    private const string NoVersion = "0.0.0.0";
    private const string NoClient = "unknown";

    public static readonly Dictionary<string, string> defaultHeaders = new()
    {
        ["X-Client-Platform"] = ZYVApplication.platform.ToString(),
        [VersionHeader] = NoVersion,
        [ClientHeader] = NoClient,
    };

    static ClientVersion() => Host.Made += static () => (Version, Client) = (NoVersion, NoClient);

    public static string Version
    {
        get => defaultHeaders[VersionHeader];
        set => defaultHeaders[VersionHeader] = value;
    }

    public static string Client
    {
        get => defaultHeaders[ClientHeader];
        set => defaultHeaders[ClientHeader] = value;
    }
}
