/*
 * Carries all friends, or the removal of one, for PlatformFriends to apply to its list.
 */
using Vesk.json;

namespace zyv.core.platform.websocket.incoming;

/// <summary>All friends.</summary>
public sealed class Roster : TypedMessage
{
    [JsonName("entries")] public RosterEntry[]? Friends;
}

public sealed class RosterRemoval : TypedMessage
{
    [JsonName("accountId")] public string? AccountID;
}
