using Stage;
using Stage.UI;
using Tricks.Skins;
using vorn.src.menus.friendList;

namespace Tricks.Older;

/// <summary>Tells on the way to the friends list how many wait there for an answer.</summary>
internal static class InvitationsBadge
{
    public static SceneObject WithInvitations(this SceneObject button)
    {
        // It looks for the service once it has been active.
        var badge = Badge.Of(count: 1);
        return button.With(badge.With(new InvitationsCount { count = badge.Get<Label>()! }));
    }
}
