/*
 * Holds one group's friends as a list that is replaced whole, and marks itself dirty each time so
 * that the renderer subscribed to it builds its rows anew.
 */
using zyv.core.data;
using zyv.core.platform.websocket.incoming;

namespace ravirorade.data;

/// <summary>The friends of one group of the list.</summary>
public sealed class FriendsListData : VersionedDataComponent
{
    public IReadOnlyList<RosterEntry> Friends { get; private set; } = [];

    public void UpdateFriends(IReadOnlyList<RosterEntry> newFriendsList)
    {
        Friends = newFriendsList;
        markDirty();
    }

    public override string ToString() => $"{nameof(FriendsListData)}: Count = {Friends.Count}";
}
