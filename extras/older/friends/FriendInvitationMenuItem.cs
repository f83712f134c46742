using Stage;
using Stage.Animation;
using Stage.UI;
using zyv.core.platform.websocket.incoming;

namespace vorn.src.menus.friendList;

/// <summary>A row that only tells who it is, with the friend code, and whether they are online.</summary>
public class FriendInvitationMenuItem : Component
{
    [Authored] protected internal Animator? animator;
    [Authored] protected internal Label nameLabel = null!;

    public void Configure(RosterEntry friend)
    {
        animator.OrNone()?.SetBool(FriendListMenuItem.Online, friend.Online);
        (nameLabel.IsRaw, nameLabel.Text) = (true, friend.Username ?? "");
        gameObject.Name = $"{friend.Username} ({(friend.Online ? "Online" : "Offline")})";
    }
}
