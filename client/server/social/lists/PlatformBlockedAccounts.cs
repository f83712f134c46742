using zyv.core.platform.websocket.incoming;

namespace zyv.core.platform.providers;

/// <summary>Whom the player has blocked at the platform service, in the order in which it tells them.</summary>
public sealed class PlatformBlockedAccounts : PlatformData
{
    private readonly List<BlockedAccountEntry> blocked = [];

    public PlatformBlockedAccounts() => All = blocked.AsReadOnly();

    public IReadOnlyList<BlockedAccountEntry> All { get; }

    public BlockedAccountEntry? GetBlockedByID(string? accountID) => blocked.Find(account => account.AccountID == accountID);

    public void UpdateBlocked(BlockedAccounts message) => UpdateBlocked(message.Blocked);

    public void UpdateBlocked(BlockedAccountEntry[]? entries)
    {
        blocked.Clear();
        blocked.AddRange(entries ?? []);
        RaiseUpdated();
    }

    public void AddBlocked(BlockedAccountEntry entry)
    {
        if (GetBlockedByID(entry.AccountID) is not null)
            return;
        blocked.Add(entry);
        RaiseUpdated();
    }

    public void RemoveBlocked(BlockedRemoval removal)
    {
        if (GetBlockedByID(removal.AccountID) is not { } account)
            return;
        blocked.Remove(account);
        RaiseUpdated();
    }

    public void Clear() => UpdateBlocked([]);
}
