/*
 * Carries what the service says of blocked accounts: all, one, or a removal. PlatformMessageTypes
 * finds each class by its name, so a renamed class would no longer match its message.
 */
using Vesk.json;

namespace zyv.core.platform.websocket.incoming;

/// <summary>All whom the player has blocked.</summary>
public sealed class BlockedAccounts : TypedMessage
{
    [JsonName("blocks")] public BlockedAccountEntry[]? Blocked;
}

public sealed class BlockedAccountEntry : TypedMessage, IComparable<BlockedAccountEntry>
{
    [JsonName("accountId")] public string? AccountID;
    [JsonName("username")] public string? Username;
    [JsonName("created")] public long Created;

    /// <summary>
    /// Orders by name in the current culture; an entry sorts after null.
    /// </summary>
    public int CompareTo(BlockedAccountEntry? other) =>
        other is null ? 1 : string.Compare(Username, other.Username, StringComparison.CurrentCulture);
}

public sealed class BlockedRemoval : TypedMessage
{
    [JsonName("blockId")] public string? AccountID;
}
