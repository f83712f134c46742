using Vesk.json;
using zyv.core.platform.data;
using zyv.core.platform.providers;

namespace zyv.core.platform.authentication;

/// <summary>
/// Proves to other services who has logged in. The platform service signs it; the client keeps it and shows the
/// player's name from it.
/// </summary>
public class PlatformToken : IUserEntry
{
    [JsonName("accountID")] public string? AccountID;

    /// <summary>The name at the platform service. Lists show another one: see <see cref="IUserEntry"/>.</summary>
    [JsonName("username")] public string? Username;

    [JsonName("timestamp")] public long Timestamp;
    [JsonName("ipAddress")] public string? IPAddress;
    [JsonName("attributes")] public PlatformAttributes? Attributes;
    [JsonName("signature")] public string? Signature;

    string? IUserEntry.AccountID => AccountID;

    string IUserEntry.Username => (ScreenName, ClientText("ScreenNameID")) switch
    {
        ("", _) => "",
        (var name, "") => name,
        var (name, number) => $"{name}+{number}",
    };

    public string ScreenName => ClientText("ScreenName");

    /// <summary>Always: the token belongs to the player who sits here.</summary>
    public bool Online => true;

    private string ClientText(string key) =>
        Attributes?.ClientAttributes?.GetValueOrDefault(key) as string ?? "";
}
