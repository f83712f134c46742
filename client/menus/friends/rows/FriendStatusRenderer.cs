using ravirorade.data;
using Stage;
using zyv.core.data;
using static ravirorade.utils.ZOVConstants;

namespace ravirorade.menus;

/// <summary>Shows the sign that belongs to a player's status, and no other.</summary>
public sealed class FriendStatusRenderer : Subscriber<FriendStatusData>
{
    [Authored] internal StatusIcon[] icons = [];

    protected override void modelChanged()
    {
        foreach (var (status, icon) in icons)
            icon.IsActive = status == Model.Status;
    }

    internal readonly record struct StatusIcon(FriendStatuses Status, SceneObject Icon);
}
