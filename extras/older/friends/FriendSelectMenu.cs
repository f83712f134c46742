using System.Collections;
using zyv.core.platform.websocket.incoming;

namespace vorn.src.menus.friendList;

/// <summary>Lets the player choose a friend for a seat of a friend game.</summary>
public class FriendSelectMenu : FriendListRenderer
{
    /// <summary>None until the player has chosen.</summary>
    public RosterEntry? LastSelected { get; private set; }

    /// <summary>Offers whoever plays this game and has no other seat.</summary>
    /// <param name="highlightedFriend">Who has the seat so far.</param>
    public void Init(CreateFriendGameData gameData, RosterEntry? highlightedFriend)
    {
        gameObject.IsActive = true;
        this.highlightedFriend = highlightedFriend;
        hiddenFriends =
        [
            .. provider?.Friends.All.Where(static friend => !friend.PlaysThisGame) ?? [],
            .. gameData.slots.OfType<RosterEntry>().Where(friend => friend.AccountID != highlightedFriend?.AccountID),
        ];
    }

    public void SelectEntry(RosterEntry friend)
    {
        LastSelected = friend;
        ContinueOrHide(setReturnTo: true);
    }

    protected override IEnumerator show()
    {
        yield return base.show();
        LastSelected = null;
        isModal = true;
    }
}
