/*
 * Holds the player's friends in one list that the service's messages replace, extend or shrink.
 * Each change ends in Announce, which sorts and counts before it raises OnUpdated, so listeners
 * find order and count up to date. All is a live read-only view of that list, so it follows later
 * changes without being fetched again.
 */
using Vesk.utils.ids;
using zyv.core.platform.websocket.incoming;

namespace zyv.core.platform.providers;

/// <summary>The player's friends. Those who are online come first, each group by name.</summary>
public sealed class PlatformFriends : PlatformData
{
    private readonly List<RosterEntry> friends = [];

    public PlatformFriends() => All = friends.AsReadOnly();

    public IReadOnlyList<RosterEntry> All { get; }

    /// <summary>In the same order.</summary>
    public IEnumerable<AccountID> AccountIDs =>
        from friend in friends
        where Guid.TryParse(friend.AccountID, out _)
        select new AccountID(friend.AccountID!);

    public int OnlineFriends { get; private set; }

    public RosterEntry? GetEntryByID(string? accountID) => friends.Find(friend => friend.AccountID == accountID);

    public void UpdateRoster(Roster roster) => UpdateFriends(roster.Friends);

    /// <summary>
    /// Null counts as an empty array: the list is emptied, and that is announced too.
    /// </summary>
    public void UpdateFriends(RosterEntry[]? entries)
    {
        friends.Clear();
        friends.AddRange(entries ?? []);
        Announce();
    }

    /// <summary>Or takes over what has changed, if the player has this friend already.</summary>
    public void AddFriend(RosterEntry entry)
    {
        // A known entry is changed in place, so whoever holds it sees the new values.
        if (GetEntryByID(entry.AccountID) is { } known)
            known.Update(entry);
        else
            friends.Add(entry);
        Announce();
    }

    public void RemoveFriend(RosterRemoval removal)
    {
        // An unknown account changes nothing and raises no event.
        if (GetEntryByID(removal.AccountID) is not { } friend)
            return;
        friends.Remove(friend);
        Announce();
    }

    public void Clear() => UpdateFriends([]);

    private void Announce()
    {
        friends.Sort();
        OnlineFriends = friends.Count(friend => friend.Online);
        RaiseUpdated();
    }
}
