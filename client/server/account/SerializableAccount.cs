using Vesk.attributes;
using Vesk.json;
using Vesk.utils.ids;

namespace zyv.core.account;

/// <summary>An account as it travels.</summary>
[ZyvJsonMessage]
public class SerializableAccount
{
    [JsonName("username")] public string? Username;
    [JsonName("accountID")] public AccountID? AccountID;
    [JsonName("attributes")] public SerializableAttributes? Attributes;
}
