using ravirorade.data;
using zyv.core.data;

namespace ravirorade.menus;

/// <summary>The friends of one group, in the roster's order.</summary>
public sealed class FriendsListItemRenderer : FriendsGroupRenderer<FriendsListData>
{
    protected override IEnumerable<DataComposition> RowsOf(FriendsListData group, FriendRows rows) => group.Friends.Select(rows.RowOf);
}
