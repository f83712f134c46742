using localization;
using zyv.core.session;

namespace zyv.core.trellServer.messages;

/// <summary>What the client says to get a session, or to get it back.</summary>
public static class Outgoing
{
    private const string AnyHost = "foo";

    /// <param name="clientParameters">Go along with what we say of ourselves, and before it where both have a name for it.</param>
    public static Dictionary<string, object?> RequestSession(
        TextLocalization.Locale countryCode, string clientVersion, IReadOnlyDictionary<string, string> clientParameters)
    {
        var parameters = new Dictionary<string, string>
        {
            ["clientVersion"] = clientVersion,
            ["clientPlatform"] = ZYVApplication.platform.ToString(),
        };
        foreach (var (key, value) in clientParameters)
            parameters[key] = value;
        return RequestSession(AnyHost, countryCode, parameters);
    }

    public static Dictionary<string, object?> RequestSession(
        string hostname, TextLocalization.Locale countryCode, IReadOnlyDictionary<string, string> clientParameters) =>
        Message("RequestSession", "connectionInfo", new Dictionary<string, object>
        {
            ["hostName"] = hostname,
            ["countryCode"] = countryCode.ToString(),
            ["clientParameters"] = clientParameters,
        });

    /// <param name="session">The text that came with the grant.</param>
    public static Dictionary<string, object?> ReconnectSession(string session) => Message("ReconnectSession", "session", session);

    public static Dictionary<string, object?> RequestLogin() => SessionProvider.GenerateSimpleMessage("RequestLogin");

    public static Dictionary<string, object?> StartAuthentication(string authType) => Message("StartAuthentication", "authType", authType);

    private static Dictionary<string, object?> Message(string name, string member, object value) => new()
    {
        ["name"] = name,
        ["value"] = new Dictionary<string, object> { [member] = value },
    };
}
