using ravirorade.menus.commands;
using Vesk.utils.ids;
using zyv.core.commands;

namespace tricks.menus.commands;

/// <summary>The friends list of the card game, where to invite a friend is to challenge them to a match.</summary>
public sealed class TricksRunFriendsListFlow(bool shouldRestoreScroll) : RunFriendsListFlow(shouldRestoreScroll)
{
    protected override Command addFriend() => new TricksRunAddFriendFlow();

    protected override Command removeFriend(AccountID friend) => new TricksRunRemoveFriendFlow(friend);

    protected override Command inviteFriend(AccountID friend) => new TricksRunInviteFriendFlow(friend);
}

/// <summary>Leads back to the card game's list.</summary>
public sealed class TricksRunAddFriendFlow : RunAddFriendFlow
{
    protected override Command backToList() => new TricksRunFriendsListFlow(shouldRestoreScroll: true);
}

/// <inheritdoc cref="TricksRunAddFriendFlow"/>
public sealed class TricksRunRemoveFriendFlow(AccountID accountID) : RunRemoveFriendFlow(accountID)
{
    protected override Command backToList() => new TricksRunFriendsListFlow(shouldRestoreScroll: true);
}
