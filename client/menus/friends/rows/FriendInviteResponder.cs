using ravirorade.data;
using ravirorade.menus.commands;
using Stage;
using Vesk.utils.ids;
using zyv.core.commands;
using zyv.core.data;
using static ravirorade.utils.ZOVConstants;

namespace ravirorade.menus;

/// <summary>On a row of the friends list: answers somebody who wants to be the player's friend.</summary>
public sealed class FriendInviteResponder : Subscriber<IDComponent<AccountID>>
{
    [Authored] internal SceneObject responseButtonsParent = null!;

    public void Event_AcceptInvite() => CommandUtil.Execute(new AcceptFriendInvite(Model.ID));

    public void Event_DeclineInvite() => CommandUtil.Execute(new DeclineFriendInvite(Model.ID));

    protected override void modelChanged() =>
        responseButtonsParent.IsActive = Data!.GetOne<FriendStatusData>().Status == FriendStatuses.InviteReceived;
}
