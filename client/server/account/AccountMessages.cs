using Vesk.attributes;
using Vesk.json;
using Vesk.json.events;
using Vesk.utils.ids;

namespace zyv.core.account;

/// <summary>Attributes of an account have new values.</summary>
public class AccountPropertiesUpdated : NetworkMessageEvent
{
    [JsonName("accountID")] public AccountID? AccountID;
    [JsonName("attributes")] public SerializableAttributes? Attributes;
}

/// <summary>An account loses an attribute, of which only the key counts.</summary>
public class AccountPropertyRemoved : NetworkMessageEvent
{
    [JsonName("accountID")] public AccountID? AccountID;
    [JsonName("attribute")] public IAttribute? Attribute;
}

/// <summary>An account loses the attribute of that key.</summary>
public class AccountPropertyRemoved2 : NetworkMessageEvent
{
    [JsonName("accountID")] public AccountID? AccountID;
    [JsonName("attribute")] public int Attribute;
}

/// <summary>Asks the server to keep these settings with the player's account.</summary>
public class SetAccountSettings(Dictionary<int, int> settings) : NetworkMessageEvent
{
    [JsonName("settings")] public Dictionary<int, int> Settings = settings;
}
