using Vesk.json;

namespace zyv.core.platform.data;

/// <summary>What a friend is doing in one of the games that know the platform service.</summary>
public sealed class UserStatus
{
    [JsonName("client")] public string? Client;
    [JsonName("status")] public string? Status;

    public override string ToString() => $"{Client}: {Status}";
}
