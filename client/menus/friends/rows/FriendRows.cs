using ravirorade.data;
using ravirorade.utils;
using Vesk.utils.ids;
using zyv.core.data;
using zyv.core.platform.providers;
using zyv.core.platform.websocket.incoming;
using static ravirorade.utils.ZOVConstants;

namespace ravirorade.menus;

/// <summary>
/// Describes players for the list's rows. Whoever hasn't changed keeps the same description, and with it the row and its focus,
/// however often the service sends its lists.
/// </summary>
public sealed class FriendRows
{
    private readonly Dictionary<(string Account, string? Name, FriendStatuses Status), DataComposition> rows = [];

    /// <summary>A row needs to know whose it is.</summary>
    public static bool HasRow(string? account) => Guid.TryParse(account, out _);

    public DataComposition RowOf(RosterEntry friend) =>
        RowOf(friend.AccountID!, friend.Username, friend.PlaysThisGame ? FriendStatuses.Owned : FriendStatuses.Unowned);

    public DataComposition RowOfReceived(InvitationEntry invitation) =>
        RowOf(invitation.From!, invitation.FromUsername, FriendStatuses.InviteReceived);

    public DataComposition RowOfSent(InvitationEntry invitation) => RowOf(invitation.To!, invitation.ToUsername, FriendStatuses.InviteSent);

    /// <summary>The row that the player of an earlier one has now, or none if that player has left the lists.</summary>
    public DataComposition? CurrentRowOf(DataComposition earlier, PlatformProvider lists)
    {
        var player = earlier.GetOne<IDComponent<AccountID>>().ID.ToString();
        if (lists.Friends.GetEntryByID(player) is { } friend)
            return RowOf(friend);
        if (Array.Find(lists.Invitations.ReceivedInvitations, invitation => invitation.From == player) is { } received)
            return RowOfReceived(received);
        return Array.Find(lists.Invitations.SentInvitations, invitation => invitation.To == player) is { } sent ? RowOfSent(sent) : null;
    }

    private DataComposition RowOf(string account, string? name, FriendStatuses status)
    {
        if (!rows.TryGetValue((account, name, status), out var row))
        {
            rows[(account, name, status)] = row = new DataComposition(
                new IDComponent<AccountID>(new AccountID(account)),
                new BasicName(SanitizedTextUtils.SanitizedUsername(name)),
                new FriendStatusData(status));
        }
        return row;
    }
}
