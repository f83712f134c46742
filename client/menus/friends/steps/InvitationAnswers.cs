using System.Collections;
using platformCore.friend;
using Vesk.utils.ids;

namespace ravirorade.menus.commands;

// They run beside the open list, which follows by itself.

public sealed class AcceptFriendInvite(AccountID accountID) : FriendsStep
{
    protected override IEnumerator execute() =>
        Change("FriendInvite", accountID, new AcceptFriendInvitation(accountID.ToString()), "dialogmessages.acceptfriend.failure");
}

public sealed class DeclineFriendInvite(AccountID accountID) : FriendsStep
{
    protected override IEnumerator execute() =>
        Change("FriendInviteDeclined", accountID, new DeclineFriendInvitation(accountID.ToString()), "dialogmessages.declinefriend.failure");
}

/// <summary>Takes back an invitation that the player has sent.</summary>
public sealed class CancelFriendRequest(AccountID accountID) : FriendsStep
{
    protected override IEnumerator execute() =>
        Change("CancelFriendRequest", accountID, new RemoveFriend(accountID.ToString()), "dialogmessages.cancelfriendrequest.failure");
}
