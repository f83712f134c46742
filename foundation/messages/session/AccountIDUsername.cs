using Vesk.json;
using Vesk.utils.ids;

namespace Vesk.messages;

/// <summary>A player by account and name.</summary>
public class AccountIDUsername
{
    [JsonName("accountID")] public AccountID? accountID;
    [JsonName("username")] public string? username;

    public override string ToString() => $"AccountIDUsername({accountID},{username})";
}

/// <summary>A player with what the game wants to know besides, such as the chosen picture.</summary>
public class AccountIDUsernameMetadata
{
    [JsonName("accountID")] public AccountID? accountID;
    [JsonName("username")] public string? username;
    [JsonName("metadata")] public Dictionary<string, string>? metadata;

    public override string ToString() => $"AccountIDUsernameMetadata({accountID},{username})";
}
