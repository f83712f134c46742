using localization;
using ravirorade.data;
using zyv.core.data;

namespace ravirorade.menus;

/// <summary>First those who wait for the player's answer, then those whose answer is still to come, each by name.</summary>
public sealed class FriendsListInviteRenderer : FriendsGroupRenderer<FriendsInviteData>
{
    private static readonly Comparer<string?> ByName = Comparer<string?>.Create(static (one, other) => TextLocalization.CurrentCompareInfo.Compare(one, other));

    protected override IEnumerable<DataComposition> RowsOf(FriendsInviteData group, FriendRows rows) =>
        [.. Sorted(group.InvitesReceived.Select(rows.RowOfReceived)), .. Sorted(group.InvitesSent.Select(rows.RowOfSent))];

    private static IEnumerable<DataComposition> Sorted(IEnumerable<DataComposition> rows) =>
        rows.OrderBy(static row => row.GetOne<NameLookup>().Name, ByName);
}
