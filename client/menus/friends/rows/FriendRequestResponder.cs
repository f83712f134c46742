using ravirorade.data;
using ravirorade.menus.commands;
using Stage;
using Vesk.utils.ids;
using zyv.core.commands;
using zyv.core.data;
using static ravirorade.utils.ZOVConstants;

namespace ravirorade.menus;

/// <summary>On a row of the friends list: takes back what the player has asked somebody.</summary>
public sealed class FriendRequestResponder : Subscriber<IDComponent<AccountID>>
{
    [Authored] internal SceneObject cancelRequestButtonParent = null!;

    public void Event_CancelRequest() => CommandUtil.Execute(new CancelFriendRequest(Model.ID));

    protected override void modelChanged() =>
        cancelRequestButtonParent.IsActive = Data!.GetOne<FriendStatusData>().Status == FriendStatuses.InviteSent;
}
