using Vesk.json;
using Vesk.messages;
using Vesk.utils.ids;

namespace Vesk.actions;

/// <summary>Names the player who holds the device now.</summary>
public sealed class PassToPlayer : GameMessage
{
    [JsonName("accountID")] public AccountID? AccountID;
    [JsonName("username")] public string? Username;
}
